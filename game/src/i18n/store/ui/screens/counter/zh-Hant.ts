export const texts: Record<string, string> = {
  '安い順': '由低到高',
  '高い順': '由高到低',
};
