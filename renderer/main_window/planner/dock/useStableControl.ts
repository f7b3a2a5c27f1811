import { useLayoutEffect, useMemo, useRef } from 'react';
import type { CruiseLevelControl } from '../route/useCruiseLevelControl';

/**
 * The same record until what it says changes. The control itself runs with each key that the pilot
 * types into the route, and the whole planner is not to be drawn anew each time.
 */
export function useStableControl(control: CruiseLevelControl): CruiseLevelControl {
  const latest = useRef(control);
  useLayoutEffect(() => {
    latest.current = control;
  });
  const { crossing, natFeed, selectedTrack, cruiseIssue } = control;
  const issueText = cruiseIssue?.text;
  const isAdjustable = cruiseIssue?.adjustable ?? false;

  return useMemo(
    () => ({
      crossing,
      natFeed,
      selectedTrack,
      cruiseIssue: issueText === undefined ? null : { text: issueText, adjustable: isAdjustable },
      handleAutoRoute: () => latest.current.handleAutoRoute(),
      handlePickTrack: (track) => latest.current.handlePickTrack(track),
      handleAircraftChange: (aircraft) => latest.current.handleAircraftChange(aircraft),
    }),
    [crossing, natFeed, selectedTrack, issueText, isAdjustable],
  );
}
