/**
 * States in French that the app is for simulation only, with the button that accepts this.
 * `version` already contains the "v", so the value must come without one: 1.4.0 gives "v1.4.0".
 */
export const simulationNotice = {
  title: 'Pour la simulation de vol seulement',
  body: 'Corvane est fait pour les simulateurs de vol. Ne l’utilisez jamais, ni les fiches qu’il montre ni ses données, pour l’aviation ou la navigation réelles : elles peuvent être incomplètes, inexactes ou périmées.',
  accept: 'J’ai compris',
  version: 'Corvane v{{version}}',
};
