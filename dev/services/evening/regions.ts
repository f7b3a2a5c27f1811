/*
 * Lists the control regions of the evening and works out a boundary for each from nothing but
 * their middles. regionBoundary starts with a box around the middle and cuts it once for every
 * other region, keeping the side that is nearer to its own middle. What remains are the places in
 * the box closest to this region, so neighbours share their borders. Longitude and latitude are
 * treated as flat coordinates throughout.
 */
import type { LonLat, Position } from '@common/geo/position';

interface Region {
  /** Of its boundary. */
  id: string;
  icao: string;
  name: string;
  /** What the callsigns of its controllers begin with. */
  callsigns: string[];
  /**
   * Longitude first, then latitude. regionBoundary also recognises a region by this very array.
   */
  middle: LonLat;
}

/** Boundary, code, callsigns, where it lies, and its name. */
const REGIONS = `
EGTT-C EGTT LON_C -1 52 London Central|EGTT-S EGTT LON_S -0.5 50.6 London South
EGTT-N EGTT LON_N -1.5 53.6 London North|EGTT-W EGTT LON_W -5 51 London West
EGPX EGPX SCO -4 56.5 Scottish|EISN EISN EISN -8 53 Shannon|EGGX EGGX EGGX -20 54 Shanwick Oceanic
LFFF LFFF PAR 2 49 Paris|LFEE LFEE REM 6 48.7 Reims|LFRR LFRR BRE -3 47.5 Brest
LFBB LFBB BOR 0.5 44.8 Bordeaux|LFMM LFMM MAR 5.5 44 Marseille
EDGG EDGG EDGG 8 50.2 Langen|EDMM EDMM EDMM 11.8 48.8 Munich|EDWW EDWW EDWW 10 53.3 Bremen
EHAA EHAA EHAA 5 52.5 Amsterdam|EBBU EBBU EBBU 4.7 50.7 Brussels|LSAS LSAS LSAS 7.8 46.8 Switzerland
LOVV LOVV LOVV 14.5 47.6 Vienna|LKAA LKAA LKAA 15 49.8 Prague|EPWW EPWW EPWW 19.5 52 Warsaw
LHCC LHCC LHCC 19.5 47 Budapest|LIMM LIMM LIMM 9.5 45 Milan|LIRR LIRR LIRR 12.5 41.5 Rome
LECM LECM LECM -4.5 41.5 Madrid|LECB LECB LECB 1.5 40.5 Barcelona|LPPC LPPC LPPC -9 39 Lisbon
ENOR ENOR ENOR 9 62 Norway|EFIN EFIN EFIN 26 62.5 Finland|EKZZ EKZZ EKZZ 9 56.5 Kattegat Control
ESZZ ESZZ ESZZ 16 58.5 Götaland Control|LGGG LGGG LGGG 23.5 38 Athens|LTAA LTAA LTAA 33 39 Ankara
LRBB LRBB LRBB 25 45.5 Bucharest|UUWV UUWV UUWV 37 55.5 Moscow|BIRD BIRD BIRD -20 65 Reykjavik
KZNY KZNY NY,ZNY -74.5 40.8 New York|KZBW KZBW BOS,ZBW -71 43.5 Boston|KZDC KZDC DC,ZDC -77.5 37.5 Washington
KZTL KZTL ATL -84.5 33.5 Atlanta|KZJX KZJX JAX -81.8 30 Jacksonville|KZMA KZMA MIA -80 25.5 Miami
KZOB KZOB CLE -82 41.5 Cleveland|KZAU KZAU CHI -88.5 42 Chicago|KZMP KZMP MSP -94 45 Minneapolis
KZFW KZFW FTW -97.5 33 Fort Worth|KZHU KZHU HOU -95.5 29 Houston|KZDV KZDV DEN -105 39.5 Denver
KZLC KZLC SLC -112 42.5 Salt Lake|KZLA KZLA LAX -117 34.8 Los Angeles|KZOA KZOA OAK -121.5 38.5 Oakland
KZSE KZSE SEA -121.5 46.5 Seattle|KZAB KZAB ABQ -107.5 33.5 Albuquerque|CZYZ CZYZ TOR -81 45.5 Toronto
CZUL CZUL MTL -73 47.5 Montreal|CZVR CZVR CZVR -124 51 Vancouver|CZQX CZQX CZQX -50 51 Gander
SBBS SBBS SBBS -47 -17 Brasilia|SBCW SBCW SBCW -50 -26 Curitiba|SAEF SAEF SAEF -60 -35 Ezeiza
OMAE OMAE OMAE 54.5 24.5 Emirates|VIDF VIDF VIDF 77 28.5 Delhi|VHHK VHHK HKG 114 21.5 Hong Kong
RJJJ RJJJ RJJJ 139 35.5 Fukuoka|RKRR RKRR RKRR 127.5 36.5 Incheon|WSJC WSJC WSJC 104.5 2.5 Singapore
YMMM YMMM ML 140 -35 Melbourne|YBBB YBBB BN 151 -25 Brisbane|NZZC NZZC NZCH 174 -40 New Zealand`;

export const EVENING_REGIONS: Region[] = REGIONS.trim()
  .split(/[|\n]/)
  .map((line) => {
    // Five fields parted by single spaces, and whatever follows is the name, so "Salt Lake" may
    // hold a space. Several callsigns are parted by commas, without a space.
    const [id = '', icao = '', callsigns = '', east, north, ...name] = line.split(' ');
    const middle: LonLat = [Number(east), Number(north)];
    return { id, icao, name: name.join(' '), callsigns: callsigns.split(','), middle };
  });

/** Of the upper airspace, which one controller takes when nobody else is there. */
export const UPPER_REGIONS = [
  'LFXX|France|LFFF,LFEE,LFRR,LFBB,LFMM',
  'EURM|Maastricht|EDWW,EHAA,EBBU',
];

/** How far a region reaches where it has no neighbour. */
const REACH_DEG = { east: 12, north: 7 };

/** Half way to each of the neighbours. */
export function regionBoundary({ middle }: Region): Position[] {
  const [longitude, latitude] = middle;
  // Corners run round the box, and each cut keeps that order, so the result can be read as a ring.
  // The last corner is not a repeat of the first.
  let ring: LonLat[] = [
    [longitude - REACH_DEG.east, latitude - REACH_DEG.north],
    [longitude + REACH_DEG.east, latitude - REACH_DEG.north],
    [longitude + REACH_DEG.east, latitude + REACH_DEG.north],
    [longitude - REACH_DEG.east, latitude + REACH_DEG.north],
  ];
  // The order of the neighbours does not change the area that is left. The ring cannot become
  // empty, because the middle itself is on the near side of every cut.
  for (const neighbour of EVENING_REGIONS) {
    if (neighbour.middle !== middle) ring = cutHalfWay(ring, middle, neighbour.middle);
  }
  return ring.map(([east, north]) => ({ longitude: east, latitude: north }));
}

/** What of the ring lies on this side of the line half way between two places. */
function cutHalfWay(ring: LonLat[], here: LonLat, there: LonLat): LonLat[] {
  // The direction from here to there, at right angles to the cut.
  const [east, north] = [there[0] - here[0], there[1] - here[1]];
  // The value that places on the cut have along that direction. For Budapest (19.5, 47) and Warsaw
  // (19.5, 52) the direction is (0, 5) and the value 99 * 5 / 2 = 247.5, which is latitude 49.5.
  const halfWay = ((there[0] + here[0]) * east + (there[1] + here[1]) * north) / 2;
  // Negative on this side, 0 on the line, positive on the far side.
  const beyond = (place: LonLat) => place[0] * east + place[1] * north - halfWay;
  return ring.flatMap((corner, index) => {
    const next = ring[(index + 1) % ring.length] ?? corner;
    const [from, to] = [beyond(corner), beyond(next)];
    const kept = from <= 0 ? [corner] : [];
    // With both ends on the same side there is no crossing. Past this line the two values differ,
    // so the division below cannot be by zero.
    if (from <= 0 === to <= 0) return kept;
    // In the same example, an edge from latitude 40 to 54 has the values -47.5 and 22.5. The share
    // is 47.5 / 70, about 0.679, and the crossing lies at 40 + 0.679 * 14 = 49.5.
    const share = from / (from - to);
    const crossing: LonLat = [
      corner[0] + share * (next[0] - corner[0]),
      corner[1] + share * (next[1] - corner[1]),
    ];
    return [...kept, crossing];
  });
}
