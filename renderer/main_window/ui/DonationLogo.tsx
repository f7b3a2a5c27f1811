import { Heart, type LucideProps } from 'lucide-react';
import { cn } from './cn';

/** Stands beside a text that asks for support. */
export function DonationLogo({ className, ...props }: LucideProps) {
  return <Heart aria-hidden className={cn('fill-current text-cat-red', className)} {...props} />;
}
