/*
 * Draws two selects of the flight form that depend on each other, the aircraft and its livery.
 * Nothing is held here: what is selected is worked out at each render from the edit and the
 * installed aircraft, and a choice goes back through onChange. A recorded aircraft or livery that
 * is not found among the installed ones gets an option of its own, so it stays in sight until
 * another is chosen.
 */
import { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import { DEFAULT_LIVERY } from '@app/stores/launch/useLaunchStore';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { FlightEdit } from '@common/sim/flights';
import { useTranslation } from 'react-i18next';
import { Field } from './Field';
import { findFlownAircraft, withAircraft } from './flightForm';

/** Stands for an aircraft that is not installed any more; the others go by their paths. */
const AS_RECORDED = 'recorded';

interface AircraftFieldsProps {
  edit: FlightEdit;
  /**
   * Takes the whole edit and not just a part, since another aircraft changes the type, the name
   * and perhaps the livery at once.
   */
  onChange: (edit: FlightEdit) => void;
}

export function AircraftFields({ edit, onChange }: AircraftFieldsProps) {
  const { t } = useTranslation();
  // Empty until the scan has answered, so till then a recorded aircraft is treated like one that
  // is not installed.
  const { data: installed = [] } = useScannedAircraftList();
  const flown = findFlownAircraft(edit, installed);
  // A missing part leaves no stray comma: "Sold plane" with the type OLD1 gives "Sold plane,
  // OLD1", without a type just the name.
  const recordedName = flown
    ? ''
    : [edit.aircraftName, edit.aircraftIcao].filter(Boolean).join(', ');

  const livery = edit.livery || DEFAULT_LIVERY;
  // The default has a fixed option below and would otherwise be listed twice.
  const liveries = flown?.liveries.filter(({ name }) => name !== DEFAULT_LIVERY) ?? [];
  // False where the aircraft has no such livery or was not found itself. The recorded name then
  // becomes an option, as the select would else hold a value that none of its options has.
  const isOwn = livery === DEFAULT_LIVERY || liveries.some(({ name }) => name === livery);

  // A value that is no installed path, such as AS_RECORDED, finds nothing and leaves the edit as
  // it is.
  const chooseAircraft = (path: string) => {
    const aircraft = installed.find((one) => one.path === path);
    if (aircraft) onChange(withAircraft(edit, aircraft));
  };
  return (
    <>
      <Field label={t('logbook.edit.aircraftName')}>
        {(id) => (
          <Select
            value={flown?.path ?? (recordedName && AS_RECORDED)}
            onValueChange={chooseAircraft}
          >
            <SelectTrigger id={id} size="sm">
              <SelectValue placeholder={t('logbook.edit.pickAircraft')} />
            </SelectTrigger>
            <SelectContent>
              {recordedName && <SelectItem value={AS_RECORDED}>{recordedName}</SelectItem>}
              {installed.map(({ path, name, icao }) => (
                <SelectItem key={path} value={path}>
                  {[name, icao].filter(Boolean).join(', ')}
                </SelectItem>
              ))}
            </SelectContent>
          </Select>
        )}
      </Field>
      <Field label={t('logbook.edit.livery')}>
        {(id) => (
          <Select
            value={livery}
            onValueChange={(name) =>
              onChange({ ...edit, livery: name === DEFAULT_LIVERY ? '' : name })
            }
          >
            <SelectTrigger id={id} size="sm">
              <SelectValue />
            </SelectTrigger>
            <SelectContent>
              <SelectItem value={DEFAULT_LIVERY}>{t('logbook.edit.defaultLivery')}</SelectItem>
              {!isOwn && <SelectItem value={livery}>{livery}</SelectItem>}
              {liveries.map(({ name, displayName }) => (
                <SelectItem key={name} value={name}>
                  {displayName || name}
                </SelectItem>
              ))}
            </SelectContent>
          </Select>
        )}
      </Field>
    </>
  );
}
