/*
 * Draws a random sky of points as a custom WebGL layer of the map. When the map adds the layer,
 * the shaders are linked and the stars are written once to a buffer on the graphics card. Each
 * frame after that only passes the map's matrix and the point size and draws the same buffer
 * again. When the layer is removed, its program, vertex array and buffer are deleted.
 */
import { placeLayer } from '@app/map/layers/placeLayer';
import type { CustomLayerInterface, Map as MapLibreMap } from 'maplibre-gl';

export const STAR_SKY_LAYER_ID = 'star-sky';

const STAR_COUNT = 3000;
const STAR_SIZE_PX = 1.5;
/** Direction and brightness. */
const VALUES_PER_STAR = 4;

/**
 * The version must be the very first thing in the source, so no line break may come before it. A w
 * of 0 cancels the shift in the matrix and leaves its turn.
 */
const VERTEX_SHADER = `#version 300 es
uniform mat4 u_matrix;
uniform float u_size;
in vec4 a_star;
out float v_brightness;
void main() {
  // Infinitely far away: turns with the globe, but never comes nearer.
  gl_Position = u_matrix * vec4(a_star.xyz, 0.0);
  gl_Position.z = 0.0;
  gl_PointSize = u_size;
  v_brightness = a_star.w;
}`;

/**
 * Makes a round dot of the square point: full up to 0.3 from the centre, half at 0.4, nothing from
 * 0.5. Colour and alpha get the same value, which is white with premultiplied alpha.
 */
const FRAGMENT_SHADER = `#version 300 es
precision mediump float;
in float v_brightness;
out vec4 color;
void main() {
  float edge = 1.0 - smoothstep(0.3, 0.5, length(gl_PointCoord - 0.5));
  color = vec4(v_brightness * edge);
}`;

/** Puts the stars behind everything else on the map. */
export function addStarSkyLayer(map: MapLibreMap): void {
  placeLayer(map, createStarSky());
}

function createStarSky(): CustomLayerInterface {
  let stars: Stars | null = null;
  return {
    id: STAR_SKY_LAYER_ID,
    type: 'custom',
    renderingMode: '3d',
    onAdd(_map, gl) {
      stars = createStars(gl);
    },
    onRemove() {
      stars?.remove();
    },
    render(_gl, { defaultProjectionData }) {
      stars?.draw(defaultProjectionData.mainMatrix);
    },
  };
}

interface Stars {
  draw: (matrix: Iterable<number>) => void;
  remove: () => void;
}

function createStars(gl: WebGL2RenderingContext): Stars {
  const program = linkProgram(gl);
  const matrixPlace = gl.getUniformLocation(program, 'u_matrix');
  const sizePlace = gl.getUniformLocation(program, 'u_size');
  const starPlace = gl.getAttribLocation(program, 'a_star');
  const vertices = gl.createVertexArray();
  const buffer = gl.createBuffer();
  // The vertex array records the buffer and the layout of a_star, so draw needs to bind nothing
  // else. It is released at the end so that later calls on this shared context don't change it.
  gl.bindVertexArray(vertices);
  gl.bindBuffer(gl.ARRAY_BUFFER, buffer);
  gl.bufferData(gl.ARRAY_BUFFER, starValues(), gl.STATIC_DRAW);
  gl.enableVertexAttribArray(starPlace);
  gl.vertexAttribPointer(starPlace, VALUES_PER_STAR, gl.FLOAT, false, 0, 0);
  gl.bindVertexArray(null);

  return {
    draw(matrix) {
      // biome-ignore lint/correctness/useHookAtTopLevel: WebGL's own word, not a hook.
      gl.useProgram(program);
      // Uniforms go to the program in use, so useProgram has to come first.
      gl.uniformMatrix4fv(matrixPlace, false, matrix);
      gl.uniform1f(sizePlace, STAR_SIZE_PX * devicePixelRatio);
      // With the test off, no depth is written either, so the stars can't hide what is drawn after
      // them.
      gl.disable(gl.DEPTH_TEST);
      gl.bindVertexArray(vertices);
      gl.drawArrays(gl.POINTS, 0, STAR_COUNT);
      gl.bindVertexArray(null);
    },
    remove() {
      gl.deleteProgram(program);
      gl.deleteVertexArray(vertices);
      gl.deleteBuffer(buffer);
    },
  };
}

/** Evenly over the sky, and most of them faint. */
function starValues(): Float32Array {
  const values = new Float32Array(STAR_COUNT * VALUES_PER_STAR);
  for (let star = 0; star < STAR_COUNT; star += 1) {
    // Equal steps of height cut equal areas from a sphere, so an even random height doesn't crowd
    // the poles. At height 0.6 the circle has radius 0.8.
    const height = Math.random() * 2 - 1;
    const angle = Math.random() * 2 * Math.PI;
    const radius = Math.sqrt(1 - height * height);
    // The cube pushes most values down: a random 0.5 gives 0.15 + 0.85 × 0.125, about 0.26, so
    // half the stars are fainter than that.
    const brightness = 0.15 + 0.85 * Math.random() ** 3;
    values.set(
      [radius * Math.cos(angle), height, radius * Math.sin(angle), brightness],
      star * VALUES_PER_STAR,
    );
  }
  return values;
}

function linkProgram(gl: WebGL2RenderingContext): WebGLProgram {
  const program = gl.createProgram();
  for (const [type, source] of [
    [gl.VERTEX_SHADER, VERTEX_SHADER],
    [gl.FRAGMENT_SHADER, FRAGMENT_SHADER],
  ] as const) {
    const shader = gl.createShader(type);
    if (!shader) continue; // The context is lost, and the map with it.
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
    // An attached shader is only marked here, and goes when the program is deleted.
    gl.deleteShader(shader);
  }
  gl.linkProgram(program);
  return program;
}
