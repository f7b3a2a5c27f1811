/*
 * Draws one chart as a PDF page. A chart that is not an approach gets a bare page with its name
 * and a frame; an approach is handed to approachPlate with the two ends of the runway that its
 * name implies.
 */
import { runwayPlace, sampleAirfield } from '../../simulator/world/places';
import { approachPlate } from './approachPlate';
import type { SampleChart } from './chartList';
import { frame, pdfFile, text } from './pdfFile';

const AIRPORT = 'HALDEN HARBOR RGNL (KZHH)';

/** Draws a chart of the sample airport. Only approaches say where on earth they lie. */
export function drawChart({ code, name }: SampleChart): string {
  if (code !== 'IAP') {
    return pdfFile([
      text([24, 560], 15, name, 'F2'),
      text([24, 540], 9, AIRPORT),
      frame(1, [24, 100], 339, 420),
      text([24, 80], 9, 'Sample chart. Not for navigation.'),
    ]);
  }
  const airfield = sampleAirfield('KZHH');
  // Just a name that ends in 34 turns the pair round. "COPTER RNAV (GPS) 215" names no runway and
  // so is drawn towards 16, with 34 as the far end.
  const [start, end] = (name.endsWith('34') ? ['34', '16'] : ['16', '34']).map((runway) =>
    runwayPlace(airfield, runway),
  );
  if (!start || !end) throw new Error('The sample airport lacks a runway');
  return approachPlate({
    title: name,
    airport: AIRPORT,
    threshold: start.position,
    courseDeg: start.headingDeg,
    farEnd: end.position,
  });
}
