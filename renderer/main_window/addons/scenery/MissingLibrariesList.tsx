/*
 * Lists library names as buttons that open a page in the browser or wherever `openLink` leads.
 * Each name is resolved to a link first, and whether the library is known decides icon, tooltip
 * and the extra label.
 */
import { Button } from '@app/ui/Button';
import { openLink } from '@app/ui/openLink';
import { Download, Search } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { resolveSceneryLibrary } from './sceneryLibraries';

/**
 * The names must differ from one another, since each serves as the key of its button.
 */
interface MissingLibrariesListProps {
  /** As scenery refers to them. */
  names: readonly string[];
  /** Without the heading. */
  compact?: boolean;
}

/** Libraries that are not installed, each with the way to its download. */
export function MissingLibrariesList({ names, compact = false }: MissingLibrariesListProps) {
  const { t } = useTranslation();
  return (
    <div className="flex flex-col gap-0.5">
      {!compact && (
        <h3 className="section-heading pb-1">
          {t('addonManager.sceneryEntry.missingLibrariesTitle')}
        </h3>
      )}
      {names.map((name) => {
        // There is a link in either case: a known library gets the download icon and its own name
        // at the right, an unknown one the search icon and only the name that scenery uses.
        const link = resolveSceneryLibrary(name);
        const Icon = link.known ? Download : Search;
        return (
          <Button
            key={name}
            variant="ghost"
            size="xs"
            className="w-full justify-start"
            title={t(
              link.known
                ? 'addonManager.sceneryEntry.openDownload'
                : 'addonManager.sceneryEntry.searchDownload',
            )}
            onClick={() => void openLink(link.url)}
          >
            <Icon aria-hidden className="size-3.5" />
            <span className="identifier truncate text-foreground">{name}</span>
            {link.known && <span className="ml-auto truncate pl-2">{link.name}</span>}
          </Button>
        );
      })}
    </div>
  );
}
