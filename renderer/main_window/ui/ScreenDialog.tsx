import { useFeatureOpened } from '@app/analytics/useFeatureOpened';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import { X } from 'lucide-react';
import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';
import {
  AnimatedDialogContent,
  Dialog,
  DialogClose,
  DialogDescription,
  DialogTitle,
} from './Dialog';
import { IconButton } from './IconButton';
import { Spinner } from './Spinner';

interface ScreenDialogProps extends ComponentProps<typeof AnimatedDialogContent> {
  isOpen: boolean;
  onClose: () => void;
  /** What the usage events call it. */
  feature: AnalyticsEventProperties<'feature_opened'>['feature'];
  /** For screen readers, where the title does not say enough. */
  description?: string;
}

/**
 * The frame of the large dialogs. Its size is the caller's, and its content arranges itself by that
 * (`@min-…/dialog:`): a window is narrower for it than it looks, by its margins and the zoom. The
 * content is there only while it is open, and null while that is loading.
 */
export function ScreenDialog({
  isOpen,
  onClose,
  feature,
  description,
  className,
  children,
  ...content
}: ScreenDialogProps) {
  useFeatureOpened(feature, isOpen);
  return (
    <Dialog open={isOpen} onOpenChange={(open) => open || onClose()}>
      <AnimatedDialogContent
        {...(!description && { 'aria-describedby': undefined })}
        className={cn(
          '@container/dialog flex flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg',
          className,
        )}
        data-screen={feature}
        {...content}
      >
        {description && <DialogDescription className="sr-only">{description}</DialogDescription>}
        {children ?? <Spinner className="m-auto" />}
      </AnimatedDialogContent>
    </Dialog>
  );
}

interface ScreenDialogHeaderProps {
  title: string;
  /** Stands before the title. */
  logo?: ReactNode;
  /** Stands after the title. */
  children?: ReactNode;
  /** Stands at the end, beside the close button, or below the title where there is no room. */
  actions?: ReactNode;
}

export function ScreenDialogHeader({ title, logo, children, actions }: ScreenDialogHeaderProps) {
  return (
    <header className="flex shrink-0 flex-wrap items-center gap-x-2 border-b pr-11 pl-4">
      <div className="flex h-11 min-w-0 flex-auto items-center gap-2">
        {logo}
        <DialogTitle className="truncate text-base">{title}</DialogTitle>
        {children}
      </div>
      {actions && <div className="flex min-h-11 flex-wrap items-center gap-x-2">{actions}</div>}
      <ScreenDialogClose className="absolute top-1.5 right-1.5" />
    </header>
  );
}

export function ScreenDialogClose({ className }: { className?: string }) {
  const { t } = useTranslation();
  return (
    <DialogClose asChild>
      <IconButton label={t('common.close')} className={className}>
        <X />
      </IconButton>
    </DialogClose>
  );
}
