import type { TransitionSpecification } from 'maplibre-gl';

/**
 * How every style of the map changes its colours. Ground over mountains is drawn only once for each
 * change, so with a fade it would stay as it was before. Nor may the sunlight, on its way past north,
 * swing around the whole earth.
 */
export const AT_ONCE: TransitionSpecification = { duration: 0, delay: 0 };
