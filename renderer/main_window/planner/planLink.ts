/*
 * Builds a plan's address from parts that are tidied and tested one by one, so a part that fails
 * its pattern is left out without spoiling the others.
 */
import { PRODUCT_LINKS } from '@common/app/productLinks';

interface PlanLink {
  from?: string | null;
  to?: string | null;
  via?: string | null;
  airac?: string | null;
}

/** The address under which others open a plan; null when there is nothing to plan with. */
export function buildPlanLink({ from, to, via, airac }: PlanLink): string | null {
  const route = {
    from: matching(from, /^[A-Z0-9]{2,7}$/),
    to: matching(to, /^[A-Z0-9]{2,7}$/),
    via: matching(via, /^[A-Z0-9 /.-]{1,512}$/),
  };
  // The cycle doesn't count here: alone it gives nothing to plan with.
  if (!route.from && !route.to && !route.via) return null;
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries({ ...route, airac: matching(airac, /^\d{4}$/) })) {
    if (value) query.set(name, value);
  }
  // URLSearchParams writes a space as "+" and a real plus as "%2B", so only spaces are replaced.
  return `${PRODUCT_LINKS.home}plan/?${query.toString().replaceAll('+', '%20')}`;
}

function matching(text: string | null | undefined, pattern: RegExp): string | null {
  const cleaned = (text ?? '').trim().toUpperCase().replace(/\s+/g, ' ');
  return pattern.test(cleaned) ? cleaned : null;
}
