/*
 * Holds the pictures of stands and helipads, keyed by the icon names that gateFeatures writes into
 * the features. The layers look pictures up by those names, and the record type demands one for
 * each name. Airliners, widebodies and cargo stands share one drawing; their size on the map comes
 * from the icon scale instead.
 */
import { svgIcon } from '../layers/svgIcon';
import type { GateIcon } from './gateFeatures';

/**
 * Symmetrical about x = 24, with the engines 13 units to either side at their outer edges. An edit
 * should keep that axis, or the aircraft will look off centre when turned to its heading.
 */
const AIRLINER = svgIcon(`
  <path d="M24 1.5c2 0 3.4 3 3.4 7.5v7.2l19.1 12.4v4.6l-19.1-5.6v9.8l6.6 4.8v3.6L24 43l-10 2.8v-3.6l6.6-4.8v-9.8L1.5 33.2v-4.6l19.1-12.4V9c0-4.5 1.4-7.5 3.4-7.5z"/>
  <rect x="11" y="17.5" width="4.4" height="8" rx="2"/>
  <rect x="32.6" y="17.5" width="4.4" height="8" rx="2"/>`);

/**
 * Uses the same axis, with the wings reaching 21.5 units to either side.
 */
const LIGHT_AIRCRAFT = svgIcon(`
  <circle cx="24" cy="5" r="2.4"/>
  <path d="M24 9c2.4 0 3.6 1.8 3.6 4.4v1.8h17.9v7H27.4l-1.2 13.4h6.6v5.4H15.2v-5.4h6.6L20.6 22.2H2.5v-7h17.9v-1.8C20.4 10.8 21.6 9 24 9z"/>`);

/** Seen from above with the nose up, for the map to turn. */
export const GATE_ICONS: Record<GateIcon, string> = {
  'gate-airliner': AIRLINER,
  'gate-widebody': AIRLINER,
  'gate-cargo': AIRLINER,
  'gate-ga': LIGHT_AIRCRAFT,
  'gate-hangar': svgIcon(`
    <path d="M6 21 24 9l18 12v20H6z" fill="none" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>
    <rect x="15" y="27" width="18" height="13" opacity=".5"/>`),
  'gate-fuel': svgIcon(`
    <path d="M24 6c7 9 12 15 12 22a12 12 0 0 1-24 0c0-7 5-13 12-22z" fill="none" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>
    <circle cx="24" cy="29" r="5" opacity=".6"/>`),
  'gate-heli': svgIcon(`
    <circle cx="24" cy="20" r="17" opacity=".3"/>
    <path d="M11 7l26 26M37 7 11 33" stroke="#fff" stroke-width="2.6"/>
    <ellipse cx="24" cy="20" rx="5" ry="8.5"/>
    <path d="M22.6 27h2.8l-.6 16h-1.6z"/>
    <rect x="18" y="41" width="12" height="2.6"/>`),
  'gate-helipad': svgIcon(`
    <path d="M24 4l5 7H19z"/>
    <path d="M13 15h6v9.5h10V15h6v27h-6V30.5H19V42h-6z"/>`),
  'gate-helipad-bg': svgIcon('<rect x="2" y="2" width="44" height="44" rx="6"/>'),
};
