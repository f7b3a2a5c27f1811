/** How the aircraft of the sample installation are called and how they fly. */
export interface AircraftType {
  /** The name of its aircraft file. */
  file: string;
  icao: string;
  name: string;
  tailNumber: string;
  category: 'is_airliner' | 'is_general_aviation';
  wingspanM: number;
  fuelKg: number;
  burnKgPerHour: number;
  liftOffKt: number;
  cruiseKt: number;
  approachKt: number;
  climbFpm: number;
  /** The size of the tour that it flies from its runway and back, beside an airliner's. */
  tourScale: number;
}

export const regent90: AircraftType = {
  file: 'Regent_90.acf',
  icao: 'E190',
  name: 'Regent 90',
  tailNumber: 'SE-RGN',
  category: 'is_airliner',
  wingspanM: 28.7,
  fuelKg: 6400,
  burnKgPerHour: 1900,
  liftOffKt: 138,
  cruiseKt: 250,
  approachKt: 132,
  climbFpm: 2400,
  tourScale: 1,
};

export const tern180: AircraftType = {
  file: 'Tern_180.acf',
  icao: 'C172',
  name: 'Tern 180',
  tailNumber: 'OY-TRN',
  category: 'is_general_aviation',
  wingspanM: 11,
  fuelKg: 120,
  burnKgPerHour: 26,
  liftOffKt: 58,
  cruiseKt: 112,
  approachKt: 66,
  climbFpm: 750,
  tourScale: 0.35,
};

export const FLEET = [regent90, tern180];
