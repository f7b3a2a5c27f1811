/*
 * Keeps the radar picture on the map up to date and plays it. A refresh puts the index into the
 * store; showFrame hears of each change there and has the layers show the chosen frame; the map
 * then asks for its tiles through the protocol, which takes them from a queue shared by all runs.
 * Frames are also fetched ahead, so that play steps only to those whose tiles are kept. Failures
 * are reported as they come, and retry asks again while the overlay counts as silent.
 */
import { isFollowMove } from '@app/map/aircraft/createFollowCamera';
import { whenStyleReady } from '@app/map/layers/styleReady';
import { useSilentOverlayStore } from '@app/stores/useSilentOverlayStore';
import { addProtocol, type Map as MapLibreMap } from 'maplibre-gl';
import { useWeatherRadarStore } from '../useWeatherRadarStore';
import { reportWeatherService } from '../weatherService';
import { createRadarLayers, RADAR_TILES } from './createRadarLayers';
import { createRadarTiles } from './createRadarTiles';
import { fetchRadarIndex, type RadarFrame, type RadarIndex } from './radarIndex';

const REFRESH_MS = 600_000;
/** A service that has failed is asked again sooner. */
const RETRY_MS = 60_000;
const STEP_MS = 500;
const PROTOCOL = 'rainviewer';

const tiles = createRadarTiles();
/** Whether the map lacks a part of the frame that was asked for last. */
let hasGaps = false;
addProtocol(PROTOCOL, async ({ url }, { signal }) => {
  // Replaces only the first match, which is the scheme, so a host with the same word in it is left
  // alone.
  const tile = tiles.get(url.replace(PROTOCOL, 'https'), signal);
  tile.catch(() => {
    // A tile that the map has given up may be turned down later by fetchAhead, which leaves no
    // gap.
    if (signal.aborted) return;
    hasGaps = true;
    reportWeatherService('weatherRadarEnabled', false);
  });
  return { data: await tile };
});

/** Shows what the weather radar saw last, and plays the hours before. Answers how to stop. */
export function runWeatherRadar(map: MapLibreMap): () => void {
  const running = new AbortController();
  const { signal } = running;
  const layers = createRadarLayers(map);
  let index: RadarIndex = { host: '', frames: [], latestIndex: 0 };
  let isIndexMissing = false;
  // The frame asked for last, so that other changes to the store don't load it again. Emptied to
  // have the same one shown anew.
  let shownUrl = '';
  let fetchedPaths: readonly string[] = [];
  let stopWaiting: (() => void) | undefined;

  const tileUrl = ({ path }: RadarFrame) => `${index.host}${path}/512/{z}/{x}/{y}/2/1_1.png`;

  async function refresh(): Promise<void> {
    const wasSilent = isSilent();
    const latest = await fetchRadarIndex(signal);
    if (signal.aborted) return;
    isIndexMissing = latest === null;
    if (!latest) {
      reportWeatherService('weatherRadarEnabled', false);
      return;
    }
    // What the map shows may have gaps.
    if (wasSilent) shownUrl = '';
    // Set before the store, whose change calls showFrame at once, and that looks the frame up
    // here.
    index = latest;
    useWeatherRadarStore.setState({
      frameTimes: latest.frames.map(({ time }) => time),
      frameIndex: latest.latestIndex,
    });
    fetchAhead();
  }

  function showFrame(): void {
    const frame = index.frames[useWeatherRadarStore.getState().frameIndex];
    if (!frame || tileUrl(frame) === shownUrl) return;
    const url = tileUrl(frame);
    // Noted before the store changes: setState calls showFrame again, which would otherwise go on
    // without end.
    shownUrl = url;
    hasGaps = false;
    useWeatherRadarStore.setState({ isLoading: true });
    stopWaiting?.();
    stopWaiting = whenStyleReady(map, () =>
      layers.show(url.replace('https', PROTOCOL), () => {
        if (!hasGaps && !isIndexMissing) reportWeatherService('weatherRadarEnabled', true);
        useWeatherRadarStore.setState({ isLoading: false });
      }),
    );
  }

  /** Asks anew for what failed, and leaves the pilot the frame that he stepped to. */
  function retry(): void {
    if (!isSilent()) return;
    if (isIndexMissing) {
      void refresh();
      return;
    }
    shownUrl = '';
    showFrame();
    fetchAhead();
  }

  // Has to give the very address that the protocol asks for, as tiles are kept by it: 6/33/21
  // takes the place of {z}/{x}/{y}.
  const addressesOf = (frame: RadarFrame, tilePaths: readonly string[]) =>
    tilePaths.map((path) => tileUrl(frame).replace('{z}/{x}/{y}', path));

  /** The latest first: they are played soonest. */
  const fetchAhead = () => {
    const tilePaths = tilesInView(map);
    fetchedPaths = tilePaths;
    tiles.fetchAhead(index.frames.toReversed().flatMap((frame) => addressesOf(frame, tilePaths)));
  };

  /** Goes on to the next frame that can be shown at once. */
  function play(): void {
    const { isPlaying, isLoading, frameIndex } = useWeatherRadarStore.getState();
    if (!isPlaying || isLoading || document.hidden) return;
    const tilePaths = tilesInView(map);
    const places = [...index.frames.keys()];
    // From place 3 of 5 it looks at 4, 0, 1 and 2 in turn. If none is ready, the frame stays and
    // the store says that play is waiting.
    const next = [...places.slice(frameIndex + 1), ...places.slice(0, frameIndex)].find((place) => {
      const frame = index.frames[place];
      return frame && addressesOf(frame, tilePaths).every(tiles.has);
    });
    useWeatherRadarStore.setState({
      frameIndex: next ?? frameIndex,
      isWaiting: next === undefined,
    });
  }

  void refresh();
  const refreshing = setInterval(refresh, REFRESH_MS);
  const retrying = setInterval(retry, RETRY_MS);
  window.addEventListener('online', refresh, { signal });
  const playing = setInterval(play, STEP_MS);
  const moves = map.on('moveend', (event) => {
    // While it follows an aircraft, the map comes to rest several times a second.
    const isElsewhere =
      !isFollowMove(event) || tilesInView(map).some((path) => !fetchedPaths.includes(path));
    if (isElsewhere) fetchAhead();
  });
  const stopWatching = useWeatherRadarStore.subscribe(showFrame);
  return () => {
    // Ends a refresh that is under way, and the listener for coming online.
    running.abort();
    clearInterval(refreshing);
    clearInterval(retrying);
    clearInterval(playing);
    moves.unsubscribe();
    // Comes before the store is reset, or showFrame would run for that change too.
    stopWatching();
    stopWaiting?.();
    // Drops what is queued ahead but not yet asked for. Tiles already kept stay for the next run.
    tiles.fetchAhead([]);
    layers.remove();
    reportWeatherService('weatherRadarEnabled', true);
    useWeatherRadarStore.setState(useWeatherRadarStore.getInitialState());
  };
}

const isSilent = (): boolean =>
  useSilentOverlayStore.getState().silentOverlays.includes('weatherRadarEnabled');

/**
 * Canonical places, so that a second copy of the world in view shares the tiles of the first.
 */
const tilesInView = (map: MapLibreMap): string[] =>
  map
    .coveringTiles({ ...RADAR_TILES, roundZoom: true })
    .map(({ canonical: { z, x, y } }) => `${z}/${x}/${y}`);
