/*
 * Shows the third-party notices in a dialog, with a search field over a scrolling list. The dialog
 * itself is a shell; NoticeList loads the entries, keeps the search text and passes the entries
 * through filterNotices on each render. What is left is counted and drawn as rows that fold out to
 * the repository link and the licence text.
 */
import { useThirdPartyNotices } from '@app/queries/useAppFacts';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { Collapsible, CollapsibleContent, CollapsibleTrigger } from '@app/ui/Collapsible';
import { Input } from '@app/ui/Input';
import { openLink } from '@app/ui/openLink';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Spinner } from '@app/ui/Spinner';
import { TitledDialog } from '@app/ui/TitledDialog';
import type { ThirdPartyNotice } from '@common/app/thirdPartyNotices';
import { ChevronDown, Search } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

interface ThirdPartyNoticesDialogProps {
  isOpen: boolean;
  onClose: () => void;
}

/** Under which licences others let the program use their work. */
export function ThirdPartyNoticesDialog({ isOpen, onClose }: ThirdPartyNoticesDialogProps) {
  // No state is held at this level. Whoever renders the dialog decides when it is open and must
  // react to onClose, or it stays as it is.
  const { t } = useTranslation();
  return (
    <TitledDialog
      isOpen={isOpen}
      title={t('thirdPartyNotices.title')}
      description={t('thirdPartyNotices.description')}
      className="max-w-2xl"
      onClose={onClose}
    >
      <NoticeList />
    </TitledDialog>
  );
}

/**
 * Keeps the notices whose name or licence contains the search text, in their given order and
 * without regard to case. A search of " mit " becomes "mit" and finds the licence "MIT", but also
 * a name such as "commit-parser". An empty or blank search becomes an empty needle, which is part
 * of every string, so the full list comes back. Version and licence text are not searched.
 */
function filterNotices(notices: readonly ThirdPartyNotice[], search: string) {
  const needle = search.trim().toLowerCase();
  return notices.filter(({ name, license }) =>
    [name, license].some((text) => text.toLowerCase().includes(needle)),
  );
}

function NoticeList() {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  // Until the entries arrive the list is empty, and the count reads 0. The message for no results
  // therefore waits for isPending to be false; otherwise it would stand under the spinner during
  // loading.
  const { data, isPending } = useThirdPartyNotices();
  // The filtered list is worked out anew and not stored as state, so the count, the message and
  // the rows cannot drift apart. Rows are keyed by name and version together, which lets one
  // package appear in two versions; a repeated pair would give React the same key twice.
  const notices = filterNotices(data?.entries ?? [], search);
  return (
    <>
      <div className="flex items-center gap-3">
        <Input
          size="sm"
          className="flex-1"
          startIcon={<Search />}
          aria-label={t('thirdPartyNotices.search')}
          placeholder={t('thirdPartyNotices.search')}
          value={search}
          onChange={({ target }) => setSearch(target.value)}
        />
        <span className="text-xs text-muted-foreground">
          {t('thirdPartyNotices.count', { count: notices.length })}
        </span>
      </div>
      <ScrollArea className="h-[60vh]">
        {isPending && <Spinner className="mx-auto mt-8" />}
        {!isPending && notices.length === 0 && (
          <p className="py-8 text-center text-sm text-muted-foreground">
            {t('thirdPartyNotices.noResults')}
          </p>
        )}
        <ul className="flex flex-col gap-1">
          {notices.map((notice) => (
            <li key={`${notice.name} ${notice.version}`}>
              <ThirdPartyNoticeRow notice={notice} />
            </li>
          ))}
        </ul>
      </ScrollArea>
    </>
  );
}

/**
 * One notice, folded to a single line until it is clicked. The arrow turns through the open state
 * that the trigger carries as a data attribute, so the row needs no state of its own.
 */
function ThirdPartyNoticeRow({ notice }: { notice: ThirdPartyNotice }) {
  // An empty version or repository leaves its element out. The text goes into a pre that keeps its
  // line breaks but wraps long lines, and it scrolls by itself beyond a set height, so a long
  // licence does not push the next rows far away.
  const { name, version, license, repository, text } = notice;
  return (
    <Collapsible className="rounded-md border">
      <CollapsibleTrigger className="group flex h-8 w-full items-center gap-2 rounded-md px-3 text-left text-sm hover:bg-accent/60">
        <span className="truncate">{name}</span>
        {version && <span className="text-xs text-muted-foreground">{version}</span>}
        <Badge variant="outline" className="ml-auto font-mono">
          {license}
        </Badge>
        <ChevronDown
          aria-hidden
          className="size-4 shrink-0 text-muted-foreground transition-transform group-data-[state=open]:rotate-180"
        />
      </CollapsibleTrigger>
      <CollapsibleContent className="border-t px-3 py-2">
        {repository && (
          <Button
            variant="link"
            size="xs"
            className="px-0"
            onClick={() => void openLink(repository)}
          >
            {repository}
          </Button>
        )}
        <pre className="max-h-72 overflow-y-auto text-2xs whitespace-pre-wrap wrap-anywhere text-muted-foreground">
          {text}
        </pre>
      </CollapsibleContent>
    </Collapsible>
  );
}
