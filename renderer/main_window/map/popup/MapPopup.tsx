import { useMap } from '@app/map/MapContext';
import { cn } from '@app/ui/cn';
import type { Position } from '@common/geo/position';
import { Popup } from 'maplibre-gl';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { createPortal } from 'react-dom';
import { placeCard } from './placeCard';

interface MapPopupProps {
  at: Position;
  /** The card's name. */
  label: string;
  className?: string;
  /** Escape, or a click beside the card. */
  onClose: () => void;
  children: ReactNode;
}

/** A card beside a place on the map, which it follows. */
export function MapPopup({ at, label, className, onClose, children }: MapPopupProps) {
  const map = useMap();
  const { latitude, longitude } = at;
  const [container] = useState(() => document.createElement('div'));
  const [popup] = useState(
    () => new Popup({ closeButton: false, closeOnClick: false, maxWidth: 'none' }),
  );
  const close = useEffectEvent(onClose);

  useEffect(() => {
    popup.setLngLat([longitude, latitude]);
    placeCard(map, popup);
  }, [map, popup, latitude, longitude]);
  useEffect(() => {
    popup.setDOMContent(container).addTo(map);
    placeCard(map, popup);
    const moves = map.on('move', () => placeCard(map, popup));
    const clicks = map.on('click', ({ originalEvent }) => {
      // The second half of a double click would close what the first has opened.
      if (originalEvent.detail <= 1) close();
    });
    return () => {
      clicks.unsubscribe();
      moves.unsubscribe();
      popup.remove();
    };
  }, [map, popup, container]);

  return createPortal(
    <div
      role="dialog"
      aria-label={label}
      // So that Escape still closes it after a click on its text.
      tabIndex={-1}
      className={cn('outline-none', className)}
      onKeyDown={({ key }) => key === 'Escape' && onClose()}
    >
      {children}
    </div>,
    container,
  );
}
