export const texts: Record<string, string> = {
  'もっと向き合えば分かる': '多些交談便會了解',
};
