/*
 * Lists what an earlier launch was set up with, as icons with short texts in a single line. The
 * weather comes from a lookup table, the fuel is an average over the tanks and the payload a sum
 * over the stations; Fact draws each pair. The line never wraps, so what does not fit is cut off.
 */
import type { LabelKey } from '@app/locales/localeTable';
import type { LaunchHistoryEntry } from '@app/stores/launch/useLaunchStore';
import { formatPercent } from '@app/units/formatNumber';
import { formatHoursMinutes } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import {
  Clock,
  Cloud,
  CloudFog,
  CloudLightning,
  CloudRain,
  CloudSnow,
  Fuel,
  type LucideIcon,
  Luggage,
  Power,
  RadioTower,
  SlidersHorizontal,
  Sun,
} from 'lucide-react';
import { useTranslation } from 'react-i18next';

/**
 * Holds the modes other than 'preset' and the names of the presets side by side, so the two sets
 * must not share a key. The const assertion keeps the exact keys, against which the lookup below
 * is checked.
 */
const WEATHER = {
  real: [RadioTower, 'launcher.time.live'],
  clear: [Sun, 'launcher.weather.clear'],
  cloudy: [Cloud, 'launcher.weather.cloudy'],
  rainy: [CloudRain, 'launcher.weather.rainy'],
  stormy: [CloudLightning, 'launcher.weather.stormy'],
  snowy: [CloudSnow, 'launcher.weather.snowy'],
  foggy: [CloudFog, 'launcher.weather.foggy'],
  custom: [SlidersHorizontal, 'launcher.time.custom'],
} as const satisfies Record<string, [LucideIcon, LabelKey]>;

/**
 * Gives 0 for an empty list. The fuel average ignores how large a tank is: 80 and 20 make 50.
 * Without tanks the division is left out and a dash shown.
 */
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/** The weather, the load, the time and the state of an earlier launch. */
export function LaunchFacts({ entry }: { entry: LaunchHistoryEntry }) {
  const { t } = useTranslation();
  const units = useUnits();
  const {
    weatherMode,
    weatherPreset,
    tankPercentages: tanks,
    payloadWeights,
    useRealWorldTime,
    timeOfDay,
  } = entry;
  // The mode 'preset' has no entry, so the preset is looked up in its place: with 'foggy' it gives
  // CloudFog, while 'real' gives RadioTower whatever the preset is.
  const [weatherIcon, weatherText] =
    WEATHER[weatherMode === 'preset' ? weatherPreset : weatherMode];
  const payloadLb = sum(payloadWeights);
  const time = useRealWorldTime
    ? t('launcher.logbook.timeLive')
    : `${formatHoursMinutes(timeOfDay)}L`;
  return (
    <ul className="mt-0.5 flex gap-3 overflow-hidden text-xs whitespace-nowrap text-muted-foreground">
      <Fact icon={weatherIcon}>{t(weatherText)}</Fact>
      <Fact icon={Fuel}>{tanks.length > 0 ? formatPercent(sum(tanks) / tanks.length) : '—'}</Fact>
      <Fact icon={Luggage}>
        {payloadLb > 0 ? units.weight(payloadLb) : t('weightBalance.empty')}
      </Fact>
      <Fact icon={Clock}>{time}</Fact>
      <Fact icon={Power}>
        {entry.coldAndDark ? t('launcher.logbook.coldAndDark') : t('launcher.logbook.ready')}
      </Fact>
    </ul>
  );
}

/**
 * Renamed to Icon because JSX takes a lower case tag for an HTML element. The icon is hidden from
 * screen readers, which get the text alone.
 */
function Fact({ icon: Icon, children }: { icon: LucideIcon; children: string }) {
  return (
    <li className="flex items-center gap-1">
      <Icon aria-hidden className="size-3" />
      {children}
    </li>
  );
}
