/*
 * Puts a question between a click and its effect: the button merely opens the dialog, and
 * onConfirm runs from there.
 */
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { useState } from 'react';

interface ConfirmedButtonProps {
  /** Names the button, the question and its answer. */
  label: string;
  /** What the pilot should know first. */
  consequence: string;
  /**
   * Locks the button that opens the question, for instance while an earlier request is pending.
   */
  disabled?: boolean;
  onConfirm: () => void;
}

export function ConfirmedButton({ label, consequence, disabled, onConfirm }: ConfirmedButtonProps) {
  // Lives here, so each button on a page asks for itself.
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <Button variant="outline" size="xs" disabled={disabled} onClick={() => setAsking(true)}>
        {label}
      </Button>
      <ConfirmDialog
        isOpen={isAsking}
        title={label}
        hint={consequence}
        action={label}
        onClose={() => setAsking(false)}
        onConfirm={onConfirm}
      />
    </>
  );
}
