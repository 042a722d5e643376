export const texts: Record<string, string> = {
  '持ち主の手元に、その剣はもうない。': 'У владельца больше нет этого меча.',
};
