import { UpcomingScreen } from '@app/screen/UpcomingScreen';

interface SimbriefDialogProps {
  open: boolean;
  onClose: () => void;
}

/** The SimBrief briefing. */
export function SimbriefDialog(props: SimbriefDialogProps) {
  return <UpcomingScreen title="SimBrief" {...props} />;
}
