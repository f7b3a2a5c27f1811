/*
 * Tells which aircraft there are and where flights can start, either from the design in memory or
 * from the files of an X-Plane folder. Both ways give the same Installation, so whoever plans a
 * flight need not know which one answers. For a folder, the aircraft and the list of airport files
 * are gathered once at the beginning, while an airport's text is searched for and parsed anew at
 * each question.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { clamp } from '@common/math/clamp';
import {
  normalizeRunwayDesignator,
  readRunwayEnds,
  runwayEndPair,
} from '@common/nav/readRunwayEnds';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { FlightInit } from '@common/sim/flightInit';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { unitConstants } from '@common/units/unitConstants';
import { createTestLogger } from '@core/logging/testLogger';
import { createAptDatTexts, readAptDat } from '@core/navdata/airports/aptDatReader';
import { globalAptDatPath } from '@core/navdata/sources/dataPaths';
import { scanAircraftFolder } from '@core/sim/launcher/aircraft/scanAircraftFolder';
import { type AircraftType, FLEET } from './fleet';
import { findAirfield, helipadPlace, type Place, runwayPlace, standPlace } from './places';

/** Where flights can start at an airport. */
interface AirportStarts {
  runway: (name: string) => Place | null;
  helipad: (name: string) => Place | null;
  stand: (name: string) => Place | null;
}

/** What the simulator finds on its disk. */
export interface Installation {
  /**
   * A string is a problem code, which the planning of a flight hands on as it is.
   */
  findAircraft: (
    flown: FlightInit['aircraft'],
  ) => AircraftType | 'missing_aircraft' | 'missing_livery';
  findAirport: (icao: string) => AirportStarts | null;
}

/** The sample installation, without its files. */
export const sampleInstallation: Installation = {
  // Only the end of the path counts, with its slash: "Any/Tern_180.acf" is found,
  // "Any/My_Tern_180.acf" is not. Liveries are not looked at here.
  findAircraft: ({ path }) =>
    FLEET.find(({ file }) => path.endsWith(`/${file}`)) ?? 'missing_aircraft',
  findAirport(icao) {
    const airfield = findAirfield(icao);
    return airfield
      ? {
          runway: (name) => runwayPlace(airfield, name),
          helipad: (name) => helipadPlace(airfield, name),
          stand: (name) => standPlace(airfield, name),
        }
      : null;
  },
};

/** The aircraft and airports in an X-Plane folder, whatever lies there. */
export async function readInstallation(folder: string): Promise<Installation> {
  const aircraft = await scanAircraftFolder(folder, createTestLogger());
  const aptFiles = listAptFiles(folder);
  return {
    // Unlike in the sample, the whole path has to match a scanned one. A flight that names no
    // livery asks for "Default", which must be among the scanned ones like any other.
    findAircraft({ path, livery = 'Default' }) {
      const found = aircraft.find((one) => one.path === path);
      if (!found) return 'missing_aircraft';
      const isPainted = found.liveries.some(({ name }) => name === livery);
      // A file with a name from the fleet flies by the fleet's figures, whichever folder it lies
      // in.
      return isPainted ? (knownType(path) ?? guessType(found)) : 'missing_livery';
    },
    findAirport(icao) {
      const text = findAirportText(aptFiles, icao);
      return text === null ? null : readStarts(text);
    },
  };
}

const knownType = (path: string) => FLEET.find(({ file }) => path.endsWith(`/${file}`));

/** How an aircraft may fly of which there is only its file. */
function guessType(aircraft: ScannedAircraft): AircraftType {
  const { path, icao, name, tailNumber, maxWeight, maxFuel } = aircraft;
  const isLarge = maxWeight > 12_500;
  // A speed of 0 is passed over like a missing one. With a vnoKts of 140 the cruise is 119 kt,
  // which gives a lift-off at 59.5 kt, an approach at about 66 kt and a tour scale of about 0.48.
  // With neither speed it is 102 kt.
  const cruiseKt = clamp(0.85 * (aircraft.vnoKts || aircraft.vneKts || 120), 60, 300);
  const fuelKg = maxFuel * unitConstants.kgPerLb;
  return {
    file: path.replace(/^.*\//, ''),
    icao,
    name,
    tailNumber,
    category: isLarge ? 'is_airliner' : 'is_general_aviation',
    wingspanM: isLarge ? 32 : 11,
    fuelKg,
    burnKgPerHour: fuelKg / 5,
    liftOffKt: cruiseKt / 2,
    cruiseKt,
    approachKt: cruiseKt / 1.8,
    climbFpm: isLarge ? 2200 : 800,
    tourScale: clamp(cruiseKt / 250, 0.3, 1),
  };
}

/** In the order in which X-Plane looks for an airport. */
function listAptFiles(folder: string): string[] {
  const packs = readFileSync(join(folder, 'Custom Scenery', 'scenery_packs.ini'), 'utf8');
  // The space after the keyword leaves out lines that begin with SCENERY_PACK_DISABLED. A pack's
  // path may be relative to the folder or absolute, and packs without an apt.dat drop out.
  return [...packs.matchAll(/^SCENERY_PACK (.*)$/gm)]
    .map(([, pack = '']) =>
      pack.trim() === '*GLOBAL_AIRPORTS*'
        ? globalAptDatPath(folder)
        : resolve(folder, pack.trim(), 'Earth nav data', 'apt.dat'),
    )
    .filter((path) => existsSync(path));
}

/**
 * The first file that has the airport wins, so the order of the list decides between a custom
 * scenery and the global airports.
 */
function findAirportText(aptFiles: string[], icao: string): string | null {
  for (const path of aptFiles) {
    for (const range of readAptDat(path)) {
      // The code is the fifth field of the header row: "1 21 0 0 EKZH Name" gives EKZH.
      if (range.header.split(/\s+/)[4] !== icao) continue;
      const texts = createAptDatTexts();
      const text = texts.read(path, range);
      texts.close();
      return text;
    }
  }
  return null;
}

function readStarts(aptDatText: string): AirportStarts {
  const rows = aptDatText.split('\n').map((row) => row.trim().split(/\s+/));
  // The second field of the header row is the elevation in feet. It holds for every start of the
  // airport.
  const elevationM = Number(rows[0]?.[1] ?? 0) * unitConstants.metresPerFoot;
  const runways = [...readRunwayEnds(aptDatText), ...rows.flatMap(waterRunwayEnds)];
  // A row that was not found arrives as no fields at all and, like one that is too short, gives
  // null.
  const placeOf = (fields: string[] = []): Place | null => {
    const [latitude, longitude, headingDeg] = fields.map(Number);
    if (latitude === undefined || longitude === undefined || headingDeg === undefined) return null;
    return { position: { latitude, longitude }, headingDeg, elevationM };
  };
  return {
    runway(name) {
      const end = runways.find((one) => one.name === name);
      return end ? { position: end, headingDeg: end.headingDeg, elevationM } : null;
    },
    helipad: (name) =>
      placeOf(rows.find(([code, pad]) => code === '102' && pad === name)?.slice(2, 5)),
    // A name may contain spaces, so all fields after the fifth are joined again: "1300 55.1 11.2
    // 90 gate jets Gate A 1" is the stand "Gate A 1", with its position and heading in fields 1 to
    // 3.
    stand: (name) =>
      placeOf(
        rows
          .find(([code, ...fields]) => code === '1300' && fields.slice(5).join(' ') === name)
          ?.slice(1, 4),
      ),
  };
}

/**
 * Rows of other kinds give nothing, so all rows can be passed through. In a water runway's row,
 * each end takes three fields (designator, latitude, longitude), which begin at 2 and 5 after the
 * row code.
 */
function waterRunwayEnds([code, ...fields]: string[]): RunwayEnd[] {
  if (code !== '101') return [];
  const [first, second] = [2, 5].map((start) => {
    const [designator, latitude, longitude] = fields.slice(start);
    const name = normalizeRunwayDesignator(designator) ?? '';
    return { name, latitude: Number(latitude), longitude: Number(longitude) };
  });
  return first && second ? runwayEndPair(first, second, { elevationFt: null, isSoft: false }) : [];
}
