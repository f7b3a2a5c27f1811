import { Dialog, DialogContent } from '@app/ui/Dialog';
import { ArchivePasswordForm, type ArchivePasswordFormProps } from './ArchivePasswordForm';

interface ArchivePasswordDialogProps extends Omit<ArchivePasswordFormProps, 'prompt'> {
  /** Null while no archive waits for its password. */
  prompt: ArchivePasswordFormProps['prompt'] | null;
}

export function ArchivePasswordDialog({ prompt, ...form }: ArchivePasswordDialogProps) {
  return (
    <Dialog open={prompt !== null} onOpenChange={(open) => !open && form.onCancel()}>
      <DialogContent className="sm:max-w-md">
        {prompt && (
          // A wrong password is cleared by starting afresh.
          <ArchivePasswordForm
            key={`${prompt.attempts} ${prompt.path}`}
            prompt={prompt}
            {...form}
          />
        )}
      </DialogContent>
    </Dialog>
  );
}
