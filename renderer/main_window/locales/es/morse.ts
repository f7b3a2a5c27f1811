/**
 * Spanish labels for playing an identifier in Morse; ident SOS would read "SOS en Morse: ... ---
 * ...".
 */
export const morse = {
  play: 'Escuchar identificador',
  stop: 'Detener',
  pattern: '{{ident}} en Morse: {{pattern}}',
};
