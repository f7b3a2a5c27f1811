/*
 * Asks for the name of a new scenery group and, if wanted, a folder prefix that becomes its rule.
 * The outer component handles opening and closing, the inner form holds the input and passes a
 * trimmed group to `onCreate`. Nothing here closes the dialog after creating; that is up to the
 * parent.
 */
import { Button } from '@app/ui/Button';
import {
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
} from '@app/ui/Dialog';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { type FormEvent, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { SceneryGroup } from './useSceneryPrefsStore';

interface NewGroupDialogProps {
  isOpen: boolean;
  onClose: () => void;
  /**
   * `rule` is left out altogether when no prefix was entered, so a receiver must expect a group
   * without one.
   */
  onCreate: (group: Pick<SceneryGroup, 'name' | 'rule'>) => void;
}

export function NewGroupDialog({ isOpen, onClose, onCreate }: NewGroupDialogProps) {
  return (
    <Dialog open={isOpen} onOpenChange={(open) => !open && onClose()}>
      <DialogContent className="max-w-md">
        <NewGroupForm onClose={onClose} onCreate={onCreate} />
      </DialogContent>
    </Dialog>
  );
}

/**
 * Apart from the dialog so that the typed text belongs to the dialog's content and is dropped when
 * that content is unmounted.
 */
function NewGroupForm({ onClose, onCreate }: Omit<NewGroupDialogProps, 'isOpen'>) {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  const [prefix, setPrefix] = useState('');
  const nameId = useId();
  const prefixId = useId();
  const create = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    const pattern = prefix.trim();
    // A name of blanks alone counts as empty, the same test that disables the submit button.
    if (!name.trim()) return;
    // The name " Alps " with the prefix "ALP_ " gives { name: 'Alps', rule: { pattern: 'ALP_',
    // mode: 'prefix' } }. With an empty prefix `pattern` is '', and spreading that adds no key.
    onCreate({ name: name.trim(), ...(pattern && { rule: { pattern, mode: 'prefix' } }) });
  };

  return (
    <form onSubmit={create} className="grid gap-4">
      <DialogHeader>
        <DialogTitle>{t('addonManager.scenery.groups.newTitle')}</DialogTitle>
        <DialogDescription>{t('addonManager.scenery.groups.newDescription')}</DialogDescription>
      </DialogHeader>
      <div className="grid gap-1.5">
        <Label htmlFor={nameId}>{t('addonManager.scenery.groups.name')}</Label>
        <Input
          id={nameId}
          size="sm"
          autoFocus
          placeholder={t('addonManager.scenery.groups.namePlaceholder')}
          value={name}
          onChange={(event) => setName(event.target.value)}
        />
      </div>
      <div className="grid gap-1.5">
        <Label htmlFor={prefixId}>{t('addonManager.scenery.groups.prefix')}</Label>
        <Input
          id={prefixId}
          size="sm"
          className="identifier"
          placeholder={t('addonManager.scenery.groups.prefixPlaceholder')}
          value={prefix}
          onChange={(event) => setPrefix(event.target.value)}
        />
      </div>
      <DialogFooter>
        <Button variant="outline" size="sm" onClick={onClose}>
          {t('common.cancel')}
        </Button>
        <Button type="submit" size="sm" disabled={!name.trim()}>
          {t('addonManager.scenery.groups.create')}
        </Button>
      </DialogFooter>
    </form>
  );
}
