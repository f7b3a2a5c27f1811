import type { StartPosition } from '@app/airport/startPosition';

interface LaunchDialogProps {
  open: boolean;
  onClose: () => void;
  startPosition: StartPosition | null;
}

/** Prepares the next flight, and starts it. */
export function LaunchDialog(_props: LaunchDialogProps) {
  return null;
}
