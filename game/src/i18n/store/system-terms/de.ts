export const texts: Record<string, string> = {
  // Rarities
  '並': 'Gewöhnlich',
  'アンコモン': 'Ungewöhnlich',
  '希少': 'Selten',
  '極': 'Episch',
  '伝説': 'Legendär',
  '呪': 'Verflucht',
};
