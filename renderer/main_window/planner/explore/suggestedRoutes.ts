/*
 * Turns a fixed table of airport code pairs into routes the planner can offer. The table holds
 * only codes and display names, so it needs the caller's airport list before it means anything:
 * each code is looked up there and swapped for the airport found. Nothing is cached here, so a
 * call with another list gives another answer. The routes come out in the order of the table.
 */
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';

/** Flights worth making. Their names are shown as they stand in every language. */
const SUGGESTED_ROUTES: [from: string, to: string, name: string][] = [
  ['KJFK', 'EGLL', 'North Atlantic Classic'],
  ['LFPG', 'KJFK', 'Paris-New York'],
  ['KLAX', 'RJTT', 'Pacific Crossing'],
  ['KSFO', 'VHHH', 'Gateway to Asia'],
  ['OMDB', 'EGLL', 'Emirates Classic'],
  ['EDDF', 'KSFO', 'Lufthansa Flagship'],
  ['WSSS', 'YPPH', 'Indian Ocean Hop'],
  ['RJTT', 'PHNL', 'Tokyo-Honolulu'],
  ['EDDF', 'LOWI', 'Alpine Approach'],
  ['LOWI', 'LSZS', 'Alpine Challenge'],
  ['LFMN', 'LSGG', "Côte d'Azur to Alps"],
  ['SCEL', 'SAEZ', 'Andes Crossing'],
  ['VNKT', 'VQPR', 'Himalayan Challenge'],
  ['PANC', 'PAJN', 'Alaska Glacier Run'],
  ['KSFO', 'KDEN', 'Rockies Crossing'],
  ['BIRK', 'BIAR', 'Iceland Traverse'],
  ['NZQN', 'NZWN', 'NZ Southern Alps'],
  ['KMIA', 'TNCM', 'Caribbean Classic'],
  ['EGLL', 'LXGB', 'Rock Approach'],
  ['LPPT', 'LPMA', 'Madeira Challenge'],
  ['VHHH', 'VHHX', 'Kai Tak Legend'],
  ['TFFR', 'TFFJ', 'St Barts Drop'],
  ['LGAV', 'LGSK', 'Greek Island Hop'],
  ['KDCA', 'KLGA', 'River Visual'],
  ['LOWW', 'EDDM', 'Vienna-Munich'],
  ['ESSA', 'EKCH', 'Nordic Shuttle'],
  ['RJBB', 'RJTT', 'Kansai Express'],
  ['SBRJ', 'SBSP', 'Ponte Aérea'],
  ['KLAS', 'KLAX', 'Vegas Run'],
  ['KATL', 'KFLL', 'Sunshine Route'],
  ['EGLL', 'EHAM', 'Channel Hop'],
  ['YMHB', 'YMML', 'Tasmanian Link'],
  ['PAKT', 'PAJN', 'Inside Passage'],
  ['YSSY', 'NZAA', 'Trans-Tasman'],
  ['VRMM', 'VRMV', 'Maldives Seaplane'],
  ['LIRN', 'LIEE', 'Italian Islands'],
  ['PHKO', 'PHNL', 'Hawaiian Inter-Island'],
  ['WSSS', 'VHHH', 'Asian Tiger Route'],
  ['VHHH', 'RPLL', 'South China Sea'],
  ['VTBS', 'WSSS', 'SEA Corridor'],
  ['RKSI', 'RJTT', 'Korea-Japan'],
];

/**
 * A table row after its lookup: the codes are replaced by airports, and the name is carried over
 * unchanged.
 */
interface SuggestedRoute {
  from: AirportSummary;
  to: AirportSummary;
  name: string;
}

/** Those whose airports are both in the list. */
export const suggestedRoutes = (airports: readonly AirportSummary[]): SuggestedRoute[] =>
  SUGGESTED_ROUTES.flatMap(([departure, arrival, name]) => {
    const from = findAirport(airports, departure);
    const to = findAirport(airports, arrival);
    // One missing end drops the whole route. flatMap flattens the one-element array into the
    // result and lets the empty one vanish, so no gaps remain. Without VHHX in the list, "Kai Tak
    // Legend" goes, but VHHH to RPLL can stay.
    return from && to ? [{ from, to, name }] : [];
  });
