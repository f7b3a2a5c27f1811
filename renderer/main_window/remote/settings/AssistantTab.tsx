/*
 * Draws the settings tab that switches assistant access on and off, shows a start error, and lists
 * the connected programs and what they can do. On a remote client a notice takes the place of all
 * controls. Otherwise Access reads the shared status through useAssistantStatus and hands parts of
 * it down. Switching sends a request whose answer replaces that status, so the sections below
 * appear or vanish with its running flag, not with the click itself.
 */
import { Alert, AlertDescription } from '@app/ui/Alert';
import { EmptyNotice } from '@app/ui/settings/EmptyNotice';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SettingsTabHeader } from '@app/ui/settings/SettingsTabHeader';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import type { AssistantStatus } from '@common/remote/access';
import { CircleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AssistantConnection } from './AssistantConnection';
import { useAssistantRequest, useAssistantStatus } from './accessStatus';
import { ASSISTANT_CAPABILITIES } from './capabilities';

/** Lets assistant programs in, and says how to connect them and what they can do. */
export function AssistantTab() {
  const { t } = useTranslation();
  return (
    <div className="flex min-w-0 flex-col gap-6">
      <SettingsTabHeader tab="assistant" description={t('settings.assistant.description')} />
      {appAPI.isRemoteClient ? <EmptyNotice message={t('tablet.desktopOnly')} /> : <Access />}
    </div>
  );
}

/**
 * A component of its own because its hooks subscribe and fetch as soon as it is mounted.
 * AssistantTab leaves it out on a remote client, so no status is requested there.
 */
function Access() {
  const { t } = useTranslation();
  const status = useAssistantStatus();
  const setEnabled = useAssistantRequest(assistantAPI.setEnabled);
  // Until the first status arrives the switch stands at off and can't be moved. It is also locked
  // while a change is pending, and it follows the status, so a failed change leaves it where it
  // was. Being enabled and running are separate: with enabled true and running false, the switch
  // is on but the connection and the list of programs stay hidden.
  return (
    <>
      <SettingGroup title={t('settings.assistant.accessSection')}>
        <div>
          <SwitchSetting
            title={t('settings.assistant.enable')}
            description={t('settings.assistant.enableDesc')}
            checked={status?.enabled ?? false}
            disabled={!status || setEnabled.isPending}
            onCheckedChange={(isOn) => setEnabled.mutate(isOn)}
          />
        </div>
        <SettingHint>{t('settings.assistant.dataNote')}</SettingHint>
        {status?.error && (
          <Alert variant="destructive">
            <CircleAlert />
            <AlertDescription>
              {t('settings.assistant.startError', { port: status.port, error: status.error })}
            </AlertDescription>
          </Alert>
        )}
      </SettingGroup>
      {status?.running && <AssistantConnection access={status} />}
      {status?.running && <ActiveAssistants clients={status.clients} />}
      <Capabilities />
    </>
  );
}

/**
 * The count in the title is shown for an empty list too, together with the notice. Rows are keyed
 * by position, since names may repeat, so they should hold no state of their own.
 */
function ActiveAssistants({ clients }: Pick<AssistantStatus, 'clients'>) {
  const { t } = useTranslation();
  return (
    <SettingGroup title={t('settings.assistant.connectedSection')} count={clients.length}>
      {clients.length === 0 && <EmptyNotice message={t('settings.assistant.noClients')} />}
      {clients.map(({ name, toolCalls }, index) => (
        <p
          // biome-ignore lint/suspicious/noArrayIndexKey: two programs can have one name
          key={index}
          className="flex items-center justify-between gap-3 rounded-md border bg-card px-3 py-2"
        >
          <span className="truncate font-medium">{name}</span>
          <span className="shrink-0 text-xs text-muted-foreground">
            {t('settings.assistant.toolCalls', { count: toolCalls })}
          </span>
        </p>
      ))}
    </SettingGroup>
  );
}

/**
 * Needs no status, so it is shown even while access is off. Each key also picks its translation
 * under settings.assistant.can, so a new capability needs a text there.
 */
function Capabilities() {
  const { t } = useTranslation();
  return (
    <SettingGroup title={t('settings.assistant.canSection')}>
      <ul className="grid gap-x-4 gap-y-2 sm:grid-cols-2">
        {ASSISTANT_CAPABILITIES.map(({ key, icon: Icon }) => (
          <li key={key} className="flex items-center gap-2">
            <Icon aria-hidden className="size-4 shrink-0 text-muted-foreground" />
            {t(`settings.assistant.can.${key}`)}
          </li>
        ))}
      </ul>
      <SettingHint>{t('settings.assistant.cannot')}</SettingHint>
    </SettingGroup>
  );
}
