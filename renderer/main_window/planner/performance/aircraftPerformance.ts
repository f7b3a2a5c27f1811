/** What other folders need of aircraft and how they fly. */
export * from './performanceProfile';
export * from './plannerAircraft';
