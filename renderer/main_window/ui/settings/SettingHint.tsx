/*
 * Draws its children as one small, muted paragraph, whose look `className` can adjust.
 */
import { cn } from '@app/ui/cn';
import type { ReactNode } from 'react';

interface SettingHintProps {
  className?: string;
  children: ReactNode;
}

/** A small note under a setting. */
export function SettingHint({ className, children }: SettingHintProps) {
  return <p className={cn('text-2xs text-muted-foreground', className)}>{children}</p>;
}
