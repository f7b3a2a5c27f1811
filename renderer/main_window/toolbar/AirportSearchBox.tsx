/*
 * Draws a combobox: a text field with a list of matching airports below it. The state and the
 * behaviour are in useAirportSearch; this component passes typing, keys, focus and clicks to it
 * and draws the text, results and highlight it returns. The field keeps the focus while the list
 * is in use, so assistive technology learns of the highlighted option through ARIA ids.
 */
import { cn } from '@app/ui/cn';
import { Input } from '@app/ui/Input';
import { menuStyles } from '@app/ui/menuStyles';
import { Search, X } from 'lucide-react';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { useAirportSearch } from './useAirportSearch';

/** Finds an airport by its code or name, and opens it. */
export function AirportSearchBox() {
  const { t } = useTranslation();
  const search = useAirportSearch();
  // Gives each instance its own ids, so that two boxes on one page couldn't point to each other's
  // lists.
  const listId = useId();
  // The field's aria-activedescendant and the option's id must both come from here, or the
  // highlighted option isn't announced.
  const optionId = (index: number) => `${listId}-${index}`;
  // An open search without results shows a message in place of the list. The field then reports
  // itself as not expanded and points to no list, because no element with that id exists.
  const hasList = search.isOpen && search.results.length > 0;

  // The options are buttons, but they are kept out of the tab order, and preventing the default of
  // mouse down keeps a click from taking the focus off the field. Moving the pointer over an
  // option sets the same index that marks the selected option, so there is one highlight and not a
  // second one for hovering. The icon at the field's end is a plain magnifier while the text is
  // empty, and a clear button otherwise.
  return (
    <div ref={search.boxRef} className="relative w-56 @min-[104rem]:w-72">
      <Input
        ref={search.inputRef}
        size="sm"
        role="combobox"
        aria-label={t('toolbar.searchPlaceholder')}
        aria-autocomplete="list"
        aria-expanded={hasList}
        aria-controls={hasList ? listId : undefined}
        aria-activedescendant={hasList ? optionId(search.highlighted) : undefined}
        placeholder={t('toolbar.searchPlaceholder')}
        autoComplete="off"
        spellCheck={false}
        value={search.text}
        onChange={(event) => search.type(event.target.value)}
        onFocus={search.handleFocus}
        onKeyDown={search.handleKey}
        endIcon={
          search.text ? (
            <button
              type="button"
              aria-label={t('toolbar.clearSearch')}
              className="-mr-1 grid size-6 place-items-center rounded-sm hover:bg-accent hover:text-accent-foreground"
              onClick={search.clear}
            >
              <X />
            </button>
          ) : (
            <Search aria-hidden />
          )
        }
      />
      {search.isOpen && (
        <div
          className={cn(
            menuStyles.content,
            'absolute top-full left-0 mt-2 w-80 origin-top-left [--appear-from:0_-4px]',
          )}
        >
          {hasList ? (
            <div id={listId} role="listbox" aria-label={t('toolbar.searchPlaceholder')}>
              {search.results.map((airport, index) => (
                <button
                  key={airport.icao}
                  type="button"
                  id={optionId(index)}
                  role="option"
                  tabIndex={-1}
                  aria-selected={index === search.highlighted}
                  className={cn(
                    menuStyles.entry,
                    'w-full text-left aria-selected:bg-accent aria-selected:text-accent-foreground',
                  )}
                  onPointerMove={() => search.setHighlighted(index)}
                  onMouseDown={(event) => event.preventDefault()}
                  onClick={() => search.pick(airport)}
                >
                  <span className="identifier w-16 shrink-0 font-medium">{airport.icao}</span>
                  <span className="truncate text-muted-foreground">{airport.name}</span>
                </button>
              ))}
            </div>
          ) : (
            <p role="status" className="px-2 py-1 text-muted-foreground">
              {t('common.noResults')}
            </p>
          )}
        </div>
      )}
    </div>
  );
}
