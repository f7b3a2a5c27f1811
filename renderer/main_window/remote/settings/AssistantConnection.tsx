/*
 * Shows how to connect an assistant program: one tab for each entry of ASSISTANT_CLIENTS with the
 * text to copy, and below the tabs the key itself, with buttons to copy and replace it. The url
 * and the token come in as a prop, out of the status that AssistantTab reads. Replacing the key
 * goes through useAssistantRequest, which writes the answered status into the query cache. The tab
 * then renders again, so the key row and the snippet show the new token without any state being
 * kept here.
 */
import { copyQuietly } from '@app/ui/copyText';
import { IconButton } from '@app/ui/IconButton';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { SettingRow } from '@app/ui/settings/SettingRow';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import { ASSISTANT_CLIENTS } from '@common/assistant/clients';
import type { AssistantStatus } from '@common/remote/access';
import { FolderOpen } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { useAssistantRequest } from './accessStatus';
import { assistantConfigPath } from './assistantConfigPath';
import {
  CodeBlock,
  CodeBlockActions,
  CodeBlockContent,
  CodeBlockCopyButton,
  CodeBlockHeader,
  CodeBlockTitle,
} from './CodeBlock';
import { ConfirmedButton } from './ConfirmedButton';

/**
 * One entry of the list, so the type follows the list when programs are added or removed.
 */
type Client = (typeof ASSISTANT_CLIENTS)[number];
/**
 * Just the two fields used here, which lets AssistantTab pass its whole status.
 */
type Access = Pick<AssistantStatus, 'url' | 'token'>;

/** The button itself shows that it did. */
const copyForAssistant = (text: string) => copyQuietly(text, 'screen');

/** What the pilot puts into each assistant program, and the key that stands in it. */
export function AssistantConnection({ access }: { access: Access }) {
  const { t } = useTranslation();
  const resetToken = useAssistantRequest(assistantAPI.resetToken);
  // The tabs keep their own selection and start with the first entry, so ASSISTANT_CLIENTS must
  // not be empty.
  return (
    <SettingGroup title={t('settings.assistant.connectSection')}>
      <Tabs defaultValue={ASSISTANT_CLIENTS[0].id}>
        <TabsList variant="line">
          {ASSISTANT_CLIENTS.map(({ id, label }) => (
            <TabsTrigger key={id} value={id}>
              {label}
            </TabsTrigger>
          ))}
        </TabsList>
        {ASSISTANT_CLIENTS.map((client) => (
          <TabsContent key={client.id} value={client.id} className="flex flex-col gap-2 pt-3">
            <Snippet client={client} access={access} />
            {client.id === 'claude-desktop' && (
              <SettingHint>{t('settings.assistant.needsNode')}</SettingHint>
            )}
            {client.id === 'lm-studio' && (
              <SettingHint>{t('settings.assistant.localModels')}</SettingHint>
            )}
          </TabsContent>
        ))}
      </Tabs>
      <SettingRow
        title={t('settings.assistant.key')}
        description={
          <span data-secret title={access.token} className="block truncate font-mono">
            {access.token}
          </span>
        }
      >
        <CodeBlockCopyButton
          value={access.token}
          label={t('settings.assistant.copy')}
          onCopy={copyForAssistant}
        />
        <ConfirmedButton
          label={t('settings.assistant.resetKey')}
          consequence={t('settings.assistant.resetKeyConfirm')}
          disabled={resetToken.isPending}
          onConfirm={() => resetToken.mutate()}
        />
      </SettingRow>
    </SettingGroup>
  );
}

function Snippet({ client, access }: { client: Client; access: Access }) {
  const { t } = useTranslation();
  // Null means that the program has no settings file. The title then speaks of the terminal
  // instead of a path, and the folder button is left out.
  const path = assistantConfigPath(client.id, appAPI.platform);
  // Built anew on each render from the current access, so a replaced key reaches the text to copy
  // as well as the text on screen.
  const snippet = client.snippet(access);

  const openFolder = async () => {
    // A falsy answer means that the folder was not opened, and the warning names the program whose
    // folder is missing.
    if (await assistantAPI.openConfigFolder(client.id)) return;
    toast.warning(t('settings.assistant.folderMissing', { app: client.label }));
  };
  return (
    <CodeBlock>
      <CodeBlockHeader>
        <CodeBlockTitle className={path ? 'font-mono' : undefined}>
          {path ?? t('settings.assistant.terminal')}
        </CodeBlockTitle>
        <CodeBlockActions>
          {path && (
            <IconButton
              size="icon-xs"
              label={t('settings.assistant.openFolder')}
              onClick={openFolder}
            >
              <FolderOpen />
            </IconButton>
          )}
          <CodeBlockCopyButton
            value={snippet}
            label={t('settings.assistant.copy')}
            onCopy={copyForAssistant}
          />
        </CodeBlockActions>
      </CodeBlockHeader>
      <CodeBlockContent data-secret wrap className="max-h-56 overflow-y-auto">
        {snippet}
      </CodeBlockContent>
    </CodeBlock>
  );
}
