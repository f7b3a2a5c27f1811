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
 * The frame of the large dialogs. Its size is the caller's; its content is there only while it is open,
 * and null while that is loading.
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
        centered
        {...(!description && { 'aria-describedby': undefined })}
        className={cn(
          'flex flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-lg',
          className,
        )}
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
  /** Stands at the end, beside the close button. */
  actions?: ReactNode;
}

export function ScreenDialogHeader({ title, logo, children, actions }: ScreenDialogHeaderProps) {
  return (
    <header className="flex h-11 shrink-0 items-center gap-2 border-b pr-1.5 pl-4">
      {logo}
      <DialogTitle className="truncate text-base">{title}</DialogTitle>
      {children}
      <div className="ml-auto flex shrink-0 items-center gap-2">
        {actions}
        <ScreenDialogClose />
      </div>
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
