export const texts: Record<string, string> = {
  '{visitor}が「{sword}」の購入を希望している': '{visitor}[[이/가]] “{sword}”[[을/를]] 사고 싶어 해요',
  '{customers}人が扉を押した': '손님 {customers}명이 문을 열었어요',
};
