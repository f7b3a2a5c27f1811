/*
 * Decides a plan's alternate from its arrival, departure and aircraft, and stores with it the
 * basis it was decided on. While that basis holds, or the choice is the pilot's, the rule stays
 * silent.
 */
import { BY_PILOT } from '@common/plan/planDecisions';
import { isSuggested } from '../endChoices';
import { pickAlternate } from '../performance/pickAlternate';
import { toPlanEndpoint } from '../planEndpoint';
import { basisOf, decide, isDecided, type Rule } from './step';

/** Gives a plan the nearest alternate that suits the aircraft. Nothing else depends on it. */
export const alternateRule: Rule = (
  { departure, arrival, alternate, savedPath, decidedFor },
  { settings, airports, aircraft },
) => {
  const { suggestAlternate, alternateMaxNm } = settings;
  if (!suggestAlternate || !arrival || savedPath !== null || airports.length === 0) return null;
  // Without an alternate there is no mark to read, so a deliberate "none" is told from "not yet
  // decided" by the stored basis.
  const isPilots = alternate
    ? !isSuggested(alternate, 'airport')
    : decidedFor.alternate === BY_PILOT;
  const { type, aircraftClass } = aircraft;
  const suited = `${type} ${aircraftClass}`;
  const basis = basisOf(arrival.icao, departure?.icao, alternateMaxNm, suited);
  if (isPilots || isDecided(decidedFor.alternate, basis, aircraft)) return null;

  const found = pickAlternate(
    airports,
    arrival,
    departure?.icao ?? null,
    aircraftClass,
    alternateMaxNm,
    type,
  );
  // The basis is stored even when nothing was found; otherwise the same search would be due again
  // at once.
  return decide('alternate', {
    alternate: found && { ...toPlanEndpoint(found), suggested: ['airport'] },
    decidedFor: { ...decidedFor, alternate: basis },
  });
};
