import { cn } from '@app/ui/cn';
import { type ReactNode, useId } from 'react';

export interface SettingText {
  title: ReactNode;
  description?: ReactNode;
  className?: string;
}

interface SettingRowProps extends SettingText {
  /** What is wrong with the setting as it stands. */
  error?: string;
  /** The control that the title names. */
  htmlFor?: string;
  /** For a control that names itself after the title. */
  titleId?: string;
  controlClassName?: string;
  children?: ReactNode;
}

/** One setting: what it is at the left, its control at the right, or below where that is too long. */
export function SettingRow({
  title,
  description,
  error,
  htmlFor,
  titleId,
  className,
  controlClassName,
  children,
}: SettingRowProps) {
  const ownId = useId();
  const Title = htmlFor ? 'label' : 'p';
  return (
    <div
      className={cn(
        'flex flex-wrap items-center gap-x-4 gap-y-2 border-b py-2 last:border-b-0',
        className,
      )}
    >
      <div className="min-w-0 flex-[1_1_8rem]">
        <Title id={titleId ?? ownId} htmlFor={htmlFor} className="block font-medium">
          {title}
        </Title>
        {description && <p className="text-xs text-pretty text-muted-foreground">{description}</p>}
        {error && <p className="text-xs text-destructive">{error}</p>}
      </div>
      {children && (
        <div
          className={cn('ml-auto flex max-w-full shrink-0 items-center gap-2', controlClassName)}
        >
          {children}
        </div>
      )}
    </div>
  );
}
