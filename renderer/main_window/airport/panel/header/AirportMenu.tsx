/*
 * Shows the airport's identifier as a button that opens a menu. Its first item brings the map back
 * to the open airport, and the items below it lead to the favourites. Picking a favourite only
 * asks the app store for that airport; the menu loads nothing itself, and the panel changes once
 * the store has the new selection.
 */
import { useAirportActions } from '@app/airport/airportActions';
import { useFavoriteAirports } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { ChevronDown, House, LocateFixed, Star } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface AirportMenuProps {
  icao: string;
}

/** The airport's identifier, from which the pilot gets back to it or on to another one. */
export function AirportMenu({ icao }: AirportMenuProps) {
  const { t } = useTranslation();
  // May be empty, in which case the menu shows one disabled line in place of the list.
  const favorites = useFavoriteAirports();
  const { frameOpenAirport } = useAirportActions();
  // Takes just an identifier, unlike selectAirport, which is handed the airport's data as well.
  const requestSelectAirport = useAppStore((state) => state.requestSelectAirport);
  // The open airport stays in the list of favourites but is disabled, since choosing it would lead
  // nowhere new. The home airport is marked with a house in place of the star.
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        aria-label={`${icao}. ${t('airportInfo.menu.open')}`}
        className="-ml-1.5 flex shrink-0 items-center gap-1 rounded-sm px-1.5 hover:bg-accent data-[state=open]:bg-accent"
      >
        <span className="identifier text-xl font-bold">{icao}</span>
        <ChevronDown className="size-3.5 text-muted-foreground" />
      </DropdownMenuTrigger>
      <DropdownMenuContent align="start" className="max-h-80 w-72">
        <DropdownMenuItem onSelect={frameOpenAirport}>
          <LocateFixed />
          {t('airportInfo.menu.center', { icao })}
        </DropdownMenuItem>
        <DropdownMenuSeparator />
        <DropdownMenuLabel>{t('airportInfo.menu.favorites')}</DropdownMenuLabel>
        {favorites.length === 0 && (
          <DropdownMenuItem disabled>{t('airportInfo.menu.noFavorites')}</DropdownMenuItem>
        )}
        {favorites.map((favorite) => (
          <DropdownMenuItem
            key={favorite.icao}
            disabled={favorite.icao === icao}
            onSelect={() => requestSelectAirport(favorite.icao)}
          >
            {favorite.isHome ? (
              <House className="text-primary" />
            ) : (
              <Star className="fill-current text-warning" />
            )}
            <span className="identifier">{favorite.icao}</span>
            <span className="truncate text-muted-foreground">{favorite.name}</span>
          </DropdownMenuItem>
        ))}
      </DropdownMenuContent>
    </DropdownMenu>
  );
}
