/*
 * Draws the live flight strip: one row with the aircraft, the readouts and the caller's buttons,
 * and the taxi guidance bar beneath it. Settings decide the opacity and whether the aircraft is
 * named, while the X-Plane store tells whether the simulator is connected and still heard. The
 * buttons come in as props, so the strip itself needs no access to a map.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { cn } from '@app/ui/cn';
import { Plane } from 'lucide-react';
import type { ReactNode } from 'react';
import { TaxiGuidanceBar } from '../taxi/guidance/TaxiGuidanceBar';
import { StripDivider } from './readouts/StripDivider';
import { StripReadouts } from './readouts/StripReadouts';
import { useStripColumns } from './useStripColumns';

interface FlightStripProps {
  /** Before the readouts. */
  leadingActions?: ReactNode;
  /** After the readouts. */
  actions: ReactNode;
}

/** The own aircraft's values in one line, and below it the next taxi instruction. */
export function FlightStrip({ leadingActions, actions }: FlightStripProps) {
  const opacity = useSettingsStore((settings) => settings.flightStrip.opacity);
  // This ref goes on the row container, which lays its children out as a grid while it carries
  // data-columns and as a flex row otherwise.
  const rows = useStripColumns();
  // While the simulator is silent, every child of the row but the last is dimmed. The actions must
  // therefore stay the last child, or they would fade along with the outdated values.
  const isSilent = useXPlaneStateStore((store) => store.isSilent);
  return (
    <div
      data-strip-opacity="strip"
      className="w-max max-w-full rounded-md border bg-popover text-popover-foreground shadow-md"
      style={{ opacity }}
    >
      {/* A divider that begins a row lies on the strip's own border. */}
      <div
        ref={rows}
        className={cn(
          '-ml-px flex items-stretch gap-y-1 py-1 in-data-map-float:flex-wrap data-columns:grid',
          isSilent && '*:not-last:opacity-60',
        )}
      >
        {leadingActions && <div className="flex items-center pl-1">{leadingActions}</div>}
        <OwnAircraft />
        <StripReadouts />
        <StripDivider className="not-in-data-columns:ml-auto">{actions}</StripDivider>
      </div>
      {/* As wide as the strip, whatever the instruction says; a short strip grows to hold it. */}
      <div className="w-0 min-w-[max(100%,28rem)] overflow-hidden border-t empty:hidden in-data-map-float:min-w-[max(100%,min(28rem,100cqw-2px))]">
        <TaxiGuidanceBar />
      </div>
    </div>
  );
}

/** Shows that the simulator is heard, and which aircraft flies in it. */
function OwnAircraft() {
  // Together with isSilent this gives three states: no dot without a connection, a steady warning
  // dot when connected but silent, and a pulsing one while data comes in.
  const isConnected = useXPlaneStateStore((store) => store.connected);
  const isSilent = useXPlaneStateStore((store) => store.isSilent);
  // Each value is selected on its own, so a new state object with the same type, tail number and
  // name causes no render. Before the first state they are undefined.
  const icaoType = useXPlaneStateStore(({ state }) => state?.icaoType);
  const tailNumber = useXPlaneStateStore(({ state }) => state?.tailNumber);
  const aircraftName = useXPlaneStateStore(({ state }) => state?.aircraftName);
  // Turning this off hides the type, the tail number and the tooltip, but leaves the icon with its
  // connection dot. When on, either the type or the tail number is enough to show the text.
  const showsAircraft = useSettingsStore((settings) => settings.flightStrip.fields.aircraft);
  return (
    <div
      className="flex items-center gap-1.5 px-2 @max-[48rem]:hidden"
      title={showsAircraft ? aircraftName : undefined}
    >
      <span className="relative">
        <Plane aria-hidden className="size-4 -rotate-45 text-muted-foreground" />
        {isConnected && (
          <span
            className={cn(
              'absolute -top-0.5 -right-0.5 size-1.5 rounded-full',
              isSilent ? 'bg-warning' : 'animate-pulse bg-success motion-reduce:animate-none',
            )}
          />
        )}
      </span>
      {showsAircraft && (icaoType || tailNumber) && (
        <span className="flex flex-col text-xs">
          <span className="identifier font-semibold">{icaoType}</span>
          <span className="identifier text-2xs text-muted-foreground">{tailNumber}</span>
        </span>
      )}
    </div>
  );
}
