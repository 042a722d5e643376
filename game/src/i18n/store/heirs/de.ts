export const texts: Record<string, string> = {
  '止めた者': 'Wer es beendet hat',
  '点呼': 'Der Appell',
};
