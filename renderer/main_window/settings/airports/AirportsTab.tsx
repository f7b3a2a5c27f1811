/*
 * Lets the pilot manage favourite airports and the home airport, and choose whether the program
 * goes to the home airport at start. The rows come from useFavoriteAirports, and each FavoriteRow
 * writes its changes straight to the settings store. Opening an airport goes through the app store
 * instead, as a request with its code.
 */
import { type FavoriteAirport, useFavoriteAirports } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { House, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';

/** The pilot's favourites, and the one that is home. */
export function AirportsTab() {
  const { t } = useTranslation();
  // The codes serve as React keys below, so each airport may appear only once in this list.
  const favorites = useFavoriteAirports();
  const opensHome = useSettingsStore((state) => state.airports.autoNavigateHomeOnStart);
  const update = useSettingsStore((state) => state.updateAirportsSettings);
  return (
    <SettingsPage tab="airports" description={t('settings.airports.description')}>
      <SettingGroup title={t('settings.airports.startup')}>
        <SwitchSetting
          title={t('settings.airports.autoNav.label')}
          description={t('settings.airports.autoNav.description')}
          checked={opensHome}
          onCheckedChange={(isOn) => update({ autoNavigateHomeOnStart: isOn })}
        />
      </SettingGroup>
      <SettingGroup
        title={t('settings.airports.favorites.title')}
        description={t('settings.airports.favorites.description')}
      >
        {favorites.length === 0 ? (
          <EmptyNotice message={t('settings.airports.favorites.empty')} />
        ) : (
          <ul className="divide-y rounded-md border">
            {favorites.map((airport) => (
              <FavoriteRow key={airport.icao} {...airport} />
            ))}
          </ul>
        )}
      </SettingGroup>
    </SettingsPage>
  );
}

/**
 * A row with three controls: the wide button opens the airport, the house sets or clears home, and
 * the bin takes the row's entry away. Without a name the airport cannot be opened and a notice
 * stands in the name's place, but home and removal still work, so an entry can be cleared even
 * then.
 */
function FavoriteRow({ icao, name, isHome }: FavoriteAirport) {
  const { t } = useTranslation();
  const open = useAppStore((state) => state.requestSelectAirport);
  // Takes a code to set the home airport, or null to clear it. The house button uses it as a
  // toggle: on the row that is home it sends null, on another row that row's code.
  const setHome = useSettingsStore((state) => state.setHomeAirport);
  const removeFavorite = useSettingsStore((state) => state.removeFavoriteAirport);
  // A row may be listed without its code being among the favourites, and then there is no
  // favourite to remove. The bin therefore clears the home airport in that case and calls
  // removeFavorite only for a real favourite.
  const isFavorite = useSettingsStore((state) => state.airports.favoriteIcaos.includes(icao));
  return (
    <li className="flex h-10 items-center gap-1 pr-1">
      <button
        type="button"
        disabled={!name}
        className="flex h-full min-w-0 flex-1 items-center gap-3 rounded-md px-3 text-left hover:not-disabled:bg-accent/60"
        onClick={() => open(icao)}
      >
        <span className="w-12 shrink-0 identifier font-semibold">{icao}</span>
        <span className={cn('truncate', !name && 'text-muted-foreground')}>
          {name ?? t('settings.airports.favorites.notInAirac')}
        </span>
      </button>
      <IconButton
        label={t(
          isHome ? 'settings.airports.actions.clearHome' : 'settings.airports.actions.setHome',
        )}
        aria-pressed={isHome}
        onClick={onFirstClick(() => setHome(isHome ? null : icao))}
      >
        <House className={cn(isHome && 'fill-current')} />
      </IconButton>
      <IconButton
        label={t('settings.airports.actions.remove')}
        onClick={onFirstClick(() => (isFavorite ? removeFavorite(icao) : setHome(null)))}
      >
        <Trash2 />
      </IconButton>
    </li>
  );
}
