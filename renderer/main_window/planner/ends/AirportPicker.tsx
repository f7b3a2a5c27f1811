import { useAirportList } from '@app/queries/useAirportList';
import { Command, CommandEmpty, CommandInput, CommandItem, CommandList } from '@app/ui/Command';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import type { AirportSummary } from '@common/airports/airport';
import { isSearchable, searchAirports } from '@common/airports/searchAirports';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { ChevronDown, X } from 'lucide-react';
import { type KeyboardEvent, useEffect, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toPlanEndpoint } from '../planEndpoint';

interface AirportPickerProps {
  id?: string;
  /** Names the picker for those who don't see what it stands beside. */
  label: string;
  endpoint: RouteEndpoint | null;
  placeholder: string;
  onChange: (endpoint: RouteEndpoint | null) => void;
  /** Takes the focus to what comes next once an airport is picked; false leaves it with the picker. */
  moveFocusOn?: () => boolean;
}

const LIST_HEIGHT_PX = 280;

/** Chooses an airport by its code or name. Typing on the closed picker begins the search. */
export function AirportPicker({
  id,
  label,
  endpoint,
  placeholder,
  onChange,
  moveFocusOn,
}: AirportPickerProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');
  const [side, setSide] = useState<'top' | 'bottom'>('bottom');
  const triggerRef = useRef<HTMLButtonElement>(null);
  const listRef = useRef<HTMLDivElement>(null);

  const focusSearch = () => listRef.current?.querySelector('input')?.focus();
  // A list that was still fading away when it opened again does not take the focus by itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    if (isOpen) focusSearch();
  }, [isOpen]);

  const open = (typed: string) => {
    // The list is still empty, so it would find room anywhere.
    const { top = 0, bottom = 0 } = triggerRef.current?.getBoundingClientRect() ?? {};
    const below = window.innerHeight - bottom;
    setSide(below < LIST_HEIGHT_PX && top > below ? 'top' : 'bottom');
    setText(typed);
    setIsOpen(true);
  };
  const pick = (airport: AirportSummary) => {
    setIsOpen(false);
    onChange(toPlanEndpoint(airport));
    // At once, and not when the list has faded away: the pilot may be typing on.
    if (!moveFocusOn?.()) triggerRef.current?.focus();
  };
  const handleKey = (event: KeyboardEvent) => {
    const { key, ctrlKey, metaKey, altKey } = event;
    if (key.length !== 1 || key === ' ' || ctrlKey || metaKey || altKey) return;
    event.preventDefault();
    open(key);
  };

  return (
    <div className="flex min-w-0 flex-1 items-center gap-1">
      <Popover open={isOpen} onOpenChange={(opened) => (opened ? open('') : setIsOpen(false))}>
        <PopoverTrigger
          ref={triggerRef}
          id={id}
          aria-label={
            endpoint
              ? t('common.labelled', { label, value: `${endpoint.icao} ${endpoint.name}` })
              : label
          }
          title={endpoint?.name}
          onKeyDown={handleKey}
          className="flex h-7 min-w-0 flex-1 items-center gap-2 rounded-md border border-input bg-secondary px-2.5 text-sm transition-colors hover:bg-accent focus:border-primary data-[state=open]:bg-accent"
        >
          {endpoint ? (
            <>
              <span className="identifier font-semibold">{endpoint.icao}</span>
              <span className="truncate">{endpoint.name}</span>
            </>
          ) : (
            <span className="truncate text-muted-foreground">{placeholder}</span>
          )}
          <ChevronDown className="ml-auto size-4 shrink-0 opacity-50" />
        </PopoverTrigger>
        <PopoverContent
          ref={listRef}
          side={side}
          align="start"
          className="w-80 p-0"
          onOpenAutoFocus={(event) => {
            // Otherwise the letter that opened the search would be selected, and lost to the next.
            event.preventDefault();
            focusSearch();
          }}
          onCloseAutoFocus={(event) => {
            // Until the list has faded away, the focus may have gone elsewhere.
            if (document.activeElement !== document.body) event.preventDefault();
          }}
        >
          <AirportSearch text={text} onTextChange={setText} onPick={pick} />
        </PopoverContent>
      </Popover>
      {endpoint && (
        <IconButton
          size="icon-xs"
          label={t('planBuilder.clearAirport')}
          className="-mr-1.5"
          onClick={() => onChange(null)}
        >
          <X />
        </IconButton>
      )}
    </div>
  );
}

interface AirportSearchProps {
  text: string;
  onTextChange: (text: string) => void;
  onPick: (airport: AirportSummary) => void;
}

function AirportSearch({ text, onTextChange, onPick }: AirportSearchProps) {
  const { t } = useTranslation();
  const airports = useAirportList();
  const matches = useMemo(() => searchAirports(airports, text), [airports, text]);
  return (
    <Command shouldFilter={false}>
      <CommandInput
        value={text}
        onValueChange={onTextChange}
        placeholder={t('planBuilder.searchPlaceholder')}
      />
      <CommandList className={cn(!isSearchable(text) && 'hidden')}>
        <CommandEmpty>{t('planBuilder.noAirports')}</CommandEmpty>
        {matches.map((airport) => (
          <CommandItem key={airport.icao} value={airport.icao} onSelect={() => onPick(airport)}>
            <span className="identifier font-semibold">{airport.icao}</span>
            <span className="truncate">{airport.name}</span>
          </CommandItem>
        ))}
      </CommandList>
    </Command>
  );
}
