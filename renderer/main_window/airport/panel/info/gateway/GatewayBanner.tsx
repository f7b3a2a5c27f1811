/*
 * Draws a strip that offers the recommended Gateway scenery to install or update, and lets an
 * installed one be removed. GatewayBanner runs the lookup and mounts Banner only when there is
 * something to say, so Banner can count on a complete info. Clicks go to useGatewayActions, whose
 * flags disable the buttons. When an install meets a conflict, the dialog opens, and its
 * confirmation installs again with force.
 */
import type { GatewayUpdateInfo } from '@app/airport/gateway/gatewayLookup';
import { useGatewayUpdateCheck } from '@app/airport/gateway/useGateway';
import { useAppStore } from '@app/stores/useAppStore';
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { IconButton } from '@app/ui/IconButton';
import { openLink } from '@app/ui/openLink';
import { formatShortDate } from '@app/units/formatTime';
import { Download, ExternalLink, TowerControl, Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { useGatewayActions } from './useGatewayActions';

interface GatewayBannerProps {
  icao: string;
}

/** Offers the Gateway's scenery of the airport, and names what is installed of it. */
export function GatewayBanner({ icao }: GatewayBannerProps) {
  // This flag describes the airport selected in the store, while icao comes from the parent, so
  // both must mean the same airport.
  const isCustom = useAppStore((state) => state.selectedAirportIsCustom);
  const { data: info } = useGatewayUpdateCheck(icao, isCustom);
  // Nothing is drawn before the lookup has a result. With installedByUs alone the banner stays, as
  // the button to remove the scenery is in it.
  return info && (info.hasUpdate || info.installedByUs) && <Banner icao={icao} info={info} />;
}

/**
 * Two independent flags shape the banner: hasUpdate chooses the first line, the credit and the
 * install button, and installedByUs adds the remove button, so both buttons can stand side by
 * side. Installing also needs a recommendedPackId; where that is null, neither the install button
 * nor the dialog is drawn.
 */
function Banner({ icao, info }: GatewayBannerProps & { info: GatewayUpdateInfo }) {
  const { t } = useTranslation();
  // Whether an installation runs is known per airport and outlives this component, so the button
  // is still disabled when the banner is mounted again meanwhile.
  const gateway = useGatewayActions(icao);
  const { hasUpdate, installedByUs, recommendedPackId, currentPackId, gatewayUrl } = info;
  const { artist, date } = creditOf(info);
  // Both labels belong to the same install call; only the wording depends on what is there
  // already.
  const installLabel = installedByUs ? 'airportInfo.gateway.update' : 'airportInfo.gateway.install';
  return (
    <section className="flex items-center gap-2 border-t bg-popover py-1.5 pr-1 pl-3">
      <TowerControl aria-hidden className="size-5 shrink-0 opacity-50" />
      <div className="min-w-0 flex-1 text-xs">
        <p className="font-medium text-pretty">
          {hasUpdate
            ? t('airportInfo.gateway.updateAvailable')
            : t('airportInfo.gateway.installedFrom', { id: currentPackId ?? '' })}
        </p>
        {hasUpdate && (artist || date) && (
          <p className="truncate text-2xs text-muted-foreground">
            {artist && date ? t('airportInfo.gateway.credit', { artist, date }) : artist || date}
          </p>
        )}
      </div>
      {hasUpdate && recommendedPackId !== null && (
        <Button
          size="xs"
          variant="outline"
          disabled={gateway.isInstalling}
          onClick={() => void gateway.install(recommendedPackId)}
        >
          <Download />
          {t(gateway.isInstalling ? 'airportInfo.gateway.installing' : installLabel)}
        </Button>
      )}
      <div className="flex shrink-0">
        {installedByUs && (
          <IconButton
            size="icon-xs"
            label={t('airportInfo.gateway.remove')}
            disabled={gateway.isRemoving}
            onClick={() => void gateway.remove()}
          >
            <Trash2 />
          </IconButton>
        )}
        <IconButton
          size="icon-xs"
          label={t('airportInfo.gateway.viewOnGateway')}
          onClick={() => void openLink(gatewayUrl)}
        >
          <ExternalLink />
        </IconButton>
      </div>
      {recommendedPackId !== null && (
        <ConfirmDialog
          isOpen={gateway.conflictPack !== null}
          title={t('airportInfo.gateway.conflictTitle', { icao })}
          hint={t('airportInfo.gateway.conflictBody', { pack: gateway.conflictPack ?? '' })}
          action={t('airportInfo.gateway.installAnyway')}
          onClose={gateway.dropConflict}
          onConfirm={() => void gateway.install(recommendedPackId, true)}
        />
      )}
    </section>
  );
}

/** Who made the recommended scenery, and since when it is there; empty where that is not known. */
function creditOf({ artistName: artist, dateApproved }: GatewayUpdateInfo) {
  // Date.parse gives NaN for a text that is no date. The date then stays empty, and the banner
  // shows the artist alone, or no credit line if that is missing too.
  const isKnown = !Number.isNaN(Date.parse(dateApproved));
  return { artist, date: isKnown ? formatShortDate(dateApproved) : '' };
}
