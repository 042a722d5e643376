export const texts: Record<string, string> = {
  '{name}が{material} ×{quantity}を届けに来る。受け取りと支払いは本人との接客で決める。': '{name}將帶來{material} ×{quantity}。收貨與付款在櫃檯面談時決定。',
};
