import type { ComponentProps } from 'react';
import { cn } from './cn';

/** The network's name as it writes it, in the colour of the text around it. */
export function VatsimWordmark({ className, ...props }: ComponentProps<'svg'>) {
  return (
    <svg
      role="img"
      aria-label="VATSIM"
      viewBox="0 0 60 12"
      className={cn('h-2.5! w-auto!', className)}
      fill="none"
      stroke="currentColor"
      strokeWidth="2.4"
      strokeLinejoin="round"
      {...props}
    >
      <path d="M1 1.2 5.5 10.8 10 1.2M11 10.8l4.5-9.6 4.5 9.6M12.8 7.8h5.4M19.2 1.2h8.6M23.5 1.2v9.6M37 1.2h-4.2a2.4 2.4 0 0 0 0 4.8h2a2.4 2.4 0 0 1 0 4.8H30M41.5 0v12M46.2 12V2l6 6.5 6-6.5v10" />
    </svg>
  );
}
