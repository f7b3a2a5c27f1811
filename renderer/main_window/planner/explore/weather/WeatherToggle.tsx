import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import type { WeatherCategory } from '@common/weather/weatherCategories';
import { useTranslation } from 'react-i18next';
import { WEATHER_ICONS } from './weatherIcons';

interface WeatherToggleProps {
  category: WeatherCategory;
  /** How many stations report it. */
  count?: number;
}

/** Chooses a kind of weather, in a group of toggles. */
export function WeatherToggle({ category, count }: WeatherToggleProps) {
  const { t } = useTranslation();
  const Icon = WEATHER_ICONS[category];
  return (
    <ToggleGroupItem value={category}>
      <Icon />
      {t(`explore.weather.categories.${category}`)}
      {count !== undefined && <span className="tabular-nums">{count}</span>}
    </ToggleGroupItem>
  );
}
