import type { AircraftClass } from '@common/settings/aircraftClasses';
import { byType } from './byType';
import { CLASS_PROFILE_DEFAULTS, type ClassGradients, typeDesignator } from './performanceProfile';

/** The true airspeed at which propeller aircraft and helicopters cruise, which differs most by type. */
const CRUISE_KT: readonly (readonly [cruiseKt: number, types: string])[] = [
  [95, 'J3 PA18 R22'],
  [105, 'C150 C152 R44'],
  [120, 'AS50 B06 B412 C172 DR40 DV20 P28A PC6T'],
  [135, 'B407 C177 C182 DA40 EC35 EC45 P28R'],
  [150, 'A109 A139 BN2T C206 M20P PA32 S76 SR20'],
  [165, 'BE33 BE35 BE36 C208 C210 DA42 DHC6 PA34 RV10'],
  [180, 'DA62 M20T S22T SR22'],
  [195, 'BE58 C310 C402 C414 L410 PA46'],
  [240, 'AN24 AN26 BE9L D228 DHC7'],
  [265, 'AT43 AT45 AT46 AT72 AT73 AT75 AT76 DH8A DH8B P46T PC12'],
  [300, 'B350 C130 E120 TBM7 TBM8 TBM9'],
  [350, 'DH8D P180'],
];

const CRUISE_KT_BY_TYPE = byType(CRUISE_KT);

/** How an aircraft without figures of its own flies: like others of its class, but at its own speed. */
export function usualGradients(aircraftClass: AircraftClass, icao: string | null): ClassGradients {
  const usual = CLASS_PROFILE_DEFAULTS[aircraftClass];
  const cruiseKt = CRUISE_KT_BY_TYPE.get(typeDesignator(icao ?? '')) ?? usual.cruiseKt;
  const share = cruiseKt / usual.cruiseKt;
  return {
    ...usual,
    climbKt: usual.climbKt * share,
    cruiseKt,
    descentKt: usual.descentKt * share,
  };
}
