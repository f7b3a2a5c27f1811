/*
 * Supplies the parts of a framed block of text to copy: a frame, a header with title and actions,
 * a copy button and the scrolling content. The parts share no state and are put together by the
 * caller. Most are styled elements that pass their remaining props on; the copy button alone keeps
 * state, for its check mark.
 */
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Check, Copy } from 'lucide-react';
import { type ComponentProps, useEffect, useState } from 'react';

const CHECK_MARK_MS = 1_500;

/** A text to be copied into a file or a terminal, with a line above it that says where. */
export function CodeBlock({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div className={cn('overflow-hidden rounded-md border bg-muted/30', className)} {...props} />
  );
}

export function CodeBlockHeader({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      className={cn(
        'flex min-h-9 items-center justify-between gap-2 border-b py-0.5 pr-1 pl-3',
        className,
      )}
      {...props}
    />
  );
}

export function CodeBlockTitle({ className, ...props }: ComponentProps<'p'>) {
  return <p className={cn('text-xs break-all text-muted-foreground', className)} {...props} />;
}

export function CodeBlockActions({ className, ...props }: ComponentProps<'div'>) {
  return <div className={cn('flex shrink-0 items-center', className)} {...props} />;
}

interface CodeBlockCopyButtonProps {
  value: string;
  label: string;
  /** Fails when the text could not be copied. */
  onCopy: (value: string) => Promise<void>;
  className?: string;
}

/**
 * Shows the check mark once onCopy has succeeded. A failure leaves the icon as it is, and the
 * rejection ends here, so onCopy has to report it.
 */
export function CodeBlockCopyButton({ value, label, onCopy, ...props }: CodeBlockCopyButtonProps) {
  const [isCopied, setCopied] = useState(false);
  // Takes the mark back after 1,500 ms and drops the timer on unmount. A second copy while the
  // mark is up doesn't restart it: with copies at 0 and 1,000 ms it still goes at 1,500 ms.
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setCopied(false), CHECK_MARK_MS);
    return () => clearTimeout(timer);
  }, [isCopied]);
  return (
    <IconButton
      size="icon-xs"
      label={label}
      onClick={() =>
        onCopy(value).then(
          () => setCopied(true),
          () => undefined, // Whoever copies tells of that.
        )
      }
      {...props}
    >
      {isCopied ? <Check /> : <Copy />}
    </IconButton>
  );
}

/**
 * Without wrap, long lines scroll sideways; with it, they break even inside a word, which suits
 * long keys and paths.
 */
export function CodeBlockContent({
  wrap = false,
  className,
  children,
  ...props
}: ComponentProps<'pre'> & { wrap?: boolean }) {
  return (
    <pre
      dir="ltr"
      // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it
      tabIndex={0}
      className={cn(
        'overflow-x-auto p-3 font-mono text-xs leading-relaxed',
        wrap && 'wrap-anywhere whitespace-pre-wrap',
        className,
      )}
      {...props}
    >
      <code>{children}</code>
    </pre>
  );
}
