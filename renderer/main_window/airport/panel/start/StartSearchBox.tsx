import { IconButton } from '@app/ui/IconButton';
import { Input } from '@app/ui/Input';
import { Search, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface StartSearchBoxProps {
  text: string;
  onChange: (text: string) => void;
}

export function StartSearchBox({ text, onChange }: StartSearchBoxProps) {
  const { t } = useTranslation();
  return (
    <Input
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
            onClick={() => onChange('')}
          >
            <X />
          </IconButton>
        )
      }
    />
  );
}
