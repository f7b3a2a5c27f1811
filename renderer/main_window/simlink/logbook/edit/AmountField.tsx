import { Input } from '@app/ui/Input';
import { formatAmount, isUnreadable, parseAmount } from '@app/units/amounts';
import { useState } from 'react';
import { Field } from './Field';

interface AmountFieldProps {
  label: string;
  value: number;
  /** How many decimals are shown and kept. */
  decimals?: number;
  onChange: (value: number) => void;
}

/** A number that is never negative. What can't be read stays in the field, and its form unsaved. */
export function AmountField({ label, value, decimals = 0, onChange }: AmountFieldProps) {
  /** As it is typed; null when nothing is. */
  const [draft, setDraft] = useState<string | null>(null);
  const isInvalid = isUnreadable(draft ?? '');
  const change = (text: string) => {
    setDraft(text);
    onChange(Number((parseAmount(text) ?? 0).toFixed(decimals)));
  };
  return (
    <Field label={label}>
      {(id) => (
        <Input
          id={id}
          size="sm"
          // A number field would take 11,5 for 115.
          inputMode="decimal"
          value={draft ?? formatAmount(value, decimals)}
          aria-invalid={isInvalid}
          onFocus={(event) => event.target.select()}
          onChange={(event) => change(event.target.value)}
          onBlur={() => isInvalid || setDraft(null)}
        />
      )}
    </Field>
  );
}
