export const texts: Record<string, string> = {
  '制作 {count} 回・最高品質 {quality}': 'Изготовлено: {count} · Лучшее качество {quality}',
};
