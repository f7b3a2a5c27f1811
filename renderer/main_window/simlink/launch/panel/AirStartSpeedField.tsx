/*
 * Lets the pilot type the speed of an air start in knots or metres per second. The parent owns the
 * position: each accepted entry goes up through onChange as metres per second and comes back as a
 * prop. Only the text being typed is held here, so that converting and rounding do not disturb it.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { unitConstants } from '@common/units/unitConstants';
import { useId, useState } from 'react';
import { useTranslation } from 'react-i18next';

type SpeedUnit = NonNullable<StartPosition['airSpeedUnit']>;

/**
 * How many metres per second one of the unit makes; a knot is about 0.514. Typed figures are
 * multiplied by it and stored ones divided.
 */
const METRES_PER_SECOND: Record<SpeedUnit, number> = {
  kt: unitConstants.metresPerNm / 3600,
  ms: 1,
};

interface AirStartSpeedFieldProps {
  position: StartPosition;
  onChange: (changes: Partial<StartPosition>) => void;
}

/** The speed of a start in the air. It is kept in metres per second, whatever unit it is typed in. */
export function AirStartSpeedField({ position, onChange }: AirStartSpeedFieldProps) {
  const { t } = useTranslation();
  const fieldId = useId();
  const errorId = useId();
  // The text while the field has focus, null otherwise. Without it a typed "0" would vanish at
  // once, since it is stored as undefined and shown as empty.
  const [draft, setDraft] = useState<string | null>(null);
  const { airSpeedMs = 0, airSpeedUnit: unit = 'kt' } = position;
  const isValid = Number.isFinite(airSpeedMs) && airSpeedMs > 0;
  // Rounded for display only. 120 kt is kept as about 61.73 m/s and shows as 62 in metres per
  // second, yet switching back gives 120 again.
  const shown = isValid ? String(Math.round(airSpeedMs / METRES_PER_SECOND[unit])) : '';

  const type = (typed: string) => {
    const text = typed.normalize('NFKC'); // Japanese keyboards write figures as wide as letters.
    // Signs, points and letters leave draft and position as they were. Empty text passes, so the
    // field can be cleared.
    if (!/^\d*$/.test(text)) return;
    setDraft(text);
    const speed = Number(text) * METRES_PER_SECOND[unit];
    // Empty text and 0 both come to 0 and are stored as undefined, which makes the field invalid.
    // airSpeedEnum is cleared so that it does not stand beside a typed speed.
    onChange({ airSpeedMs: speed > 0 ? speed : undefined, airSpeedEnum: undefined });
  };

  return (
    <div>
      <div className="flex items-center gap-2">
        <Label htmlFor={fieldId} className="mr-auto font-normal text-muted-foreground">
          {t('toolbar.pinModes.speed')}
        </Label>
        <Input
          id={fieldId}
          size="xs"
          inputMode="numeric"
          className="w-24 text-right text-sm"
          placeholder={t('toolbar.pinModes.speedCustom')}
          aria-invalid={!isValid}
          aria-describedby={isValid ? undefined : errorId}
          value={draft ?? shown}
          onFocus={() => setDraft(shown)}
          onBlur={() => setDraft(null)}
          onChange={(event) => type(event.target.value)}
        />
        <ChoiceGroup
          size="xs"
          aria-label={t('toolbar.pinModes.speedUnit')}
          value={unit}
          onChoose={(airSpeedUnit) => onChange({ airSpeedUnit })}
        >
          <ToggleGroupItem value="kt">{t('units.kt')}</ToggleGroupItem>
          <ToggleGroupItem value="ms">{t('units.ms')}</ToggleGroupItem>
        </ChoiceGroup>
      </div>
      {!isValid && (
        <p id={errorId} className="mt-1 text-right text-xs text-destructive">
          {t('toolbar.pinModes.speedRequired')}
        </p>
      )}
    </div>
  );
}
