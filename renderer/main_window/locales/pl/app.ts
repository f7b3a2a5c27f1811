/**
 * Polish status texts for losing the internet and losing X-Plane; both tell the user that recovery
 * follows by itself.
 */
export const app = {
  offline: 'Brak połączenia z internetem. Pogoda, ruch i mapy odświeżą się, gdy połączenie wróci.',
  xplaneGone: 'X-Plane przestał odpowiadać. Corvane połączy się ponownie, gdy wróci.',
};
