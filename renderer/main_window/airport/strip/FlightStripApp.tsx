import { QueryProvider } from '@app/queries/QueryProvider';
import { applyStoredFontSize } from '@app/stores/useSettingsStore';
import { applyStoredTheme } from '@app/stores/useThemeStore';
import { Toaster } from '@app/ui/Toaster';
import { TooltipProvider } from '@app/ui/Tooltip';
import { MotionConfig } from 'motion/react';
import { FlightStripWindowContent } from './FlightStripWindowContent';

applyStoredTheme();
applyStoredFontSize();
// The simulator shows around the strip.
document.body.style.background = 'transparent';

/** The page of the flight-strip window. */
export default function FlightStripApp() {
  return (
    <QueryProvider>
      <MotionConfig reducedMotion="user">
        <TooltipProvider>
          <FlightStripWindowContent />
          <Toaster position="top-center" />
        </TooltipProvider>
      </MotionConfig>
    </QueryProvider>
  );
}
