/** Calls the listener now and whenever one of the elements changes its size. Answers how to end that. */
export function observeSizes(elements: Iterable<Element>, listener: () => void): () => void {
  const sizes = new ResizeObserver(listener);
  for (const element of elements) sizes.observe(element);
  return () => sizes.disconnect();
}
