import type { ExpressionSpecification } from 'maplibre-gl';

/** A style value by a feature's code; the fallback serves every code without an entry. */
export const matchExpression = (
  property: string,
  values: readonly (readonly [code: number, value: string | number])[],
  fallback: string | number,
) => ['match', ['get', property], ...values.flat(), fallback] as unknown as ExpressionSpecification;
