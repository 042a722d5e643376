export const texts: Record<string, string> = {
  '英雄になった': 'Обретена слава героя',
  '暴走した': 'Наступило безумие',
};
