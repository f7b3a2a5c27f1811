import { type DragEvent, useState } from 'react';

interface FileDrop {
  disabled: boolean;
  /** Gets the files' paths. */
  onDrop: (paths: string[]) => void;
}

/** Takes files and folders that are dropped on an element or anything in it. */
export function useFileDrop({ disabled, onDrop }: FileDrop) {
  const [isOver, setOver] = useState(false);
  return {
    isOver: isOver && !disabled,
    dropTarget: {
      onDragOver: (event: DragEvent) => {
        event.preventDefault();
        event.dataTransfer.dropEffect = disabled ? 'none' : 'copy';
        setOver(true);
      },
      onDragLeave: ({ currentTarget, relatedTarget }: DragEvent) => {
        const isWithin = relatedTarget instanceof Node && currentTarget.contains(relatedTarget);
        if (!isWithin) setOver(false);
      },
      onDrop: (event: DragEvent) => {
        event.preventDefault();
        setOver(false);
        if (!disabled) onDrop([...event.dataTransfer.files].flatMap(pathOf));
      },
    },
  };
}

/** Nothing for what has no place on this computer's disk, such as a picture out of a browser. */
function pathOf(file: File): string[] {
  try {
    const path = appAPI.getFilePathForDrop(file);
    return path ? [path] : [];
  } catch {
    return []; // A tablet's files are out of reach.
  }
}
