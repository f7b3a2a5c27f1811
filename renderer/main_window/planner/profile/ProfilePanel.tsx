/*
 * Shows the vertical profile of the loaded flight plan in a strip over the map, docked at the
 * bottom or floating where the pilot dragged it. One hook delivers the profile, its rows, the safe
 * altitude and the state of the terrain, and the strip passes them on to the chart, the badges in
 * the header or a notice in place of the chart. Hovering goes the other way: the chart reports a
 * row, and the map store receives a position for it. Whether the strip is open and where it stands
 * also live in the map store.
 */
import { useAirportList } from '@app/queries/useAirportList';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMapStore } from '@app/stores/useMapStore';
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Panel } from '@app/ui/Panel';
import { Progress } from '@app/ui/Progress';
import { raiseFloatingPanel } from '@app/ui/panels/raiseFloatingPanel';
import { useFloatingPosition } from '@app/ui/useFloatingPosition';
import { useUnits } from '@app/units/useUnits';
import { initialBearingDeg } from '@common/geo/greatCircle';
import { ChartArea, GripVertical, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ProfileChart, type ProfileHoverHandler } from './ProfileChart';
import type { TerrainProgress } from './useRouteTerrain';
import { useVerticalProfile } from './useVerticalProfile';
import type { VerticalProfile } from './verticalProfile';

/** The plan on the map from the side, while there is one and the strip is open. */
export function ProfilePanel() {
  // Selecting a boolean means that a changed plan does not render this component again, just its
  // coming or going.
  const hasPlan = useFlightPlanStore((state) => state.fmsData !== null);
  const isOpen = useMapStore((state) => state.profileStripOpen);
  // The strip is mounted only under both conditions, so the profile hook does not run while it is
  // closed. Closing it also unmounts the chart, whose cleanup takes the hovered aircraft off the
  // map.
  return hasPlan && isOpen && <ProfileStrip />;
}

function ProfileStrip() {
  const { t } = useTranslation();
  const stored = useMapStore((state) => state.profileStripPosition);
  const savePosition = useMapStore((state) => state.setProfileStripPosition);
  // This is the setter for the open state, so it has to be called with false to close.
  const close = useMapStore((state) => state.setProfileStripOpen);
  const { stripRef, position, handleMouseDown, handleDoubleClick } = useFloatingPosition(
    stored,
    savePosition,
  );
  const { profile, rows, routeSafeFt, terrain, isLoadingTerrain, terrainProgress } =
    useVerticalProfile(useAirportList());
  // Either a translation key, shown in place of the chart, or null when the chart can be drawn.
  const notice = noticeOf(profile);

  // Without a position the strip is docked: it carries the dock attributes and stretches between
  // the two margins given by CSS variables. With one it is fixed at those coordinates, has a width
  // of its own and drops the attributes.
  return (
    <div
      ref={stripRef}
      data-map-float=""
      data-testid="profile-strip"
      {...(!position && { 'data-map-dock': 'bottom', 'data-map-profile': '' })}
      className={cn(
        'z-20 max-w-300 data-raised:z-35',
        position
          ? 'fixed w-[min(75rem,calc(100%-16rem))]'
          : 'absolute right-(--map-profile-right,1rem) bottom-4 left-(--map-profile-left,4.5rem) mx-auto',
      )}
      style={position ? { left: position.x, top: position.y } : undefined}
      onPointerDownCapture={raiseFloatingPanel}
    >
      <Panel aria-label={t('profile.title')} className="@container animate-appear">
        {/* biome-ignore lint/a11y/noStaticElementInteractions: only the pointer drags a card */}
        <header
          className="flex h-8 shrink-0 cursor-grab select-none items-center gap-2 border-b pr-1 pl-2 active:cursor-grabbing"
          onMouseDown={handleMouseDown}
          onDoubleClick={handleDoubleClick}
        >
          <GripVertical aria-hidden className="-mr-1 size-3.5 shrink-0 text-muted-foreground" />
          <ChartArea aria-hidden className="size-4 shrink-0 text-muted-foreground" />
          <h2 title={t('profile.title')} className="truncate text-sm font-semibold">
            {t('profile.title')}
          </h2>
          <SafeAltitude altitudeFt={routeSafeFt} />
          {profile?.errors.includes('cruiseNotReached') && (
            <CutWarning text={t('profile.cruiseNotReached')} />
          )}
          {terrain?.incompleteLegs.includes(true) && (
            <CutWarning text={t('profile.terrainMissing')} />
          )}
          {isLoadingTerrain && <TerrainLoading progress={terrainProgress} />}
          <IconButton
            size="icon-xs"
            className="ml-auto"
            label={t('profile.hide')}
            onClick={() => close(false)}
          >
            <X />
          </IconButton>
        </header>
        <div className="h-24 px-1 pt-1 pb-1.5 @xs:h-[clamp(8rem,22vh,14rem)]">
          {notice ? (
            <p className="grid h-full place-items-center text-sm text-muted-foreground">
              {t(notice)}
            </p>
          ) : (
            <ProfileChart
              compact
              rows={rows}
              tocDistance={profile?.tocDistanceNm ?? null}
              todDistance={profile?.todDistanceNm ?? null}
              safeAltitudeFt={routeSafeFt}
              onHover={markOnMap}
            />
          )}
        </div>
      </Panel>
    </div>
  );
}

/** Why there is nothing to draw. */
function noticeOf(profile: VerticalProfile | null) {
  // The order decides which notice wins: a profile that is both too short and too low in cruise
  // reports that it is too short. An unreached cruise level is no reason to hide the chart, so it
  // yields null here and appears as a badge in the header.
  if (!profile) return 'profile.noCruise';
  if (profile.errors.includes('tooShort')) return 'profile.tooShort';
  return profile.errors.includes('cruiseTooLow') ? 'profile.cruiseTooLow' : null;
}

/** The map shows an aircraft where the pointer is in the chart. */
const markOnMap: ProfileHoverHandler = (row, neighbour) => {
  // Read through getState because this runs as an event handler outside any component. Being
  // defined once, the function also keeps its identity between renders.
  const { profileHover, setProfileHover } = useMapStore.getState();
  if (!row) {
    // The chart also reports null when nothing was marked, as on unmounting; the check spares the
    // store a needless update.
    if (profileHover) setProfileHover(null);
    return;
  }
  // A row without an altitude places the aircraft at 0 feet, and one without a neighbour gives it
  // a heading of 0.
  const { latitude, longitude, altitude } = row;
  setProfileHover({
    latitude,
    longitude,
    altitudeFt: altitude ?? 0,
    headingDeg: neighbour ? initialBearingDeg(row, neighbour) : 0,
  });
};

/** Where panels leave no room for all of it, the tooltip has the rest. */
const CutWarning = ({ text }: { text: string }) => (
  <Badge variant="warning" title={text} className="min-w-0 shrink">
    <span className="truncate">{text}</span>
  </Badge>
);

function SafeAltitude({ altitudeFt }: { altitudeFt: number | null }) {
  const { t } = useTranslation();
  const units = useUnits();
  // Returns after the hooks, which have to run in the same order on each render. Narrow strips
  // hide the badge by a container query.
  if (altitudeFt === null) return null;
  return (
    <Badge variant="outline" className="hidden @md:inline-flex">
      <span className="text-muted-foreground">{t('profile.safeAltitude')}</span>
      {units.altitude(altitudeFt)}
    </Badge>
  );
}

/**
 * The bar waits for a total above zero, as 0 / 0 would give it NaN; until then the text stands
 * alone. With 3 of 12 done it shows 25.
 */
function TerrainLoading({ progress }: { progress: TerrainProgress | null }) {
  const { t } = useTranslation();
  return (
    <div className="hidden items-center gap-2 text-xs text-muted-foreground @md:flex">
      {t('profile.loadingTerrain')}
      {progress && progress.total > 0 && (
        <Progress className="w-24" value={(progress.done / progress.total) * 100} />
      )}
    </div>
  );
}
