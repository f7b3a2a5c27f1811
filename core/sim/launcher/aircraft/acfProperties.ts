import { decodeText } from '@core/files/decodeText';

/** What the rows begin with that matter here, among the tens of thousands that draw the aircraft. */
const ROW_STARTS = ['acf/', '_cgpt/', '_engn/0/_type '];
const ROW = /^P (\S+)\s+(\S.*)/;

export type AcfProperties = ReturnType<typeof readAcfProperties>;

/**
 * The properties of an aircraft file. It has some megabytes, so its rows are looked for in the bytes,
 * and only those found become text.
 */
export function readAcfProperties(content: Buffer) {
  const values = new Map<string, string>();
  for (const rowStart of ROW_STARTS) {
    const wanted = Buffer.from(`\nP ${rowStart}`);
    let at = content.indexOf(wanted);
    while (at !== -1) {
      const end = content.indexOf('\n', at + 1);
      const row = decodeText(content.subarray(at + 1, end === -1 ? undefined : end));
      const [, key, value] = ROW.exec(row) ?? [];
      if (key && value) values.set(key, value.trimEnd());
      at = end === -1 ? -1 : content.indexOf(wanted, end);
    }
  }
  const text = (key: string) => values.get(key);

  return {
    isEmpty: values.size === 0,
    text,
    /** The number that the value begins with; 0 when there is none. */
    decimal: (key: string) => finite(Number.parseFloat(text(key) ?? '')),
    whole: (key: string) => finite(Number.parseInt(text(key) ?? '', 10)),
  };
}

const finite = (value: number) => (Number.isFinite(value) ? value : 0);
