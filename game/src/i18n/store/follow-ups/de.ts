export const texts: Record<string, string> = {
  '受け取る': 'Annehmen',
};
