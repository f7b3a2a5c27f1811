/*
 * Builds modal dialogs from Radix in layers. `AnimatedDialogContent` puts the overlay and a bare
 * panel into a portal, and `DialogContent` adds the ordinary look and a close button to that. Both
 * end in `Panel`, where the focus handling sits, so a new kind of dialog should go through it too.
 */
import { X } from 'lucide-react';
import { Dialog as Kit } from 'radix-ui';
import { useComposedRefs } from 'radix-ui/internal';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';
import { exemptMessages } from './exemptMessages';
import { keepFocusNear } from './keepFocusNear';
import { useOpenDialog } from './openDialogs';
import { useFocusReturn } from './useFocusReturn';
import { useHeldFocus } from './useHeldFocus';

export const Dialog = Kit.Root;
export const DialogClose = Kit.Close;

/**
 * The kit sets `data-state` and keeps a closed element mounted until its CSS animation ends, which
 * gives the closing styles time to show.
 */
export const dialogOverlayClass =
  'fixed inset-0 z-50 bg-overlay/65 data-[state=closed]:animate-vanish data-[state=open]:animate-appear';

/** In the middle of the window. */
const centeredPanel =
  // While it fades, the overlay takes the clicks.
  'fixed inset-0 z-50 m-auto h-fit outline-none data-[state=closed]:pointer-events-none! data-[state=closed]:animate-vanish data-[state=open]:animate-appear [--appear-from:0_2%] [--appear-scale:0.97] [--vanish-scale:0.98]';

/** The centred panel that ordinary dialogs and questions share. */
export const dialogPanelClass = cn(
  centeredPanel,
  'grid max-h-[calc(100%-2rem)] w-full max-w-lg gap-4 overflow-y-auto border bg-popover p-5 text-popover-foreground shadow-lg sm:rounded-md',
);

interface AnimatedDialogContentProps extends ComponentProps<typeof Kit.Content> {
  overlayClassName?: string;
}

/** A dialog's overlay and bare panel, there only while the dialog is open. Large dialogs use it. */
export function AnimatedDialogContent({
  overlayClassName,
  className,
  onInteractOutside,
  ...props
}: AnimatedDialogContentProps) {
  // `onInteractOutside` is taken out of the props, so that the spread cannot put the unwrapped
  // handler back.
  return (
    <Kit.Portal>
      <Kit.Overlay className={cn(dialogOverlayClass, overlayClassName)} />
      <Panel
        className={cn(centeredPanel, className)}
        onInteractOutside={exemptMessages(onInteractOutside)}
        {...props}
      />
    </Kit.Portal>
  );
}

/**
 * A component of its own because the portal mounts it only for an open dialog. In
 * `AnimatedDialogContent` these hooks would run for a closed one as well.
 */
function Panel({ ref, onCloseAutoFocus, ...props }: ComponentProps<typeof Kit.Content>) {
  useOpenDialog();
  useHeldFocus();
  // The caller's handler goes through the hook, and only the hook's result reaches the kit.
  const onClosed = useFocusReturn(onCloseAutoFocus);
  // The kit follows the panel too.
  const panel = useComposedRefs(ref, keepFocusNear);
  return <Kit.Content ref={panel} onCloseAutoFocus={onClosed} {...props} />;
}

/** The panel of ordinary dialogs, with a close button. */
export function DialogContent({ className, children, ...props }: AnimatedDialogContentProps) {
  const { t } = useTranslation();
  return (
    <AnimatedDialogContent className={cn(dialogPanelClass, className)} {...props}>
      {children}
      <Kit.Close className="absolute top-4.5 right-3.5 grid size-7 place-items-center rounded-md opacity-70 transition-opacity hover:bg-accent hover:opacity-100">
        <X aria-hidden className="size-4" />
        <span className="sr-only">{t('common.close')}</span>
      </Kit.Close>
    </AnimatedDialogContent>
  );
}

/**
 * The right padding keeps a long title clear of the close button: that one reaches 14 + 28 = 42px
 * in from the edge, the text stops at 20 + 32 = 52px.
 */
export function DialogHeader({ className, ...props }: ComponentProps<'div'>) {
  return <div className={cn('flex flex-col gap-1 pr-8', className)} {...props} />;
}

/**
 * The last child is the topmost in a narrow window and the rightmost in a wide one, so the main
 * action belongs last.
 */
export function DialogFooter({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      className={cn('flex flex-col-reverse gap-2 sm:flex-row sm:justify-end', className)}
      {...props}
    />
  );
}

export function DialogTitle({ className, ...props }: ComponentProps<typeof Kit.Title>) {
  return <Kit.Title className={cn('text-lg font-semibold', className)} {...props} />;
}

/**
 * The kit ties this text to the panel through `aria-describedby`; a dialog without one passes that
 * attribute as undefined.
 */
export function DialogDescription({ className, ...props }: ComponentProps<typeof Kit.Description>) {
  return <Kit.Description className={cn('text-sm text-muted-foreground', className)} {...props} />;
}
