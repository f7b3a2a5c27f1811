/*
 * Shows the selected aircraft: its facts on top, then the large livery picture and the grid of all
 * liveries. The launch store holds both a path and the full aircraft, and the path can be there
 * without the aircraft. That difference, together with whether anything is installed, decides
 * between a placeholder, a request to choose and the real content. The stage and the grid do not
 * talk to each other; they meet in the livery chosen in the store.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { EmptyState } from '@app/ui/EmptyState';
import { Skeleton } from '@app/ui/Skeleton';
import { formatWeight } from '@app/units/formatUnits';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { Folder, Fuel, type LucideIcon, Plane, Weight } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { AircraftBadges } from './AircraftBadges';
import { makerOf } from './arrangeAircraft';
import { LiveryGrid } from './LiveryGrid';
import { LiveryStage } from './LiveryStage';

/** The chosen aircraft and its paint. Where none is installed, there is none to wait for. */
export function AircraftPreview({ hasInstalled }: { hasInstalled: boolean }) {
  const { t } = useTranslation();
  const aircraft = useLaunchStore((state) => state.selectedAircraft);
  // Selected as a boolean, so a change from one path to another does not redraw by this selector
  // alone.
  const isKnown = useLaunchStore((state) => state.selectedAircraftPath !== null);
  // A path without its aircraft means that it is still to be found, which is worth a placeholder
  // only if something is installed. With no path, or nothing installed, the pilot is asked to
  // choose instead.
  if (!aircraft && isKnown && hasInstalled) return <PreviewSkeleton />;
  if (!aircraft) {
    return (
      <div className="grid flex-1 place-items-center">
        <EmptyState icon={Plane} title={t('launcher.selectAircraft')} />
      </div>
    );
  }
  return (
    <div className="flex min-h-0 flex-1 flex-col">
      <AircraftFacts aircraft={aircraft} />
      <LiveryStage aircraft={aircraft} />
      <LiveryGrid aircraft={aircraft} />
    </div>
  );
}

/** Until the installed aircraft are known. */
function PreviewSkeleton() {
  return (
    <div className="flex flex-1 flex-col gap-3 p-4">
      <Skeleton className="h-7 w-56" />
      <Skeleton className="w-80" />
      <Skeleton className="h-auto flex-1" />
    </div>
  );
}

function AircraftFacts({ aircraft }: { aircraft: ScannedAircraft }) {
  const { name, manufacturer, author, version, emptyWeight, maxFuel, tailNumber, path } = aircraft;
  const unit = useSettingsStore((state) => state.map.units.weight);
  // The studio, or the author if the studio is blank. It is shown only where it differs from the
  // manufacturer, so the same name does not stand there twice; the tooltip gives the author in
  // either case.
  const maker = makerOf(aircraft);
  // The facts are shifted left by 2.75 units, which is the padding of 2.5 and the divider of one
  // pixel at the usual text size. Change them together, or the dividers at the start of a line
  // come into sight. A weight of 0 and an empty version or tail number are left out.
  return (
    <div className="flex flex-col gap-1 px-4 pt-3 pb-2">
      <div className="flex min-w-0 items-center gap-2">
        <h3 className="line-clamp-2 text-xl leading-tight font-semibold">{name}</h3>
        <AircraftBadges aircraft={aircraft} />
      </div>
      <div className="overflow-hidden">
        {/* The divider of a fact that begins a line is cut off. */}
        <div className="-ml-2.75 flex flex-wrap gap-y-1 text-sm text-muted-foreground *:border-l *:px-2.5">
          <span>{manufacturer}</span>
          {maker && maker !== manufacturer && <span title={author}>{maker}</span>}
          {version && <span className="identifier">{version}</span>}
          {emptyWeight > 0 && <Fact icon={Weight}>{formatWeight(emptyWeight, unit)}</Fact>}
          {maxFuel > 0 && <Fact icon={Fuel}>{formatWeight(maxFuel, unit)}</Fact>}
          {tailNumber && (
            <Fact icon={Plane}>
              <span className="text-primary">{tailNumber}</span>
            </Fact>
          )}
        </div>
      </div>
      <p className="flex min-w-0 items-center gap-1.5 text-xs text-muted-foreground" title={path}>
        <Folder aria-hidden className="size-3 shrink-0" />
        <span className="truncate">{path}</span>
      </p>
    </div>
  );
}

/**
 * Its parent gives each direct child a divider and padding, so it has to stay a single element.
 */
function Fact({ icon: Icon, children }: { icon: LucideIcon; children: ReactNode }) {
  return (
    <span className="flex items-center gap-1.5">
      <Icon aria-hidden className="size-3.5" />
      {children}
    </span>
  );
}
