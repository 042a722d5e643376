export const texts: Record<string, string> = {
  '{name}は剣を鞘ごと外し、両手で抱えて入ってきた。腰にないその姿は、初めて見る。': '{name} trägt das Schwert samt Scheide in beiden Armen herein. Bisher hing es immer am Gürtel.',
  '{name}は剣を台の上に置いた。それきり、しばらく手をどけなかった。': '{name} legt das Schwert auf den Tisch. Die Hand bleibt noch eine Weile darauf liegen.',
  '選ばねばならない。買い戻すか、その子へ継がせるか、それとも最後まで持たせるか。': 'Eine Entscheidung steht an: das Schwert zurückkaufen, dem Kind vererben oder bis zuletzt in dieser Hand lassen.',
  '継ぐ者はいない。ならば行き先は二つ——工房へ戻すか、最後までその手に。': 'Erben gibt es keine. Bleiben zwei Wege: zurück in die Werkstatt oder bis zuletzt in dieser Hand.',
  '金を包んで差し出す': 'Geld in ein Tuch wickeln und anbieten',
  'よさそう': 'Vielversprechend',
  '迷っている': 'Unentschlossen',
  '{name}は、すでに頼んである素材の進み具合を話しに来た。': '{name} berichtet, wie es um die Suche nach deinem Material steht.',
  '望みを聞いて要望書に残す': 'Zuhören und einen Bestellzettel schreiben',
  '「座っていくといい。火はまだ強い」': '„Setz dich. Das Feuer ist noch kräftig.“',
};
