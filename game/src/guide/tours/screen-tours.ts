import type { HelpId } from '../screen-help.ts';
import type { TourStep } from './tour-step.ts';

/** What a window shows of itself the first time. The forge and the counter have a tour for each thing done there. */
export const SCREEN_TOURS: Readonly<Partial<Record<HelpId, readonly TourStep[]>>> = {
  inventory: [
    {
      target: '.overlay__tabs .tabs',
      title: '在庫・発注・入荷待ち',
      text: '手元の素材、市場での発注、届くのを待つ荷をタブで切り替える。',
    },
    {
      target: '.stock-row',
      title: '手元の素材',
      text: '素材ごとの所持数と品質。同じ素材でも品質ごとに倉庫の枠を一つ使う。「売る」で品質ごとに手放せる。',
    },
  ],
  quests: [
    {
      target: '.matreq-who',
      title: '誰に頼む？',
      text: '面識のある冒険者を選ぶ。行き慣れた狩場の素材ほど引き受けてもらいやすい。',
    },
    {
      target: '.matreq-mats',
      title: '何を集めてもらう？',
      text: '頼む素材を選ぶ。「遠征」の印は危ない地にしかない素材で、命を落とすことがある。',
    },
    {
      target: '.matreq-deal',
      title: '依頼の条件',
      text: '数量と謝礼を決め、受けてくれる見込みと危険を確かめて頼む。謝礼は素材を受け取るときに払う。',
    },
    { target: '.overlay__tabs .tabs', title: '進行中', text: '頼んだ依頼と遠征の進み具合はここで見る。' },
  ],
  delivery: [
    {
      target: '.delivery',
      title: '届いた素材',
      text: '頼んだ相手が持ってきた品と品質。受け取るまで在庫には入らない。',
    },
    {
      target: '.delivery__prices',
      title: '謝礼',
      text: '払う謝礼を決める。値切りすぎると相手の心証が下がる。',
    },
  ],
  board: [
    {
      target: '.note-card, .board-grid',
      title: '剣の注文',
      text: '工房に届いた注文。条件に合う剣を期限までに打って納めると報酬が入る。',
    },
    { target: '.roster-controls', title: '絞り込み', text: '勢力や種類で注文を絞り込める。' },
  ],
  requests: [
    {
      target: '.demand, .demands__title',
      title: '客の要望',
      text: '客が欲しがる剣の条件と期限。用意できたら連絡すると、取り置いて来店を約束できる。',
    },
  ],
  roster: [
    {
      target: '.overlay__tabs .tabs',
      title: '縁のある人・冒険者・勢力',
      text: '言葉を交わした人、この地の冒険者、勢力をタブで切り替える。',
    },
    { target: '.roster-filters', title: '並べ替え', text: '勢力や状態で絞り込み、探している人を見つける。' },
  ],
  world: [
    { target: '.world-row', title: '勢力', text: '勢力ごとの縁・関係段階・恩恵。誰に剣を売るかで縁が動く。' },
    {
      target: '.world-links',
      title: '人と注文を探す',
      text: 'その勢力に属する人物と、届いている注文へ移れる。',
    },
  ],
  records: [
    { target: '.cash-outlook', title: '資金の見通し', text: '手元の資金と、次の半月に出ていく維持費。' },
    {
      target: '.stat-cards, .overlay__tabs .tabs',
      title: '帳簿',
      text: '売上・制作・依頼の記録と名声。タブで切り替える。',
    },
  ],
  archive: [
    {
      target: '.overlay__tabs .tabs',
      title: '図鑑と所蔵品',
      text: '魔剣図鑑・素材図鑑・発見した配合・手元に残した剣をタブで切り替える。',
    },
    {
      target: '.codex-card',
      title: '一枚ずつの記録',
      text: '打ったことのある剣、名を知る素材と理解の深さ。まだの物は伏せてある。',
    },
  ],
  ledger: [
    {
      target: '.overlay__tabs .tabs',
      title: '観察の水晶',
      text: '託した剣と持ち主のその後。英雄になる人も、剣に呑まれる人もいる。',
    },
  ],
  forecast: [
    {
      target: '.forecast > li',
      title: '来店予告',
      text: 'この半月の先頭の客と、約束した来店。誰が来るかで、いま打っておく剣を考えられる。',
    },
  ],
  campaign: [
    {
      target: '.campaign__status',
      title: '本筋の現在地',
      text: 'いまの章と次の節目。読んだ場面はこの下から読み返せる。',
    },
  ],
  skilltree: [
    {
      target: '.skill-points',
      title: '熟練点',
      text: '取引と歳月で積まれる点。何に使うかは自分で決めてよく、貯めておいてもよい。',
    },
    {
      target: '.skill-branch',
      title: '五つの系統',
      text: '鑑定眼・鍛冶・商才・交渉・経営。前提を満たした技能から段を上げる。',
    },
  ],
  workshop: [
    {
      target: '.works-strip',
      title: '工房の状態',
      text: '炉の摩耗と修復、維持費。炉が傷むと打った剣の品質が下がる。',
    },
    {
      target: '.works-card',
      title: '普請',
      text: '資金を投じて設備を広げる。札ごとに効果・費用・投じた後の資金が出る。炉を増やすと製作枠が増えるが、維持費も上がる。',
    },
  ],
  appraise: [
    {
      target: '.appraise-list, .overlay__content',
      title: '鑑定台',
      text: '人の手を渡って戻った剣を読み解く。打ち上げた剣は誕生時に素性が定まるので鑑定は要らない。',
    },
  ],
  goals: [
    {
      target: '.goal-card, .overlay__content',
      title: 'やること',
      text: 'いま取りかかれる仕事と、次の一手。読むだけでは日付は進まない。',
    },
  ],
};
