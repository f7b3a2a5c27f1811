/*
 * Holds the text and colour of the badge for each scenery priority, and derives from them the
 * categories offered in the pack menu. Both are plain tables, built once when the module loads.
 */
import type { LabelKey } from '@app/locales/localeTable';
import type { BadgeVariant } from '@app/ui/Badge';
import { SceneryPriority } from '@common/addons/sceneryPack';

interface PriorityBadgeLook {
  /** Names that are no words of any language are not translated. */
  text: { key: LabelKey } | { name: string };
  /**
   * Tells apart what the text doesn't: `AirportMesh` and `Mesh` share one label and differ in
   * colour.
   */
  tone: BadgeVariant;
}

const { FixedHighPriority, Airport, DefaultAirport, Library, Other } = SceneryPriority;
const { Overlay, AirportMesh, Mesh, Unrecognized } = SceneryPriority;

/**
 * The `Record` type makes the compiler ask for an entry here whenever a priority is added.
 */
export const PRIORITY_BADGES: Record<SceneryPriority, PriorityBadgeLook> = {
  [FixedHighPriority]: { text: { name: 'SAM' }, tone: 'warning' },
  [Airport]: { text: { key: 'addonManager.scenery.badge.airports' }, tone: 'success' },
  [DefaultAirport]: { text: { key: 'addonManager.scenery.badge.defaultAirports' }, tone: 'info' },
  [Library]: { text: { key: 'addonManager.scenery.badge.libraries' }, tone: 'sky' },
  [Other]: { text: { key: 'addonManager.scenery.badge.other' }, tone: 'secondary' },
  [Overlay]: { text: { key: 'addonManager.scenery.badge.overlays' }, tone: 'orange' },
  [AirportMesh]: { text: { key: 'addonManager.scenery.badge.mesh' }, tone: 'amber' },
  [Mesh]: { text: { key: 'addonManager.scenery.badge.mesh' }, tone: 'secondary' },
  [Unrecognized]: { text: { name: '???' }, tone: 'danger' },
};

/** The categories that a pilot can give a pack. */
export const CATEGORY_CHOICES: readonly {
  /**
   * `DefaultAirport` and `Unrecognized` are left out of the choices. The menu shows the rest in
   * the order of the array below.
   */
  priority: SceneryPriority;
  /**
   * Taken from the badge, except for `AirportMesh`: in a menu without colours it would read the
   * same as `Mesh`.
   */
  text: PriorityBadgeLook['text'];
}[] = [FixedHighPriority, Airport, Library, Other, Overlay, AirportMesh, Mesh].map((priority) => ({
  priority,
  text:
    priority === AirportMesh
      ? { key: 'addonManager.scenery.badge.airportMesh' }
      : PRIORITY_BADGES[priority].text,
}));
