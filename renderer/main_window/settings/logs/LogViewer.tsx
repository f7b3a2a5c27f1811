import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { Input } from '@app/ui/Input';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { Search } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LOG_FILTERS, type LogEntryGroup } from './logEntries';
import type { LogView } from './useLogView';

const FIRST_ROWS = 150;

const LEVEL_COLORS = {
  error: 'text-destructive',
  warn: 'text-warning',
  info: 'text-muted-foreground',
};

/** The log's lines, to be searched. */
export function LogViewer({ view }: { view: LogView }) {
  const { t } = useTranslation();
  const { filter, setFilter, search, setSearch, isOpen, setOpen, errorCount, groups } = view;
  const [showsAll, setShowsAll] = useState(false);
  const shown = showsAll ? groups : groups.slice(0, FIRST_ROWS);
  return (
    <Collapsible ref={view.listRef} open={isOpen} onOpenChange={setOpen} className="scroll-mt-24">
      <CollapsibleSectionTrigger>
        {t('settings.logs.lines', { count: errorCount })}
      </CollapsibleSectionTrigger>
      <CollapsibleContent className="flex flex-col gap-2 pt-2">
        <div className="flex items-center gap-2">
          <Input
            size="xs"
            className="flex-1"
            startIcon={<Search />}
            aria-label={t('settings.logs.searchPlaceholder')}
            placeholder={t('settings.logs.searchPlaceholder')}
            value={search}
            onChange={({ target }) => setSearch(target.value)}
          />
          <ChoiceGroup size="xs" value={filter} onChoose={setFilter}>
            {LOG_FILTERS.map(({ id, labelKey }) => (
              <ToggleGroupItem key={id} value={id}>
                {t(labelKey)}
              </ToggleGroupItem>
            ))}
          </ChoiceGroup>
        </div>
        {groups.length === 0 ? (
          <EmptyNotice message={t('settings.logs.empty.noMatches')} />
        ) : (
          <ul className="divide-y divide-border/60 rounded-md border">
            {shown.map((group) => (
              <LogGroupRow key={group.key} group={group} />
            ))}
          </ul>
        )}
        {shown.length < groups.length && (
          <Button variant="outline" size="xs" onClick={() => setShowsAll(true)}>
            {t('settings.logs.showAll', { count: groups.length })}
          </Button>
        )}
      </CollapsibleContent>
    </Collapsible>
  );
}

function LogGroupRow({ group: { first, lastTimestamp, count } }: { group: LogEntryGroup }) {
  const { t } = useTranslation();
  return (
    <li className="flex items-baseline gap-2 px-2 py-1 font-mono text-2xs">
      <span className="w-20 shrink-0 text-muted-foreground">{lastTimestamp}</span>
      <span className={cn('w-9 shrink-0 truncate', LEVEL_COLORS[first.level])}>
        {first.category}
      </span>
      <span className="min-w-0 flex-1 wrap-anywhere">{first.message}</span>
      {count > 1 && (
        <Badge variant="outline" className="h-4 text-2xs">
          {t('settings.logs.session.times', { count })}
        </Badge>
      )}
    </li>
  );
}
