/*
 * Shows an add-on's installed version as a badge, which changes colour and names both versions
 * when a newer one is known.
 */
import { Badge } from '@app/ui/Badge';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { useTranslation } from 'react-i18next';

type VersionBadgeProps = Pick<VersionedAddon, 'version' | 'latestVersion' | 'hasUpdate'>;

/** The installed version, and the newer one where there is one. */
export function VersionBadge({ version, latestVersion, hasUpdate }: VersionBadgeProps) {
  const { t } = useTranslation();
  // Without an installed version nothing is drawn, even if latestVersion is set.
  if (!version) return null;
  // hasUpdate alone picks the colour, but the text with both versions needs latestVersion too.
  return (
    <Badge variant={hasUpdate ? 'destructive' : 'secondary'} className="max-w-40">
      <span className="truncate">
        {hasUpdate && latestVersion
          ? t('addonManager.browser.versionUpdate', { current: version, latest: latestVersion })
          : t('addonManager.browser.version', { version })}
      </span>
    </Badge>
  );
}
