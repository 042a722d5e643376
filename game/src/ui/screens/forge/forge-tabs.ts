export const FORGE_TABS = ['recipe', 'free', 'reforge', 'stock', 'running'] as const;
export type ForgeTab = (typeof FORGE_TABS)[number];

/** Shown when the tab is pointed at. */
export const FORGE_TAB_NOTES: Readonly<Record<ForgeTab, string>> = {
  recipe: '覚えた製法を再現する。必要な素材が分かっている。',
  free: '素材を組み合わせ、新しい製法や変異を探す。',
  reforge: '手元の剣を鍛え直す。',
  stock: '打ち上がった剣と、戻ってきた剣。売る前の一振りをここで確かめる。',
  running: '製作中の剣と、鑑定を待つ剣。',
};
