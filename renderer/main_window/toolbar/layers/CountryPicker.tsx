/*
 * A button that opens a searchable list of countries, with "all" as the first row. The chosen
 * country belongs to the caller and comes back in as a prop; only whether the list is open is kept
 * here. The list of countries comes from a query.
 */
import { Button } from '@app/ui/Button';
import { Command, CommandEmpty, CommandInput, CommandItem, CommandList } from '@app/ui/Command';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { Check, ChevronsUpDown } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDistinctCountries } from './useDistinctCountries';

interface CountryPickerProps {
  /** "all", or one country. */
  country: string;
  onPick: (country: string) => void;
}

export function CountryPicker({ country, onPick }: CountryPickerProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  // Until the query has answered, or if it fails, the list is empty and "all" is the only row.
  const { data: countries = [] } = useDistinctCountries();
  // Rows get this text as their value too, so that a search goes by the translated words and not
  // by the bare 'all'.
  const labelOf = (value: string) => (value === 'all' ? t('airportFilters.allCountries') : value);

  return (
    <Popover open={isOpen} onOpenChange={setIsOpen}>
      <PopoverTrigger asChild>
        <Button
          variant="secondary"
          size="xs"
          role="combobox"
          aria-expanded={isOpen}
          className="my-1 justify-between text-sm font-normal"
        >
          <span className="truncate">{labelOf(country)}</span>
          <ChevronsUpDown className="text-muted-foreground" />
        </Button>
      </PopoverTrigger>
      <PopoverContent side="left" align="start" sideOffset={20} className="w-64 p-0">
        <Command>
          <CommandInput placeholder={t('common.search')} />
          <CommandList>
            <CommandEmpty>{t('common.noResults')}</CommandEmpty>
            {['all', ...countries].map((value) => (
              <CommandItem
                key={value}
                value={labelOf(value)}
                onSelect={() => {
                  // Choosing the current country again still calls onPick, with the same value,
                  // and closes the list.
                  onPick(value);
                  setIsOpen(false);
                }}
              >
                <span className="truncate">{labelOf(value)}</span>
                {value === country && <Check className="ml-auto text-primary" />}
              </CommandItem>
            ))}
          </CommandList>
        </Command>
      </PopoverContent>
    </Popover>
  );
}
