/*
 * Wraps the Radix alert dialog in the app's look, sharing the overlay, panel, header and footer
 * styles with the ordinary dialog. The root is passed through untouched, so opening and closing
 * follow Radix. The content part sets up portal, overlay and panel together, and a caller supplies
 * what goes into the panel.
 */
import type { VariantProps } from 'class-variance-authority';
import { AlertDialog as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { buttonVariants } from './Button';
import { cn } from './cn';
import { DialogFooter, DialogHeader, dialogOverlayClass, dialogPanelClass } from './Dialog';
import { useOpenDialog } from './openDialogs';
import { useFocusReturn } from './useFocusReturn';
import { useHeldFocus } from './useHeldFocus';

export const AlertDialog = Kit.Root;
export const AlertDialogHeader = DialogHeader;
export const AlertDialogFooter = DialogFooter;

type ButtonLook = Pick<VariantProps<typeof buttonVariants>, 'variant' | 'size'>;

/** A question that wants an answer: a press outside does not close it. */
export function AlertDialogContent({ className, ...props }: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Overlay className={cn(dialogOverlayClass, 'bg-overlay/80 backdrop-blur-xs')} />
      <Panel className={cn(dialogPanelClass, className)} {...props} />
    </Kit.Portal>
  );
}

/**
 * A component of its own so that its hooks run while the dialog is open: the portal mounts its
 * children on opening, whereas AlertDialogContent may be rendered all the time.
 */
function Panel({ onCloseAutoFocus, ...props }: ComponentProps<typeof Kit.Content>) {
  useOpenDialog();
  useHeldFocus();
  // The caller's onCloseAutoFocus is taken out of the props and passed through the hook. Left in
  // the props, it would replace the hook's handler in the spread.
  return <Kit.Content onCloseAutoFocus={useFocusReturn(onCloseAutoFocus)} {...props} />;
}

export function AlertDialogTitle({ className, ...props }: ComponentProps<typeof Kit.Title>) {
  return <Kit.Title className={cn('text-lg font-semibold', className)} {...props} />;
}

export function AlertDialogDescription({
  className,
  ...props
}: ComponentProps<typeof Kit.Description>) {
  return (
    <Kit.Description
      className={cn('text-sm wrap-anywhere text-muted-foreground', className)}
      {...props}
    />
  );
}

/**
 * Radix closes the dialog when this is pressed, after the caller's onClick, unless that handler
 * prevents the default.
 */
export function AlertDialogAction({
  className,
  variant = 'default',
  size = 'sm',
  ...props
}: ComponentProps<typeof Kit.Action> & ButtonLook) {
  return <Kit.Action className={cn(buttonVariants({ variant, size }), className)} {...props} />;
}

/**
 * Closes the dialog just as the action does. The outline look sets it apart from the filled action
 * button.
 */
export function AlertDialogCancel({
  className,
  variant = 'outline',
  size = 'sm',
  ...props
}: ComponentProps<typeof Kit.Cancel> & ButtonLook) {
  return <Kit.Cancel className={cn(buttonVariants({ variant, size }), className)} {...props} />;
}
