/**
 * English labels for procedures, including the tags written in capitals.
 */
export const procedures = {
  noData: 'No procedures available',
  obstacle: 'OBSTACLE',
  copter: 'COPTER',
  rnav: 'RNAV',
} as const;
