export const texts: Record<string, string> = {
  '引退の相談は来ていない': 'Niemand wartet auf ein Gespräch über den Ruhestand',
  '剣を引き取れなかった': 'Die Klinge ließ sich nicht zurücknehmen',
  '剣の行く末を決めに': 'Über den Weg der Klinge entscheiden',
  '先代の跡を継いで': 'Als Nachfolge',
  '買い戻す': 'Zurückkaufen',
  '継がせる': 'Vererben',
  '持たせる': 'Behalten lassen',
};
