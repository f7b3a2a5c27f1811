import type { AppMenuItem } from '@common/app/appMenu';
import { useQuery } from '@tanstack/react-query';
import { collectMenuShortcuts } from './collectMenuShortcuts';
import { formatAccelerator } from './formatAccelerator';

const NO_SHORTCUTS: ReadonlyMap<string, string> = new Map();

/** The application menu as it is when the caller mounts. A tablet has none. */
export function useAppMenu<Selected = AppMenuItem[]>(select?: (menu: AppMenuItem[]) => Selected) {
  return useQuery({
    queryKey: ['app', 'menu'],
    queryFn: () => appAPI.getAppMenu(),
    staleTime: 0,
    retry: false,
    enabled: !appAPI.isRemoteClient,
    select,
  });
}

/** The keys of the menu's items as one text each, by item id. */
export function useMenuShortcuts(): ReadonlyMap<string, string> {
  return useAppMenu(keysById).data ?? NO_SHORTCUTS;
}

function keysById(menu: AppMenuItem[]): ReadonlyMap<string, string> {
  const shortcuts = collectMenuShortcuts(menu).flatMap(({ items }) => items);
  return new Map(
    shortcuts.map(({ id, accelerator }) => [
      id,
      formatAccelerator(accelerator, appAPI.platform).join('+'),
    ]),
  );
}
