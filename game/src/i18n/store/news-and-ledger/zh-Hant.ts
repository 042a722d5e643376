export const texts: Record<string, string> = {
  '人と剣・瓦版': '人與劍・街頭小報',
  '入金 {paid}G・未収 {unpaid}G': '已收 {paid}G・未收 {unpaid}G',
  '{name}が{material} ×{quantity}を届けに来る。受け取りと支払いは本人との接客で決める。': '{name}將帶來{material} ×{quantity}。收貨與付款在櫃台面談時決定。',
};
