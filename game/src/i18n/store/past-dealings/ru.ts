export const texts: Record<string, string> = {
  '「{subject}を{amount}Gで戻したな。次の持ち主にも、使ってほしい」': '«Помню, меч «{subject}» вернулся за {amount}G. Пусть и следующему владельцу послужит».',
};
