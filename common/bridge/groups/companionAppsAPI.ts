/*
 * Declares how the page starts a companion program and lets the pilot pick its executable.
 */
import type { CompanionLaunchRequest, CompanionLaunchResult } from '../../sim/companionApps';
import { request, type } from '../rows';

/**
 * Neither row sets `remote`, unlike the read-only requests of other groups.
 */
export const companionAppsAPI = {
  launch: request(
    'companion-apps:launch',
    type<(program: CompanionLaunchRequest) => CompanionLaunchResult>,
  ),
  /** Null when the pilot chooses none. */
  browseForExe: request('companion-apps:browseForExe', type<(startPath?: string) => string | null>),
};
