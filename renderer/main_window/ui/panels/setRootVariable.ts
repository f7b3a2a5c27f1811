/** Writes a CSS variable only when it changes, so that watchers of the style stay quiet. */
export function setRootVariable(root: HTMLElement, name: string, value: string): void {
  if (root.style.getPropertyValue(name) === value) return;
  if (value) root.style.setProperty(name, value);
  else root.style.removeProperty(name);
}
