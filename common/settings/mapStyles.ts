/** The services that the map's pictures come from. */
export const MAP_SERVICES = {
  openFreeMap: 'https://tiles.openfreemap.org',
  carto: 'https://basemaps.cartocdn.com',
  esri: 'https://server.arcgisonline.com',
  /** Elevations as pictures, in the terrarium encoding. */
  terrain: 'https://tiles.mapterhorn.com',
  /** Names the pictures of the weather radar, and the server that has them. */
  weatherRadar: 'https://api.rainviewer.com',
  /** What the satellites over America and the Pacific see. */
  nasaImagery: 'https://gibs.earthdata.nasa.gov',
  /** What the satellite over Europe and Africa sees. */
  eumetsatImagery: 'https://view.eumetsat.int',
} as const;

/** The base maps that the settings offer, the default one first. */
export const MAP_STYLE_PRESETS = [
  { id: 'carto-dark', name: 'Dark', url: `${MAP_SERVICES.openFreeMap}/styles/dark` },
  { id: 'ofm-liberty', name: 'Light + 3D', url: `${MAP_SERVICES.openFreeMap}/styles/liberty` },
  { id: 'carto-positron', name: 'Light', url: `${MAP_SERVICES.openFreeMap}/styles/positron` },
  {
    id: 'esri-satellite',
    name: 'Satellite',
    url: `${MAP_SERVICES.esri}/ArcGIS/rest/services/World_Imagery/MapServer/tile/{z}/{y}/{x}`,
  },
] as const;

export type MapStylePresetId = (typeof MAP_STYLE_PRESETS)[number]['id'];

export const DEFAULT_MAP_STYLE_URL: string = MAP_STYLE_PRESETS[0].url;
