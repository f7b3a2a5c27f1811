/**
 * Where the page itself is zoomed, as on tablets, the browser measures rectangles and pointers in
 * pixels of the window; sizes, styles and the map count in those of the page. All that measures for
 * them comes through here.
 */
const pageZoom = (): number => document.documentElement.currentCSSZoom || 1;

/** How many pixels of the screen one of the page's takes. The browser leaves out the page's own zoom. */
export const screenPixelRatio = (): number => devicePixelRatio * pageZoom();

export function pageRect(element: Element): DOMRect {
  const { x, y, width, height } = element.getBoundingClientRect();
  const zoom = pageZoom();
  return new DOMRect(x / zoom, y / zoom, width / zoom, height / zoom);
}

type Pointer = Pick<MouseEvent, 'clientX' | 'clientY'>;

export function pagePoint({ clientX, clientY }: Pointer): { x: number; y: number } {
  const zoom = pageZoom();
  return { x: clientX / zoom, y: clientY / zoom };
}

/** Where the pointer is, from an element's corner. */
export function pointIn(element: Element, pointer: Pointer): { x: number; y: number } {
  const { x, y } = pagePoint(pointer);
  const { left, top } = pageRect(element);
  return { x: x - left, y: y - top };
}

export function windowSize(): { width: number; height: number } {
  const zoom = pageZoom();
  return { width: window.innerWidth / zoom, height: window.innerHeight / zoom };
}
