/*
 * Lets the user choose a takeoff time and shows the light at both ends of the flight and along it.
 * The takeoff is held as epoch milliseconds in the outer component, while the place looked at on
 * the strip belongs to the inner one. Typing a time, pressing the button for now and picking a
 * goal all end in the same setter, and the light, the landing and the chosen goal are then derived
 * again from the new takeoff.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { timeZoneOf } from '@app/time/localClock';
import { currentMinuteMs } from '@app/time/useCurrentMinute';
import { Button } from '@app/ui/Button';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { Position } from '@common/geo/position';
import { type MouseEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LightStrip } from './LightStrip';
import type { LightBand } from './lightPhase';
import { atLocalTime } from './localTime';
import { LIGHT_GOALS } from './nextLightSlot';
import { TakeoffTimeField } from './TakeoffTimeField';
import { useLightPlan } from './useLightPlan';

export interface LightSectionProps {
  departure: Position & { icao: string };
  arrival: Position & { icao: string };
  /** From the departure to the arrival. */
  routePoints: Position[];
  enRouteMinutes: number;
}

/** In what light the flight takes off, flies and lands. */
export function LightSection(props: LightSectionProps) {
  const { t } = useTranslation();
  // The initialiser runs on the first render only, so a later change of departure does not move
  // the takeoff. The state lives outside the collapsible content and thus outlasts closing and
  // reopening the section, unlike the pin.
  const [takeoffMs, setTakeoffMs] = useState(() => setUpTakeoffMs(props.departure));
  return (
    <Collapsible className="border-t py-1.5">
      <CollapsibleSectionTrigger onClick={bringIntoView}>
        {t('planBuilder.sections.light')}
      </CollapsibleSectionTrigger>
      <CollapsibleContent>
        <LightPlan {...props} takeoffMs={takeoffMs} onTakeoff={setTakeoffMs} />
      </CollapsibleContent>
    </Collapsible>
  );
}

/** When the flight that is set up begins. */
function setUpTakeoffMs(departure: Position): number {
  const { useRealWorldTime, timeOfDay } = useLaunchStore.getState();
  const nowMs = currentMinuteMs();
  // A set time of day is put on the current local day of the departure, even when it has passed:
  // at 14:00 there, a timeOfDay of 9.5 gives 09:30 of that day, four and a half hours before now.
  return useRealWorldTime ? nowMs : atLocalTime(nowMs, timeZoneOf(departure), timeOfDay);
}

interface LightPlanProps extends LightSectionProps {
  takeoffMs: number;
  onTakeoff: (timeMs: number) => void;
}

/** There only while the section is open: so long the map's sun shows the time of the flight. */
function LightPlan({ takeoffMs, onTakeoff, ...flight }: LightPlanProps) {
  const { t } = useTranslation();
  const [hovered, setHovered] = useState<number | null>(null);
  const [pinned, setPinned] = useState<number | null>(null);
  // Hovering goes before the pin, and the pin shows again once the pointer has left. The null
  // check matters, since 0 is a valid place: the takeoff itself.
  const plan = useLightPlan(flight, takeoffMs, hovered ?? pinned);
  // The goal is found from the takeoff and not stored, so the select falls back to its placeholder
  // as soon as the takeoff no longer equals one of the slots. A typed time stays on the takeoff's
  // local day: 23:30 typed over 13:00 adds ten and a half hours.
  const { nowMs, departureZone, takeoff, landing, goal, slots, scrub } = plan;

  return (
    <div className="flex flex-col gap-3 pb-1">
      <div className="flex items-center gap-2 text-xs">
        <span className="text-muted-foreground">{t('planBuilder.light.takeoff')}</span>
        <TakeoffTimeField
          time={takeoff.time}
          onChange={(hours) => onTakeoff(atLocalTime(takeoffMs, departureZone, hours))}
        />
        <Button
          variant="ghost"
          size="xs"
          disabled={takeoffMs === nowMs}
          onClick={() => onTakeoff(nowMs)}
        >
          {t('planBuilder.light.now')}
        </Button>
        {plan.isTomorrow && (
          <span className="text-muted-foreground">{t('planBuilder.light.tomorrow')}</span>
        )}
        <Select
          value={goal ?? ''}
          onValueChange={(value) => {
            // The select hands over a plain string; finding it in the list narrows it to a goal
            // and drops anything else.
            const slot = LIGHT_GOALS.find((candidate) => candidate === value);
            const slotMs = slot && slots.get(slot);
            // A goal that has no slot within the searched day maps to null and leaves the takeoff
            // as it is.
            if (slotMs) onTakeoff(slotMs);
          }}
        >
          <SelectTrigger
            size="xs"
            className="ml-auto w-36"
            aria-label={t('planBuilder.light.planFor')}
          >
            <SelectValue placeholder={t('planBuilder.light.planFor')} />
          </SelectTrigger>
          <SelectContent>
            {LIGHT_GOALS.map((candidate) => (
              <SelectItem
                key={candidate}
                value={candidate}
                disabled={slots.get(candidate) === null}
              >
                {t(`planBuilder.light.goal.${candidate}`)}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </div>
      <div className="flex items-center gap-3">
        <LightEndpoint {...takeoff} />
        <LightStrip
          bands={plan.bands}
          hovered={hovered}
          pinned={pinned}
          label={
            scrub &&
            t('planBuilder.light.scrubLabel', {
              time: scrub.time,
              phase: t(`planBuilder.light.phase.${scrub.band}`),
            })
          }
          onHover={setHovered}
          onPin={setPinned}
        />
        <LightEndpoint {...landing} align="right" />
      </div>
    </div>
  );
}

/** The section stands last in the planner, and opens below what is seen of it. */
function bringIntoView({ currentTarget }: MouseEvent): void {
  // Taken out of the event at once, because currentTarget is reset when the handler is done and
  // would be null in the frame callback.
  const section = currentTarget.parentElement;
  // Waits a frame so that the opened content can take part in the layout. With 'nearest' nothing
  // scrolls if the section is already in full view.
  requestAnimationFrame(() => section?.scrollIntoView({ block: 'nearest' }));
}

interface LightEndpointProps {
  icao: string;
  time: string;
  band: LightBand;
  align?: 'left' | 'right';
}

function LightEndpoint({ icao, time, band, align = 'left' }: LightEndpointProps) {
  const { t } = useTranslation();
  return (
    <div className={cn('shrink-0 text-2xs', align === 'right' && 'text-right')}>
      <div className="identifier text-muted-foreground">{icao}</div>
      <div className="text-sm font-semibold">{time}</div>
      <div className="text-muted-foreground">{t(`planBuilder.light.phase.${band}`)}</div>
    </div>
  );
}
