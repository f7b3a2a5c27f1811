import type { SimbriefFix, SimbriefOfp } from '@common/plan/simbriefOfp';

const airport = (icao_code: string, latitude: number) => ({
  icao_code,
  pos_lat: String(latitude),
  pos_long: '10',
  elevation: '90',
  notam: [],
});

/** A briefing of EDDB to LEMD that says little but what the test is about. */
export const testOfp = (changes: Partial<SimbriefOfp> = {}): SimbriefOfp => ({
  params: { request_id: '1' },
  general: {},
  times: {},
  aircraft: {},
  atc: { fir_enroute: [] },
  origin: airport('EDDB', 50),
  destination: airport('LEMD', 40),
  alternate: [],
  navlog: [],
  weights: {},
  fuel: {},
  sigmets: [],
  ...changes,
});

/** Fixes written as "SODRI via L12 CRZ 350", of which all but the name can be left out. */
export const testNavlog = (...fixes: string[]): SimbriefFix[] =>
  fixes.map((text, index) => {
    const [ident = ''] = text.split(' ');
    const level = /\b\d{3}$/.exec(text)?.[0];
    return {
      ident,
      via_airway: / via (\S+)/.exec(text)?.[1],
      stage: /CLB|CRZ|DSC/.exec(text)?.[0],
      altitude_feet: level && `${level}00`,
      is_sid_star: text.includes('*') ? '1' : '0',
      pos_lat: String(49 - index),
      pos_long: '10',
      distance: '60.4',
    };
  });
