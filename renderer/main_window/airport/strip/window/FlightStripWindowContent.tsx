/*
 * Lays out the strip's own window: the strip with buttons at both ends and, below it, either the
 * settings or a map. The elements are measured by hooks, which work out the scale that fits the
 * content to the window, report the content's size to the app and tell it where the grips are. The
 * lock switches dragging off, and the sections below the strip are marked so that a press in them
 * never drags the window.
 */
import { useFlightStripWindowOptions } from '@app/queries/useFlightStripWindow';
import { useSettingsStorageSync } from '@app/stores/useSettingsStorageSync';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStream } from '@app/stores/useXPlaneStateStream';
import { cn } from '@app/ui/cn';
import { Spinner } from '@app/ui/Spinner';
import { lazy, type ReactNode, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlightStrip } from '../FlightStrip';
import { useStripOpacityChannel } from '../useStripOpacityChannel';
import { StripWindowActions } from './StripWindowActions';
import { useStripContentSizeReport } from './useStripContentSizeReport';
import { useStripFit } from './useStripFit';
import { useStripGrips } from './useStripGrips';
import { useStripGuidanceSync } from './useStripGuidanceSync';
import { useStripMap } from './useStripMap';
import { useStripWindowDrag } from './useStripWindowDrag';

/**
 * Both parts are loaded when they are first rendered, so they have to stand inside a Suspense
 * boundary, here LoadedPart.
 */
const FlightStripSection = lazy(() => import('../settings/FlightStripSection'));
const StripMiniMap = lazy(() => import('../miniMap/StripMiniMap'));

/** Fills the strip's window with the strip, whatever size the pilot gives it. */
export function FlightStripWindowContent() {
  const { t } = useTranslation();
  useXPlaneStateStream();
  useSettingsStorageSync();
  // With true, this window only posts opacity changes to the channel and doesn't write the setting
  // itself.
  useStripOpacityChannel(true);
  useStripGuidanceSync();

  const { locked } = useFlightStripWindowOptions();
  const mapOpacity = useSettingsStore((state) => state.flightStrip.taxiMapOpacity);
  const { isMapShown, isFlightMap, toggleMap } = useStripMap();
  // Open settings take the map's place without changing isMapShown, so the map comes back once
  // they are closed.
  const [areSettingsOpen, setAreSettingsOpen] = useState(false);

  // The elements are kept in state rather than in refs, because a change has to render again for
  // the hooks' effects to start on the new element. The settings element is null while its section
  // is closed, and useStripGrips leaves it out.
  const [container, setContainer] = useState<HTMLElement | null>(null);
  const [content, setContent] = useState<HTMLElement | null>(null);
  const [leading, setLeading] = useState<HTMLElement | null>(null);
  const [trailing, setTrailing] = useState<HTMLElement | null>(null);
  const [settings, setSettings] = useState<HTMLElement | null>(null);
  // The content is measured by its layout size, which a transform doesn't change, so the scale
  // doesn't feed back into itself. Content of 400 by 100 in a container of 600 by 100 gives a
  // widthScale of 1.5 but a scale of 1, as the height is the tighter limit.
  const { scale, widthScale } = useStripFit(container, content);
  const dragHandlers = useStripWindowDrag(!locked);
  useStripContentSizeReport(content);
  // The array is new at each render, but the hook spreads it into its dependencies, so only a
  // changed element or scale restarts it. Its length has to stay the same between renders, which
  // is why missing elements are passed as null.
  useStripGrips([leading, trailing, settings], scale);

  const actions = {
    isLocked: locked,
    isMapShown,
    isFlightMap,
    onToggleMap: toggleMap,
    areSettingsOpen,
    onToggleSettings: () => setAreSettingsOpen(!areSettingsOpen),
  };
  return (
    <div className="h-full overflow-hidden p-1">
      <div
        ref={setContainer}
        className={cn(
          'flex size-full select-none items-center justify-center',
          !locked && 'cursor-grab active:cursor-grabbing',
        )}
        {...dragHandlers}
      >
        <div
          ref={setContent}
          className="flex shrink-0 flex-col gap-1"
          style={{ transform: `scale(${scale})` }}
        >
          <FlightStrip
            leadingActions={<StripWindowActions gripRef={setLeading} side="leading" {...actions} />}
            actions={<StripWindowActions gripRef={setTrailing} side="trailing" {...actions} />}
          />
          {areSettingsOpen && (
            <section
              ref={setSettings}
              aria-label={t('flightStrip.settings')}
              data-no-window-drag=""
              className="max-h-144 w-0 min-w-[max(100%,24rem)] cursor-default overflow-y-auto rounded-md border bg-popover text-popover-foreground shadow-md"
              // As large as on any other screen, however small the strip is.
              style={{ zoom: 1 / widthScale }}
            >
              <LoadedPart>
                <FlightStripSection layout="panel" className="p-3" />
              </LoadedPart>
            </section>
          )}
          {isMapShown && !areSettingsOpen && (
            <section
              aria-label={t(isFlightMap ? 'settings.flightStrip.flightMap' : 'flightStrip.taxiMap')}
              data-strip-opacity="map"
              data-no-window-drag=""
              // The simulator shows through beside the taxiways.
              className="h-56 w-0 min-w-[max(100%,24rem)] cursor-default overflow-hidden rounded-md border bg-overlay/50"
              style={{ opacity: mapOpacity }}
            >
              <LoadedPart>
                <StripMiniMap scale={scale} isAirborne={isFlightMap} />
              </LoadedPart>
            </section>
          )}
        </div>
      </div>
    </div>
  );
}

/** Marks the place of what is still on its way. */
function LoadedPart({ children }: { children: ReactNode }) {
  // A boundary around each part keeps the strip on screen while that part loads; without it, the
  // waiting would pass to a boundary further up.
  return (
    <Suspense
      fallback={
        <div className="flex h-full min-h-24 items-center justify-center">
          <Spinner />
        </div>
      }
    >
      {children}
    </Suspense>
  );
}
