/*
 * Puts a label above a control and ties the two with a generated id, which the children function
 * must set on the control.
 */
import { Label } from '@app/ui/Label';
import { type ReactNode, useId } from 'react';

interface FieldProps {
  label: string;
  /** Draws what is labelled, which takes the id. */
  children: (id: string) => ReactNode;
}

export function Field({ label, children }: FieldProps) {
  const id = useId();
  return (
    <div className="grid min-w-0 gap-1.5">
      <Label htmlFor={id} className="text-xs text-muted-foreground">
        {label}
      </Label>
      {children(id)}
    </div>
  );
}
