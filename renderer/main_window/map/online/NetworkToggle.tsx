/*
 * Renders one toggle for each of two networks, bound to flags and setters in the map store. The
 * component keeps no state: a press hands the new value to the setter, and the button follows the
 * stored flag. Switching one network doesn't touch the other here.
 */
import { useMapStore } from '@app/stores/useMapStore';
import { cn } from '@app/ui/cn';
import { Toggle } from '@app/ui/Toggle';
import { VatsimWordmark } from '@app/ui/VatsimWordmark';
import { Network } from 'lucide-react';

interface NetworkToggleProps {
  className?: string;
}

/** Chooses the online network that the map shows; pressing the chosen one leaves it. */
export function NetworkToggle({ className }: NetworkToggleProps) {
  const vatsimEnabled = useMapStore((state) => state.vatsimEnabled);
  const setVatsimEnabled = useMapStore((state) => state.setVatsimEnabled);
  const ivaoEnabled = useMapStore((state) => state.ivaoEnabled);
  const setIvaoEnabled = useMapStore((state) => state.setIvaoEnabled);
  // The const assertion keeps the literal types, which a plain object would widen to string.
  const look = { variant: 'subtle', size: 'xs', className: 'flex-1' } as const;
  return (
    <div className={cn('flex gap-1', className)}>
      <Toggle {...look} pressed={vatsimEnabled} onPressedChange={setVatsimEnabled}>
        <VatsimWordmark />
      </Toggle>
      <Toggle {...look} pressed={ivaoEnabled} onPressedChange={setIvaoEnabled}>
        <Network />
        IVAO
      </Toggle>
    </div>
  );
}
