/**
 * Notice that the app is for simulation only, with its accept button. The body stays in plain
 * English, so the warning can't be misread as a joke.
 */
export const simulationNotice = {
  title: 'For flight simulation only',
  body: 'Corvane is made for flight simulators. Never use it, the charts it shows or its data for real-world aviation or navigation: they may be incomplete, inaccurate or out of date.',
  accept: 'I understand',
  version: 'Corvane v{{version}}',
};
