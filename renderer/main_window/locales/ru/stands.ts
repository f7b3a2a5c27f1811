/**
 * Russian texts for parking stands; sizeClass adds the unit itself, so C and 36 give "Код C,
 * размах до 36 m".
 */
export const stands = {
  operation: {
    airline: 'Стоянка авиакомпаний',
    cargo: 'Грузовая стоянка',
    general_aviation: 'Авиация общего назначения',
    military: 'Военная',
    none: 'Любой эксплуатант',
  },
  sizeClass: 'Код {{code}}, размах до {{m}} m',
  moreAirlines: 'и ещё {{count}}',
  clickToStart: 'Нажмите, чтобы начать здесь',
};
