/*
 * Shows a searchable list of known launch arguments in a popover, grouped by category. It saves
 * nothing itself: a pick goes to onPick, and the parent decides whether to store the argument or
 * put it in the text field for a value. Arguments that are already saved are ticked and can't be
 * picked again. When the popover closes, the focus goes to the text field if that holds text.
 */
import { Button } from '@app/ui/Button';
import {
  Command,
  CommandEmpty,
  CommandGroup,
  CommandInput,
  CommandItem,
  CommandList,
} from '@app/ui/Command';
import { cn } from '@app/ui/cn';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { Check, ChevronDown } from 'lucide-react';
import { type RefObject, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { hasArgument, XPLANE_LAUNCH_ARGUMENTS } from './launchArguments';

interface LaunchArgumentCatalogueProps {
  /**
   * Used only to tick and disable entries; it is never changed here.
   */
  saved: readonly string[];
  onPick: (argument: string) => void;
  /** Where an argument's value is typed. */
  valueField: RefObject<HTMLInputElement | null>;
}

/** The arguments that X-Plane knows, to be picked. */
export function LaunchArgumentCatalogue({
  saved,
  onPick,
  valueField,
}: LaunchArgumentCatalogueProps) {
  const { t } = useTranslation();
  // Controlled from here because picking an entry has to close the popover, which the command list
  // doesn't do by itself.
  const [isOpen, setOpen] = useState(false);
  return (
    <Popover open={isOpen} onOpenChange={setOpen}>
      <PopoverTrigger asChild>
        <Button variant="outline" size="sm">
          {t('settings.xplane.launchArgsBrowse')}
          <ChevronDown />
        </Button>
      </PopoverTrigger>
      <PopoverContent
        align="start"
        className="w-80 overflow-hidden p-0"
        onOpenAutoFocus={(event) => event.preventDefault()}
        onCloseAutoFocus={(event) => {
          // An empty field means that nothing waits for a value, and the popover's own handling
          // then returns the focus to the trigger. Any text counts, even if it was typed before
          // the list was opened.
          if (!valueField.current?.value) return;
          // Without this the popover would move the focus to its trigger button after all.
          event.preventDefault();
          valueField.current.focus();
        }}
        // The dialog behind it would take the wheel.
        onWheel={(event) => event.stopPropagation()}
      >
        <Command>
          <CommandInput placeholder={t('settings.xplane.launchArgsSearch')} />
          <CommandList className="max-h-64">
            <CommandEmpty>{t('settings.xplane.launchArgsNoResults')}</CommandEmpty>
            {Object.entries(XPLANE_LAUNCH_ARGUMENTS).map(([category, specs]) => (
              <CommandGroup key={category} heading={category}>
                {specs.map(({ arg, description }) => {
                  // Decides both the tick and the disabled state. The tick is made invisible and
                  // not left out, so the texts of all entries stay aligned.
                  const isSaved = hasArgument(saved, arg);
                  // The item's value joins the argument and its description, so a search also
                  // finds an argument by a word from its description.
                  return (
                    <CommandItem
                      key={arg}
                      value={`${arg} ${description}`}
                      disabled={isSaved}
                      onSelect={() => {
                        // Goes before closing, because the close handler looks at the field's
                        // text, which this pick may have just set.
                        onPick(arg);
                        setOpen(false);
                      }}
                    >
                      <Check className={cn('text-primary', !isSaved && 'invisible')} />
                      <span className="min-w-0">
                        <span className="block font-mono">{arg}</span>
                        <span className="block truncate text-xs text-muted-foreground">
                          {description}
                        </span>
                      </span>
                    </CommandItem>
                  );
                })}
              </CommandGroup>
            ))}
          </CommandList>
        </Command>
      </PopoverContent>
    </Popover>
  );
}
