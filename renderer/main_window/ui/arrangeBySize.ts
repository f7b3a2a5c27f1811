import { observeSizes } from './observeSizes';

/**
 * Calls `arrange` at once, and after each change of an element's size. That is in the next frame: what
 * changes the watched sizes itself would otherwise be told of them again and again. Answers how to stop.
 */
export function arrangeBySize(elements: Iterable<Element>, arrange: () => void): () => void {
  let frame = 0;
  const stop = observeSizes(elements, () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(arrange);
  });
  arrange();
  return () => {
    cancelAnimationFrame(frame);
    stop();
  };
}
