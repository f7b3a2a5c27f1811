/*
 * Shows the application menu behind a button in the title bar. Each opening fetches the item tree
 * from the back end, and MenuItems draws it level by level. Choosing an item just records its id;
 * the id goes to the back end when the menu closes, after the focus has returned to the element
 * that had it before. Two refs carry the focused element and the chosen id from one step to the
 * next.
 */
import { Button } from '@app/ui/Button';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuSeparator,
  DropdownMenuShortcut,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import type { AppMenuItem } from '@common/app/appMenu';
import { Menu } from 'lucide-react';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { noDragRegion } from './dragRegion';
import { formatAccelerator } from './formatAccelerator';

/** The application menu, as the back end has it at the moment it opens. */
export function AppMenu() {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const [items, setItems] = useState<AppMenuItem[]>([]);
  const focusedBefore = useRef<Element | null>(null);
  const chosenId = useRef<string | null>(null);

  const handleOpenChange = async (open: boolean) => {
    if (open) {
      // Read before the menu shows, because an open menu takes the focus for itself.
      focusedBefore.current = document.activeElement;
      // The menu stays closed until the items are here, so an opening doesn't start with the last
      // one's items. If the call rejects, the menu doesn't open.
      setItems(await appAPI.getAppMenu());
    }
    setIsOpen(open);
  };

  // Items such as "Paste" work on what has the focus, so it goes back there before they run.
  const runChosenItem = (event: Event) => {
    // Without this the menu would put the focus on its own trigger button as it closes.
    event.preventDefault();
    if (focusedBefore.current instanceof HTMLElement) focusedBefore.current.focus();
    if (chosenId.current) void appAPI.clickMenuItem(chosenId.current);
    // Cleared so that closing the menu later with Escape doesn't run the same item again.
    chosenId.current = null;
  };

  return (
    <DropdownMenu open={isOpen} onOpenChange={handleOpenChange}>
      <DropdownMenuTrigger asChild>
        <Button
          variant="ghost"
          size="icon-xs"
          aria-label={t('titleBar.appMenu')}
          className={noDragRegion}
        >
          <Menu />
        </Button>
      </DropdownMenuTrigger>
      <DropdownMenuContent align="start" className="min-w-40" onCloseAutoFocus={runChosenItem}>
        <MenuItems
          items={items}
          onChoose={(id) => {
            chosenId.current = id;
          }}
        />
      </DropdownMenuContent>
    </DropdownMenu>
  );
}

interface MenuItemsProps {
  items: AppMenuItem[];
  onChoose: (id: string) => void;
}

function MenuItems({ items, onChoose }: MenuItemsProps) {
  return items.map(({ id, type, label, enabled, accelerator, submenu }) => {
    if (type === 'separator') return <DropdownMenuSeparator key={id} />;
    // A submenu is drawn by the same component with the same onChoose, so an item at any depth
    // reports to the one ref in AppMenu.
    if (submenu) {
      return (
        <DropdownMenuSub key={id}>
          <DropdownMenuSubTrigger disabled={!enabled}>{label}</DropdownMenuSubTrigger>
          <DropdownMenuSubContent>
            <MenuItems items={submenu} onChoose={onChoose} />
          </DropdownMenuSubContent>
        </DropdownMenuSub>
      );
    }
    return (
      <DropdownMenuItem key={id} disabled={!enabled} onSelect={() => onChoose(id)}>
        {label}
        {accelerator && (
          <DropdownMenuShortcut>
            {formatAccelerator(accelerator, appAPI.platform).join('+')}
          </DropdownMenuShortcut>
        )}
      </DropdownMenuItem>
    );
  });
}
