const OPEN_OVERLAY = ['dialog', 'alertdialog', 'menu']
  .map((role) => `[role="${role}"][data-state="open"]`)
  .join();

/** Sends Escape to whatever dialog or menu is open. Answers whether there was one. */
export function closeOpenDialog(): boolean {
  const overlay = document.querySelector(OPEN_OVERLAY);
  if (!overlay) return false;
  const target = document.activeElement ?? overlay;
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  return true;
}
