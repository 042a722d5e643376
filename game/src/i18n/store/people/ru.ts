export const texts: Record<string, string> = {
  'ユーリ': 'Юри',
};
