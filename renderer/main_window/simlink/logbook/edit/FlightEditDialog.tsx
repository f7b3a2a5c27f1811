/*
 * Holds the form in which a flight is added or changed. Its state is one FlightEdit, filled from
 * the flight when the form mounts; most fields report their part through change, AircraftFields a
 * whole edit through setEdit. On submit an unreadable field stops everything, else useSaveFlight
 * creates or updates. A save that succeeds closes the dialog, and one that fails says so and keeps
 * what was typed.
 */
import { knownLocale } from '@app/locales/knownLocale';
import { useCreateFlight, useUpdateFlight } from '@app/simlink/logbook/useFlights';
import { useAppStore } from '@app/stores/useAppStore';
import { Button } from '@app/ui/Button';
import { DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@app/ui/Dialog';
import { FormDialog } from '@app/ui/FormDialog';
import { focusUnreadable } from '@app/ui/focusUnreadable';
import { Input } from '@app/ui/Input';
import type { FlightEdit } from '@common/sim/flights';
import { type FormEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { tellLogbookFailure } from '../tellLogbookFailure';
import { AircraftFields } from './AircraftFields';
import { AmountField } from './AmountField';
import { Field } from './Field';
import { type EditedFlight, flightEditOf, toLocalMinute, typedIcao } from './flightForm';

interface FlightEditDialogProps {
  /**
   * Null keeps the dialog closed, 'new' adds a flight, and a record is the one to change.
   */
  edited: EditedFlight | null;
  onClose: () => void;
}

/** Changes a flight of the logbook, or adds one that was not recorded. */
export function FlightEditDialog({ edited, onClose }: FlightEditDialogProps) {
  // The form is mounted only while there is a flight, so opening it again after a close starts
  // from fresh state.
  return (
    <FormDialog isOpen={edited !== null} onClose={onClose}>
      {edited && <FlightEditForm flight={edited} onClose={onClose} />}
    </FormDialog>
  );
}

function FlightEditForm({ flight, onClose }: { flight: EditedFlight; onClose: () => void }) {
  const { t } = useTranslation();
  // Read from the flight once, at mount. Newer data for the flight does not overwrite what is
  // being typed, and another flight needs the form mounted anew.
  const [edit, setEdit] = useState(() => flightEditOf(flight));
  // Merges into the latest state and not into that of this render, so two changes in a row do not
  // undo each other.
  const change = (changes: Partial<FlightEdit>) => setEdit((now) => ({ ...now, ...changes }));
  const save = useSaveFlight(flight);
  // The queries' own state comes too late for a double click.
  const [isSaving, setSaving] = useState(false);
  const isNew = flight === 'new';

  const submit = (event: FormEvent<HTMLFormElement>) => {
    // Otherwise the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // Where parseAmount gives null, AmountField has already reported 0. Text such as "90 min" must
    // therefore stop the save here, or that 0 could be stored.
    if (focusUnreadable(event.currentTarget)) return;
    setSaving(true);
    const tellFailure = tellLogbookFailure('save_logbook_entry', t('logbook.saveFailed'));
    // Called without an error where the flight has gone, and with one where the request was
    // rejected. Either way the button works again for another try.
    const fail = (error?: unknown) => {
      setSaving(false);
      tellFailure(error);
    };
    // Passed as the second argument and not to a catch, so that an error thrown by onClose is not
    // told as a failed save. After a success isSaving stays true, which keeps the button disabled
    // until the form is gone.
    save(edit).then((isSaved) => (isSaved ? onClose() : fail()), fail);
  };
  return (
    <form noValidate onSubmit={submit} className="grid gap-4">
      <DialogHeader>
        <DialogTitle>{isNew ? t('logbook.addFlight') : t('logbook.editFlight')}</DialogTitle>
        <DialogDescription>
          {isNew ? t('logbook.edit.manualHint') : t('logbook.edit.editHint')}
        </DialogDescription>
      </DialogHeader>
      <div className="grid grid-cols-2 gap-x-3 gap-y-3">
        <div className="col-span-2">
          <Field label={t('logbook.edit.date')}>
            {(id) => (
              <Input
                id={id}
                size="sm"
                type="datetime-local"
                // It is laid out before it stands in the page, whose language it could take.
                lang={knownLocale()}
                min="1970-01-01T00:00"
                max="9999-12-31T23:59"
                className="invalid:border-destructive! invalid:outline-destructive/50!"
                // While a part of the date is typed, the field has no value at all.
                defaultValue={toLocalMinute(edit.startedAt)}
                onChange={({ target }) => {
                  // The value is read as local time, the reverse of toLocalMinute. An empty one
                  // gives NaN, which is falsy, so the earlier time stays with its seconds; a time
                  // of exactly 0 is passed over as well.
                  const startedAt = new Date(target.value).getTime();
                  if (startedAt) change({ startedAt });
                }}
              />
            )}
          </Field>
        </div>
        <IcaoField
          label={t('logbook.edit.departure')}
          icao={edit.departureIcao}
          onChange={(departureIcao) => change({ departureIcao, departureName: '' })}
        />
        <IcaoField
          label={t('logbook.edit.arrival')}
          icao={edit.arrivalIcao}
          onChange={(arrivalIcao) => change({ arrivalIcao, arrivalName: '' })}
        />
        <AircraftFields edit={edit} onChange={setEdit} />
        <AmountField
          label={t('logbook.edit.blockMinutes')}
          value={edit.blockTimeSec / 60}
          onChange={(minutes) => change({ blockTimeSec: 60 * minutes })}
        />
        <AmountField
          label={t('logbook.edit.airMinutes')}
          value={edit.airTimeSec / 60}
          onChange={(minutes) => change({ airTimeSec: 60 * minutes })}
        />
        <AmountField
          label={t('logbook.edit.distanceNm')}
          value={edit.distanceNm}
          decimals={1}
          onChange={(distanceNm) => change({ distanceNm })}
        />
        <AmountField
          label={t('logbook.edit.landings')}
          value={edit.landingCount}
          onChange={(landingCount) => change({ landingCount })}
        />
      </div>
      <DialogFooter>
        <Button variant="outline" size="sm" onClick={onClose}>
          {t('common.cancel')}
        </Button>
        <Button type="submit" size="sm" disabled={isSaving}>
          {isNew ? t('common.add') : t('common.save')}
        </Button>
      </DialogFooter>
    </form>
  );
}

/** Shows a new flight in the logbook once it is there. False where the flight has gone meanwhile. */
function useSaveFlight(flight: EditedFlight) {
  const create = useCreateFlight();
  const update = useUpdateFlight();
  return async (input: FlightEdit): Promise<boolean> => {
    // A null answer becomes false, while a rejection goes through to the caller. The form takes
    // both for failures, but just the second brings an error to tell.
    if (flight !== 'new') return (await update.mutateAsync({ id: flight.id, input })) !== null;
    const { id } = await create.mutateAsync(input);
    // Has to wait for the create, whose answer brings the id. The form closes after this, so the
    // new flight is selected by then.
    useAppStore.getState().setLogbookFlight(id);
    return true;
  };
}

interface IcaoFieldProps {
  label: string;
  icao: string;
  /**
   * Gets the text after typedIcao, so four characters at most: EKZPX is handed on as EKZP.
   */
  onChange: (icao: string) => void;
}

/** The name of an airport that was changed is looked up anew. */
function IcaoField({ label, icao, onChange }: IcaoFieldProps) {
  // Capitals are just the look that the uppercase class gives; the edit receives the letters in
  // the case they were typed.
  return (
    <Field label={label}>
      {(id) => (
        <Input
          id={id}
          size="sm"
          className="identifier uppercase"
          spellCheck={false}
          value={icao}
          onChange={(event) => onChange(typedIcao(event.target.value))}
        />
      )}
    </Field>
  );
}
