/*
 * Lists the database's tables with their row counts, and shows the chosen one a page at a time.
 * The table, page, filters and loading state all come from useDatabaseBrowser. This panel asks it
 * to choose a table or turn the page, and RowsTable, which gets the same browser object, asks it
 * to filter.
 */
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { formatGrouped } from '@app/units/formatNumber';
import { DATABASE_PAGE_SIZE } from './filterQuery';
import { RowsTable } from './RowsTable';
import { useDatabaseBrowser } from './useDatabaseBrowser';

/** The tables and rows of the cache database. */
export function DatabasePanel() {
  // Called once and handed on to RowsTable, so that both work on the same table, page and filters.
  const browser = useDatabaseBrowser();
  const { tables, table, offset, error, isLoading } = browser;
  // Counts the rows of all tables, not just the chosen one, and is 0 while the list is empty.
  const totalRows = tables.reduce((sum, { rowCount }) => sum + rowCount, 0);
  // The offset just past this page, which may lie beyond the last row. With a page size of 50,
  // say, offset 100 in a table of 120 rows gives 150: the header then shows 101–120, and Next is
  // disabled because 150 is at least 120.
  const pageEnd = offset + DATABASE_PAGE_SIZE;

  // The chosen table is matched by name, so the mark doesn't depend on the list holding the very
  // same object. Both page buttons are disabled during loading, which keeps a second click from
  // turning a page before the first has arrived. An error stands above RowsTable and doesn't
  // replace it, so the filters stay within reach.
  return (
    <div className="flex h-full min-h-80 gap-2">
      <nav className="w-44 shrink-0 overflow-y-auto">
        <h3 className="flex h-6 items-center justify-between px-1.5">
          <span className="section-heading">Tables</span>
          <span className="text-muted-foreground">{formatGrouped(totalRows)}</span>
        </h3>
        {tables.map((one) => (
          <button
            key={one.name}
            type="button"
            aria-current={one.name === table?.name}
            className={cn(
              'flex h-6 w-full items-center justify-between gap-2 rounded-sm px-1.5 hover:bg-accent',
              one.name === table?.name && 'bg-primary/15 text-primary',
            )}
            onClick={() => browser.chooseTable(one)}
          >
            <span className="truncate">{one.name}</span>
            <span className="text-muted-foreground">{formatGrouped(one.rowCount)}</span>
          </button>
        ))}
      </nav>
      {!table && <p className="m-auto text-muted-foreground">Select a table</p>}
      {table && (
        <div className="flex min-w-0 flex-1 flex-col gap-1">
          <header className="flex items-center gap-2">
            <h3 className="truncate font-semibold">{table.name}</h3>
            <Badge variant="secondary">{table.rowCount} rows</Badge>
            <span className="mr-auto text-muted-foreground">
              {offset + 1}–{Math.min(pageEnd, table.rowCount)}
            </span>
            <Button
              size="xs"
              variant="outline"
              disabled={offset === 0 || isLoading}
              onClick={() => browser.turnPage(-1)}
            >
              Prev
            </Button>
            <Button
              size="xs"
              variant="outline"
              disabled={pageEnd >= table.rowCount || isLoading}
              onClick={() => browser.turnPage(1)}
            >
              Next
            </Button>
          </header>
          {error && (
            <p role="alert" className="rounded-sm bg-destructive/15 px-2 py-1 text-destructive">
              {error}
            </p>
          )}
          <RowsTable browser={browser} />
        </div>
      )}
    </div>
  );
}
