/*
 * Shows the time, date and weather of the start over a sky that is coloured to match, and lets the
 * pilot change them. Choices go to the launch store and come back through its selectors and
 * useConditions, so nothing is kept here. The hour drives the clock, the sky, the countdown to the
 * next sunrise or sunset and the arc alike, which keeps them in step.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { formatHoursMinutes } from '@app/units/formatTime';
import type { Position } from '@common/geo/position';
import { CloudSun } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SunArc } from './SunArc';
import { skyBackground } from './skyBackground';
import { daylight, nextSunEvent } from './sunDay';
import { useConditions } from './useConditions';
import { WeatherPicker } from './WeatherPicker';

interface ConditionsSectionProps {
  /** Where the flight starts, or may start. */
  place: Position | null;
  /**
   * Only handed on to the weather picker. The sky and the sun go by the place.
   */
  icao: string | null;
  onEditWeather: () => void;
}

/** When the flight starts and in what weather, under the sky of that moment. */
export function ConditionsSection({ place, icao, onEditWeather }: ConditionsSectionProps) {
  const { t } = useTranslation();
  const isRealTime = useLaunchStore((state) => state.useRealWorldTime);
  const { mode, preset } = useLaunchStore((state) => state.weatherConfig);
  // Taken without subscribing, since these are only called and their change need not draw the
  // section again.
  const { setUseRealWorldTime, setTimeOfDay } = useLaunchStore.getState();
  // Where there are live values, their time and offset are shown. Otherwise the clock falls back
  // to the hour and the label for local time.
  const { hour, live, date, day } = useConditions(place);
  const next = place && nextSunEvent(day, hour);
  // A preset colours the sky by its own name, any other mode by the name of the mode.
  const weather = mode === 'preset' ? preset : mode;

  // The arc needs a place for its sun and a time that is set by hand, so it is gone in live time
  // or without a place. The countdown is left out when no next event is found. Its minutes are
  // padded, so 5 reads as 05.
  return (
    <section className="flex flex-col gap-2">
      <div className="flex items-center gap-1.5">
        <CloudSun aria-hidden className="size-3.5 text-muted-foreground" />
        <h3 className="section-heading mr-auto">{t('launcher.config.conditions')}</h3>
        <ChoiceGroup
          size="xs"
          aria-label={t('launcher.config.conditions')}
          value={isRealTime ? 'live' : 'set'}
          onChoose={(chosen) => setUseRealWorldTime(chosen === 'live')}
        >
          <ToggleGroupItem value="live">{t('launcher.time.live')}</ToggleGroupItem>
          <ToggleGroupItem value="set">{t('launcher.time.set')}</ToggleGroupItem>
        </ChoiceGroup>
      </div>
      <div
        className="flex flex-col gap-3 rounded-md border p-3"
        style={{ background: skyBackground(daylight(day, hour), weather) }}
      >
        <div className="flex items-start justify-between gap-2">
          <div>
            <p className="flex items-baseline gap-1.5">
              <span className="text-3xl font-semibold">
                {live?.time ?? formatHoursMinutes(hour)}
              </span>
              <span className="text-xs">{live?.offset ?? t('sunArc.local')}</span>
            </p>
            <p className="text-xs">
              {date}
              {live && ` · ${live.utcTime}Z`}
            </p>
          </div>
          {next && (
            <p className="pt-1 text-right text-xs">
              {t(
                next.event === 'sunset'
                  ? 'launcher.conditions.untilSunset'
                  : 'launcher.conditions.untilSunrise',
                { h: next.h, m: String(next.m).padStart(2, '0') },
              )}
            </p>
          )}
        </div>
        {place && !isRealTime && <SunArc day={day} hour={hour} onChange={setTimeOfDay} />}
        <WeatherPicker icao={icao} onEditWeather={onEditWeather} />
      </div>
    </section>
  );
}
