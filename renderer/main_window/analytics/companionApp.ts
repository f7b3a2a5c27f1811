import type { CompanionApp } from '@common/analytics/valueSets';

/** The first that matches a program's name tells which one it is. */
const PROGRAMS: [CompanionApp, RegExp][] = [
  ['xpme', /map[ _-]?enhancement/],
  ['xpilot', /xpilot/],
  ['swift', /^swift(gui|core|launcher)?\b/],
  ['altitude', /altitude/],
  ['little_navmap', /little[ _-]?navmap/],
  ['volanta', /volanta/],
  ['navigraph', /navigraph/],
  ['simbrief_downloader', /simbrief/],
  ['smartcopilot', /smart[ _-]?copilot/],
  ['skunkcrafts', /skunkcrafts/],
  ['orbx_central', /orbx/],
  ['vatspy', /vat[ _-]?spy/],
  ['discord', /discord/],
  ['teamspeak', /teamspeak|ts3client/],
];

/** Which well-known program an executable is. The path itself is never reported. */
export function classifyCompanionApp(exePath: string): CompanionApp {
  const file = exePath.split(/[/\\]/).findLast((segment) => segment !== '') ?? '';
  const name = file.toLowerCase().replace(/\.(exe|app|appimage|sh)$/, '');
  return PROGRAMS.find(([, pattern]) => pattern.test(name))?.[0] ?? 'other';
}
