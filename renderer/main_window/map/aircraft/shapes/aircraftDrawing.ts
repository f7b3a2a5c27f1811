/** What drawing programs leave in their files, and what is no part of a silhouette. */
const NOT_DRAWN = ['metadata', 'namedview', 'title', 'defs', 'text'];
const PAINT_ATTRIBUTES = ['style', 'fill', 'stroke', 'stroke-width', 'id', 'class'];

/** The drawing of an aircraft without any paint of its own; null where the text is no SVG. */
export function readAircraftDrawing(svg: string): SVGSVGElement | null {
  const parsed = new DOMParser().parseFromString(svg, 'image/svg+xml');
  const root = parsed.documentElement;
  if (root.localName !== 'svg' || parsed.querySelector('parsererror')) return null;
  for (const element of root.querySelectorAll('*')) {
    const isHidden = /display:\s*none/.test(element.getAttribute('style') ?? '');
    if (isHidden || NOT_DRAWN.includes(element.localName)) element.remove();
    for (const attribute of PAINT_ATTRIBUTES) element.removeAttribute(attribute);
  }
  return root as unknown as SVGSVGElement;
}

export const svgText = (element: Element) => new XMLSerializer().serializeToString(element);

/** Where the ink is, in the drawing's own units. Only a page that shows the drawing knows. */
export function drawnBox(root: SVGSVGElement): DOMRect {
  const copy = document.importNode(root, true);
  copy.style.cssText = 'position: absolute; width: 1px; height: 1px; visibility: hidden';
  document.body.append(copy);
  const box = copy.getBBox();
  copy.remove();
  return box;
}
