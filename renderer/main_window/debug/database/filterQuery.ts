import { quoteSqlName } from '@common/text/quoteSqlName';

export const DATABASE_PAGE_SIZE = 50;

/** The texts that columns must contain, by column. */
export type ColumnFilters = Readonly<Record<string, string>>;

/** The statement that reads one page of the rows that match all filters. */
export function filterQuery(table: string, offset: number, filters: ColumnFilters): string {
  const tests = Object.entries(filters).map(
    ([column, text]) => `${quoteSqlName(column)} LIKE ${quoteText(`%${text}%`)}`,
  );
  return `SELECT * FROM ${quoteSqlName(table)} WHERE ${tests.join(' AND ')} LIMIT ${DATABASE_PAGE_SIZE} OFFSET ${offset}`;
}

function quoteText(text: string): string {
  return `'${text.replaceAll("'", "''")}'`;
}
