import { Button, type ButtonProps } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import type { LucideIcon } from 'lucide-react';

interface ToolbarButtonProps extends Omit<ButtonProps, 'aria-label' | 'tooltipSide'> {
  icon: LucideIcon;
  /** The button's name, written out where the toolbar has room for it. */
  label: string;
  /** The keys that do the same. */
  shortcut?: string | null;
  /** Leaves the label to the tooltip, however wide the toolbar is. */
  iconOnly?: boolean;
  /** What the button leads to is open or in use. */
  isActive?: boolean;
}

export function ToolbarButton({
  icon: Icon,
  label,
  tooltip = label,
  shortcut,
  iconOnly = false,
  isActive = false,
  className,
  children,
  ...props
}: ToolbarButtonProps) {
  return (
    <Button
      variant="ghost"
      size="sm"
      aria-label={label}
      tooltip={shortcut ? `${tooltip} (${shortcut})` : tooltip}
      tooltipSide="bottom"
      className={cn('px-2', isActive && 'text-primary hover:text-primary', className)}
      {...props}
    >
      <Icon />
      {!iconOnly && <span className="hidden in-data-labels:inline">{label}</span>}
      {children}
    </Button>
  );
}
