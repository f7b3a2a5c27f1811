/**
 * Polish names for measurement settings and their choices. The coordinate formats differ only in
 * notation: 52.5° is 52°30'00" with seconds and 52°30.0' with decimal minutes. The course modes
 * are plural adjectives that agree with the label "Kierunki".
 */
export const units = {
  description: 'Wybierz, jak wyświetlać odległość, wysokość, prędkość i inne wartości.',
  measurements: 'Miary',
  distance: 'Odległość',
  altitude: 'Wysokość',
  length: 'Długość pasa i stanowiska',
  speed: 'Prędkość',
  verticalSpeed: 'Prędkość pionowa',
  weight: 'Masa',
  navigation: 'Nawigacja',
  coordinates: 'Współrzędne',
  coordinateFormats: {
    decimal: 'Stopnie dziesiętne',
    dms: 'Stopnie, minuty, sekundy',
    dm: 'Stopnie, minuty dziesiętne',
  },
  course: 'Kierunki',
  courseModes: {
    magnetic: 'Magnetyczne',
    true: 'Rzeczywiste',
    both: 'Oba',
  },
};
