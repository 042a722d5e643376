/** The game's own words, explained in place. The guide book lists them in this order. */
export const GLOSSARY_TERMS = {
  品質: '剣の出来。高いほど強く、高く売れる。ただ、持ち主の器を大きく上回る剣は、持ち主を呑みやすい。',
  浸食: '魔剣が持ち主へ及ぼす影響の度合い。高いほどよい能力値、という意味ではない。',
  真価: '鑑定で定まった、その剣の本来の値打ち。売値はこれを目安に、自分で決める。',
  信頼度: 'その客がこの工房をどれだけ信じているか。取引の仕方と、話した中身で動く。',
  '器（適合率）': 'その人が魔剣をどれだけ受け止められるか。剣の強さが器を超えるほど、浸食が速く進む。',
  鑑定眼: '人と剣を見る目。客と向き合うほど育ち、客の気質や懐が読めるようになる。',
  熟練点: '取引と歳月で積まれる点。「研鑽」で技術に換える。貯めておいてもよい。',
  維持費: '店を閉めるたびに払う、工房を半月保つための費用。炉や設備が増えるほど上がる。',
  上納: '売上から納める分。売値から引かれ、残りが手取りになる。',
  名声: '表の評判。高いほど訪れる客と届く注文が変わる。',
  悪名: '裏の評判。後ろ暗い客を呼び、まっとうな客を遠ざける。',
} as const;

export type GlossaryWord = keyof typeof GLOSSARY_TERMS;
export const GLOSSARY_ORDER = Object.keys(GLOSSARY_TERMS) as readonly GlossaryWord[];

/** Null for a word that needs no explanation. */
export function explainTerm(word: string): string | null {
  return word in GLOSSARY_TERMS ? GLOSSARY_TERMS[word as GlossaryWord] : null;
}
