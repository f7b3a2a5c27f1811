/*
 * Draws the top of the airport panel: the identifier with its menu, the elevation, the favourite
 * and folding buttons, the name with the flight category, and the place with its local time. Most
 * of it comes straight from the airport handed in, while the weather is fetched by identifier and
 * may come later. Closing clears the airport in the store, which takes the whole panel away;
 * folding is left to the parent.
 */
import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { useAppStore } from '@app/stores/useAppStore';
import { AirportLocalTime } from '@app/time/AirportLocalTime';
import { IconButton } from '@app/ui/IconButton';
import { useUnits } from '@app/units/useUnits';
import { FlightCategoryBadge } from '@app/weather/FlightCategoryBadge';
import type { AirportData } from '@common/airports/airportData';
import { PanelRightClose, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AirportMenu } from './AirportMenu';
import { FavoriteButtons } from './FavoriteButtons';
import { placeOf } from './placeOf';

interface AirportHeaderProps {
  airport: AirportData;
  /**
   * Called on the collapse button; the header holds no folded state of its own.
   */
  onFold: () => void;
}

/** Which airport this is, what weather it has, and the ways out of the panel. */
export function AirportHeader({ airport, onFold }: AirportHeaderProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const clearAirport = useAppStore((state) => state.clearAirport);
  // Undefined until the report is there, so the badge has to cope with a missing category.
  const { data: metar } = useVatsimMetar(airport.id);
  const { iata_code: iataCode } = airport.metadata;
  // A missing or unreadable altitude becomes NaN, which is not above 0, so the TA part is left out
  // and no "NaN" is shown.
  const transitionAltitude = Number(airport.metadata.transition_alt);
  const place = placeOf(airport.metadata);
  // The IATA code is shown in brackets only where it differs from the identifier, as "Testfeld
  // (TZZ)" for EDZZ; otherwise the same letters would stand there twice.
  return (
    <header className="flex flex-col gap-1 px-3 py-2">
      <div className="flex items-center">
        <AirportMenu icao={airport.id} />
        <span className="truncate pl-1 text-2xs text-muted-foreground">
          {units.altitude(airport.elevation)}
          {transitionAltitude > 0 && ` · TA ${units.altitude(transitionAltitude)}`}
        </span>
        <div className="-mr-1.5 ml-auto flex shrink-0 *:size-6">
          <FavoriteButtons icao={airport.id} />
          <IconButton size="icon-xs" label={t('airportInfo.actions.collapse')} onClick={onFold}>
            <PanelRightClose />
          </IconButton>
          <IconButton size="icon-xs" label={t('common.close')} onClick={clearAirport}>
            <X />
          </IconButton>
        </div>
      </div>
      <div className="flex items-center gap-2">
        <h2 className="flex min-w-0 gap-1 text-sm font-semibold">
          <span className="truncate" title={airport.name}>
            {airport.name}
          </span>
          {iataCode && iataCode !== airport.id && (
            <span className="font-normal text-muted-foreground"> ({iataCode})</span>
          )}
        </h2>
        <FlightCategoryBadge category={metar?.flightCategory} className="ml-auto" />
      </div>
      <div className="flex items-baseline gap-3 text-xs text-muted-foreground">
        {place && <p className="truncate">{place}</p>}
        <AirportLocalTime
          icao={airport.id}
          latitude={airport.latitude}
          longitude={airport.longitude}
          className="shrink-0"
        />
      </div>
    </header>
  );
}
