export const analytics = {
  consent: {
    title: 'Pomóż ulepszać Corvane',
    description:
      'Udostępniaj anonimowe dane o użyciu, abyśmy wiedzieli, które funkcje są używane i na czym się skupić. Ta opcja jest wyłączona, dopóki jej nie włączysz, a zmienisz ją w każdej chwili w Ustawienia > Pomoc.',
    collectedTitle: 'Co jest udostępniane',
    collected:
      'Używane funkcje, ustawienia i opcje lotu, działanie programu (czas uruchamiania, rozmiar okna, błędy) oraz wersje programu i X\u2011Plane, system i region.',
    notCollectedTitle: 'Czego nigdy nie udostępniamy',
    notCollected:
      'Twojego adresu IP, ścieżek plików, nazw programów towarzyszących, SimBrief ID ani niczego, co wpisujesz.',
    privacyLink: 'Polityka prywatności',
    accept: 'Udostępniaj dane',
    decline: 'Nie, dziękuję',
  },
};
