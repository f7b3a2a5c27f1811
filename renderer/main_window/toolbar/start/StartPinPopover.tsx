/*
 * Draws the small arrow button beside the pin control and the popover it opens, where the start
 * mode is picked and coordinates are typed. The start position comes from the app store, while the
 * open state belongs to the parent and changes through its callback. Submitted coordinates are
 * handed up to the parent, and this component does not move the pin itself.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { ChevronDown } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { PinCoordinates } from './PinCoordinates';
import { StartModePicker } from './StartModePicker';

interface StartPinPopoverProps {
  isCustomPin: boolean;
  disabled?: boolean;
  open: boolean;
  onOpenChange: (open: boolean) => void;
  onSubmit: (latitude: number, longitude: number) => void;
}

/** How and where a flight begins that starts at a free point of the map. */
export function StartPinPopover({
  isCustomPin,
  disabled,
  open,
  onOpenChange,
  onSubmit,
}: StartPinPopoverProps) {
  const { t } = useTranslation();
  const position = useAppStore((state) => state.startPosition);
  // The store may hold a start position that is not a free point, and the picker and the
  // coordinate form then get null in its place.
  const pin = isCustomPin ? position : null;

  return (
    <Popover open={open} onOpenChange={onOpenChange}>
      <PopoverTrigger asChild>
        <Button
          variant="ghost"
          size="sm"
          disabled={disabled}
          aria-label={t('toolbar.pinCoordinates')}
          className={cn('rounded-l-none px-0.5', isCustomPin && 'text-success hover:text-success')}
        >
          <ChevronDown className="size-3.5" />
        </Button>
      </PopoverTrigger>
      <PopoverContent align="end" sideOffset={8} className="flex w-80 flex-col gap-3 text-sm">
        <StartModePicker pin={pin} />
        <PinCoordinates
          pin={pin}
          onSubmit={(latitude, longitude) => {
            // The coordinates go up first, then the request to close. The popover stays visible
            // until the parent passes open as false.
            onSubmit(latitude, longitude);
            onOpenChange(false);
          }}
        />
      </PopoverContent>
    </Popover>
  );
}
