import { Input } from '@app/ui/Input';
import { useState } from 'react';
import { Field } from './Field';

interface AmountFieldProps {
  label: string;
  value: number;
  /** How many decimals are shown and kept. */
  decimals?: number;
  onChange: (value: number) => void;
}

/** A number that is never negative. What makes no sense counts as none. */
export function AmountField({ label, value, decimals = 0, onChange }: AmountFieldProps) {
  const shown = String(Number(value.toFixed(decimals)));
  /** As it is typed; null when nothing is. */
  const [draft, setDraft] = useState<string | null>(null);
  const change = (text: string) => {
    setDraft(text);
    onChange(Math.max(0, Number(Number(text).toFixed(decimals)) || 0));
  };
  return (
    <Field label={label}>
      {(id) => (
        <Input
          id={id}
          size="sm"
          type="number"
          min={0}
          step={10 ** -decimals}
          value={draft ?? shown}
          onFocus={(event) => event.target.select()}
          onChange={(event) => change(event.target.value)}
          onBlur={() => setDraft(null)}
        />
      )}
    </Field>
  );
}
