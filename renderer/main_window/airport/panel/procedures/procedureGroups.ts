import type { LabelKey } from '@app/locales/localeTable';
import type { PathTerminator, Procedure } from '@common/nav/procedures';

/** All ways to fly a procedure: its transitions and runways. */
export interface ProcedureGroup {
  name: string;
  variants: [Procedure, ...Procedure[]];
}

/** In the order in which the names first appear. */
export const groupProceduresByName = (procedures: readonly Procedure[]): ProcedureGroup[] =>
  [...Map.groupBy(procedures, ({ name }) => name)].map(([name, variants]) => ({
    name,
    variants: variants as ProcedureGroup['variants'],
  }));

export function procedureVariantCounts(variants: readonly Procedure[]) {
  const countOf = (values: (string | null)[]) => new Set(values.filter(Boolean)).size;
  return {
    transitions: countOf(variants.map(({ transition }) => transition)),
    runways: countOf(variants.map(({ runway }) => runway)),
  };
}

const PROCEDURE_TURN_TERMINATORS: readonly PathTerminator[] = ['PI', 'HF', 'HA', 'HM'];

/** An ILS or localizer approach that nothing leads into: controllers have to guide the pilot there. */
export function isRadarVectorsOnly(variants: readonly Procedure[]): boolean {
  const isPlainApproach = ({ type, transition, approachType = '' }: Procedure) =>
    type === 'APPROACH' && !transition && ['I', 'L'].includes(approachType);
  const hasWayIn = ({ waypoints }: Procedure) =>
    waypoints.some(
      (leg) =>
        !leg.isMissedApproach &&
        (leg.isInitialApproachFix || PROCEDURE_TURN_TERMINATORS.includes(leg.pathTerminator)),
    );
  return variants.length > 0 && variants.every(isPlainApproach) && !variants.some(hasWayIn);
}

/** What a pilot should know of a departure or an arrival before choosing it. */
export function procedureTags({ obstacle, helicopter, rnav }: Procedure): LabelKey[] {
  return [
    ...(obstacle ? (['procedures.obstacle'] as const) : []),
    ...(helicopter ? (['procedures.copter'] as const) : []),
    ...(rnav ? (['procedures.rnav'] as const) : []),
  ];
}

export const isSameProcedure = (one: Procedure, other: Procedure | null): boolean =>
  one.name === other?.name && one.transition === other.transition && one.runway === other.runway;
