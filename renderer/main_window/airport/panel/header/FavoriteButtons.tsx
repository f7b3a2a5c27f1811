/*
 * Draws two toggles for one airport, a star for the favourites and a house for the home. Both read
 * their state from the settings store and write back to it, so the icons follow the store and keep
 * nothing locally.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { House, Star } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface FavoriteButtonsProps {
  icao: string;
}

/** Make the airport a favourite, and the pilot's home. */
export function FavoriteButtons({ icao }: FavoriteButtonsProps) {
  const { t } = useTranslation();
  // Selects a yes or no and not the list, so that changes to other favourites don't render the
  // buttons again.
  const isFavorite = useSettingsStore((state) => state.airports.favoriteIcaos.includes(icao));
  const isHome = useSettingsStore((state) => state.airports.homeIcao === icao);
  const toggleFavoriteAirport = useSettingsStore((state) => state.toggleFavoriteAirport);
  const setHomeAirport = useSettingsStore((state) => state.setHomeAirport);
  // The store holds a single home, so setting this airport replaces the former one, and pressing
  // again clears it with null.
  return (
    <>
      <IconButton
        size="icon-xs"
        label={t(
          isFavorite ? 'airportInfo.actions.removeFavorite' : 'airportInfo.actions.addFavorite',
        )}
        onClick={() => toggleFavoriteAirport(icao)}
      >
        <Star className={cn(isFavorite && 'fill-current text-warning')} />
      </IconButton>
      <IconButton
        size="icon-xs"
        label={t(isHome ? 'airportInfo.actions.clearHome' : 'airportInfo.actions.setHome')}
        onClick={() => setHomeAirport(isHome ? null : icao)}
      >
        <House className={cn(isHome && 'fill-current text-primary')} />
      </IconButton>
    </>
  );
}
