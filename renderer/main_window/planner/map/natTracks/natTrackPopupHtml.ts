/*
 * Builds the popup's content as a string of markup, which attachNatTrackPointer hands to setHTML.
 * The helpers row and tag escape their text and wrap it; optional parts become an empty string
 * where the track has nothing to tell.
 */
import { natMessageWindow } from '@app/planner/route/natTracks';
import { escapeHtml } from '@common/text/html';
import type { TFunction } from 'i18next';
import type { ShownTrack } from './natTrackFeatures';

/** What the pointer tells of a track. */
export function natTrackPopupHtml({ track, status }: ShownTrack, t: TFunction): string {
  const { name, eastbound, levels, validFrom, validTo, points, nars, feederFixes, pbcs } = track;
  // An empty list gives false and is dropped, so the dot stands just between two connections, not
  // beside a lone one.
  const connections = [
    nars.length > 0 && t('planBuilder.tracks.nar', { list: nars.join(' ') }),
    feederFixes.length > 0 && t('planBuilder.tracks.eurRts', { list: feederFixes.join(' ') }),
  ].filter((text) => text !== false);
  return `
    <div class="flex max-w-[340px] flex-col gap-0.5 text-xs">
      <div class="flex items-baseline gap-2">
        <span class="identifier text-sm font-bold text-cat-pink">${escapeHtml(name)}</span>
        ${t(eastbound ? 'planBuilder.tracks.eastbound' : 'planBuilder.tracks.westbound')}
        ${status === 'upcoming' ? tag(t('planBuilder.tracks.upcoming'), 'text-info') : ''}
        ${status === 'expired' ? tag(t('planBuilder.tracks.lastPublished')) : ''}
        ${pbcs ? tag(t('planBuilder.tracks.pbcs')) : ''}
      </div>
      <div class="tabular-nums">${escapeHtml(natMessageWindow(validFrom, validTo))}</div>
      ${levels.length > 0 ? row(t('planBuilder.tracks.levelList', { levels: levels.join(' ') })) : ''}
      ${row(points.map(({ id }) => id).join(' '), 'identifier text-muted-foreground')}
      ${connections.length > 0 ? row(connections.join(' · '), 'text-muted-foreground') : ''}
    </div>`;
}

/**
 * The text is escaped here, so callers pass it raw; escaped twice, an ampersand would show as its
 * entity. The look goes into the attribute as it is, and is meant for fixed class names.
 */
const row = (text: string, look = 'tabular-nums') =>
  `<div class="${look}">${escapeHtml(text)}</div>`;

const tag = (text: string, look = 'text-muted-foreground') =>
  `<span class="text-2xs font-semibold tracking-wider uppercase ${look}">${escapeHtml(text)}</span>`;
