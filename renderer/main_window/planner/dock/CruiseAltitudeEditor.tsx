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

/** Feet of a level as pilots write it; null for what is none, such as a metric one. */
function readLevelFt(typed: string): number | null {
  // Japanese keyboards write letters and figures twice as wide. No level has decimals: each mark is one
  // between groups, whatever the language.
  const level = typed.normalize('NFKC').replace(/\s|[.,'’](?=\d{3}(?!\d))/g, '');
  const ft = parseFiledAltitude(level);
  return ft && Math.round(ft / STEP_FT) * STEP_FT;
}

/** The cruise level, which turns into a field when it is pressed. */
export function CruiseAltitudeEditor({ label, ft, onChange }: CruiseAltitudeEditorProps) {
  const { t } = useTranslation();
  const [text, setText] = useState<string | null>(null);
  const [isRefused, setIsRefused] = useState(false);
  const returnsFocus = useRef(false);
  const action = t('planBuilder.editCruise');

  const current = ft === null ? '' : String(ft);

  const change = (typed: string | null) => {
    setText(typed);
    setIsRefused(false);
  };
  /** Answers whether the field has closed: what can't be read stays in it. */
  const close = (typed: string): boolean => {
    // Who only looks at the planner's level has not chosen it.
    const isChosen = typed !== current && typed.trim() !== '';
    const typedFt = isChosen ? readLevelFt(typed) : null;
    if (isChosen && typedFt === null) {
      setIsRefused(true);
      return false;
    }
    change(null);
    if (typedFt !== null) onChange(typedFt);
    return true;
  };
  const handleKey = (event: KeyboardEvent<HTMLInputElement>) => {
    const { key, currentTarget } = event;
    if (key !== 'Enter' && key !== 'Escape') return;
    // The key would go on to press the button that takes the field's place.
    event.preventDefault();
    returnsFocus.current = close(key === 'Enter' ? currentTarget.value : '');
    if (!returnsFocus.current) currentTarget.select();
  };

  const field = text !== null && (
    <Input
      size="xs"
      autoFocus
      inputMode="numeric"
      aria-label={action}
      className="-ml-1.5 h-5 w-[calc(100%+0.375rem)] rounded-sm px-1.5 text-sm font-semibold"
      value={text}
      aria-invalid={isRefused}
      onFocus={({ target }) => target.select()}
      onChange={({ target }) => change(target.value)}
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
      onClick={() => change(current)}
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
