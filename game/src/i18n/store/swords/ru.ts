export const texts: Record<string, string> = {
  '鉄の剣': 'Железный меч',
};
