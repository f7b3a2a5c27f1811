/*
 * Shows the path of a picked folder and asks for a name before it is added. The draft sits in the
 * settings screen store, where the folder picker puts it and each keystroke rewrites it. onAdd
 * therefore passes only whether to switch too, as the adding code reads path and name from that
 * store. Clearing the draft is what makes the box go away, on cancelling as after a successful
 * addition.
 */
import { Button } from '@app/ui/Button';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { Spinner } from '@app/ui/Spinner';
import { PathDisplay } from '@app/ui/settings/PathDisplay';
import { useTranslation } from 'react-i18next';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';

interface NewInstallationBoxProps {
  isBusy: boolean;
  onAdd: (how: { andSwitch: boolean }) => void;
}

/** Asks for the name of a folder that was picked. */
export function NewInstallationBox({ isBusy, onAdd }: NewInstallationBoxProps) {
  const { t } = useTranslation();
  const added = useSettingsScreenStore((state) => state.newInstallation);
  if (!added) return null;
  const cancel = () => keepForLater({ newInstallation: null });
  // A name of spaces alone counts as empty. Being busy blocks adding too, so a second press can't
  // send the same folder twice.
  const canAdd = !isBusy && added.name.trim() !== '';
  return (
    <div className="flex flex-col gap-3 rounded-md border p-3">
      <PathDisplay path={added.path} />
      <div className="flex flex-col gap-1">
        <Label htmlFor="install-name">
          {t('settings.xplane.name')} <span className="text-destructive">*</span>
        </Label>
        <Input
          id="install-name"
          size="sm"
          maxLength={100}
          autoFocus
          data-own-escape=""
          placeholder={t('settings.xplane.namePlaceholder')}
          value={added.name}
          onChange={({ target }) =>
            keepForLater({ newInstallation: { ...added, name: target.value } })
          }
          onKeyDown={({ key }) => {
            // Enter takes the milder choice and leaves the folder in use as it is. It has to check
            // canAdd itself, since a disabled button doesn't hold back a key pressed in the field.
            if (key === 'Enter' && canAdd) onAdd({ andSwitch: false });
            if (key === 'Escape') cancel();
          }}
        />
      </div>
      <div className="flex gap-2">
        <Button size="sm" disabled={!canAdd} onClick={() => onAdd({ andSwitch: true })}>
          {isBusy && <Spinner />}
          {t('settings.xplane.addAndSwitch')}
        </Button>
        <Button
          variant="outline"
          size="sm"
          disabled={!canAdd}
          onClick={() => onAdd({ andSwitch: false })}
        >
          {t('settings.xplane.add')}
        </Button>
        <Button variant="ghost" size="sm" disabled={isBusy} onClick={cancel}>
          {t('settings.xplane.cancel')}
        </Button>
      </div>
    </div>
  );
}
