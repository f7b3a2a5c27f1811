interface SimbriefDialogProps {
  open: boolean;
  onClose: () => void;
}

/** The SimBrief briefing. */
export function SimbriefDialog(_props: SimbriefDialogProps) {
  return null;
}
