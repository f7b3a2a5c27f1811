const LAST_NUMBER = 98;

/**
 * What to add to an add-on's list of routes so that it holds one more. Its name is changed where
 * the list has another of that name; what the list holds stays as it is.
 */
export function appendRteLine(existing: string, line: string): { addition: string; name: string } {
  const taken = new Set(
    existing.split('\n').map((row) => row.trim().toUpperCase().split(/\s+/)[1]),
  );
  const [, wanted = '', ...route] = line.trim().split(/\s+/);
  const name = freeName(wanted.toUpperCase(), taken);
  const lineBreak = existing === '' || existing.endsWith('\n') ? '' : '\n';
  return { addition: `${lineBreak}${['RTE', name, ...route].join(' ')}\n`, name };
}

/** "KJFKEGLL", then "KJFKEG01" to "KJFKEG98"; the last is used even when it is taken. */
function freeName(wanted: string, taken: ReadonlySet<string | undefined>): string {
  let name = wanted;
  for (let number = 1; taken.has(name) && number <= LAST_NUMBER; number += 1) {
    name = wanted.slice(0, 6) + String(number).padStart(2, '0');
  }
  return name;
}
