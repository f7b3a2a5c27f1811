/*
 * Draws the content of an update toast. The caller supplies the texts, the icons and the action,
 * while the card itself dismisses the toast through the id it was given.
 */
import { Button } from '@app/ui/Button';
import type { LucideIcon } from 'lucide-react';
import { toast } from 'sonner';

export interface UpdateNoticeCardProps {
  /** The toast that it stands in. */
  id: string | number;
  icon: LucideIcon;
  title: string;
  description: string;
  action: string;
  actionIcon?: LucideIcon;
  dismiss: string;
  /**
   * Called by the action button only; the other one just closes the toast.
   */
  onAction: () => void;
}

/** A notice of an update; either of its buttons takes it away. */
export function UpdateNoticeCard({
  id,
  icon: Icon,
  title,
  description,
  action,
  actionIcon: ActionIcon,
  dismiss,
  onAction,
}: UpdateNoticeCardProps) {
  // Dismissing also makes sonner call the toast's onDismiss, where showNotice remembers that the
  // notice was answered.
  const close = () => toast.dismiss(id);
  return (
    <div className="flex w-[calc(var(--width)-1.625rem)] gap-3">
      <Icon aria-hidden className="mt-0.5 size-4 shrink-0 text-primary" />
      <div className="flex-1">
        <p className="font-medium">{title}</p>
        <p className="font-normal text-muted-foreground">{description}</p>
        <div className="mt-3 flex gap-2">
          <Button
            size="xs"
            onClick={() => {
              // Runs before the toast is closed, so an action that throws leaves the notice
              // standing.
              onAction();
              close();
            }}
          >
            {action}
            {ActionIcon && <ActionIcon className="size-3.5" />}
          </Button>
          <Button size="xs" variant="ghost" onClick={close}>
            {dismiss}
          </Button>
        </div>
      </div>
    </div>
  );
}
