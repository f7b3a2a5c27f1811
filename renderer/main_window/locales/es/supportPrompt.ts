/**
 * Spanish text for the donation prompt, which offers giving, postponing and not being asked again.
 */
export const supportPrompt = {
  title: '¿Te gusta Corvane?',
  description: 'Los donativos ayudan a mantenerlo y a crear nuevas funciones.',
  donate: 'Apoyar este proyecto',
  notNow: 'Ahora no',
  dontShowAgain: 'No volver a mostrar',
};
