/**
 * Empty-list messages for gates and runways, with "berth" standing for a gate.
 */
export const sidebar = {
  noGatesFound: 'Nary a berth in sight',
  noRunwaysFound: 'Nary a runway in sight',
};
