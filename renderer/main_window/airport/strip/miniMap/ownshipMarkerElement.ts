/**
 * Builds the marker from a constant SVG whose tip points to the top, so a rotation of 0 means
 * straight up on the screen.
 */
const ARROW = `
<svg xmlns="http://www.w3.org/2000/svg" width="26" height="26" viewBox="0 0 26 26"
  style="display:block;filter:drop-shadow(0 1px 2px rgb(0 0 0 / 0.6))">
  <path d="M13 2.5L21.5 22.5L13 18L4.5 22.5Z" fill="#fff" stroke="#11171e" stroke-width="1.25"
    stroke-linejoin="round"/>
</svg>`;

/** The own aircraft as an arrow that points up. */
export function ownshipMarkerElement(): HTMLElement {
  const element = document.createElement('div');
  element.innerHTML = ARROW;
  element.style.pointerEvents = 'none';
  return element;
}
