/*
 * Asks for the password of one archive and hands it to onSubmit. The typed text lives only in this
 * component, while the count of wrong tries comes from the parent through prompt. A count above
 * zero marks the field as invalid and shows how many tries are left.
 */
import { Button } from '@app/ui/Button';
import { DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@app/ui/Dialog';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { fileBaseName } from '@common/text/fileBaseName';
import { LockKeyhole } from 'lucide-react';
import { type FormEvent, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';

export interface ArchivePasswordFormProps {
  prompt: {
    path: string;
    /** How many passwords have been wrong. */
    attempts: number;
  };
  /**
   * Used only for the message: with 3 allowed and 1 wrong, it says that 2 are left. Stopping at
   * the limit is up to the parent.
   */
  maxAttempts: number;
  onSubmit: (password: string) => void;
  onCancel: () => void;
}

export function ArchivePasswordForm({
  prompt: { path, attempts },
  maxAttempts,
  onSubmit,
  onCancel,
}: ArchivePasswordFormProps) {
  const { t } = useTranslation();
  // Nothing here resets this after a wrong password. ArchivePasswordDialog puts the attempts into
  // the key, so going from 0 to 1 mounts a new form with an empty, focused field.
  const [password, setPassword] = useState('');
  const fieldId = useId();
  // Ties the error text to the input for screen readers; aria-describedby is set only while that
  // text is drawn.
  const problemId = useId();
  const isWrong = attempts > 0;
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    // Keeps to the same rule as the disabled submit button. The text is not trimmed, because
    // spaces can be part of a password.
    if (password) onSubmit(password);
  };

  return (
    <form onSubmit={submit} className="grid gap-4">
      <DialogHeader>
        <DialogTitle className="flex items-center gap-2">
          <LockKeyhole aria-hidden className="size-5 text-muted-foreground" />
          {t('addonManager.installer.password.title')}
        </DialogTitle>
        <DialogDescription className="break-words">
          {t('addonManager.installer.password.description', { name: fileBaseName(path) })}
        </DialogDescription>
      </DialogHeader>
      <div className="grid gap-1.5">
        <Label htmlFor={fieldId}>{t('addonManager.installer.password.label')}</Label>
        <Input
          id={fieldId}
          type="password"
          autoComplete="off"
          autoFocus
          value={password}
          onChange={(event) => setPassword(event.target.value)}
          aria-invalid={isWrong}
          aria-describedby={isWrong ? problemId : undefined}
        />
        {isWrong && (
          <p id={problemId} role="alert" className="text-sm text-destructive">
            {t('addonManager.installer.password.wrong', { count: maxAttempts - attempts })}
          </p>
        )}
      </div>
      <DialogFooter>
        <Button variant="outline" onClick={onCancel}>
          {t('addonManager.installer.password.cancel')}
        </Button>
        <Button type="submit" disabled={!password}>
          {t('addonManager.installer.password.unlock')}
        </Button>
      </DialogFooter>
    </form>
  );
}
