/*
 * Shows the data of the main stores, one collapsible tree for each. It takes snapshots on a timer
 * and doesn't subscribe, so a store that changes many times a second doesn't make it render each
 * time. In return, what it shows may be about two seconds old.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useThemeStore } from '@app/stores/useThemeStore';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { useEffect, useState } from 'react';
import { JsonTree } from './JsonTree';

const SNAPSHOT_INTERVAL_MS = 2000;

/**
 * The keys are the headings shown, and also the React keys that keep a section open from one
 * snapshot to the next.
 */
const STORES = {
  app: useAppStore,
  map: useMapStore,
  settings: useSettingsStore,
  theme: useThemeStore,
  launch: useLaunchStore,
  flightPlan: useFlightPlanStore,
};

/** What the main stores hold. */
export function StateInspectorPanel() {
  // Passed as a function, so it runs only for the first render, which thus has data without
  // waiting for the timer.
  const [snapshots, setSnapshots] = useState(takeSnapshots);
  useEffect(() => {
    const timer = setInterval(() => setSnapshots(takeSnapshots()), SNAPSHOT_INTERVAL_MS);
    return () => clearInterval(timer);
  }, []);
  return snapshots.map(({ name, fields }) => (
    <Collapsible key={name}>
      <CollapsibleSectionTrigger indicator={`${Object.keys(fields).length} keys`}>
        {name}
      </CollapsibleSectionTrigger>
      <CollapsibleContent className="identifier">
        <JsonTree value={fields} />
      </CollapsibleContent>
    </Collapsible>
  ));
}

/**
 * Functions are left out, as these are the stores' actions, so the "keys" count covers data alone.
 * Only the outer object is new: nested values are still the stores' own and must not be changed
 * here.
 */
function takeSnapshots() {
  return Object.entries(STORES).map(([name, store]) => ({
    name,
    fields: Object.fromEntries(
      Object.entries(store.getState()).filter(([, value]) => typeof value !== 'function'),
    ),
  }));
}
