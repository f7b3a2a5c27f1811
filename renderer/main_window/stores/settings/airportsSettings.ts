/*
 * Keeps the starred airports and the home airport as one slice of the settings. Toggling, removing
 * and setting the home put codes in upper case first, while `updateAirportsSettings` is the bare
 * change and does not. Records from below version 22 are replaced by the defaults.
 */
import { z } from 'zod';
import { settingsSlice } from '../settingsSlice';
import { storedList, storedRecord } from '../storedValues';

const schema = storedRecord({
  /** Upper case, in the order in which they were starred. */
  favoriteIcaos: storedList(z.string()),
  homeIcao: z.string().nullable().catch(null),
  autoNavigateHomeOnStart: z.boolean().catch(true),
});

export const airportsSettings = settingsSlice({
  schema,
  upgrades: [{ below: 22, change: () => schema.parse({}) }],
  actions: (change) => ({
    updateAirportsSettings: change,
    toggleFavoriteAirport: (icao: string) =>
      change(({ favoriteIcaos }) => {
        const code = icao.toUpperCase();
        const others = favoriteIcaos.filter((favorite) => favorite !== code);
        // A shorter list means the code was in it: 'eddf' against ['EDDF'] leaves 0 of 1 and is
        // unstarred.
        const wasFavorite = others.length < favoriteIcaos.length;
        return { favoriteIcaos: wasFavorite ? others : [...others, code] };
      }),
    removeFavoriteAirport: (icao: string) =>
      change(({ favoriteIcaos }) => {
        const code = icao.toUpperCase();
        if (!favoriteIcaos.includes(code)) return {};
        return { favoriteIcaos: favoriteIcaos.filter((favorite) => favorite !== code) };
      }),
    // `||` also turns an empty text into null.
    setHomeAirport: (icao: string | null) => change({ homeIcao: icao?.toUpperCase() || null }),
  }),
});
