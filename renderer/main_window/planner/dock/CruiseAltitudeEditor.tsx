import { parseFiledAltitude } from '@app/map/online/filedPlan';
import { Input } from '@app/ui/Input';
import { Pencil } from 'lucide-react';
import { type KeyboardEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { formatFlightLevel } from '../profile/verticalProfile';

interface CruiseAltitudeEditorProps {
  label: string;
  ft: number | null;
  onChange: (ft: number) => void;
}

const STEP_FT = 100;

/** Figures, and the letters of a flight level before them. */
const keepLevel = (typed: string): string => {
  const text = typed.normalize('NFKC'); // Japanese keyboards write figures as wide as letters.
  return `${/^FL?/i.exec(text)?.[0].toUpperCase() ?? ''}${text.replace(/\D/g, '')}`;
};

/** The cruise level, which turns into a field when it is pressed. */
export function CruiseAltitudeEditor({ label, ft, onChange }: CruiseAltitudeEditorProps) {
  const { t } = useTranslation();
  const [text, setText] = useState<string | null>(null);
  const returnsFocus = useRef(false);
  const action = t('planBuilder.editCruise');

  const current = ft === null ? '' : String(ft);

  const close = (typed: string) => {
    setText(null);
    // Who only looks at the planner's level has not chosen it.
    const typedFt = typed === current ? null : parseFiledAltitude(typed);
    if (typedFt !== null) onChange(Math.round(typedFt / STEP_FT) * STEP_FT);
  };
  const handleKey = (event: KeyboardEvent<HTMLInputElement>) => {
    const { key, currentTarget } = event;
    if (key !== 'Enter' && key !== 'Escape') return;
    // The key would go on to press the button that takes the field's place.
    event.preventDefault();
    returnsFocus.current = true;
    close(key === 'Enter' ? currentTarget.value : '');
  };

  const field = text !== null && (
    <Input
      size="xs"
      autoFocus
      inputMode="numeric"
      aria-label={action}
      className="-ml-1.5 h-5 w-[calc(100%+0.375rem)] rounded-sm px-1.5 text-sm font-semibold"
      value={text}
      onFocus={({ target }) => target.select()}
      onChange={({ target }) => setText(keepLevel(target.value))}
      onBlur={({ target }) => {
        if (!returnsFocus.current) close(target.value);
      }}
      onKeyDown={handleKey}
    />
  );
  const level = (
    <button
      ref={(button) => {
        if (!button || !returnsFocus.current) return;
        returnsFocus.current = false;
        button.focus();
      }}
      type="button"
      title={action}
      aria-label={`${label} ${formatFlightLevel(ft)}. ${action}`}
      className="group flex max-w-full items-center gap-1 rounded-sm text-sm font-semibold hover:text-primary"
      onClick={() => setText(current)}
    >
      <span className="truncate">{formatFlightLevel(ft)}</span>
      <Pencil
        aria-hidden
        className="size-3 shrink-0 text-muted-foreground group-hover:text-primary"
      />
    </button>
  );
  return (
    <div className="min-w-0">
      <div className="truncate text-xs text-muted-foreground">{label}</div>
      {field || level}
    </div>
  );
}
