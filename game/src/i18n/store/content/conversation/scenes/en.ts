export const texts: Record<string, string> = {
  '{name}は剣を鞘ごと外し、両手で抱えて入ってきた。腰にないその姿は、初めて見る。': '{name} comes in carrying the sword, scabbard and all, in both hands. You have never seen them without it at the hip.',
  '{name}は剣を台の上に置いた。それきり、しばらく手をどけなかった。': '{name} sets the sword on the bench, and does not take their hand off it for a while.',
  '選ばねばならない。買い戻すか、その子へ継がせるか、それとも最後まで持たせるか。': 'A choice has to be made. Buy it back, pass it to the child, or let them keep it to the end.',
  '継ぐ者はいない。ならば行き先は二つ——工房へ戻すか、最後までその手に。': 'There is no one to inherit. So there are two roads — back to the workshop, or in that hand to the end.',
  '金を包んで差し出す': 'Wrap money and hold it out',
  'よさそう': 'Promising',
  '迷っている': 'Undecided',
  '{name}は、すでに頼んである素材の進み具合を話しに来た。': '{name} has come to tell you how things stand with the material you asked for.',
  '望みを聞いて要望書に残す': 'Listen and write a wish note',
  '「座っていくといい。火はまだ強い」': '“Sit a while. The fire is still up.”',
};
