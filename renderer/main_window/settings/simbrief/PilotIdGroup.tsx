/*
 * Draws the field for the pilot's SimBrief name, and a button that tries it out. Typing changes
 * only local text; the cleaned name reaches the settings store when the field is left, on Enter,
 * or as the group unmounts. The test runs an import with the cleaned name from the field, saved or
 * not, and its outcome stays visible until the text changes.
 */
import { simbriefErrorText, useSimbriefImport } from '@app/planner/simbrief/simbriefQuery';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Alert, AlertDescription } from '@app/ui/Alert';
import { Button } from '@app/ui/Button';
import { Input } from '@app/ui/Input';
import { Spinner } from '@app/ui/Spinner';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import { isValidSimbriefUser } from '@common/plan/simbriefUser';
import { Check, CircleAlert } from 'lucide-react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';

/** The pilot's name at SimBrief, kept as its field is left. */
export function PilotIdGroup() {
  const { t } = useTranslation();
  const saved = useSettingsStore((state) => state.simbrief.pilotId);
  const update = useSettingsStore((state) => state.updateSimbriefSettings);
  // Taken from the store once, at mounting; a name saved from elsewhere later doesn't appear in
  // the field.
  const [text, setText] = useState(saved);
  const test = useSimbriefImport({ track: false });
  // NFKC turns look-alike forms into plain characters, so full-width digits become ordinary ones.
  // The field keeps what was typed, while checks, saving and testing use this cleaned name.
  const pilotId = text.normalize('NFKC').trim();
  // Empty is valid, so that the pilot can clear a saved name by emptying the field; only the test
  // button refuses it.
  const isValid = pilotId === '' || isValidSimbriefUser(pilotId);
  // An invalid name is dropped silently and the store keeps the last good one. The comparison
  // spares a second write when the field is left after Enter.
  const save = () => {
    if (isValid && pilotId !== saved) update({ pilotId });
  };
  // The cleanup below is set up once, at mounting. As an effect event this still runs the latest
  // `save`; a plain function would hold the text of the first render.
  const saveAtEnd = useEffectEvent(save);
  // No field is left where the settings are closed by Escape.
  useEffect(() => () => saveAtEnd(), []);
  return (
    <SettingGroup
      title={t('settings.simbrief.pilotId')}
      description={t('settings.simbrief.pilotIdHelp')}
    >
      <div className="flex gap-2">
        <Input
          size="sm"
          className="flex-1 font-mono"
          aria-label={t('settings.simbrief.pilotId')}
          placeholder={t('settings.simbrief.pilotIdPlaceholder')}
          maxLength={64}
          aria-invalid={!isValid}
          value={text}
          onChange={({ target }) => {
            setText(target.value);
            // The result belongs to the name that was tested, so it goes as soon as the text
            // differs.
            test.reset();
          }}
          onBlur={save}
          onKeyDown={({ key }) => key === 'Enter' && save()}
        />
        <Button
          variant="secondary"
          size="sm"
          disabled={pilotId === '' || !isValid || test.isPending}
          onClick={() => test.mutate(pilotId)}
        >
          {test.isPending && <Spinner />}
          {test.isSuccess && <Check className="text-success" />}
          {test.isError && <CircleAlert className="text-destructive" />}
          {t('common.test')}
        </Button>
      </div>
      {test.isSuccess && (
        <Alert variant="success">
          <Check />
          <AlertDescription>
            {t('settings.simbrief.testSuccessFull', {
              message: t('settings.simbrief.testSuccess'),
              origin: test.data.origin.icao_code,
              destination: test.data.destination.icao_code,
              aircraft: test.data.aircraft.icao_code ?? '',
            })}
          </AlertDescription>
        </Alert>
      )}
      {test.isError && (
        <Alert variant="destructive">
          <CircleAlert />
          <AlertDescription>{simbriefErrorText(test.error, t)}</AlertDescription>
        </Alert>
      )}
      <SettingHint>{t('settings.simbrief.pilotIdNote')}</SettingHint>
    </SettingGroup>
  );
}
