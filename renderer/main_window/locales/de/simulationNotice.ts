/**
 * German wording of a notice, shown with an accept button, that limits the program to flight
 * simulation.
 */
export const simulationNotice = {
  title: 'Nur für die Flugsimulation',
  body: 'Corvane ist für Flugsimulatoren gemacht. Nutze das Programm, seine Charts und seine Daten nie für echte Luftfahrt oder Navigation: Sie können unvollständig, ungenau oder veraltet sein.',
  accept: 'Verstanden',
  version: 'Corvane v{{version}}',
};
