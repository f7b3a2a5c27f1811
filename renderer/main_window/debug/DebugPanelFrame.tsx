/*
 * Draws one floating debug panel: a header with its title and close button, and a scrolling body
 * for the children. The panel's x and y only give the starting place, which then lives in local
 * state shared with useFloatingPosition. Closing goes through the store, by the panel's id.
 */
import { type FloatingPosition, useFloatingPosition } from '@app/ui/useFloatingPosition';
import { type ReactNode, useState } from 'react';
import { DEBUG_PANELS, type DetachedPanel, useDebugPanelStore } from './useDebugPanelStore';

/**
 * Only a starting width: the section can be resized, and since React writes just the styles that
 * changed, dragging the panel leaves the size the user gave it.
 */
const WIDTH_PX = 320;
const DATABASE_WIDTH_PX = 720;

interface DebugPanelFrameProps {
  panel: DetachedPanel;
  children: ReactNode;
}

/** A window within the window: dragged by its header, resized at its corner. */
export function DebugPanelFrame({ panel: { id, x, y }, children }: DebugPanelFrameProps) {
  const closePanel = useDebugPanelStore((state) => state.closePanel);
  // State takes its first value once, so a later change of x or y in the store doesn't move a
  // panel that is already open.
  const [place, setPlace] = useState<FloatingPosition>({ x, y });
  const { stripRef, position, handleMouseDown } = useFloatingPosition(place, setPlace);
  // The id stands in as the title when DEBUG_PANELS has no entry for it.
  const label = DEBUG_PANELS.find((panel) => panel.id === id)?.label ?? id;

  return (
    <section
      ref={stripRef}
      aria-label={label}
      className="fixed z-45 flex max-h-[min(80vh,100vh-11rem)] min-h-30 min-w-70 resize flex-col overflow-hidden rounded-md border bg-popover text-xs text-popover-foreground shadow-md"
      style={{
        left: position?.x,
        top: position?.y,
        width: id === 'db' ? DATABASE_WIDTH_PX : WIDTH_PX,
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only the pointer drags a window */}
      <header
        className="flex h-7 shrink-0 cursor-move select-none items-center justify-between border-b px-2"
        onMouseDown={handleMouseDown}
      >
        <h2 className="section-heading">{label}</h2>
        <button
          type="button"
          aria-label={`Close ${label}`}
          className="size-5 rounded-sm text-sm leading-none hover:bg-accent"
          onClick={() => closePanel(id)}
        >
          ×
        </button>
      </header>
      <div className="min-h-0 flex-1 overflow-auto p-2">{children}</div>
    </section>
  );
}
