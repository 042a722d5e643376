/**
 * Gives the tone class for a tier's name; a name not listed gets none.
 */
export const FACTION_RELATION_TONES: Readonly<Record<string, 'good' | 'neutral' | 'bad'>> = {
  盟友: 'good',
  友好: 'good',
  中立: 'neutral',
  不和: 'bad',
  敵対: 'bad',
};
