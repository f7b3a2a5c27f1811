/*
 * Keeps the choices for sky, lights, ground weather and the colours and size of aircraft. A value
 * outside its list falls back on its own, without touching the others. The upgrades depend on
 * their order, because an old colour has to survive one step to be renamed by the next.
 */
import { z } from 'zod';
import type { StoredRecord } from '../persistence';
import { settingsSlice, without } from '../settingsSlice';
import { storedRecord } from '../storedValues';
import { DEFAULT_OWNSHIP_LOOK, isOwnshipColor } from './ownshipStyle';

const schema = storedRecord({
  approachLightAnimation: z.boolean().catch(true),
  dynamicSky: z.boolean().catch(true),
  cityLights: z.boolean().catch(true),
  followSimTime: z.boolean().catch(true),
  groundWeather: z.boolean().catch(true),
  airfieldLights: z.enum(['auto', 'on', 'off']).catch('on'),
  ownshipSize: z.enum(['small', 'medium', 'large']).catch(DEFAULT_OWNSHIP_LOOK.size),
  ownshipColor: z.enum(['white', 'magenta', 'red']).catch(DEFAULT_OWNSHIP_LOOK.color),
  ownshipAltitudeCues: z.boolean().catch(DEFAULT_OWNSHIP_LOOK.altitudeCues),
  networkTrafficColor: z.enum(['network', 'green', 'blue']).catch('network'),
});

export type GraphicsSettings = z.infer<typeof schema>;

const DEFAULTS = schema.parse({});

/**
 * Lets 'orange' pass although the schema no longer takes it: the step below 41 turns it into
 * 'red'. Dropped here, it would end up as the default colour instead.
 */
function dropUnknownColor(graphics: StoredRecord): StoredRecord {
  const isKnown = isOwnshipColor(graphics.ownshipColor) || graphics.ownshipColor === 'orange';
  return isKnown ? graphics : { ...graphics, ownshipColor: DEFAULTS.ownshipColor };
}

export const graphicsSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 16, change: () => DEFAULTS },
    { below: 24, change: (graphics) => without(graphics, 'taxiwayLightGlow') },
    { below: 35, change: (graphics) => without(graphics, 'surfaceDetail') },
    { below: 39, change: dropUnknownColor },
    {
      below: 41,
      change: (graphics) =>
        graphics.ownshipColor === 'orange' ? { ...graphics, ownshipColor: 'red' } : graphics,
    },
    {
      below: 46,
      // The traffic colour stands after the stored values, so it becomes 'network' even where the
      // record had another; the other fields only have their gaps filled.
      change: (graphics) => ({ ...DEFAULTS, ...graphics, networkTrafficColor: 'network' }),
    },
  ],
  actions: (change) => ({ updateGraphicsSettings: change }),
});
