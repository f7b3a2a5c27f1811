/*
 * Shows one frequency as a row that opens to a tune button and, where the station sends one, the
 * ATIS text. A row can come from the published list, from a station online, or from both, and the
 * station takes precedence for the frequency. Its presence also decides the layout: the head then
 * shows what the station is for, and the published name moves to the detail line. StationMarks
 * supplies that part of the head.
 */
import { atisFeedSide } from '@app/map/online/atis/runwaysInUse';
import type { OnlineStation } from '@app/stores/onlineRecords';
import { Badge } from '@app/ui/Badge';
import { useTranslation } from 'react-i18next';
import { AtisLetterBadge } from '../conditions/AtisLetterBadge';
import { type FrequencyListRow, formatMhz } from './frequencyRows';
import { ListRow, LiveDot } from './ListRow';
import { RadioTuneButton } from './RadioTuneButton';

interface FrequencyRowProps {
  row: FrequencyListRow;
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
}

/** A frequency of the airport, and who answers on it. */
export function FrequencyRow({ row, isOpen, onOpenChange }: FrequencyRowProps) {
  const { t } = useTranslation();
  const { label, badge, frequency: published, station } = row;
  // A station may have an empty frequency, which the || operator skips in favour of the published
  // one. With neither, the text is empty.
  const frequency = station?.frequency || (published ? formatMhz(published.frequency) : '');
  const ownName = published?.name.trim() ?? '';
  // A name that merely repeats the badge is dropped, whatever its case: "Tower" beside the label
  // "TOWER" adds nothing.
  const name = ownName.toUpperCase() === label.toUpperCase() ? '' : ownName;
  return (
    <ListRow
      isOpen={isOpen}
      onOpenChange={onOpenChange}
      isLive={station !== null}
      frequency={frequency}
      head={
        <>
          <LiveDot isLive={station !== null} />
          {station && <span className="sr-only">{t('common.online')}</span>}
          <Badge variant={badge} className="h-4.5 min-w-9 justify-center px-1 text-2xs">
            {label}
          </Badge>
          {station ? (
            <StationMarks station={station} />
          ) : (
            <span className="truncate text-xs text-muted-foreground">{name}</span>
          )}
        </>
      }
      detail={
        station && (
          <>
            {name && <span>{name}</span>}
            <span className="identifier">{station.callsign}</span>
            <span className="truncate">{station.name}</span>
          </>
        )
      }
    >
      <RadioTuneButton frequency={frequency} onTuned={() => onOpenChange(false)} />
      {station?.atis && station.atis.lines.length > 0 && (
        <p className="mt-1 font-mono text-2xs whitespace-pre-wrap select-text">
          {station.atis.lines.join(' | ')}
        </p>
      )}
    </ListRow>
  );
}

const SIDES = {
  arrival: 'airportInfo.conditions.arrivals',
  departure: 'airportInfo.conditions.departures',
} as const;

/** What a broadcast is for; of a controller who also sends one, its letter. */
function StationMarks({ station: { role, callsign, atis } }: { station: OnlineStation }) {
  const { t } = useTranslation();
  // A controller without an ATIS code gets no mark at all.
  if (role !== 'ATIS') return atis?.code && <AtisLetterBadge letter={atis.code} />;
  // The side is read from the callsign; a broadcast whose callsign names none is labelled as being
  // for all traffic.
  const side = atisFeedSide(callsign);
  return (
    <span className="text-2xs font-bold uppercase">
      {t(side ? SIDES[side] : 'airportInfo.conditions.allTraffic')}
    </span>
  );
}
