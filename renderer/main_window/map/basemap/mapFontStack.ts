import interRegular from '@fontsource/inter/files/inter-latin-400-normal.woff2?url';
import interSemibold from '@fontsource/inter/files/inter-latin-600-normal.woff2?url';
import interBold from '@fontsource/inter/files/inter-latin-700-normal.woff2?url';
import type { StyleSpecification } from 'maplibre-gl';

export type LabelWeight = 'bold' | 'semibold' | 'regular';

const FONT_OF_WEIGHT: Record<LabelWeight, string> = {
  bold: 'Corvane Bold',
  semibold: 'Corvane Semibold',
  regular: 'Corvane Regular',
};

/**
 * The program's own fonts, for every style that the map gets: its labels look alike on all base
 * maps, and need none of them to be there.
 */
export const MAP_FONT_FACES: StyleSpecification['font-faces'] = {
  [FONT_OF_WEIGHT.bold]: interBold,
  [FONT_OF_WEIGHT.semibold]: interSemibold,
  [FONT_OF_WEIGHT.regular]: interRegular,
};

/** The `text-font` of the program's own labels. */
export function mapFontStack(weight: LabelWeight): string[] {
  return [FONT_OF_WEIGHT[weight]];
}
