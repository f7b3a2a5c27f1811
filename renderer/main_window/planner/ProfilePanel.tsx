import type { AirportSummary } from '@common/airports/airport';

interface ProfilePanelProps {
  airports: AirportSummary[];
}

/** The vertical profile of the plan. */
export function ProfilePanel(_props: ProfilePanelProps) {
  return null;
}
