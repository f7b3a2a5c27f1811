/**
 * Tells the user in Italian which connection is lost: `offline` is about the internet,
 * `xplaneGone` about the simulator. Both say that things resume without the user's help.
 */
export const app = {
  offline: 'Sei offline. Meteo, traffico e mappe si aggiorneranno quando torni in rete.',
  xplaneGone: 'X-Plane non risponde più. Corvane si ricollegherà quando torna.',
};
