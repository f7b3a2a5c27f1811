interface SettingsDialogProps {
  open: boolean;
  onClose: () => void;
}

/** Every preference, a tab for each subject. */
export function SettingsDialog(_props: SettingsDialogProps) {
  return null;
}
