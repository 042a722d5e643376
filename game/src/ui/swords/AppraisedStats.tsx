/*
 * Shows what an appraisal found: meters for quality and erosion, then value, durability, rarity
 * with rank, and the skills. The rarity text is built apart from the markup, already in the
 * player's language, and goes through RawText like the skill count.
 */
import type { ReactElement } from 'react';
import { type AppraisalResult, type Sword, swordUniqueSkills } from '../../core/workshop/swords/sword.ts';
import { getLocale } from '../../i18n/locale.ts';
import { RawText } from '../../i18n/raw-text.ts';
import { translate } from '../../i18n/translate.ts';
import { GlossaryTerm } from '../kit/GlossaryTerm.tsx';
import { formatGold, formatNumber } from '../kit/numbers.ts';
import { rarityKanji } from '../kit/rarity.ts';
import { StatMeter } from '../kit/StatMeter.tsx';

/** Final texts: a Russian rank stands beside the rarity and has to agree with it. */
const RUSSIAN_QUALITY_WORDS: Readonly<Record<string, string>> = {
  極域: 'запредельное качество',
  伝説級: 'легендарное качество',
  傑作: 'шедевр',
  優良品: 'превосходное качество',
  良品: 'хорошее качество',
  普通: 'обычное качество',
  粗悪品: 'низкое качество',
};

/** The rarity and, where it says something else, the rank, in the player's language. */
export function rarityAndRank({ Rarity, RankName }: Pick<AppraisalResult, 'Rarity' | 'RankName'>): string {
  const rarity = translate(rarityKanji(Rarity));
  // Looked up by the untranslated rank. Another locale or a rank missing from the table gives a
  // falsy value, and the general path below takes over.
  const russianRank = getLocale() === 'ru' && RUSSIAN_QUALITY_WORDS[RankName];
  if (russianRank) return `${rarity} (${russianRank})`;
  const rank = translate(RankName);
  // Compared after translation, since two different source words may come out the same; the word
  // then stands once instead of being repeated in brackets.
  if (rank === rarity) return rarity;
  // Japanese and both Chinese locales take full-width brackets without a space before them.
  return /^(ja|zh)/.test(getLocale()) ? `${rarity}（${rank}）` : `${rarity} (${rank})`;
}

export function AppraisedStats({ sword }: { sword: Sword }): ReactElement | null {
  const result = sword.AppraisalResult;
  if (!result) return null;
  // Each skill's text also serves as its React key, so the list counts on distinct texts.
  const skills = swordUniqueSkills(sword);
  return (
    <div className="appraised-stats">
      <StatMeter kind="quality" label={<GlossaryTerm k="品質" />} value={result.Quality} />
      <StatMeter
        kind="erosion"
        label={<GlossaryTerm k="浸食" label="浸食度（代償）" />}
        value={result.ErosionLevel}
      />
      <dl className="facts">
        <dt>
          <GlossaryTerm k="真価" />
        </dt>
        <dd>{formatGold(result.AppraisedValue)}</dd>
        <dt>耐久度</dt>
        <dd>{formatNumber(result.Durability)}</dd>
        <dt>レア度</dt>
        <dd>
          <RawText text={rarityAndRank(result)} />
        </dd>
      </dl>
      <p className="muted">
        <RawText text={translate('技能 {count} / 上限なし', { count: skills.length })} />
      </p>
      {skills.map((skill) => (
        <p key={skill}>《{skill}》</p>
      ))}
    </div>
  );
}
