import type { GuideLevel } from '../app/preferences/interface-preferences.ts';

/** How much the guide says by itself. */
export const GUIDE_LEVELS: readonly { id: GuideLevel; label: string; note: string }[] = [
  { id: 'normal', label: '通常', note: '仕事の節目に、短い覚え書きを一件だけ出す。' },
  {
    id: 'detailed',
    label: '詳しく',
    note: '通常に加えて、炉・カウンター・素材棚の名札を常に出し、初めて開く画面では「この画面の見方」を開いた状態で出す。',
  },
  {
    id: 'quiet',
    label: '控えめ',
    note: '自動では何も出さない。名札も設定どおり。ボタンの名前・支払う額・時間が進むことの説明は消えない。',
  },
];
