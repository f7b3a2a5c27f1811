/**
 * Safari leaves zoom out where it measures elements, but not where it tells of pointers. Here it
 * learns to measure as the standard says, on which the map and all menus rely.
 */
export function measureWithZoom(): void {
  if (!CSS.supports('zoom', '2')) return;
  if (!('currentCSSZoom' in Element.prototype)) {
    Object.defineProperty(Element.prototype, 'currentCSSZoom', { get: zoomOf });
  }
  if (!isZoomLeftOut()) return;

  const { getBoundingClientRect } = Element.prototype;
  Element.prototype.getBoundingClientRect = function () {
    const { x, y, width, height } = getBoundingClientRect.call(this);
    const zoom = this.currentCSSZoom;
    return new DOMRect(x * zoom, y * zoom, width * zoom, height * zoom);
  };
  const { getScreenCTM } = SVGGraphicsElement.prototype;
  SVGGraphicsElement.prototype.getScreenCTM = function () {
    const toScreen = getScreenCTM.call(this);
    return toScreen && new DOMMatrix().scale(this.currentCSSZoom).multiply(toScreen);
  };
}

/** That of the element and of all around it. */
function zoomOf(this: Element): number {
  const around = this.parentElement ? zoomOf.call(this.parentElement) : 1;
  return around * (Number(getComputedStyle(this).zoom) || 1);
}

function isZoomLeftOut(): boolean {
  const probe = document.createElement('div');
  probe.style.cssText = 'position: fixed; width: 100px; zoom: 2';
  document.body.append(probe);
  const { width } = probe.getBoundingClientRect();
  probe.remove();
  return width === 100;
}
