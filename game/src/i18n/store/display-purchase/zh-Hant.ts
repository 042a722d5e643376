export const texts: Record<string, string> = {
  '名前・銘・番号で探す': '依名稱、銘號或編號尋找',
  '種類・格・展示状態で絞る': '依種類、稀有度與陳列狀態篩選',
};
