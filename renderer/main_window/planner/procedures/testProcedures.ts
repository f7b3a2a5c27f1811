import type { Position } from '@common/geo/position';
import type { Procedure, ProcedureAltitude, ProcedureLeg } from '@common/nav/procedures';

/** A leg that says nothing but that it is one. */
export const EMPTY_LEG: ProcedureLeg = {
  fixId: '',
  fixRegion: 'ED',
  fixType: 'E',
  pathTerminator: 'TF',
  course: null,
  distance: null,
  altitude: null,
  speed: null,
  speedDescriptor: null,
  turnDirection: null,
  recNavaid: null,
  recNavaidRegion: null,
  recNavaidType: null,
  theta: null,
  rho: null,
  arcRadius: null,
  centerFix: null,
  centerFixRegion: null,
  centerFixType: null,
  verticalAngle: null,
  rnp: null,
  holdTimeMin: null,
  isFlyOver: false,
  isInitialApproachFix: false,
  isMissedApproach: false,
};

/** Somewhere around 50° N 10° E, for each name another place. */
export function testPlace(fixId: string): Position {
  const number = [...fixId].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 997, 0);
  return { latitude: 50 + number / 10_000, longitude: 10 };
}

/** A leg to a fix, which lies where its place says. */
export const leg = (fixId: string, more: Partial<ProcedureLeg> = {}): ProcedureLeg => ({
  ...EMPTY_LEG,
  fixId,
  resolved: true,
  ...testPlace(fixId),
  ...more,
});

export const altitude = (
  descriptor: ProcedureAltitude['descriptor'],
  altitude1: number,
  altitude2: number | null = null,
  isFlightLevel = false,
): ProcedureAltitude => ({ descriptor, altitude1, altitude2, isFlightLevel });

/** A procedure written as its kind, name, runway, transition and fixes: "SID ABC1A 06L XYZ: ABC XYZ". */
export function procedure(text: string, more: Partial<Procedure> = {}): Procedure {
  const [head = '', fixes = ''] = text.split(':');
  const [type, name = '', runway, transition] = head.trim().split(' ');
  const orNull = (value: string | undefined) => (!value || value === '-' ? null : value);
  return {
    type: type === 'SID' || type === 'STAR' ? type : 'APPROACH',
    name,
    runway: orNull(runway),
    transition: orNull(transition),
    waypoints: fixes
      .split(' ')
      .filter(Boolean)
      .map((id) => leg(id)),
    ...more,
  };
}
