/*
 * Applies the stored looks and wraps the root, the notices and the toasters in the providers for
 * queries, motion and tooltips that they share.
 */
import { MotionConfig } from 'motion/react';
import { TabletReconnectBanner } from './notices/TabletReconnectBanner';
import { UpdateNotices } from './notices/UpdateNotices';
import { QueryProvider } from './queries/QueryProvider';
import { AppRoot } from './root/AppRoot';
import { applyStoredFontSize } from './stores/useSettingsStore';
import { applyStoredTheme } from './stores/useThemeStore';
import { NoticeToaster, Toaster } from './ui/Toaster';
import { TooltipProvider } from './ui/Tooltip';

// Run when the module loads, before App first renders, so that nothing is drawn in another theme
// or font size first.
applyStoredTheme();
applyStoredFontSize();

/** The main window, and the page on a tablet. */
export default function App() {
  return (
    <QueryProvider>
      <MotionConfig reducedMotion="user">
        <TooltipProvider>
          <AppRoot />
          <UpdateNotices />
          <NoticeToaster />
          <Toaster position="bottom-center" />
          <TabletReconnectBanner />
        </TooltipProvider>
      </MotionConfig>
    </QueryProvider>
  );
}
