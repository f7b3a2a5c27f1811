import { haversineMetres } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { create } from 'zustand';
import type { SnapTarget } from './contextMenuPoint';

export interface MeasureLine {
  points: Position[];
  /** What the first point snapped to. */
  snap: SnapTarget | null;
}

interface MeasureState {
  /** The finished line. */
  line: MeasureLine | null;
  /** The line that is being placed; its last point follows the pointer. */
  draft: MeasureLine | null;
  placing: boolean;

  start: (point: Position, snap: SnapTarget | null) => void;
  moveEnd: (point: Position) => void;
  /** Fixes the moving end and opens a new one. */
  addPoint: () => void;
  /** Answers whether there is a line: one of a single place is dropped. */
  finish: () => boolean;
  cancel: () => void;
  setPoint: (index: number, point: Position) => void;
  setSnap: (snap: SnapTarget | null) => void;
  /** A line keeps at least two points. */
  removePoint: (index: number) => void;
  clear: () => void;
}

const MEASURE_MIN_POINT_SPACING_M = 1;
const NOT_PLACING = { draft: null, placing: false };

export const useMeasureStore = create<MeasureState>()((set, get) => {
  const changeDraft = (edit: (points: Position[]) => Position[]) =>
    set((state) =>
      state.draft ? { draft: { ...state.draft, points: edit(state.draft.points) } } : state,
    );
  const changeLine = (edit: (line: MeasureLine) => MeasureLine) =>
    set((state) => (state.line ? { line: edit(state.line) } : state));

  return {
    line: null,
    draft: null,
    placing: false,

    start: (point, snap) => set({ draft: { points: [point, point], snap }, placing: true }),
    moveEnd: (point) => changeDraft((points) => [...points.slice(0, -1), point]),
    addPoint: () => changeDraft((points) => [...points, ...points.slice(-1)]),
    finish: () => {
      const { draft } = get();
      if (!draft) return false;
      const points = withoutRepeats(draft.points.slice(0, -1));
      const isLine = points.length >= 2;
      set(isLine ? { line: { points, snap: draft.snap }, ...NOT_PLACING } : NOT_PLACING);
      return isLine;
    },
    cancel: () => set(NOT_PLACING),

    setPoint: (index, point) =>
      changeLine((line) =>
        index in line.points ? { ...line, points: line.points.with(index, point) } : line,
      ),
    setSnap: (snap) => changeLine((line) => ({ ...line, snap })),
    removePoint: (index) =>
      changeLine((line) => {
        if (line.points.length <= 2 || !(index in line.points)) return line;
        const points = line.points.toSpliced(index, 1);
        return { points, snap: index === 0 ? null : line.snap };
      }),
    clear: () => set({ line: null, ...NOT_PLACING }),
  };
});

/** A double click leaves the same place several times. */
function withoutRepeats(points: Position[]): Position[] {
  const kept: Position[] = [];
  for (const point of points) {
    const last = kept.at(-1);
    if (!last || metresBetween(last, point) >= MEASURE_MIN_POINT_SPACING_M) kept.push(point);
  }
  return kept;
}

const metresBetween = (a: Position, b: Position) =>
  haversineMetres(a.latitude, a.longitude, b.latitude, b.longitude);
