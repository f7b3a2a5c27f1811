/*
 * Puts a title and a description above the caller's content in a dialog whose open state the
 * caller owns.
 */
import type { ReactNode } from 'react';
import { cn } from './cn';
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from './Dialog';

interface TitledDialogProps {
  isOpen: boolean;
  title: string;
  description: string;
  className?: string;
  children: ReactNode;
  onClose: () => void;
}

/** A small dialog that says what its content is. */
export function TitledDialog({
  isOpen,
  title,
  description,
  className,
  children,
  onClose,
}: TitledDialogProps) {
  // Only closing is passed on. The dialog doesn't close by itself: it stays until the caller
  // answers onClose by setting isOpen to false.
  return (
    <Dialog open={isOpen} onOpenChange={(open) => !open && onClose()}>
      <DialogContent className={cn('max-w-md', className)}>
        <DialogHeader>
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{description}</DialogDescription>
        </DialogHeader>
        {children}
      </DialogContent>
    </Dialog>
  );
}
