/*
 * Draws the page of rows the browser holds, with a filter field under each column name. It filters
 * nothing itself: each keystroke goes to filterColumn, and the rows shown are whatever result then
 * holds.
 */
import { Input } from '@app/ui/Input';
import { Table, TableBody, TableCell, TableHead, TableHeader, TableRow } from '@app/ui/Table';
import type { useDatabaseBrowser } from './useDatabaseBrowser';

interface RowsTableProps {
  /**
   * Derived from the hook, so the props follow it when it returns something new.
   */
  browser: ReturnType<typeof useDatabaseBrowser>;
}

/** One page of a table, with a filter for each column. */
export function RowsTable({ browser }: RowsTableProps) {
  const { result, filters, isLoading, filterColumn } = browser;
  // A row is an array whose values stand in the order of columns, so the two must come from the
  // same result.
  const { columns, rows } = result;
  // The loading text appears only while no columns are known. During later loads the table stays,
  // so a filter field keeps its focus while someone types.
  if (columns.length === 0) return isLoading && <p className="m-auto">Loading...</p>;
  // The header is drawn even when no row matches, or the filter that shut them all out couldn't be
  // changed. A column without a filter gets an empty string, which keeps its input controlled.
  return (
    <div className="min-h-0 flex-1 overflow-auto">
      <Table className="text-xs">
        <TableHeader>
          <TableRow>
            {columns.map((column) => (
              <TableHead key={column}>
                {column}
                <Input
                  size="xs"
                  className="my-1 h-6 min-w-20"
                  aria-label={`Filter ${column}`}
                  placeholder="filter..."
                  value={filters[column] ?? ''}
                  onChange={(event) => filterColumn(column, event.target.value)}
                />
              </TableHead>
            ))}
          </TableRow>
        </TableHeader>
        <TableBody>
          {rows.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows of any table, which need have no key
            <TableRow key={index}>
              {columns.map((column, position) => {
                // A row shorter than the column list gives undefined here, which is then treated
                // as null.
                const value = row[position] ?? null;
                // Only null gets the muted placeholder: with ?? a 0 or an empty string is shown as
                // it is. The title holds the full value, since the cell cuts off long ones.
                return (
                  <TableCell
                    key={column}
                    className="identifier h-6 max-w-70 truncate"
                    title={String(value)}
                  >
                    {value ?? <span className="text-muted-foreground">null</span>}
                  </TableCell>
                );
              })}
            </TableRow>
          ))}
          {rows.length === 0 && (
            <TableRow>
              <TableCell colSpan={columns.length} className="text-center text-muted-foreground">
                No matching rows
              </TableCell>
            </TableRow>
          )}
        </TableBody>
      </Table>
    </div>
  );
}
