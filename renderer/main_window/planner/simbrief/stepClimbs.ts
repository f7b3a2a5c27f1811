import type { SimbriefFix } from '@common/plan/simbriefOfp';
import { ofpInteger } from './ofpValues';

/** A planned change of the cruise level. */
export interface StepClimb {
  /** Where it begins. */
  fix: string;
  altitudeFt: number;
  descent: boolean;
}

/** Out of "EKZH/0350/ABSUN/0370": the first pair is where the flight begins to cruise. */
export function parseStepClimbs(text: string | undefined): StepClimb[] {
  const parts = (text ?? '').trim().split('/');
  const steps: StepClimb[] = [];
  let currentFt: number | null = null;
  for (let index = 0; index + 1 < parts.length; index += 2) {
    const fix = parts[index]?.trim();
    const level = parts[index + 1]?.trim() ?? '';
    if (!fix || !/^\d{3,4}$/.test(level)) break;
    const altitudeFt = Number(level) * 100;
    if (currentFt !== null && altitudeFt !== currentFt) {
      steps.push({ fix, altitudeFt, descent: altitudeFt < currentFt });
    }
    currentFt = altitudeFt;
  }
  return steps;
}

/**
 * Where the steps stand in the navigation log, by its index: at their fix, else where the flight
 * first cruises at the new level. Each stands after the one before.
 */
export function matchStepClimbs(
  navlog: readonly SimbriefFix[],
  steps: readonly StepClimb[],
): Map<number, StepClimb> {
  const matches = new Map<number, StepClimb>();
  let next = 0;
  const find = (isPlace: (fix: SimbriefFix) => boolean) =>
    navlog.findIndex((fix, index) => index >= next && isPlace(fix));

  for (const step of steps) {
    const atFix = find(({ ident }) => ident === step.fix);
    const index = atFix >= 0 ? atFix : find((fix) => isAtNewLevel(fix, step));
    if (index < 0) continue;
    matches.set(index, step);
    next = index + 1;
  }
  return matches;
}

function isAtNewLevel(
  { stage, altitude_feet }: SimbriefFix,
  { altitudeFt, descent }: StepClimb,
): boolean {
  const plannedFt = ofpInteger(altitude_feet);
  return stage === 'CRZ' && (descent ? plannedFt <= altitudeFt : plannedFt >= altitudeFt);
}
