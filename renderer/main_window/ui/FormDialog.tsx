import type { ReactNode } from 'react';
import { Dialog, DialogContent } from './Dialog';

interface FormDialogProps {
  isOpen: boolean;
  children: ReactNode;
  onClose: () => void;
}

/** Stays open at a press beside it, which would drop what was typed. */
export function FormDialog({ isOpen, children, onClose }: FormDialogProps) {
  return (
    <Dialog open={isOpen} onOpenChange={(open) => open || onClose()}>
      {isOpen && (
        <DialogContent onInteractOutside={(event) => event.preventDefault()}>
          {children}
        </DialogContent>
      )}
    </Dialog>
  );
}
