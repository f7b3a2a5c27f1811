/*
 * Styles the kit's label, whose text cannot be selected by clicking or dragging.
 */
import { Label as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';

export function Label({ className, ...props }: ComponentProps<typeof Kit.Root>) {
  return <Kit.Root className={cn('select-none text-sm font-medium', className)} {...props} />;
}
