/*
 * Lists the log's entries in a collapsible section with a search field and a choice of filters.
 * Search, filter and open state belong to the view passed in, which also supplies the resulting
 * groups; only whether all of them are listed is kept here. LogViewer cuts the groups to a first
 * batch and gives them to LogRows, which works out the rows near the visible part and places a
 * LogGroupRow for each.
 */
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { Input } from '@app/ui/Input';
import { ScrollArea } from '@app/ui/ScrollArea';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useVirtualizer } from '@tanstack/react-virtual';
import { Search } from 'lucide-react';
import { type ComponentProps, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LOG_FILTERS, type LogEntryGroup } from './logEntries';
import type { LogView } from './useLogView';

/**
 * Of 400 groups, 150 are listed and a button offers all 400; with 150 or fewer there is no button.
 */
const FIRST_ROWS = 150;
/**
 * In pixels, and just a guess for rows not measured yet: 150 of them start out as a list 3600
 * high. Long messages wrap, so real heights differ.
 */
const ROW_HEIGHT = 24;
/**
 * Rows drawn above and below the visible ones, so that scrolling doesn't run into blank space at
 * once.
 */
const ROWS_BEYOND_VIEW = 12;

const LEVEL_COLORS = {
  error: 'text-destructive',
  warn: 'text-warning',
  info: 'text-muted-foreground',
};

/** The log's lines, to be searched. */
export function LogViewer({ view }: { view: LogView }) {
  const { t } = useTranslation();
  const { filter, setFilter, search, setSearch, isOpen, setOpen, errorCount, groups } = view;
  // Not reset by a new search or filter: once all are asked for, that holds until the viewer
  // unmounts.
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
          <LogRows groups={shown} />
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

/** A log can have tens of thousands, so only the rows in view are drawn. */
function LogRows({ groups }: { groups: readonly LogEntryGroup[] }) {
  const view = useRef<HTMLDivElement>(null);
  const rows = useVirtualizer({
    count: groups.length,
    // Read through the ref when asked, as the element doesn't exist yet during the first render.
    getScrollElement: () => view.current,
    estimateSize: () => ROW_HEIGHT,
    overscan: ROWS_BEYOND_VIEW,
    // Measured heights are remembered by key. With the group's own key they stay with it when a
    // search moves it to another index.
    getItemKey: (index) => groups[index]?.key ?? index,
  });
  return (
    <ScrollArea ref={view} tabIndex={0} className="max-h-[60vh] rounded-md border">
      <ul className="relative" style={{ height: rows.getTotalSize() }}>
        {rows.getVirtualItems().map(({ key, index, start }) => {
          // May be undefined as far as the types know, so the row is skipped instead of failing.
          const group = groups[index];
          return (
            group && (
              <LogGroupRow
                key={key}
                ref={rows.measureElement}
                data-index={index}
                style={{ translate: `0 ${start}px` }}
                group={group}
              />
            )
          );
        })}
      </ul>
    </ScrollArea>
  );
}

interface LogGroupRowProps extends ComponentProps<'li'> {
  group: LogEntryGroup;
}

/**
 * The rest holds the ref, data-index and style from LogRows, and all of them must reach the list
 * item: the virtualizer measures the element through the ref, learns from data-index which row it
 * is, and the style moves it into place. The time shown is the group's last, while level, category
 * and message are those of its first entry.
 */
function LogGroupRow({ group: { first, lastTimestamp, count }, ...row }: LogGroupRowProps) {
  const { t } = useTranslation();
  return (
    <li
      className="absolute inset-x-0 top-0 flex items-baseline gap-2 border-b border-border/60 px-2 py-1 font-mono text-2xs"
      {...row}
    >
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
