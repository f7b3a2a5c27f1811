import { QueryProvider } from '@app/queries/QueryProvider';
import { applyStoredFontSize } from '@app/stores/useSettingsStore';
import { applyStoredTheme } from '@app/stores/useThemeStore';
import { Toaster } from '@app/ui/Toaster';
import { TooltipProvider } from '@app/ui/Tooltip';
import { MotionConfig } from 'motion/react';
import { FlightStripWindowContent } from './window/FlightStripWindowContent';

applyStoredTheme();
applyStoredFontSize();
// The simulator shows around the strip.
document.body.style.background = 'transparent';

/** As wide as their text, because the window is hardly higher than a line. */
const FLAT_TOASTS = { '--width': '36rem', maxWidth: '100%' };

/** The page of the flight-strip window. */
export default function FlightStripApp() {
  return (
    <QueryProvider>
      <MotionConfig reducedMotion="user">
        <TooltipProvider>
          <FlightStripWindowContent />
          <Toaster position="top-center" offset={4} mobileOffset={4} style={FLAT_TOASTS} />
        </TooltipProvider>
      </MotionConfig>
    </QueryProvider>
  );
}
