/** Just enough XML for small files of plain elements: comments and CDATA are not told apart. */

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };
const ESCAPES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};
const MAX_CODE_POINT = 0x10ffff;

/** What stands in the first element of that name; null when there is none, or it has no end. */
export function xmlElementText(xml: string, name: string): string | null {
  const open = new RegExp(`<${name}(?:\\s[^>]*)?(?<!/)>`).exec(xml);
  if (!open) return null;
  const start = open.index + open[0].length;
  const end = xml.indexOf(`</${name}>`, start);
  return end < 0 ? null : xml.slice(start, end);
}

export const xmlPathText = (xml: string, path: readonly string[]): string | null =>
  path.reduce<string | null>(
    (text, name) => (text === null ? null : xmlElementText(text, name)),
    xml,
  );

/** Decodes once: what was written as "&amp;lt;" stays "&lt;". */
export const decodeXml = (text: string): string =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (reference, hex, decimal, name) => {
    if (name) return ENTITIES[name] ?? reference;
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
    return code <= MAX_CODE_POINT ? String.fromCodePoint(code) : reference;
  });

export const escapeXml = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => ESCAPES[character] ?? character);
