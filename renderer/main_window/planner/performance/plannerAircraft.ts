/*
 * Turns scanned aircraft, built-in figures and what the simulator reports into the aircraft that
 * the planner offers and the one that a plan uses. Types are compared by their designator, so that
 * different spellings of a code meet. Built-in figures make a type a jet before anything else is
 * asked, and the scan adds name, fuel and class where it has the type. The list made from both
 * sources is what the search then ranks.
 */
import { launchEngineClass } from '@app/stores/launch/aircraftKinds';
import type { PlanAircraft } from '@common/plan/planDecisions';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { AircraftCategory } from '@common/sim/xplaneState';
import { typedCode } from '@common/text/typedCode';
import {
  type AircraftClass,
  BUILTIN_PERFORMANCE_BY_TYPE,
  builtinPerformance,
  classForCategory,
  type PlannerAircraft,
  typeDesignator,
} from './performanceProfile';

/** The aircraft that a plan can be worked out for, and the one that it is. */

export function aircraftClassOf(aircraft: ScannedAircraft): AircraftClass {
  const { icao, isHelicopter, engineType } = aircraft;
  // Comes first, so that a type with built-in figures is a jet whatever engines the scan found.
  if (builtinPerformance(icao)) return 'jet';
  const engines = launchEngineClass(aircraft);
  // A helicopter with a turbine stays a prop, as does an aircraft whose engines give no class at
  // all.
  if (engines === 'prop' && !isHelicopter && engineType.startsWith('TRB')) return 'turboprop';
  return engines ?? 'prop';
}

/** The class of the plan's aircraft, as far as the simulator and the flight set-up tell. */
export function classForPlan(
  chosen: Pick<PlanAircraft, 'icao'> | null,
  setupAircraft: ScannedAircraft | null,
  category?: AircraftCategory | null,
): AircraftClass {
  if (chosen && builtinPerformance(chosen.icao)) return 'jet';
  // The scan describes only its own type, so it may tell the class only if the plan is for that
  // type. Otherwise the category from the simulator decides.
  const isSetUp = chosen && setupAircraft && isSameType(chosen.icao, setupAircraft.icao);
  return isSetUp ? aircraftClassOf(setupAircraft) : classForCategory(category);
}

const isSameType = (a: string, b: string): boolean => typeDesignator(a) === typeDesignator(b);

/**
 * Zero stands for an unknown amount here, and null keeps it from being taken for empty tanks.
 */
const usableFuelOf = ({ maxFuel }: ScannedAircraft): number | null =>
  maxFuel > 0 ? maxFuel : null;

export function plannerAircraftFrom(aircraft: ScannedAircraft): PlannerAircraft {
  const icao = typeDesignator(aircraft.icao);
  return {
    icao,
    name: aircraft.name,
    usableFuelLbs: usableFuelOf(aircraft),
    cls: aircraftClassOf(aircraft),
    installed: true,
    hasProfile: BUILTIN_PERFORMANCE_BY_TYPE.has(icao),
  };
}

/** One aircraft for each type: the installed ones, then those with built-in figures. */
export function listPlannerAircraft(scanned: readonly ScannedAircraft[]): PlannerAircraft[] {
  const installed = new Map<string, PlannerAircraft>();
  for (const aircraft of scanned.toSorted(byName)) {
    const offered = plannerAircraftFrom(aircraft);
    // Of several aircraft of one type, the first by name stays. One without a designator is left
    // out, as nothing could look it up.
    if (offered.icao && !installed.has(offered.icao)) installed.set(offered.icao, offered);
  }
  const builtin = [...BUILTIN_PERFORMANCE_BY_TYPE]
    .filter(([icao]) => !installed.has(icao))
    .map(
      ([icao, { profile }]): PlannerAircraft => ({
        icao,
        name: profile.name,
        usableFuelLbs: null,
        cls: 'jet',
        installed: false,
        hasProfile: true,
      }),
    );
  // The map gives its values in the order they were added, which is already by name. The built-in
  // ones follow as a block of their own.
  return [...installed.values(), ...builtin.sort(byName)];
}

const byName = (a: { name: string }, b: { name: string }) => a.name.localeCompare(b.name);

/** The aircraft that a text finds, the best matches first. */
export function searchPlannerAircraft(
  aircraft: readonly PlannerAircraft[],
  search: string,
): readonly PlannerAircraft[] {
  const text = typedCode(search);
  if (!text) return aircraft;
  // Rank 0 is the best match, so the filter has to compare with null rather than test for a truthy
  // value. The sort is stable: equal ranks keep the order of the list.
  return aircraft
    .map((candidate) => ({ candidate, rank: searchRank(candidate, text) }))
    .filter(({ rank }) => rank !== null)
    .sort((a, b) => Number(a.rank) - Number(b.rank))
    .map(({ candidate }) => candidate);
}

/**
 * For B738, the text B738 gives 0, B7 gives 1 and 738 gives 2. A match in the name alone gives 3,
 * and null means no match.
 */
function searchRank({ icao, name }: PlannerAircraft, text: string): number | null {
  if (icao === text) return 0;
  if (icao.startsWith(text)) return 1;
  if (icao.includes(text)) return 2;
  return typedCode(name).includes(text) ? 3 : null;
}

/** The one picked for the plan, else the one that flies, else the one set up for the next flight. */
export function resolvePlanAircraft(
  planAircraft: PlanAircraft | null,
  simulatorType: string | null | undefined,
  setupAircraft: ScannedAircraft | null,
): PlanAircraft | null {
  if (planAircraft) return { ...planAircraft, origin: 'plan' };

  const flying = typeDesignator(simulatorType ?? '');
  const setUp = typeDesignator(setupAircraft?.icao ?? '');
  if (!flying && !setUp) return null;
  // Both are strings that may be empty, so this needs || where ?? would keep an empty one.
  const icao = flying || setUp;
  const origin = flying ? 'sim' : 'setup';
  // When the type that flies is also the one set up, its name and fuel come from the scan, while
  // the origin remains the simulator.
  if (setupAircraft && icao === setUp) {
    return { icao, name: setupAircraft.name, usableFuelLbs: usableFuelOf(setupAircraft), origin };
  }
  // The scan knows nothing of this type, so its fuel stays unknown and its code serves as the name
  // if there are no built-in figures.
  const name = builtinPerformance(icao)?.profile.name ?? icao;
  return { icao, name, usableFuelLbs: null, origin };
}
