/*
 * Runs the chart list parser over a small list in the FAA's format and compares the whole index,
 * so an entry too many fails the test just as a missing one does. The records differ in the one
 * trait that decides where they end up.
 */
import { expect, test } from 'vitest';
import { parseFaaChartMetafile } from './faaChartList';

/**
 * The spaces around the name and the line break inside the record are there to be coped with: the
 * expected names are trimmed.
 */
const record = (code: string, name: string, pdf: string, procedure = '', civil = 'C') =>
  `<record><chart_code>${code}</chart_code><chart_name> ${name} </chart_name><useraction></useraction>
  <pdf_name>${pdf}</pdf_name><civil>${civil}</civil><faanfd18>${procedure}</faanfd18></record>`;

test('the list gives the charts of each airport, and what they say of its procedures', async () => {
  const index = await parseFaaChartMetafile(`<digital_tpp cycle="2601" from_edate="0901Z 01/22/26">
    <airport_name ID="SEATTLE" apt_ident="SEA" icao_ident="KSEA" alnum="582">
      ${record('IAP', 'ILS OR LOC RWY 16L', '00582IL16L.PDF')}
      ${record('IAP', 'ILS RWY 16L, CONT.1', '00582IL16L_C1.PDF')}
      ${record('IAP', 'HARBOR VISUAL RWY 34L', '00582HARBOR_VIS34L.PDF')}
      ${record('IAP', 'HI-TACAN RWY 16L', '00582HT16L.PDF', '', 'M')}
      ${record('ODP', 'ELMAA FOUR (OBSTACLE) (RNAV)', '00582ELMAA.PDF', 'elmaa4.elmaa')}
      ${record('DP', 'SUMMA TWO', '00582SUMMA.PDF', 'SUMMA2.SUMMA')}
      ${record('STR', 'GLASR THREE (RNAV)', '00582GLASR.PDF', 'TEMPL.GLASR3')}
      ${record('MIN', 'ALTERNATE MINIMUMS', '../../NW1ALT.PDF')}
      ${record('IAP', 'ILS OR LOC RWY 34L', 'DELETED_JOB.PDF')}
      ${record('DP', 'OLDEN ONE', '00582OLDEN.PDF').replace('<useraction>', '<useraction>D')}
    </airport_name>
    <airport_name ID="FIELD" apt_ident=" w10 " icao_ident="">${record('APD', 'AIRPORT DIAGRAM', 'W10AD.PDF')}</airport_name>
    <airport_name ID="NAMELESS" apt_ident="" icao_ident="">${record('APD', 'DIAGRAM', 'AD.PDF')}</airport_name>
  </digital_tpp>`);

  // MIN is absent because its PDF name contains slashes, and the 34L approach and OLDEN ONE
  // because they are withdrawn. W10 comes from the second identifier, trimmed and in capitals, as
  // the first is empty; the airport with neither is skipped. ELMAA4 is in two lists, being both an
  // obstacle and an RNAV departure. It is the part before the dot, while GLASR3 is the part after
  // it.
  expect(index).toEqual({
    cycle: '2601',
    charts: {
      KSEA: [
        ['IAP', 'ILS OR LOC RWY 16L', '00582IL16L.PDF', true],
        ['IAP', 'ILS RWY 16L, CONT.1', '00582IL16L_C1.PDF', false],
        ['IAP', 'HARBOR VISUAL RWY 34L', '00582HARBOR_VIS34L.PDF', false],
        ['IAP', 'HI-TACAN RWY 16L', '00582HT16L.PDF', false],
        ['ODP', 'ELMAA FOUR (OBSTACLE) (RNAV)', '00582ELMAA.PDF', false],
        ['DP', 'SUMMA TWO', '00582SUMMA.PDF', false],
        ['STR', 'GLASR THREE (RNAV)', '00582GLASR.PDF', false],
      ],
      W10: [['APD', 'AIRPORT DIAGRAM', 'W10AD.PDF', false]],
    },
    obstacleDepartures: { KSEA: ['ELMAA4'] },
    rnavDepartures: { KSEA: ['ELMAA4'] },
    rnavArrivals: { KSEA: ['GLASR3'] },
    ilsOrLoc: { KSEA: ['I16L'] },
  });
});
