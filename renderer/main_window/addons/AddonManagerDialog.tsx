interface AddonManagerDialogProps {
  open: boolean;
  onClose: () => void;
}

/** The add-on manager. */
export function AddonManagerDialog(_props: AddonManagerDialogProps) {
  return null;
}
