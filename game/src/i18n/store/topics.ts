/**
 * The folders of the text store, in the order in which they are joined: where two give the same key, the
 * later one is shown.
 */
export const TOPICS = [
  'frame',
  'system-terms',
  'interface',
  'interface-details',
  'achievements',
  'counter-and-day',
  'encounters',
  'arrivals',
  'affiliations',
  'motives',
  'past-dealings',
  'small-talk',
  'blade-future',
  'confrontations',
  'incidents',
  'conscience-and-omens',
  'follow-ups',
  'gathering-sites',
  'trophies',
  'story',
  'swords',
  'materials',
  'people',
  'quests',
  'world-terms',
  'character-arcs',
  'counter-messages',
  'search-and-access',
  'composed-messages',
  'work-guide',
  'price-tags-and-help',
  'display-room',
  'display-purchase',
  'faction-trade',
  'screen-names',
  'foes-and-deeds',
  'news-and-ledger',
  'person-path',
  'relic-cases',
  'consultations',
  'case-texts',
  'heir-opening',
  'material-sales',
  'church-and-shortfall',
  'save-and-settings',
  'carryover',
  'price-breakdown',
  'save-continuation',
  'wishes-and-legends',
  'advanced-mastery-and-filters',
  'magic-stones',
  'generic-counter-lines',
] as const;

export type Topic = (typeof TOPICS)[number];

/** The names of the game's content. Where another topic has its own wording for one, that is shown. */
export const GLOSSARY_TOPICS: readonly Topic[] = [
  'swords',
  'materials',
  'people',
  'quests',
  'world-terms',
  'character-arcs',
];

export const INTERFACE_TOPICS: readonly Topic[] = ['interface', 'interface-details'];
