/*
 * Lays the strip out at its natural size in the middle of the window and fits it to the window
 * with a CSS transform. The elements that the hooks measure or watch are kept in state and handed
 * to them on each render, and the scale that comes back goes into the style of the content. The
 * lock option, read here and again in the buttons, decides whether the window can be dragged by
 * the strip.
 */
import { useFlightStripWindowOptions } from '@app/queries/useFlightStripWindow';
import { useXPlaneStateStream } from '@app/simlink/useXPlaneStateStream';
import { useSettingsStorageSync } from '@app/stores/useSettingsStorageSync';
import { cn } from '@app/ui/cn';
import { GripVertical } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StripWindowActions } from './StripWindowActions';
import { useStripFit } from './useStripFit';
import { useStripGrips } from './useStripGrips';
import { useStripGuidanceSync } from './useStripGuidanceSync';
import { useStripWindowDrag } from './useStripWindowDrag';

/** Fills the strip's window with the strip, whatever size the pilot gives it. */
export function FlightStripWindowContent() {
  const { t } = useTranslation();
  const { locked } = useFlightStripWindowOptions();
  // State instead of a ref object: the first render has null, and setting the mounted element
  // renders again, so that the hooks below get it.
  const [container, setContainer] = useState<HTMLElement | null>(null);
  const [content, setContent] = useState<HTMLElement | null>(null);
  const [actions, setActions] = useState<HTMLElement | null>(null);
  const scale = useStripFit(container, content);
  // A locked strip also loses the grab cursor and its grip icon. The icon only turns invisible, so
  // the content keeps its width and the scale does not jump.
  const dragHandlers = useStripWindowDrag(!locked);
  useStripGrips([actions], scale);
  useXPlaneStateStream();
  useSettingsStorageSync();
  useStripGuidanceSync();

  return (
    <div className="h-full p-1">
      <div
        ref={setContainer}
        className={cn(
          'flex size-full select-none items-center justify-center',
          !locked && 'cursor-grab active:cursor-grabbing',
        )}
        {...dragHandlers}
      >
        <div
          ref={setContent}
          className="flex shrink-0 items-center gap-2 rounded-md border bg-popover p-1.5 text-popover-foreground"
          style={{ transform: `scale(${scale})` }}
        >
          <GripVertical
            aria-hidden
            className={cn('size-4 text-muted-foreground', locked && 'invisible')}
          />
          <div className="w-160">
            <h1 className="font-medium">{t('settings.tabs.flightStrip')}</h1>
            <p className="text-muted-foreground">{t('settings.flightStrip.windowDescription')}</p>
          </div>
          <StripWindowActions gripRef={setActions} />
        </div>
      </div>
    </div>
  );
}
