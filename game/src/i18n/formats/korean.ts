/** Written in texts as [[은/는]]: the first form follows a consonant, the second a vowel. */
export const KOREAN_PARTICLES: ReadonlySet<string> = new Set([
  '은/는',
  '이/가',
  '을/를',
  '과/와',
  '으로/로',
  '아/야',
  '이에요/예요',
  '이야/야',
  '이다/다',
]);

/** Final consonants of the digits as they are read: 영, 일, 이, 삼 ... */
const DIGIT_CONSONANTS = [21, 8, 0, 16, 0, 0, 1, 8, 8, 0] as const;
const RIEUL = 8;

/** 0 for a vowel; nothing for a character that Korean does not read. */
export function koreanFinalConsonant(character: string): number | undefined {
  if (/[가-힣]/.test(character)) return (character.charCodeAt(0) - 0xac00) % 28;
  if (/\d/.test(character)) return DIGIT_CONSONANTS[Number(character)];
  if (/[lr]/i.test(character)) return RIEUL;
  if (/[mn]/i.test(character)) return 16;
  return /[a-z]/i.test(character) ? 0 : undefined;
}

/** A particle behind a slot can only be chosen once the slot is filled; until then its marker stays. */
export function applyKoreanParticles(text: string): string {
  return text
    .normalize('NFC')
    .replace(/[「」『』〜]/g, (mark) => KOREAN_MARKS[mark]!)
    .replace(/(\S)([”’〉》)\]"'\s]*)\[\[([^[\]]+)\]\]/g, (found, character, between, particle) => {
      const consonant = koreanFinalConsonant(character);
      if (consonant === undefined || !KOREAN_PARTICLES.has(particle)) return found;
      const [afterConsonant, afterVowel] = particle.split('/');
      const isOpen = consonant === 0 || (particle === '으로/로' && consonant === RIEUL);
      return character + between + (isOpen ? afterVowel : afterConsonant);
    });
}

const KOREAN_MARKS: Readonly<Record<string, string>> = {
  '「': '“',
  '」': '”',
  '『': '‘',
  '』': '’',
  '〜': '~',
};
