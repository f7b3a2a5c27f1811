/*
 * Maps the pilot's layer switches to the ids of the map layers they control. The ids are plain
 * strings that must equal those in the drawings, and the compiler does not notice a difference. It
 * does check the group names, which must be keys of LayerVisibility, though a key may go without a
 * group. The airport-ground fill is in no group here, so the boundaries switch covers just the
 * dashed line.
 */
import type { LayerVisibility } from '@app/map/layerVisibility';

/**
 * Puts each light layer next to its core: an id x gives x and x-core. The glow layer of the
 * taxiway lights is listed outside this call, since it is named without a core.
 */
const withCores = (...lightLayerIds: string[]): string[] =>
  lightLayerIds.flatMap((id) => [id, `${id}-core`]);

/** The layers that each of the pilot's switches shows and hides. The others always show. */
export const AIRPORT_LAYER_GROUPS: Readonly<Record<string, readonly string[]>> = {
  runways: [
    'airport-runways',
    'airport-runway-shoulders',
    'airport-runway-overruns',
    'airport-runway-overruns-hatch',
    'airport-runway-centerlines',
    'airport-runway-labels',
  ],
  runwayMarkings: [
    'airport-runway-markings',
    'airport-runway-numbers',
    'airport-runway-threshold-bars',
    'airport-runway-aiming-points',
    'airport-runway-tdz-marks',
    'airport-runway-dthr-lines',
  ],
  runwayLights: [
    ...withCores(
      'airport-runway-edge-lights',
      'airport-runway-threshold-lights',
      'airport-runway-centerline-lights',
      'airport-runway-end-lights',
      'airport-runway-tdz-lights',
      'airport-runway-reil-lights',
      'airport-taxiway-lights',
    ),
    'airport-taxiway-light-glow',
  ],
  approachLights: ['airport-approach-lights'],
  linearFeatures: [
    'airport-linear-features',
    'airport-linear-features-border',
    'airport-linear-features-centerline',
    'airport-linear-features-centerline-border',
  ],
  gates: ['airport-gates', 'airport-gates-ring', 'airport-gates-helipad-bg', 'airport-gate-labels'],
  windsocks: ['airport-windsocks', 'airport-windsock-labels'],
  boundaries: ['airport-boundaries'],
  pavements: ['airport-pavements', 'airport-pavements-rim'],
  routingNetwork: [
    'airport-routing-edges',
    'airport-routing-truck-edges',
    'airport-routing-arrows',
    'airport-routing-nodes',
  ],
} satisfies Partial<Record<keyof LayerVisibility, readonly string[]>>;
