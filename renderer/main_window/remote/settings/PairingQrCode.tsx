import { cn } from '@app/ui/cn';
import { QrSymbol } from '@app/ui/QrSymbol';

/** Cameras want dark on light and an empty margin, whatever the theme. */
export function PairingQrCode({ value, className }: { value: string; className?: string }) {
  return (
    <QrSymbol
      text={value}
      marginModules={4}
      role="img"
      aria-hidden={false}
      aria-label={value}
      className={cn('bg-[#fff] text-[#000]', className)}
    />
  );
}
