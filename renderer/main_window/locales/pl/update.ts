/**
 * Polish texts for the two stages of an update: first available for download, then downloaded and
 * waiting for a restart. Either can be put off.
 */
export const update = {
  available: {
    title: 'Dostępna aktualizacja',
    description: 'Corvane {{version}} można już pobrać',
    download: 'Pobierz',
    dismiss: 'Później',
  },
  ready: {
    title: 'Aktualizacja gotowa',
    description: 'Corvane {{version}} zainstaluje się po ponownym uruchomieniu',
    restart: 'Uruchom ponownie',
    dismiss: 'Później',
  },
};
