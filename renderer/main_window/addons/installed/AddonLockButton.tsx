/*
 * Draws the button that shows and flips an add-on's lock, and gives out the icon so that menus
 * show the same state.
 */
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { LockKeyhole, LockKeyholeOpen } from 'lucide-react';

/**
 * Shows the present state, not what a click leads to: a locked add-on has the closed lock.
 */
export const lockIcon = (isLocked: boolean) => (isLocked ? LockKeyhole : LockKeyholeOpen);

interface AddonLockButtonProps {
  isLocked: boolean;
  label: string;
  disabled: boolean;
  /**
   * Comes after the warning colour, so the caller's classes are merged last.
   */
  className?: string;
  onClick: () => void;
}

/** Shows whether an add-on is protected against changes, and turns that over. */
export function AddonLockButton({ isLocked, className, ...button }: AddonLockButtonProps) {
  const Icon = lockIcon(isLocked);
  return (
    <IconButton size="icon-xs" className={cn(isLocked && 'text-warning', className)} {...button}>
      <Icon />
    </IconButton>
  );
}
