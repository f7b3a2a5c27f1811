/*
 * Checks parser and formatters together: a row's fragment is put into a whole report, parsed, and
 * written out again. A failing row can therefore have its cause in either. Where a row has several
 * texts, they are in the order of the formats: compact, verbose and, if there is a third, bare.
 */
import { describe, expect, it } from 'vitest';
import {
  formatAltimeter,
  formatClouds,
  formatMetarWind,
  formatVisibility,
  formatWeatherConditions,
  type MetarFormat,
} from './metarFormats';
import { parseMetarReport } from './parseMetarReport';
import { skyConditionOf } from './skyCondition';

/** A report with everything but the part under test left plain. */
function report(part: string) {
  // The space before the part matters, as the wind is only found after white space.
  const metar = parseMetarReport(`EDDB 011350Z ${part} 08/05`);
  // Names the fragment, where a null would fail later without saying which.
  if (!metar) throw new Error(`Unreadable: ${part}`);
  return metar;
}

const verbose: MetarFormat = { verbose: true };
/**
 * `verbose` is set as well, to show that `bare` wins.
 */
const bare: MetarFormat = { bare: true, verbose: true };

describe('a METAR as text', () => {
  // Units are converted before rounding: 5 and 10 m/s are 9.7 and 19.4 kt, hence 10G19. "P99"
  // means more than 99 and counts as 100. A wind of slashes matches no pattern, so a dash stands
  // for it, even with a range of directions after it.
  it.each([
    ['27015G25KT', '270°/15G25kt', '270° / 15G25 kt', '270°/15G25'],
    ['00508KT', '005°/8kt', '005° / 8 kt', '005°/8'],
    ['VRB03KT', 'VRB/3kt', 'VRB / 3 kt', 'VRB/3'],
    ['00000KT', 'CALM', 'CALM', 'CALM'],
    ['/////KT 210V280', '—', '—', '—'],
    ['280105G130KT', '280°/105G130kt', '280° / 105G130 kt', '280°/105G130'],
    ['240P99KT', '240°/100kt', '240° / 100 kt', '240°/100'],
    // Other units count in knots.
    ['27005G10MPS', '270°/10G19kt', '270° / 10G19 kt', '270°/10G19'],
    ['36020KMH', '360°/11kt', '360° / 11 kt', '360°/11'],
  ])('writes the wind %s', (part, ...texts) => {
    const { wind } = report(part);
    expect([{}, verbose, bare].map((format) => formatMetarWind(wind, format))).toEqual(texts);
  });

  // The first visibility counts, so "7000 3000SW" gives 7.0. From 10 miles, or 9999 metres, the
  // text is ">10" whatever the exact figure.
  it.each([
    ['9999', '>10km', '>10 km', '>10'],
    ['4000', '4.0km', '4.0 km', '4.0'],
    ['0800', '800m', '800 m', '800'],
    ['0050', '50m', '50 m', '50'],
    ['20KM', '>10km', '>10 km', '>10'],
    ['0300NE', '300m', '300 m', '300'],
    ['7000 3000SW', '7.0km', '7.0 km', '7.0'],
    ['P6SM', '>6SM', '>6 SM', '>6'],
    ['3/16SM', '3/16SM', '3/16 SM', '3/16'],
    ['M1/4SM', '<1/4SM', '<1/4 SM', '<1/4'],
    ['1 1/2SM', '1 1/2SM', '1 1/2 SM', '1 1/2'],
    ['10SM', '>10SM', '>10 SM', '>10'],
    ['CAVOK', 'CAVOK', 'CAVOK', 'CAVOK'],
    ['', '—', '—', '—'],
  ])('writes the visibility "%s"', (part, ...texts) => {
    const { visibility, cavok } = report(`27015KT ${part}`);
    expect([{}, verbose, bare].map((f) => formatVisibility(visibility, cavok, f))).toEqual(texts);
  });

  // A closed layer without a height sorts behind one that has it, so "BKN/// OVC012" gives OVC012.
  // It still outranks open clouds: "FEW030 BKN///" has an unknown ceiling, and the few clouds
  // mustn't stand in for it.
  it.each([
    ['FEW020 BKN035 OVC080', 'BKN035', 'BKN 3,500 ft'],
    ['SCT030', 'SCT030', 'SCT 3,000 ft'],
    // Not every station begins with the lowest.
    ['OVC010 BKN004', 'BKN004', 'BKN 400 ft'],
    ['SCT040 FEW015CB', 'FEW015', 'FEW 1,500 ft'],
    ['BKN/// OVC012', 'OVC012', 'OVC 1,200 ft'],
    ['VV002', 'VV002', 'VV 200 ft'],
    ...['NSC', 'SKC', 'CLR', 'NCD', 'CAVOK'].map((clear) => [clear, 'CLR', 'CLR']),
    ...['', '//////', 'VV///', 'SCT///', 'FEW030 BKN///'].map((part) => [part, '—', '—']),
  ])('writes the clouds of "%s"', (part, ...texts) => {
    const metar = report(`27015KT 9999 ${part}`);
    expect([{}, verbose].map((format) => formatClouds(metar, format))).toEqual(texts);
  });

  // When the pressure is given twice, the inches after the slash are dropped before parsing.
  it.each([
    ['Q1013', '1013hPa', '1013 hPa', '1013'],
    ['A2990', '29.90"', '29.90 "Hg', '29.90'],
    ['Q1002/29.61', '1002hPa', '1002 hPa', '1002'],
    ['', '—', '—', '—'],
  ])('writes the altimeter setting "%s"', (part, ...texts) => {
    const { altimeter } = report(`27015KT 9999 ${part}`);
    expect([{}, verbose, bare].map((format) => formatAltimeter(altimeter, format))).toEqual(texts);
  });

  // The first text repeats the codes of the report, the second is the condition they come to.
  // Weather in the vicinity is written but doesn't decide: "VCTS BR" is fog because of BR. "BLDU"
  // gives null even under a clear sky.
  it.each([
    ['-SHRA BR SCT030', '-SHRA BR', 'rain'],
    ['+TSRA BKN030', '+TSRA', 'thunderstorm'],
    ['SHSN OVC010', 'SHSN', 'snow'],
    ['FZDZ OVC010', 'FZDZ', 'drizzle'],
    ['-SHGS BKN020', '-SHGS', 'rain'],
    ['IC SKC', 'IC', 'snow'],
    // What is only near the airport isn't the weather there.
    ['VCFG NSC', 'VCFG', 'clear'],
    ['VCSH FEW060', 'VCSH', 'partlyCloudy'],
    ['VCTS BR BKN030CB', 'VCTS BR', 'fog'],
    ['FEW010 BKN020', '', 'cloudy'],
    ['FEW010', '', 'partlyCloudy'],
    ['NSC', '', 'clear'],
    ['BLDU NSC', 'BLDU', null],
    ['//////', '', null],
  ])('names the weather of "%s"', (part, text, sky) => {
    const metar = report(`27015KT 9999 ${part}`);
    expect(formatWeatherConditions(metar.weatherConditions)).toBe(text);
    expect(skyConditionOf(metar)).toBe(sky);
  });

  it('reads no more of a text than a report can have', () => {
    // The text has 420,000 characters, of which 2,000 are read. At seven characters for each layer
    // that leaves fewer than 286.
    const { wind, clouds } = report(`27015KT ${'FEW030 '.repeat(60_000)}`);
    expect(wind?.speed).toBe(15);
    expect(clouds.length).toBeLessThan(300);
  });

  it.each(['<html>', 'EDDB 011350Z NIL', 'METAR EDDB 011350Z NIL='])(
    'answers nothing for "%s"',
    (text) => expect(parseMetarReport(text)).toBeNull(),
  );

  // The parser wants a dew point, so "M05///" tests the fallback that reads a temperature alone,
  // with M as minus. These reports are written out because `report` adds temperatures of its own.
  it.each([
    ['12/06', 12, 6],
    ['M05/M07', -5, -7],
    ['12///', 12, undefined],
    ['M05///', -5, undefined],
    ['/////', undefined, undefined],
  ])('reads the temperatures %s', (part, temperature, dewPoint) => {
    const metar = parseMetarReport(`EPWA 011200Z 20008KT CAVOK ${part} Q1013`);
    expect([metar?.temperature, metar?.dewPoint]).toEqual([temperature, dewPoint]);
  });
});
