/*
 * Offers a menu for sending the plan's files to the export targets in the settings. Briefing and
 * targets together give the list of items; each can be sent alone, and several can be sent at
 * once. One hook does the sending for both, so its busy flag covers either way.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { Spinner } from '@app/ui/Spinner';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { ChevronDown, Send } from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { buildSimbriefFmsDownloads } from './fmsDownloads';
import { openSimbriefSettings } from './openSimbriefSettings';
import { useSendToFms } from './useSendToFms';

/** Puts SimBrief's files of the plan where the pilot's aircraft look for them. */
export function SimbriefSendToFms({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  // Used twice: to build the items, and to tell an empty list with no targets set up from one
  // where targets exist but none gave an item.
  const targets = useSettingsStore((state) => state.simbrief.fmsExportTargets);
  // Rebuilt when the briefing or the list of targets is replaced, not when the busy flag or
  // another setting changes.
  const items = useMemo(() => buildSimbriefFmsDownloads(ofp, targets), [ofp, targets]);
  // send takes a list, so a single item is wrapped in one. While it is busy the trigger is
  // disabled, which keeps a second sending from being started here.
  const { send, isBusy } = useSendToFms();

  // The entry for sending everything needs at least two items, as with one it would only repeat
  // that item. The way to the settings stands outside these conditions, so an empty menu still
  // leads on.
  return (
    <DropdownMenu>
      <DesktopOnly>
        <DropdownMenuTrigger asChild disabled={isBusy}>
          <Button variant="outline" size="sm">
            {isBusy ? <Spinner /> : <Send />}
            {t('simbriefDialog.actions.sendToFms')}
            <ChevronDown className="-mr-1 size-3.5" />
          </Button>
        </DropdownMenuTrigger>
      </DesktopOnly>
      <DropdownMenuContent align="start" className="w-80">
        {items.length === 0 && (
          <DropdownMenuLabel className="font-normal text-muted-foreground">
            {t(
              targets.length === 0
                ? 'simbriefDialog.actions.noTargets'
                : 'simbriefDialog.actions.noMatches',
            )}
          </DropdownMenuLabel>
        )}
        {items.map((item) => (
          <DropdownMenuItem
            key={item.id}
            className="h-auto flex-col items-start gap-0 py-1.5"
            onSelect={() => void send([item])}
          >
            {item.label}
            <span
              className="identifier w-full truncate text-2xs text-muted-foreground"
              title={item.folderPath}
            >
              {item.folderPath}
            </span>
          </DropdownMenuItem>
        ))}
        {items.length > 1 && (
          <>
            <DropdownMenuSeparator />
            <DropdownMenuItem onSelect={() => void send(items)}>
              {t('simbriefDialog.actions.sendAll')}
            </DropdownMenuItem>
          </>
        )}
        <DropdownMenuSeparator />
        <DropdownMenuItem onSelect={openSimbriefSettings}>
          {t('simbriefDialog.actions.setupTargets')}
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  );
}
