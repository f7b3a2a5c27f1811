/*
 * Draws the settings tab that lets tablets connect: the switch and port, the pairing code, and the
 * list of connected devices. On a remote client a notice replaces the controls. Otherwise Access
 * reads the status through useTabletAccessStatus, and passes the port to TabletPortSetting and the
 * rest to Pairing and Devices while the server runs. Each request made here answers with a new
 * status that goes into the query cache, and a status pushed from outside lands in the same place,
 * so the sections need no copies of their own.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { copyText } from '@app/ui/copyText';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { PathDisplay } from '@app/ui/settings/PathDisplay';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SettingsTabHeader } from '@app/ui/settings/SettingsTabHeader';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { formatTimeOfDay } from '@app/units/formatTime';
import type { TabletAccessStatus, TabletClient } from '@common/remote/access';
import { CircleAlert, ShieldAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { useTabletAccessStatus, useTabletRequest } from './accessStatus';
import { ConfirmedButton } from './ConfirmedButton';
import { PairingQrCode } from './PairingQrCode';
import { TabletPortSetting } from './TabletPortSetting';

/** Lets tablets in, and shows them the way. */
export function TabletAccessTab() {
  const { t } = useTranslation();
  return (
    <div className="flex min-w-0 flex-col gap-6">
      <SettingsTabHeader tab="tablet" description={t('settings.tablet.description')} />
      {appAPI.isRemoteClient ? <EmptyNotice message={t('tablet.desktopOnly')} /> : <Access />}
    </div>
  );
}

/**
 * Kept apart from TabletAccessTab so that its hooks, which subscribe and fetch on mounting, don't
 * run on a remote client.
 */
function Access() {
  const { t } = useTranslation();
  const status = useTabletAccessStatus();
  const setEnabled = useTabletRequest(remoteAccessAPI.setEnabled);
  // While the status is unknown, the switch shows off and is locked, and the port field gets
  // undefined, which locks it as well. The error stands outside the running check, so a server
  // that failed to start can still say why.
  return (
    <>
      <SettingGroup title={t('settings.tablet.accessSection')}>
        {appAPI.platform === 'win32' && (
          <Alert variant="warning">
            <ShieldAlert />
            <AlertDescription>{t('settings.tablet.firewallNote')}</AlertDescription>
          </Alert>
        )}
        <div>
          <SwitchSetting
            title={t('settings.tablet.enable')}
            description={t('settings.tablet.enableDesc')}
            checked={status?.enabled ?? false}
            disabled={!status || setEnabled.isPending}
            onCheckedChange={(isOn) => setEnabled.mutate(isOn)}
          />
          <TabletPortSetting port={status?.port} />
        </div>
        {status?.error && (
          <Alert variant="destructive">
            <CircleAlert />
            <AlertDescription>
              {t('settings.tablet.startError', { error: status.error })}
            </AlertDescription>
          </Alert>
        )}
      </SettingGroup>
      {status?.running && <Pairing status={status} />}
      {status?.running && <Devices clients={status.clients} />}
    </>
  );
}

/**
 * Offers one address as code, text and link. Resetting answers with a new status, whose urls then
 * redraw all three.
 */
function Pairing({ status: { urls } }: { status: TabletAccessStatus }) {
  const { t } = useTranslation();
  const resetToken = useTabletRequest(remoteAccessAPI.resetToken);
  // The order of urls matters: the first is the one to scan and copy. With three of them, the
  // other two are joined by a comma in the hint. With none, address is undefined, and the notice
  // about the missing network replaces the whole block, including the reset button.
  const [address, ...others] = urls;
  return (
    <SettingGroup
      title={t('settings.tablet.pairSection')}
      description={t('settings.tablet.pairDesc')}
    >
      {address ? (
        <div data-secret className="flex flex-wrap items-start gap-4">
          <PairingQrCode value={address} className="w-44 rounded-md border" />
          <div className="flex min-w-64 flex-1 flex-col gap-2">
            {/* Whole, since it may have to be typed. */}
            <PathDisplay path={address} className="whitespace-normal break-all" />
            {others.length > 0 && (
              <SettingHint className="truncate">
                {t('settings.tablet.otherAddresses', { addresses: others.join(', ') })}
              </SettingHint>
            )}
            <div className="flex flex-wrap gap-2">
              <Button
                variant="outline"
                size="xs"
                onClick={() => void copyText(address, 'screen', t('settings.tablet.copied'))}
              >
                {t('settings.tablet.copyLink')}
              </Button>
              <ConfirmedButton
                label={t('settings.tablet.resetPairing')}
                consequence={t('settings.tablet.resetPairingConfirm')}
                disabled={resetToken.isPending}
                onConfirm={() => resetToken.mutate()}
              />
            </div>
          </div>
        </div>
      ) : (
        <EmptyNotice message={t('settings.tablet.noNetwork')} />
      )}
    </SettingGroup>
  );
}

/**
 * A device that sent no user agent is headed by its ip, which then appears in both lines of its
 * row. The ids serve as keys, so they must be unique within the list.
 */
function Devices({ clients }: { clients: TabletClient[] }) {
  const { t } = useTranslation();
  // The answered status replaces the cached one, so the list shows whoever is connected after the
  // request. The button is there only when the list has entries, and is locked while the request
  // runs.
  const disconnectAll = useTabletRequest(remoteAccessAPI.disconnectAll);
  return (
    <SettingGroup title={t('settings.tablet.devicesSection')} count={clients.length}>
      {clients.length === 0 && <EmptyNotice message={t('settings.tablet.noDevices')} />}
      {clients.map(({ id, ip, userAgent, connectedAt }) => (
        <div key={id} className="rounded-md border bg-card px-3 py-2">
          <p className="truncate font-medium">{userAgent || ip}</p>
          <p className="text-xs text-muted-foreground">
            {ip}, {formatTimeOfDay(connectedAt)}
          </p>
        </div>
      ))}
      {clients.length > 0 && (
        <Button
          variant="outline"
          size="xs"
          className="self-start"
          disabled={disconnectAll.isPending}
          onClick={() => disconnectAll.mutate()}
        >
          {t('settings.tablet.disconnectAll')}
        </Button>
      )}
    </SettingGroup>
  );
}
