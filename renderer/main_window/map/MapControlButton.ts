/*
 * Wraps a single icon button as a MapLibre control. The map calls onAdd and onRemove, which build
 * and drop the elements; in between, the owner calls setState to show how things stand.
 */
import type { IControl } from 'maplibre-gl';

interface MapControlButtonOptions {
  iconSvg: string;
  onClick: () => void;
}

interface ButtonState {
  visible: boolean;
  active: boolean;
  title: string;
}

/** A button among the map's own controls. */
export class MapControlButton implements IControl {
  readonly #options: MapControlButtonOptions;
  #container: HTMLElement | null = null;

  constructor(options: MapControlButtonOptions) {
    this.#options = options;
  }

  onAdd(): HTMLElement {
    const button = document.createElement('button');
    button.type = 'button';
    button.className = 'flex items-center justify-center';
    // The icon is parsed as markup, so it has to be a whole SVG element, not a path or an address.
    button.innerHTML = this.#options.iconSvg;
    button.addEventListener('click', this.#options.onClick);
    this.#container = document.createElement('div');
    this.#container.className = 'maplibregl-ctrl maplibregl-ctrl-group';
    this.#container.append(button);
    return this.#container;
  }

  onRemove(): void {
    this.#container?.remove();
    this.#container = null;
  }

  setState({ visible, active, title }: ButtonState): void {
    const button = this.#container?.querySelector('button');
    // Before onAdd and after onRemove there is no button. A state given then is not kept, so it
    // has to be set again once the control is on the map.
    if (!this.#container || !button) return;
    this.#container.style.display = visible ? '' : 'none';
    button.title = title;
    button.ariaLabel = title;
    button.ariaPressed = String(active);
    // An empty string takes the inline value away and lets the stylesheet decide again.
    button.style.color = active ? 'var(--primary)' : '';
    button.style.background = active ? 'color-mix(in srgb, var(--primary) 12%, transparent)' : '';
  }
}
