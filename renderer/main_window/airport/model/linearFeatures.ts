/*
 * Turns laid paths into named features, one for each run of points with equal line and light
 * codes; pavement edges go through the same cutting, but only if some point has a code above zero.
 */
import type { AirportLinearFeature, NodePath, PathLineType } from '@common/airports/airportData';

/** Cuts painted lines and strings of lights where their codes change. */
export function parseLinearFeaturesFromPaths(
  name: string,
  paths: readonly NodePath[],
): AirportLinearFeature[] {
  return paths.flatMap((path) => cutByLineType(name, path));
}

/** The painted and lit edges of a pavement. */
export function extractPavementEdgeFeatures(
  name: string,
  paths: readonly NodePath[],
): AirportLinearFeature[] {
  // One such point is enough for all paths to be cut, unmarked runs included.
  const hasLines = paths.some(({ lineTypes }) =>
    lineTypes.some(({ lineType, lightType }) => lineType > 0 || lightType > 0),
  );
  return hasLines ? parseLinearFeaturesFromPaths(`${name} edge`, paths) : [];
}

function cutByLineType(name: string, { coordinates, lineTypes }: NodePath): AirportLinearFeature[] {
  const features: AirportLinearFeature[] = [];
  let runStart = 0;
  // Goes one past the end, where the missing next type closes the last run.
  for (let index = 1; index <= lineTypes.length; index++) {
    const run = lineTypes[runStart];
    const next = lineTypes[index];
    if (!run || (next && isSameLineType(run, next))) continue;
    // The run reaches to where the next one starts.
    const runCoordinates = coordinates.slice(runStart, index + 1);
    // An end node with codes of its own makes a run of one point, which draws nothing. Types A A B
    // give points 0 to 2 as A and no B.
    if (runCoordinates.length > 1) {
      features.push({
        name,
        painted_line_type: run.lineType,
        lighting_line_type: run.lightType,
        coordinates: runCoordinates,
      });
    }
    runStart = index;
  }
  return features;
}

const isSameLineType = (a: PathLineType, b: PathLineType): boolean =>
  a.lineType === b.lineType && a.lightType === b.lightType;
