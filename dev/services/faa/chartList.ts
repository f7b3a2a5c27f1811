/**
 * Holds the sample airport's charts and writes them as the XML list of a cycle. CHARTS is the one
 * source: chartListFile turns its entries into records through chartRecord, and a chart's pdf is
 * both the file name in that list and the key by which its drawing is looked up. A new chart thus
 * needs one entry here, with a pdf of its own.
 */
export interface SampleChart {
  code: string;
  name: string;
  pdf: string;
  /** The procedure in the FAA's own words. */
  procedure?: string;
}

/**
 * The takeoff minimums must stay first, since the second airport's part of the list is cut with
 * slice(0, 1) and repeats just this entry.
 */
export const CHARTS: SampleChart[] = [
  { code: 'MIN', name: 'TAKEOFF MINIMUMS', pdf: 'NE1TO.PDF' },
  { code: 'APD', name: 'AIRPORT DIAGRAM', pdf: '09915AD.PDF' },
  { code: 'STR', name: 'HALDEN TWO (RNAV)', pdf: '09915HALDEN.PDF', procedure: 'HLD.HLD2A' },
  { code: 'IAP', name: 'ILS OR LOC RWY 16', pdf: '09915IL16.PDF' },
  { code: 'IAP', name: 'RNAV (GPS) RWY 16', pdf: '09915R16.PDF' },
  { code: 'IAP', name: 'RNAV (GPS) RWY 34', pdf: '09915R34.PDF' },
  { code: 'IAP', name: 'COPTER RNAV (GPS) 215', pdf: '09915CR215.PDF' },
  {
    code: 'ODP',
    name: 'HARBOR ONE (OBSTACLE) (RNAV)',
    pdf: '09915HARBOR.PDF',
    procedure: 'HLD1A.HLD',
  },
];

/**
 * Values go into the XML unescaped, so no name may hold & or <. A chart without a procedure still
 * gets the element, empty.
 */
const chartRecord = ({ code, name, pdf, procedure = '' }: SampleChart): string =>
  [
    '   <record>',
    `    <chart_code>${code}</chart_code>`,
    `    <chart_name>${name}</chart_name>`,
    '    <useraction></useraction>',
    `    <pdf_name>${pdf}</pdf_name>`,
    `    <civil>${code === 'IAP' ? 'C' : ''}</civil>`,
    `    <faanfd18>${procedure}</faanfd18>`,
    '   </record>',
  ].join('\n');

/** The list of all charts of a cycle, as the FAA publishes it. */
export const chartListFile = (cycle: string): string =>
  [
    '<?xml version="1.0" encoding="utf-8"?>',
    `<digital_tpp cycle="${cycle}">`,
    ' <state_code ID="ME" state_fullname="Maine">',
    '  <city_name ID="HALDEN HARBOR" volume="NE-1">',
    '  <airport_name ID="HALDEN HARBOR RGNL" military="N" apt_ident="ZHH" icao_ident="KZHH">',
    ...CHARTS.map(chartRecord),
    '  </airport_name>',
    // Small fields have a code of the FAA alone.
    '  <airport_name ID="SPRUCE POINT" military="N" apt_ident="1Z9" icao_ident="">',
    ...CHARTS.slice(0, 1).map(chartRecord),
    '  </airport_name>',
    '  </city_name>',
    ' </state_code>',
    '</digital_tpp>',
  ].join('\n');
