/** Where the decimal sign is a comma, spreadsheets keep fields apart otherwise. */
const SEPARATORS = [',', ';', '\t'];

/** Spreadsheets write a table in the code of western Europe, unless they are told otherwise. */
export function decodeCsv(bytes: Uint8Array): string {
  const text = new TextDecoder().decode(bytes);
  return text.includes('\ufffd') ? new TextDecoder('windows-1252').decode(bytes) : text;
}

/** The one that the names in the header have between them. */
function separatorOf(content: string): string {
  const [header = ''] = content.trimStart().split(/[\r\n]/, 1);
  const fieldsBy = (separator: string) => header.split(separator).length;
  return SEPARATORS.reduce((one, other) => (fieldsBy(other) > fieldsBy(one) ? other : one));
}

/** What a spreadsheet that writes such a table puts between the groups of a figure. */
export const groupMarkOf = (csv: string): string => (separatorOf(csv) === ';' ? '.' : ',');

/** Rows of fields, as spreadsheets write them. Rows with nothing in them are left out. */
export function parseCsv(text: string): string[][] {
  const rows: string[][] = [];
  let row: string[] = [];
  let field = '';
  let isQuoted = false;

  const endField = () => {
    row.push(field);
    field = '';
  };
  const endRow = () => {
    endField();
    if (row.some((one) => one.trim() !== '')) rows.push(row);
    row = [];
  };

  const content = text.replace(/^\uFEFF/, '');
  const separator = separatorOf(content);
  for (let at = 0; at < content.length; at++) {
    const character = content.charAt(at);
    if (character === '"') {
      if (isQuoted && content.charAt(at + 1) === '"') {
        field += '"';
        at++;
      } else isQuoted = !isQuoted;
    } else if (isQuoted) field += character;
    else if (character === separator) endField();
    else if (character === '\n') endRow();
    else if (character === '\r') {
      if (content.charAt(at + 1) === '\n') at++;
      endRow();
    } else field += character;
  }
  endRow();
  return rows;
}

type CsvValue = string | number | null | undefined;

/** Spreadsheets take a table for UTF-8 only if it begins so. */
export const CSV_START = '\uFEFF';

export const toCsvRow = (values: readonly CsvValue[]) => `${values.map(toField).join(',')}\r\n`;

function toField(value: CsvValue): string {
  const text = typeof value === 'string' ? guardText(value) : String(value ?? '');
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}

/** Spreadsheets would work out a text that begins like a formula. A quote before it keeps them from it. */
const guardText = (text: string) => text.replace(/^(?='*[=+\-@\t])/, "'");

/** The text without that quote. */
export const unguardText = (text: string) => text.replace(/^'(?='*[=+\-@\t])/, '');
