import { Button, type ButtonProps } from './Button';

interface IconButtonProps extends Omit<ButtonProps, 'tooltip' | 'size' | 'aria-label'> {
  /** The button's name, which its tooltip shows. */
  label: string;
  size?: 'icon' | 'icon-sm' | 'icon-xs';
}

/** A button that shows an icon alone. */
export function IconButton({
  label,
  size = 'icon-sm',
  variant = 'ghost',
  ...props
}: IconButtonProps) {
  return <Button size={size} variant={variant} tooltip={label} {...props} />;
}
