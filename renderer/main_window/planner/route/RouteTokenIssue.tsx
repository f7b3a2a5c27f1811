import { Badge } from '@app/ui/Badge';
import { IconButton } from '@app/ui/IconButton';
import type { RouteToken } from '@common/plan/routeResolution';
import type { TFunction } from 'i18next';
import { X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { levelBandText } from './levelBandText';

interface RouteTokenIssueProps {
  token: RouteToken;
  onRemove: () => void;
}

/** One word of the route, what is wrong with it, and a way to be rid of it. */
export function RouteTokenIssue({ token, onRemove }: RouteTokenIssueProps) {
  const { t } = useTranslation();
  const text = issueText(token, t);
  return (
    <li className="flex min-h-7 items-center gap-2 text-xs">
      <Badge
        variant={token.status === 'invalid' ? 'danger' : 'warning'}
        className="identifier shrink-0"
      >
        {token.text}
      </Badge>
      <span className="min-w-0 flex-1 text-muted-foreground">{text}</span>
      <IconButton
        size="icon-xs"
        className="-mr-1.5"
        label={t('planBuilder.removeToken', { token: token.text })}
        onClick={({ detail }) => {
          // The second half of a double click would take the word that has moved up.
          if (detail <= 1) onRemove();
        }}
      >
        <X />
      </IconButton>
    </li>
  );
}

function issueText({ status, issue, levels }: RouteToken, t: TFunction): string | null {
  const code = issue ?? (status === 'unknown' ? 'notFound' : null);
  if (code === 'airwayLevel') {
    return t('planBuilder.issues.airwayLevel', { levels: levels ? levelBandText(levels, t) : '—' });
  }
  return code && t(`planBuilder.issues.${code}`);
}
