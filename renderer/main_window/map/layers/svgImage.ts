export const svgAddress = (svg: string) =>
  `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;

/** The picture that an SVG text draws, this many times as large as it says. */
export async function loadSvgImage(svg: string, scale: number): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = svgAddress(svg);
  await image.decode();
  image.width = image.naturalWidth * scale;
  image.height = image.naturalHeight * scale;
  return image;
}
