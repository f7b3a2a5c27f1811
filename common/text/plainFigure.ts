/** Groups of three after one mark, and decimals after the other. */
const GROUPED = /^[+-]?[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*((?!\1)[.,]\d*)?$/;

/**
 * A figure as programs write it: without marks between its groups, and with a decimal point. Where it has
 * only one mark, that may be either: "5.200" is five thousand in German, and little more than five in
 * English. So the mark between groups is the one of whoever wrote it.
 */
export function plainFigure(text: string, groupMark: string): string {
  // Japanese keyboards write figures as wide as letters, and the Swiss put apostrophes between groups.
  const figures = text.normalize('NFKC').replaceAll(/[\s'’]/g, '');
  const [, mark = '', moreGroups, decimals] = GROUPED.exec(figures) ?? [];
  const isGrouped = mark === groupMark || moreGroups || decimals;
  return (isGrouped ? figures.replaceAll(mark, '') : figures).replace(',', '.');
}
