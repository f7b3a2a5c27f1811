import { type PointerEvent, type ReactNode, useRef, useState } from 'react';
import { DEBUG_PANELS, type DetachedPanel, useDebugPanelStore } from './useDebugPanelStore';

const WIDTH_PX = 320;
const DATABASE_WIDTH_PX = 720;

interface DebugPanelFrameProps {
  panel: DetachedPanel;
  children: ReactNode;
}

/** A window within the window: dragged by its header, resized at its corner. */
export function DebugPanelFrame({ panel: { id, x, y }, children }: DebugPanelFrameProps) {
  const closePanel = useDebugPanelStore((state) => state.closePanel);
  const [position, setPosition] = useState({ x, y });
  const label = DEBUG_PANELS.find((panel) => panel.id === id)?.label ?? id;

  const grip = useRef({ x: 0, y: 0 });

  const startDrag = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent) => {
    currentTarget.setPointerCapture(pointerId);
    grip.current = { x: clientX - position.x, y: clientY - position.y };
  };
  const drag = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent) => {
    if (!currentTarget.hasPointerCapture(pointerId)) return;
    setPosition({ x: clientX - grip.current.x, y: clientY - grip.current.y });
  };

  return (
    <section
      aria-label={label}
      className="fixed z-45 flex max-h-[80vh] min-h-30 min-w-70 resize flex-col overflow-hidden rounded-md border bg-popover text-xs text-popover-foreground shadow-md"
      style={{
        left: position.x,
        top: position.y,
        width: id === 'db' ? DATABASE_WIDTH_PX : WIDTH_PX,
      }}
    >
      <header
        className="flex h-7 shrink-0 cursor-move touch-none select-none items-center justify-between border-b px-2"
        onPointerDown={startDrag}
        onPointerMove={drag}
      >
        <h2 className="section-heading">{label}</h2>
        <button
          type="button"
          aria-label={`Close ${label}`}
          className="size-5 rounded-sm text-sm leading-none hover:bg-accent"
          onPointerDown={(event) => event.stopPropagation()}
          onClick={() => closePanel(id)}
        >
          ×
        </button>
      </header>
      <div className="min-h-0 flex-1 overflow-auto p-2">{children}</div>
    </section>
  );
}
