/** How far from an outline the map's shader reads, and the value that it takes for the outline. */
const REACH_PX = 8;
const OUTLINE = 0.75;

type Picture = Pick<ImageData, 'width' | 'height' | 'data'>;

/**
 * The picture as distances from its outline. Drawn from these an icon takes any colour, and keeps its
 * edges at every size.
 */
export function distanceField({ width, height, data }: Picture): Picture {
  const coverage = Float64Array.from(
    { length: width * height },
    (_, i) => (data[4 * i + 3] ?? 0) / 255,
  );
  const toShape = distancesTo(coverage, width);
  const toGround = distancesTo(
    coverage.map((share) => 1 - share),
    width,
  );
  const field = new Uint8ClampedArray(data.length);
  for (const i of coverage.keys()) {
    const distance = (toShape[i] ?? 0) - (toGround[i] ?? 0);
    field[4 * i + 3] = 255 * (OUTLINE - distance / REACH_PX);
  }
  return { width, height, data: field };
}

/** From each pixel to where the covered area begins; a pixel covered by half lies on its edge. */
function distancesTo(coverage: Float64Array, width: number): Float64Array {
  const squares = coverage.map((share) =>
    share === 0 ? REACH_PX ** 2 * 2 : Math.max(0, 0.5 - share) ** 2,
  );
  return nearest(nearest(squares, width, 1), width, width).map(Math.sqrt);
}

/** The smallest of each pixel's neighbours along a row (step 1) or a column (step = width). */
function nearest(squares: Float64Array, width: number, step: number): Float64Array {
  return squares.map((own, i) => {
    const along = step === 1 ? i % width : Math.floor(i / width);
    const length = step === 1 ? width : squares.length / width;
    let least = own;
    for (let d = Math.max(-REACH_PX, -along); d <= Math.min(REACH_PX, length - 1 - along); d++) {
      least = Math.min(least, (squares[i + d * step] ?? 0) + d * d);
    }
    return least;
  });
}
