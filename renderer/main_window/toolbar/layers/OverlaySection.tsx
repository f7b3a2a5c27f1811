/*
 * Draws a toggle for each entry of the overlays list, two to a row. A toggle gets its state and
 * its action from useOverlaySwitch, so this code need not know which store an overlay lives in. A
 * toggle that is on may add a warning that its source gives no answer, and for an online network a
 * badge with the number of pilots.
 */
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { type OverlayId, type OverlayRow, overlays } from '@app/stores/overlays';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { Badge, type BadgeVariant } from '@app/ui/Badge';
import { Toggle } from '@app/ui/Toggle';
import { formatGrouped } from '@app/units/formatNumber';
import { useTranslation } from 'react-i18next';
import { PopoverSectionHeading } from './layerRows';
import { useOverlaySwitch } from './overlaySwitch';

/**
 * Being listed here is what gives an overlay a pilot badge; any other id yields undefined and no
 * badge.
 */
const NETWORK_COLORS: { [Id in OverlayId]?: BadgeVariant } = {
  vatsimEnabled: 'emerald',
  ivaoEnabled: 'blue',
};

/** Weather, light, traffic and the online networks: each a layer over the whole map. */
export function OverlaySection() {
  const { t } = useTranslation();
  return (
    <section>
      <PopoverSectionHeading>{t('toolbar.overlays')}</PopoverSectionHeading>
      <div className="grid grid-cols-2 gap-1">
        {overlays.map((overlay) => (
          <OverlaySwitch key={overlay.id} overlay={overlay} />
        ))}
      </div>
    </section>
  );
}

function OverlaySwitch({ overlay }: { overlay: OverlayRow }) {
  const { t } = useTranslation();
  // A wordmark icon stands without the written label, and so also without the warning under it.
  // The name is still there as the title and for screen readers.
  const { id, labelKey, icon: Icon, isWordmark = false } = overlay;
  const [isOn, flip] = useOverlaySwitch(id);
  const label = t(labelKey);
  const badgeColor = NETWORK_COLORS[id];
  // Selects a boolean rather than the list, so a toggle renders again only when its own overlay
  // falls silent or comes back.
  const isSilent = useSilentOverlayStore(({ silentOverlays }) => silentOverlays.includes(id));
  return (
    <Toggle
      size="xs"
      pressed={isOn}
      onPressedChange={flip}
      aria-label={label}
      title={label}
      className="h-8 justify-start gap-2 bg-secondary/60 text-sm data-[state=on]:bg-primary/15 data-[state=on]:text-foreground data-[state=on]:[&>svg]:text-primary"
    >
      <Icon className="size-4" />
      {!isWordmark && (
        <span className="min-w-0 text-left leading-tight">
          <span className="block truncate">{label}</span>
          {isOn && isSilent && (
            <span className="block text-2xs leading-none text-warning">
              {t('toolbar.noAnswer')}
            </span>
          )}
        </span>
      )}
      {isOn && badgeColor && (
        <span className="ml-auto">
          <NetworkBadge variant={badgeColor} />
        </span>
      )}
    </Toggle>
  );
}

/** How many pilots there are on the network that is switched on. */
function NetworkBadge({ variant }: { variant: BadgeVariant }) {
  const { t } = useTranslation();
  // The hook takes no network id. The badge is mounted only in a toggle that is on, so the hook
  // does not run from here while both networks are off. Silence is checked before the count, so
  // pilots from an earlier answer do not hide the warning.
  const { pilots, isSilent } = useOnlineNetwork();
  if (isSilent) return <Badge variant="warning">{t('toolbar.noAnswer')}</Badge>;
  // The feed is never empty: no pilots means that it has not come yet.
  return pilots.length > 0 && <Badge variant={variant}>{formatGrouped(pilots.length)}</Badge>;
}
