/*
 * Draws a one-page approach chart as a PDF whose plan view is to scale and georeferenced. One
 * projection serves both directions: onPage turns places into page points for the drawing, and
 * onEarth turns page points back into places for the georeference that pagePlace writes. The two
 * must stay exact inverses, or positions read from the page will not match what is drawn on it.
 * The profile and the table below the plan are fixed text and lines, the same for each subject.
 */
import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { type ConicParameters, lambertConic } from './lambertConic';
import { frame, line, type Point, pdfFile, text } from './pdfFile';

export interface PlateSubject {
  /** Such as "ILS OR LOC RWY 16". */
  title: string;
  airport: string;
  /** Where the approach ends, with the way that it leads. */
  threshold: Position;
  /**
   * The direction of flight towards the runway, in degrees from true north.
   */
  courseDeg: number;
  farEnd: Position;
}

/** Plates are drawn 1 to 500,000. */
const METRES_PER_POINT = (500_000 * 0.0254) / 72;
/** The part of the page that is to scale, and where on it the runway begins. */
const PLAN = { left: 18, bottom: 214, width: 351, height: 290 };
/**
 * In points from the lower left corner of the page; the plan is laid out around it.
 */
const THRESHOLD: Point = [218, 344];
/** What the georeference speaks of: a frame around the page, and four points within it. */
const EDGES = { left: 9.18, bottom: 2.628, right: 378.18, top: 591.372 };
/**
 * Shares of the frame's width and height at which the four points lie.
 */
const INNER = [0.1, 0.9] as const;

/** Draws a plate as the FAA does: in Lambert's projection, and with the place of the page in it. */
export function approachPlate(subject: PlateSubject): string {
  const { title, airport, threshold, courseDeg, farEnd } = subject;
  const conic: ConicParameters = {
    origin: destinationPoint(threshold, 200, 6),
    parallels: [threshold.latitude + 4.5, threshold.latitude - 0.8],
  };
  const { project, unproject } = lambertConic(conic);
  // The origin of the projection lies 6 miles from the threshold, so the threshold has coordinates
  // of its own. They are subtracted to bring it exactly to its place on the page.
  const [east, north] = project(threshold);
  const onPage = (place: Position): Point => {
    const [x, y] = project(place);
    return [
      THRESHOLD[0] + (x - east) / METRES_PER_POINT,
      THRESHOLD[1] + (y - north) / METRES_PER_POINT,
    ];
  };
  const onEarth = ([x, y]: Point) =>
    unproject([
      east + (x - THRESHOLD[0]) * METRES_PER_POINT,
      north + (y - THRESHOLD[1]) * METRES_PER_POINT,
    ]);

  // Goes back from the threshold against the course. A positive or negative aside turns the line
  // by that many degrees, which gives the two edges of the approach feather and the ends of the
  // distance marks.
  const onFinal = (distanceNm: number, aside = 0) =>
    onPage(destinationPoint(threshold, courseDeg + 180 + aside, distanceNm));
  // 73 points at steps of 5 degrees: the last, at 360, repeats the first and closes the ring. Its
  // radius of 10 miles is 18,520 metres, about 105 points on the page.
  const ring = Array.from({ length: 73 }, (_, step) =>
    onPage(destinationPoint(threshold, step * 5, 10)),
  );
  const label = ([x, y]: Point, content: string) => text([x + 6, y - 2], 7, content);

  // Order matters here: q saves the graphics state before the clip is set and Q restores it, so
  // the frames and texts after it are drawn in full. The clip is needed because the line of 16
  // miles is about 168 points long, more than the 151 between the threshold and the right edge of
  // the plan.
  return pdfFile(
    [
      text([18, 566], 13, title, 'F2'),
      text([18, 552], 8, airport),
      frame(1, [PLAN.left, 512], PLAN.width, 34),
      text([24, 532], 7, `APP CRS  ${String(Math.round(courseDeg)).padStart(3, '0')} TRUE`),
      text([24, 519], 7, 'Sample chart. Not for navigation.'),
      frame(1, [PLAN.left, PLAN.bottom], PLAN.width, PLAN.height),

      // What would leave the plan is cut off.
      `q ${PLAN.left} ${PLAN.bottom} ${PLAN.width} ${PLAN.height} re W n`,
      `[3 3] 0 d ${line(0.4, ...ring)} [] 0 d`,
      line(3.2, onPage(threshold), onPage(farEnd)),
      line(
        0.8,
        onFinal(14, 1.8),
        onPage(threshold),
        onFinal(14, -1.8),
        onFinal(13),
        onFinal(14, 1.8),
      ),
      line(1.2, onFinal(16), onPage(threshold)),
      ...[5, 10].flatMap((distanceNm) => [
        line(
          1,
          onFinal(distanceNm + 0.4, 6),
          onFinal(distanceNm - 0.4),
          onFinal(distanceNm + 0.4, -6),
        ),
        label(onFinal(distanceNm), `D${distanceNm}.0`),
      ]),
      'Q',

      frame(1, [PLAN.left, 96], PLAN.width, 110),
      line(1.2, [60, 190], [150, 160], [330, 110]),
      text([60, 194], 7, '3000'),
      text([150, 164], 7, 'D5.0  GS 3.00'),
      frame(1, [PLAN.left, 24], PLAN.width, 64),
      text([24, 74], 7, 'CATEGORY          A          B          C          D'),
      text([24, 58], 7, 'S-ILS                   412/24   200 (200-1/2)'),
    ],
    pagePlace(onEarth, conic),
  );
}

function pagePlace(onEarth: (point: Point) => Position, { origin, parallels }: ConicParameters) {
  const [low, high] = INNER;
  // Once round the frame. The page shares and the places are both written in this order, since a
  // reader pairs them by position.
  const shares: Point[] = [
    [low, low],
    [high, low],
    [high, high],
    [low, high],
  ];
  const { left, bottom, right, top } = EDGES;
  // The first point is at 9.18 + 0.1 * 369 = 46.08 across and 2.628 + 0.1 * 588.744 = 61.5 up.
  const places = shares.map(([across, up]) =>
    onEarth([left + across * (right - left), bottom + up * (top - bottom)]),
  );
  // Latitude comes first in each pair, unlike the page points, which have the horizontal value
  // first.
  const degrees = places.flatMap(({ latitude, longitude }) => [latitude, longitude]);
  // This text ends up between the round brackets of a PDF string, so it should not contain
  // unpaired ones.
  const projection = [
    'PROJCS["Plate",GEOGCS["GCS_North_American_1983",DATUM["D_North_American_1983",SPHEROID["GRS_1980",6378137,298.257222101]],PRIMEM["Greenwich",0],UNIT["Degree",0.017453292519943295]]',
    'PROJECTION["Lambert_Conformal_Conic"]',
    `PARAMETER["Central_Meridian",${origin.longitude.toFixed(6)}]`,
    `PARAMETER["Latitude_Of_Origin",${origin.latitude.toFixed(6)}]`,
    `PARAMETER["Standard_Parallel_1",${parallels[0].toFixed(6)}]`,
    `PARAMETER["Standard_Parallel_2",${parallels[1].toFixed(6)}]`,
    'UNIT["Inch",0.0254]]',
  ].join(',');
  return [
    `/VP [<< /Type /Viewport /BBox [${left} ${bottom} ${right} ${top}]`,
    `/Measure << /Type /Measure /Subtype /GEO /LPTS [${shares.flat().join(' ')}]`,
    `/GPTS [${degrees.map((degree) => degree.toFixed(6)).join(' ')}]`,
    `/GCS << /Type /PROJCS /WKT (${projection}) >> >> >>]`,
  ].join(' ');
}
