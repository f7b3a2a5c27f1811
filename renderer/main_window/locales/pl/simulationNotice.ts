/**
 * Polish notice that the program, its charts and its data are for simulation only, with a button
 * to accept it.
 */
export const simulationNotice = {
  title: 'Tylko do symulacji lotu',
  body: 'Corvane jest przeznaczony do symulatorów lotu. Nigdy nie używaj programu, jego kart ani danych w prawdziwym lotnictwie lub nawigacji: mogą być niepełne, niedokładne lub nieaktualne.',
  accept: 'Rozumiem',
  version: 'Corvane v{{version}}',
};
