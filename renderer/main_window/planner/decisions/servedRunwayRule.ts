/*
 * Fills in a missing runway from the procedure picked at that end, provided that its variants in
 * the loaded lists agree on one. Each call decides for one end at most, and a plan with a saved
 * path is left alone.
 */
import { procedureRunway } from '@common/nav/procedureRunway';
import { isOwnChoice, withChoices } from '../endChoices';
import { normalizeRunwayDesignator } from '../procedures/runwayEnds';
import { decide, type Rule } from './step';

/**
 * The order counts: for the arrival, the approach is asked before the STAR, and the first hit ends
 * the loop.
 */
const PROCEDURES = [
  ['departure', 'sid', 'sids'],
  ['arrival', 'approach', 'approaches'],
  ['arrival', 'star', 'stars'],
] as const;

/** An airport that was left without a runway gets the one that a procedure serves which is picked there. */
export const servedRunwayRule: Rule = (plan, { procedures }) => {
  if (plan.savedPath !== null) return null;
  for (const [side, kind, list] of PROCEDURES) {
    const end = plan[side];
    if (!end || end.runway || !isOwnChoice(end, kind)) continue;
    const variants = procedures[list].filter(({ name }) => name === end[kind]?.name);
    // Variants that yield 07L and 07R leave one entry in others, so nothing is decided.
    const [runway, ...others] = new Set(variants.map(procedureRunway));
    const name = others.length === 0 && normalizeRunwayDesignator(runway);
    if (name) {
      return decide('served runway', { [side]: withChoices(end, { runway: name }, 'planner') });
    }
  }
  return null;
};
