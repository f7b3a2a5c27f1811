/**
 * Swaps the characters that mean something in markup for entities and back, each in one pass over
 * the text.
 */
const ENTITY_OF: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const CHARACTER_OF: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };
/**
 * `String.fromCodePoint` throws beyond this, so `&#x110000;` has to stay text.
 */
const HIGHEST_CODE_POINT = 0x10ffff;

export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, (character) => ENTITY_OF[character] ?? character);
}

/** Turns numeric entities and the five named ones into their characters; others stay as they are. */
export function unescapeHtml(text: string): string {
  return text.replace(
    /&(?:#x([0-9a-f]+)|#(\d+)|(amp|lt|gt|quot|apos));/gi,
    (entity, hex?: string, decimal?: string, name?: string) => {
      // The pattern ignores case but the table does not: `&AMP;` is matched, not found, and stays.
      if (name !== undefined) return CHARACTER_OF[name] ?? entity;
      const codePoint = hex === undefined ? Number(decimal) : Number.parseInt(hex, 16);
      return codePoint <= HIGHEST_CODE_POINT ? String.fromCodePoint(codePoint) : entity;
    },
  );
}
