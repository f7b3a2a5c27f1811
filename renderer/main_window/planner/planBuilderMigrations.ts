/*
 * Brings stored plan builder data to the present shape through steps in rising order of version.
 * Each step copies the record it is given and changes only its own fields, so fields that it
 * doesn't know survive.
 */
import { asRecord, type MigrationStep } from '@app/stores/persistence';
import { runwayFromApproachName } from '@common/nav/procedureRunway';
import { BY_PILOT } from '@common/plan/planDecisions';

export const PLAN_BUILDER_VERSION = 7;

export const PLAN_BUILDER_MIGRATIONS: readonly MigrationStep[] = [
  { below: 3, change: (stored) => ({ ...stored, exploreMinStand: 'any' }) },
  { below: 4, change: (stored) => ({ ...stored, previousPlans: [] }) },
  { below: 5, change: (stored) => ({ ...stored, planAircraft: null, aircraftClass: null }) },
  {
    below: 6,
    change: (stored) => ({
      ...stored,
      arrival: dropForeignApproach(stored.arrival),
      previousPlans: Array.isArray(stored.previousPlans)
        ? stored.previousPlans.map(dropPlansForeignApproach)
        : stored.previousPlans,
    }),
  },
  {
    below: 7,
    // The old flag leaves the record: true becomes the pilot's decision on the alternate, anything
    // else an empty set of decisions.
    change: ({ isAlternateDeclined, ...stored }) => ({
      ...stored,
      decidedFor: isAlternateDeclined === true ? { alternate: BY_PILOT } : {},
    }),
  },
];

function dropPlansForeignApproach(plan: unknown): unknown {
  const record = asRecord(plan);
  return 'arrival' in record ? { ...record, arrival: dropForeignApproach(record.arrival) } : plan;
}

/** An approach could once stay chosen when the pilot changed to another runway. */
function dropForeignApproach(arrival: unknown): unknown {
  const { approach, ...others } = asRecord(arrival);
  const { name } = asRecord(approach);
  if (typeof others.runway !== 'string' || typeof name !== 'string') return arrival;
  const runway = runwayFromApproachName(name);
  // For an arrival on 25L, an approach that names 07R is dropped and the rest kept. A name that
  // yields no runway proves nothing, so its approach stays.
  return runway !== null && runway !== others.runway.toUpperCase() ? others : arrival;
}
