import { procedureDisplayName } from '@common/nav/procedureDisplayName';
import type { Procedure } from '@common/nav/procedures';
import { useTranslation } from 'react-i18next';
import { procedureTags } from './procedureGroups';

interface ProcedureNameProps {
  procedure: Procedure;
  /** Shows how the simulator calls an approach, after the name of its chart. */
  withCode?: boolean;
}

/** An approach is named as its chart is, a departure or arrival as pilots file it. */
export function ProcedureName({ procedure, withCode = true }: ProcedureNameProps) {
  const { t } = useTranslation();
  const { type, name } = procedure;
  const displayName = type === 'APPROACH' ? procedureDisplayName(procedure) : name;
  if (displayName !== name) {
    return (
      <span className="flex min-w-0 items-baseline gap-1.5">
        <span className="truncate" title={displayName}>
          {displayName}
        </span>
        {withCode && <span className="identifier text-2xs text-muted-foreground">{name}</span>}
      </span>
    );
  }
  const tags = type === 'APPROACH' ? [] : procedureTags(procedure);
  return (
    <span className="flex min-w-0 items-baseline gap-1.5">
      <span className="identifier">{name}</span>
      {tags.length > 0 && (
        <span className="truncate text-2xs text-muted-foreground">
          {tags.map((tag) => t(tag)).join(' ')}
        </span>
      )}
    </span>
  );
}
