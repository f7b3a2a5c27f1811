/*
 * Draws a full-width button with an optional icon, the label and a mark for external links. A
 * click runs `onOpen` first and then hands `href` to `openLink`.
 */
import { Button } from '@app/ui/Button';
import { openLink } from '@app/ui/openLink';
import { ExternalLink } from 'lucide-react';
import type { ReactNode } from 'react';

interface ExternalLinkRowProps {
  label: string;
  href: string;
  leadingIcon?: ReactNode;
  /** Called before the page opens. */
  onOpen?: () => void;
}

/** Leads to a page in the system's browser. */
export function ExternalLinkRow({ label, href, leadingIcon, onOpen }: ExternalLinkRowProps) {
  return (
    <Button
      variant="ghost"
      size="sm"
      className="-mx-2 w-[calc(100%+1rem)] justify-start border-0 px-2 text-foreground"
      onClick={() => {
        onOpen?.();
        // Not awaited, as the row does nothing with the outcome: `openLink` itself shows a toast
        // when the system answers that it failed.
        void openLink(href);
      }}
    >
      {leadingIcon}
      <span className="truncate">{label}</span>
      <ExternalLink aria-hidden className="ml-auto size-3.5 text-muted-foreground" />
    </Button>
  );
}
