export const texts: Record<string, string> = {
  '「……はい。お願いします」': '„… Ja. Bitte.“',
  '素材の行き先は三つある。打つ約束で預かるか、値を付けて買うか、断るか。': 'Drei Wege gibt es: das Material verwahren und eine Klinge daraus versprechen, es kaufen oder ablehnen.',
  '「剣を打って終わりと思うな。その先の生を見届けろ」': '„Glaub nicht, mit dem Schmieden sei es getan. Danach beginnt ein Leben. Sieh hin, bis zum Ende.“',
  'ニナ': 'Nina',
  '「これで、あなたの剣を打とう」': '„Daraus schmiede ich deine Klinge.“',
  '「相応の値で買い取ろう」': '„Ich kaufe es zu einem anständigen Preis.“',
  '「私には扱えない。他所へ持っていけ」': '„Das übersteigt mein Können. Bring es woandershin.“',
};
