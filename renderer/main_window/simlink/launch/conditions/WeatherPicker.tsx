/*
 * Offers the weather for a flight as pressable tiles: the real weather, a grid of ready ones and
 * the pilot's own. The store's weatherConfig decides which tile is pressed, and the real and ready
 * tiles change it through setWeatherPreset, whose result comes back through the subscription. The
 * custom tile changes nothing itself. It calls onEditWeather and shows as pressed once the stored
 * mode is custom.
 */
import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { cn } from '@app/ui/cn';
import { FlightCategoryBadge } from '@app/weather/FlightCategoryBadge';
import {
  ChevronRight,
  Cloud,
  CloudFog,
  CloudLightning,
  CloudRain,
  CloudSnow,
  type LucideIcon,
  RadioTower,
  SlidersHorizontal,
  Sun,
} from 'lucide-react';
import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { weatherSummary } from '../weather/weatherSummary';
import { realWeatherSummary } from './realWeatherSummary';

/**
 * Each name serves as the stored preset, the React key and the end of a translation key such as
 * launcher.weather.foggy, so a new one needs its text too. With `as const` the names stay literal
 * types instead of widening to string.
 */
const PRESETS = [
  ['clear', Sun],
  ['cloudy', Cloud],
  ['rainy', CloudRain],
  ['stormy', CloudLightning],
  ['snowy', CloudSnow],
  ['foggy', CloudFog],
] as const;

interface WeatherPickerProps {
  icao: string | null;
  onEditWeather: () => void;
}

/** The real weather, one that is ready, or the pilot's own. */
export function WeatherPicker({ icao, onEditWeather }: WeatherPickerProps) {
  const { t } = useTranslation();
  const config = useLaunchStore((state) => state.weatherConfig);
  const { setWeatherPreset } = useLaunchStore.getState();
  const { data: metar } = useVatsimMetar(icao);
  const isCustom = config.mode === 'custom';
  // Falsy without a report, and an empty string when the report tells neither sky, wind nor
  // temperature. The `||` below gives the hint in both cases; `??` would leave the line blank for
  // the empty string.
  const summary = metar && realWeatherSummary(metar.parsed, t);

  return (
    <div className="flex flex-col gap-1.5">
      <WideTile
        icon={RadioTower}
        title={t('launcher.weather.realTitle')}
        detail={summary || t('launcher.weather.realHint')}
        aria-pressed={config.mode === 'real'}
        onClick={() => setWeatherPreset('real')}
      >
        <FlightCategoryBadge category={metar?.flightCategory} />
      </WideTile>
      <div className="grid grid-cols-3 gap-1.5">
        {PRESETS.map(([preset, Icon]) => (
          <Tile
            key={preset}
            aria-pressed={config.mode === 'preset' && config.preset === preset}
            className="h-8 justify-center px-1 text-xs"
            onClick={() => setWeatherPreset(preset)}
          >
            <Icon aria-hidden className="size-3.5 shrink-0" />
            <span className="truncate">{t(`launcher.weather.${preset}`)}</span>
          </Tile>
        ))}
      </div>
      <WideTile
        icon={SlidersHorizontal}
        title={t('launcher.weatherModal.customTitle')}
        detail={isCustom ? weatherSummary(config, t) : t('launcher.weatherModal.customHint')}
        aria-pressed={isCustom}
        onClick={onEditWeather}
      >
        <ChevronRight aria-hidden className="size-4 opacity-60" />
      </WideTile>
    </div>
  );
}

/**
 * The pressed look hangs on aria-pressed, so what is seen and what a screen reader says cannot
 * differ. className is taken out to be merged with the base classes, while the other props come
 * last and win.
 */
function Tile({ className, ...props }: ComponentProps<'button'>) {
  return (
    <button
      type="button"
      className={cn(
        'flex min-w-0 items-center gap-1.5 rounded-md border bg-popover/70 px-2 transition-colors hover:bg-accent',
        'aria-pressed:border-primary aria-pressed:bg-popover aria-pressed:text-primary',
        className,
      )}
      {...props}
    />
  );
}

/**
 * A button's own title is an optional tooltip. It is omitted here so that title can be required
 * and drawn as text.
 */
interface WideTileProps extends Omit<ComponentProps<'button'>, 'title'> {
  icon: LucideIcon;
  title: string;
  detail: string;
  children: ReactNode;
}

function WideTile({ icon: Icon, title, detail, children, ...props }: WideTileProps) {
  return (
    <Tile className="gap-2.5 py-1.5 text-left" {...props}>
      <Icon aria-hidden className="size-4 shrink-0" />
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm font-medium">{title}</span>
        <span className="block text-xs text-muted-foreground">{detail}</span>
      </span>
      {children}
    </Tile>
  );
}
