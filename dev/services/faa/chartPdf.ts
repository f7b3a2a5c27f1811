import { destinationPoint } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { runwayPlace, sampleAirfield } from '../../simulator/world/places';
import type { SampleChart } from './chartList';

const [WIDTH, HEIGHT] = [387, 594];
/** The part of the page that is to scale. */
const MAP = { left: 24, bottom: 150, size: 339 };
const DIAGRAM_RADIUS_NM = 1;
const APPROACH_RADIUS_NM = 12;

/** Draws a chart of the sample airport, on a page that says where on earth it lies. */
export function drawChart({ code, name }: SampleChart): string {
  const [start, end] = runwayEnds(name.endsWith('34') ? ['34', '16'] : ['16', '34']);
  const radiusNm = code === 'APD' ? DIAGRAM_RADIUS_NM : APPROACH_RADIUS_NM;
  const edge = (bearing: number) => destinationPoint(start.position, bearing, radiusNm);
  const [north, south] = [edge(0).latitude, edge(180).latitude];
  const [west, east] = [edge(270).longitude, edge(90).longitude];

  const onPage = ({ latitude, longitude }: Position) =>
    [
      MAP.left + (MAP.size * (longitude - west)) / (east - west),
      MAP.bottom + (MAP.size * (latitude - south)) / (north - south),
    ]
      .map((point) => point.toFixed(1))
      .join(' ');
  const line = (from: Position, to: Position, width: number) =>
    `${width} w ${onPage(from)} m ${onPage(to)} l S`;
  const final = destinationPoint(start.position, start.headingDeg + 180, radiusNm * 0.8);

  return pdfFile(
    [
      `1 w ${MAP.left} ${MAP.bottom} ${MAP.size} ${MAP.size} re S`,
      line(start.position, end.position, code === 'APD' ? 9 : 3),
      ...(code === 'IAP' ? [line(final, start.position, 1)] : []),
      text(MAP.left, 560, 15, name),
      text(MAP.left, 540, 9, 'HALDEN HARBOR RGNL (KZHH)'),
      text(MAP.left, 120, 9, 'SAMPLE CHART. NOT FOR NAVIGATION'),
    ].join('\n'),
    [south, west, south, east, north, east, north, west],
  );
}

function runwayEnds(names: [string, string]) {
  const [start, end] = names.map((name) => runwayPlace(sampleAirfield('KZHH'), name));
  if (!start || !end) throw new Error('The sample airport lacks a runway');
  return [start, end] as const;
}

const text = (x: number, y: number, size: number, content: string) =>
  `BT /F1 ${size} Tf ${x} ${y} Td (${content.replace(/[()]/g, '\\$&')}) Tj ET`;

/** `corners` are latitudes and longitudes, from the lower left one of the map on. */
function pdfFile(drawing: string, corners: number[]): string {
  const frame = [MAP.left, MAP.bottom, MAP.left + MAP.size, MAP.bottom + MAP.size];
  const measure = `<< /Type /Measure /Subtype /GEO /GPTS [${corners.join(' ')}] /LPTS [0 0 1 0 1 1 0 1] /GCS << /Type /GEOGCS /EPSG 4326 >> >>`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents 5 0 R /Resources << /Font << /F1 4 0 R >> >> /VP [<< /Type /Viewport /BBox [${frame.join(' ')}] /Measure ${measure} >>] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
  ];
  let file = '%PDF-1.7\n';
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}
