const LEAST_PX = 4096;

/** How large the graphics card lets the map's canvas become, in pixels. */
export function maxCanvasSize(): [width: number, height: number] {
  const gl = document.createElement('canvas').getContext('webgl2');
  const largest: unknown = gl?.getParameter(gl.MAX_TEXTURE_SIZE);
  gl?.getExtension('WEBGL_lose_context')?.loseContext();
  const size = typeof largest === 'number' ? Math.max(largest, LEAST_PX) : LEAST_PX;
  return [size, size];
}
