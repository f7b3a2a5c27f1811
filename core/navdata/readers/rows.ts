import { eachLine } from './lines';
import { type NavParseResult, startRead } from './parseResult';

interface RowFormat<Row> {
  /** Rows with fewer fields are skipped. */
  minFields: number;
  /** Answers the record, a text that says what is wrong with the row, or null to pass it over. */
  readRow(fields: string[]): Row | string | null;
}

const HEADER_LINES = 2;
const END_MARK = '99';

/** Reads a file whose first two lines are a header. An end mark is no row, but ends nothing. */
export function readHeaderedRows<Row extends object>(
  text: string,
  format: RowFormat<Row>,
): NavParseResult<Row[]> {
  const isRow = (line: string, number: number) => number > HEADER_LINES && line !== END_MARK;
  return readRows(text, HEADER_LINES, isRow, format);
}

/** Reads a file with "#" comments, a version line before the first row, and an end mark. */
export function readVersionedRows<Row extends object>(
  text: string,
  format: RowFormat<Row>,
): NavParseResult<Row[]> {
  let place: 'preamble' | 'rows' | 'ended' = 'preamble';
  const isRow = (line: string) => {
    if (line === END_MARK) place = 'ended';
    if (place === 'ended' || line.startsWith('#')) return false;
    if (place === 'preamble' && isPreamble(line)) return false;
    place = 'rows';
    return true;
  };
  return readRows(text, 0, isRow, format);
}

const isPreamble = (line: string) => line === 'I' || line === 'A' || /^\d+\s+version/i.test(line);

function readRows<Row extends object>(
  text: string,
  headerLines: number,
  isRow: (line: string, number: number) => boolean,
  { minFields, readRow }: RowFormat<Row>,
): NavParseResult<Row[]> {
  const read = startRead();
  const rows: Row[] = [];
  const lineCount = eachLine(text, (line, number) => {
    if (line === '' || !isRow(line, number)) return;
    const fields = line.split(/\s+/);
    // A crash leaves zeros in a file. The halves of two rows beside them would pass for one.
    const isTorn = line.includes('\0');
    const row =
      isTorn || fields.length < minFields ? `expected ${minFields} fields` : readRow(fields);
    if (typeof row === 'string') read.skip({ line: number, message: row }, line);
    else if (row) rows.push(row);
  });
  return read.finish(rows, { parsed: rows.length, total: Math.max(0, lineCount - headerLines) });
}
