/*
 * Shows the pin's coordinates as a button and, once that is pressed, two fields to type others.
 * Without a pin the fields are there from the start. The text stays local until it parses as a
 * point; only a submit hands that to the caller, who moves the pin.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { Button } from '@app/ui/Button';
import { Input } from '@app/ui/Input';
import { formatFixed } from '@app/units/formatNumber';
import { Pencil } from 'lucide-react';
import { type FormEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { parseCoordinates } from './customStart';

interface PinCoordinatesProps {
  pin: StartPosition | null;
  onSubmit: (latitude: number, longitude: number) => void;
}

/** Where the pin stands, or two fields to say where it should. */
export function PinCoordinates({ pin, onSubmit }: PinCoordinatesProps) {
  const { t } = useTranslation();
  // Null while nothing is being edited. Holds the raw text, so that a half-typed number such as
  // "43." is not rewritten under the cursor.
  const [typed, setTyped] = useState<{ latitude: string; longitude: string } | null>(null);

  if (pin && !typed) {
    // The fields start from this shortened text, so submitting it unchanged sends the shown
    // coordinates and not the pin's full ones. Four decimals of latitude are about 11 metres.
    const latitude = formatFixed(pin.latitude, 4);
    const longitude = formatFixed(pin.longitude, 4);
    return (
      <Button variant="secondary" size="sm" onClick={() => setTyped({ latitude, longitude })}>
        {t('toolbar.pinCoords', { lat: latitude, lon: longitude })}
        <Pencil className="ml-auto size-3.5 text-muted-foreground" />
      </Button>
    );
  }

  const { latitude, longitude } = typed ?? { latitude: '', longitude: '' };
  // Parsed again at each keystroke; while there is no valid point the submit button stays
  // disabled.
  const point = parseCoordinates(latitude, longitude);
  const submit = (event: FormEvent) => {
    // Without this the browser would send the form and reload the page.
    event.preventDefault();
    if (!point) return;
    // Ends the editing, so that the button returns with the pin's new place once the caller has
    // set it.
    setTyped(null);
    onSubmit(point.latitude, point.longitude);
  };
  return (
    <form className="grid grid-cols-2 gap-2" onSubmit={submit}>
      <Input
        autoFocus
        size="sm"
        inputMode="decimal"
        startIcon={<span className="text-xs">{t('toolbar.pinLat')}</span>}
        aria-label={t('toolbar.pinLat')}
        placeholder="43.6585"
        value={latitude}
        onChange={(event) => setTyped({ latitude: event.target.value, longitude })}
      />
      <Input
        size="sm"
        inputMode="decimal"
        startIcon={<span className="text-xs">{t('toolbar.pinLon')}</span>}
        aria-label={t('toolbar.pinLon')}
        placeholder="7.2156"
        value={longitude}
        onChange={(event) => setTyped({ latitude, longitude: event.target.value })}
      />
      <Button type="submit" size="sm" className="col-span-2" disabled={!point}>
        {t('toolbar.pinDropAndFly')}
      </Button>
    </form>
  );
}
