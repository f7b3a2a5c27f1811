/*
 * Joins both kinds of groups into one list, worked out again only when the packs or the pilot's
 * groups change. A pack can be in one of each kind, and a pilot's group is kept even when it has
 * no members.
 */
import type { SceneryPack } from '@common/addons/sceneryPack';
import { useMemo } from 'react';
import type { ShownGroup } from './SceneryGroupBar';
import { buildAutoGroups, customGroupMembers } from './sceneryGroups';
import type { SceneryGroup } from './useSceneryPrefsStore';

/** The pilot's own groups, then those that the packs form by themselves. */
export const useSceneryGroups = (
  packs: readonly SceneryPack[],
  customGroups: readonly SceneryGroup[],
): ShownGroup[] =>
  useMemo(
    () => [
      ...customGroups.map((group) => ({
        key: customGroupKey(group.id),
        label: group.name,
        id: group.id,
        members: customGroupMembers(group, packs),
      })),
      ...buildAutoGroups(packs),
    ],
    [packs, customGroups],
  );

/**
 * The prefix keeps these keys apart from automatic ones such as "ortho:zortho4xp". The manager
 * uses it to choose a group it has just made.
 */
export const customGroupKey = (id: string): string => `custom:${id}`;
