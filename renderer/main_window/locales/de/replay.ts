/**
 * German labels for flight replay; a speed of 2 reads "2×".
 */
export const replay = {
  title: 'Wiedergabe',
  play: 'Abspielen',
  pause: 'Anhalten',
  speed: '{{speed}}×',
  speedTooltip: 'Tempo der Wiedergabe ändern',
  follow: 'Dem Flugzeug folgen',
  stop: 'Wiedergabe beenden',
};
