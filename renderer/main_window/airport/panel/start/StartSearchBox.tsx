/*
 * A search field whose text belongs to the parent: typing and clearing both go out through
 * onChange and come back as the text prop. The clear button exists only while there is text.
 */
import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { Search, X } from 'lucide-react';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';

interface StartSearchBoxProps {
  text: string;
  onChange: (text: string) => void;
}

export function StartSearchBox({ text, onChange }: StartSearchBoxProps) {
  const { t } = useTranslation();
  // Needed only to give the field the focus when the text is cleared.
  const field = useRef<HTMLInputElement>(null);
  const clear = () => {
    // The button goes with the text, and would take the focus along.
    field.current?.focus();
    // Comes after the focus call, since the empty text removes the button that was just pressed.
    onChange('');
  };
  return (
    <Input
      ref={field}
      size="sm"
      role="searchbox"
      data-row-stop
      aria-label={t('common.search')}
      placeholder={t('airportInfo.searchPlaceholder')}
      spellCheck={false}
      value={text}
      onChange={(event) => onChange(event.target.value)}
      startIcon={<Search />}
      endIcon={
        text && (
          <IconButton
            size="icon-xs"
            className="-mr-2 size-6"
            label={t('toolbar.clearSearch')}
            onClick={clear}
          >
            <X />
          </IconButton>
        )
      }
    />
  );
}
