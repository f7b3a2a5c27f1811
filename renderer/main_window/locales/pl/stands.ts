/**
 * Polish descriptions of parking stands by operator and size. The span is an upper limit in
 * metres: code C with 36 gives "Kod C, rozpiętość do 36 m".
 */
export const stands = {
  operation: {
    airline: 'Stanowisko linii lotniczych',
    cargo: 'Stanowisko cargo',
    general_aviation: 'Lotnictwo ogólne',
    military: 'Wojsko',
    none: 'Dowolny operator',
  },
  sizeClass: 'Kod {{code}}, rozpiętość do {{m}} m',
  moreAirlines: 'i jeszcze {{count}}',
  clickToStart: 'Kliknij, aby zacząć tutaj',
};
