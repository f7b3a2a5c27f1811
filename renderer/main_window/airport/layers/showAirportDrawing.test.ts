/*
 * Follows one drawing through its life on a test map: placed, given new data, and removed twice.
 */
import { createTestMap } from '@app/map/testMap';
import { describe, expect, it } from 'vitest';
import { parseAirport } from '../model/airportParser';
import { drawRunways } from './runways';
import { removeAirportDrawing, showAirportDrawing } from './showAirportDrawing';

/**
 * With a water runway alone, overruns, shoulders and centre lines have no features, which is why
 * the expected order holds a single airport layer.
 */
const seaplaneBase = (name: string) => drawRunways(parseAirport(`101 49 1 ${name} 0 0 S 1 0`).data);

describe('a drawing on the map', () => {
  it('lies below what moves, shows new data in place, and goes without a trace', () => {
    const { map, layers, sources } = createTestMap('land', 'sim-traffic', 'network-labels');
    showAirportDrawing(map, seaplaneBase('N'));
    const order = ['land', 'airport-runways', 'sim-traffic', 'network-labels'];
    expect(layers).toEqual(order);

    const drawing = seaplaneBase('X');
    showAirportDrawing(map, drawing);
    expect(layers).toEqual(order);
    // Compared by identity: the source must hold the very data of the second drawing.
    expect(sources.get('airport-runways')?.data).toBe(drawing.sources['airport-runways']);

    removeAirportDrawing(map, drawing);
    // Removing what is already gone must neither fail nor take other layers along.
    removeAirportDrawing(map, drawing);
    expect(layers).toEqual(['land', 'sim-traffic', 'network-labels']);
    expect(sources.size).toBe(0);
  });
});
