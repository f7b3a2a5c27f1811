import { BY_PILOT } from '@common/plan/planDecisions';
import { isSuggested } from '../endChoices';
import { pickAlternate } from '../performance/pickAlternate';
import { toPlanEndpoint } from '../planEndpoint';
import { basisOf, decide, type Rule } from './step';

/** Gives a plan the nearest alternate that suits the aircraft. Nothing else depends on it. */
export const alternateRule: Rule = (
  { departure, arrival, alternate, decidedFor },
  { settings, airports, aircraft: { type, aircraftClass } },
) => {
  const { suggestAlternate, alternateMaxNm } = settings;
  if (!suggestAlternate || !arrival || airports.length === 0) return null;
  const isPilots = alternate
    ? !isSuggested(alternate, 'airport')
    : decidedFor.alternate === BY_PILOT;
  const basis = basisOf(arrival.icao, departure?.icao, type, aircraftClass, alternateMaxNm);
  if (isPilots || basis === decidedFor.alternate) return null;

  const found = pickAlternate(
    airports,
    arrival,
    departure?.icao ?? null,
    aircraftClass,
    alternateMaxNm,
    type,
  );
  return decide('alternate', {
    alternate: found && { ...toPlanEndpoint(found), suggested: ['airport'] },
    decidedFor: { ...decidedFor, alternate: basis },
  });
};
