/*
 * Offers replay, map view, landing image, editing and deletion for one flight, each shown only
 * where the flight allows it. Both map buttons go through one function that hands the flight to
 * the live flight store, closes the logbook and selects an airport. Deletion passes through a
 * confirmation first, and a failure is reported by tellLogbookFailure.
 */
import { LandingImageButton } from '@app/simlink/landing/LandingImageButton';
import { useAppStore } from '@app/stores/useAppStore';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import type { FlightDetail } from '@common/sim/flights';
import { isMeasured } from '@common/sim/landing';
import { MapPin, Pencil, Play, Trash2 } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { tellLogbookFailure } from './tellLogbookFailure';
import { useDeleteFlight } from './useFlights';

interface FlightActionsProps {
  flight: FlightDetail;
  onEdit: () => void;
}

/** What can be done with one flight. One that was added by hand has nothing to show on the map. */
export function FlightActions({ flight, onEdit }: FlightActionsProps) {
  const { t } = useTranslation();
  const { id, landing, status, track } = flight;
  // Tells whether the confirmation is open, not whether a deletion is running; that is
  // deletion.isPending, which disables the button.
  const [isDeleting, setDeleting] = useState(false);
  const deletion = useDeleteFlight();
  // The rejection is caught here, so the dialog can start this with void and leave no unhandled
  // promise behind.
  const remove = () =>
    deletion
      .mutateAsync(id)
      .catch(tellLogbookFailure('save_logbook_entry', t('logbook.deleteFailed')));
  // Serves both buttons: true for the replay, false for showing the flight on the map without
  // playing it.
  const replay = (playing: boolean) => {
    // getState fetches the actions at the click, so this component does not render again when the
    // live flight changes.
    const { startReplay, dismissLanding } = useLiveFlightStore.getState();
    // In a small window the card would lie on the replay.
    dismissLanding();
    startReplay(flight, { playing });
    const { closeLogbook, requestSelectAirport } = useAppStore.getState();
    closeLogbook();
    // A replay begins with taxiing, and on the map the landing is what tells most.
    const airport = playing ? flight.departure : flight.arrival;
    // An end of the flight can be unknown; then no airport is selected, but the replay has been
    // started all the same.
    if (airport) requestSelectAirport(airport.icao, { keepsView: true });
  };

  return (
    <div className="flex flex-wrap gap-1.5">
      {track.length > 0 && (
        <>
          <Button size="xs" onClick={() => replay(true)}>
            <Play />
            {t('logbook.replay')}
          </Button>
          <Button variant="outline" size="xs" onClick={() => replay(false)}>
            <MapPin />
            {t('logbook.showOnMap')}
          </Button>
        </>
      )}
      {landing && isMeasured(landing) && (
        <LandingImageButton variant="outline" report={landing} area="logbook" />
      )}
      {status !== 'active' && (
        <DesktopOnly>
          <Button variant="outline" size="xs" onClick={onEdit}>
            <Pencil />
            {t('common.edit')}
          </Button>
        </DesktopOnly>
      )}
      <DesktopOnly className="ml-auto">
        <Button
          variant="ghost"
          size="xs"
          className="ml-auto"
          disabled={deletion.isPending}
          onClick={() => setDeleting(true)}
        >
          <Trash2 />
          {t('logbook.delete')}
        </Button>
      </DesktopOnly>
      <ConfirmDialog
        isOpen={isDeleting}
        title={t('logbook.confirmDelete')}
        hint={t('logbook.confirmDeleteHint')}
        onClose={() => setDeleting(false)}
        onConfirm={() => void remove()}
      />
    </div>
  );
}
