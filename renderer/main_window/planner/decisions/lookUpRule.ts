import { routeRequestKey } from '../planRequests';
import { type Rule, waitFor } from './step';

/** Has the back end look the plan up as it stands. */
export const lookUpRule: Rule = (plan) => {
  const { departure, arrival, lookedUpFor, status } = plan;
  if (!departure || !arrival) return null;
  const isKnown = lookedUpFor === routeRequestKey({ ...plan, departure, arrival });
  if (!isKnown || status === 'idle') return { kind: 'lookUp' };
  return status === 'resolving' ? waitFor({ what: 'backEnd' }) : null;
};
