/*
 * Builds controllers from a text of keyword lines. A CONTROLLER line starts a draft, and each
 * later line is looked up by its keyword in a table of small functions that change the draft. The
 * draft is checked and stored when the next controller or the end of the text comes. Points go to
 * whichever polygon is open, so the order of the lines matters.
 */
import { ATC_ROLES, type AtcAirspace, type AtcController } from '@common/nav/atc';
import { mhzOfTenKhzSteps } from '@common/nav/radioChannel';
import { eachLine } from './lines';
import { type NavParseResult, startRead } from './parseResult';
import { atcFrequencyMhz, lonLat, realNumber, wholeNumber } from './values';

interface Draft {
  controller: Partial<AtcController> & Pick<AtcController, 'frequencies' | 'icaos' | 'airspaces'>;
  /** The polygon that the next points belong to. */
  openAirspace: AtcAirspace | null;
}

/**
 * Also stands in for a ceiling that is 0 or unreadable.
 */
const NO_CEILING_FT = 99_999;
const MIN_POINTS = 3;

/** What a line does to the controller being read, by its keyword. Other lines mean nothing here. */
const LINES = new Map<string, (draft: Draft, rest: string) => void>(
  Object.entries({
    NAME: ({ controller }, rest) => {
      controller.name = rest;
    },
    FACILITY_ID: ({ controller }, rest) => {
      controller.facilityId = rest;
    },
    ICAO: ({ controller }, rest) => {
      controller.icaos.push(rest.toUpperCase());
    },
    ROLE: ({ controller }, rest) => {
      // An unknown role leaves the draft without one, and close then skips the controller unless
      // another line names a known role.
      const role = ATC_ROLES.find((known) => known === rest.toLowerCase());
      if (role) controller.role = role;
    },
    FREQ: (draft, rest) => addFrequency(draft, mhzOfTenKhzSteps(wholeNumber(rest))),
    // Thousandths of a megahertz: 121905 is 121.905.
    CHAN: (draft, rest) => addFrequency(draft, wholeNumber(rest) / 1000),
    AIRSPACE_POLYGON_BEGIN: (draft, rest) => {
      const [minAlt, maxAlt] = rest.split(/\s+/);
      // Both altitudes must be there, or no polygon is opened.
      if (maxAlt === undefined) return;
      draft.openAirspace = {
        minAlt: wholeNumber(minAlt) || 0,
        maxAlt: wholeNumber(maxAlt) || NO_CEILING_FT,
        polygon: [],
      };
      // The controller and openAirspace hold the same object, so points added through the one show
      // up in the other.
      draft.controller.airspaces.push(draft.openAirspace);
    },
    AIRSPACE_POLYGON_END: (draft) => {
      draft.openAirspace = null;
    },
    POINT: ({ openAirspace }, rest) => {
      // The file gives latitude first, but points are stored with longitude first. A point outside
      // a polygon is dropped.
      const [latitude, longitude] = rest.split(/\s+/);
      const point = lonLat.safeParse([realNumber(longitude), realNumber(latitude)]);
      if (point.success) openAirspace?.polygon.push(point.data);
    },
  }),
);

/** Some controllers have both kinds of line for the same channel. */
function addFrequency({ controller: { frequencies } }: Draft, mhz: number): void {
  // Tests the converted value, so FREQ and CHAN lines for one channel meet as the same number.
  // Unreadable numbers are meant to fail the schema first.
  const isNew = atcFrequencyMhz.safeParse(mhz).success && !frequencies.includes(mhz);
  if (isNew) frequencies.push(mhz);
}

/** Reads the simulator's `atc.dat`. */
export function parseAtcFile(text: string): NavParseResult<AtcController[]> {
  const read = startRead();
  const controllers: AtcController[] = [];
  let draft: Draft | null = null;

  // Runs before each new controller and after the last line, as the text has no closing line that
  // is read.
  const close = () => {
    if (!draft) return;
    const { name, facilityId, role, frequencies, icaos, airspaces } = draft.controller;
    if (name && facilityId && role) {
      // A polygon with too few points is removed without a message, and the controller stays, if
      // need be with no airspace.
      const drawn = airspaces.filter(({ polygon }) => polygon.length >= MIN_POINTS);
      controllers.push({ name, facilityId, role, frequencies, icaos, airspaces: drawn });
    } else {
      read.skip({ message: `controller ${name || '?'} lacks a name, facility or role` });
    }
  };

  const total = eachLine(text, (line) => {
    if (line === 'CONTROLLER') {
      close();
      draft = { controller: { frequencies: [], icaos: [], airspaces: [] }, openAirspace: null };
    } else if (draft) {
      // The rest of the line is cut by the keyword's length, so names keep their inner spaces.
      const [keyword = ''] = line.split(/\s/, 1);
      LINES.get(keyword)?.(draft, line.slice(keyword.length).trim());
    }
  });
  close();
  return read.finish(controllers, { parsed: controllers.length, total });
}
