/*
 * Pairs add-on types with an icon and a text colour.
 */
import type { AddonType } from '@common/addons/detectedAddon';
import {
  Compass,
  Library,
  type LucideIcon,
  MapPinned,
  Palette,
  Plane,
  Plug,
  ScrollText,
} from 'lucide-react';

/**
 * The Record type keeps the table complete: a type added to AddonType fails type checking until it
 * has an entry here.
 */
export const ADDON_TYPE_LOOKS: Record<AddonType, { Icon: LucideIcon; color: string }> = {
  Aircraft: { Icon: Plane, color: 'text-cat-sky' },
  Scenery: { Icon: MapPinned, color: 'text-cat-emerald' },
  SceneryLibrary: { Icon: Library, color: 'text-cat-teal' },
  Plugin: { Icon: Plug, color: 'text-cat-amber' },
  LuaScript: { Icon: ScrollText, color: 'text-cat-blue' },
  Livery: { Icon: Palette, color: 'text-cat-pink' },
  Navdata: { Icon: Compass, color: 'text-cat-orange' },
};
