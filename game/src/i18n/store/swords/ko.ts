export const texts: Record<string, string> = {
  '片手剣': '한손검',
  '鉄の剣': '철검',
};
