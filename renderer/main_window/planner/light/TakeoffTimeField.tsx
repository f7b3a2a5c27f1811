/*
 * Keeps what is being typed apart from the time it is given: the draft is null until the first
 * change, and the given time shows through. Committing or cancelling clears the draft, so the
 * field returns to the given time.
 */
import { Input } from '@app/ui/Input';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { parseClockText } from './localTime';

interface TakeoffTimeFieldProps {
  /** Hours and minutes. */
  time: string;
  onChange: (hours: number) => void;
}

/** Takes a time with Enter or when it is left, and forgets what is none. */
export function TakeoffTimeField({ time, onChange }: TakeoffTimeFieldProps) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState<string | null>(null);
  const commit = () => {
    const hours = typed === null ? null : parseClockText(typed);
    // Cleared on Enter too, so the blur that follows finds no draft and does not report the time
    // twice.
    setTyped(null);
    // Compares with null because 0 is a valid time, midnight.
    if (hours !== null) onChange(hours);
  };
  return (
    <Input
      size="xs"
      className="w-14 text-center"
      aria-label={t('planBuilder.light.takeoff')}
      value={typed ?? time}
      onChange={({ target }) => setTyped(target.value)}
      onFocus={({ target }) => target.select()}
      onBlur={commit}
      onKeyDown={(event) => {
        if (event.key === 'Enter') commit();
        if (event.key !== 'Escape') return;
        event.stopPropagation();
        setTyped(null);
      }}
    />
  );
}
