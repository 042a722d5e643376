/** A name that the smith gives to somebody's sword is never written down, and takes its time to get about. */
export const NAMING = {
  custom: '呼び名は、工房の帳面には書かない。打った者が贈り、持つ者が呼ぶ。それだけのものだ。',
  asked: 'naming',
  spread: 'namesake',
  turnsToSpread: 24,
} as const;
