/*
 * Rewrites the text fields of the map's symbol layers so that they ask for names in the
 * interface's language first. `localiseTextField` sorts a field by its form (token, expression or
 * stops) and hands it on, calling itself for the values within stops. Unchanged input comes back
 * as the same object at each level, and `localiseLabels` relies on this to touch only the layers
 * that need it.
 */
import type { ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';

const MAP_LANGUAGES = ['en', 'de', 'es', 'fr', 'it', 'pt', 'ru', 'pl', 'ja', 'zh'];

/** The code under which base maps keep names in the interface's language, if they do. */
export function labelLanguageCode(language: string): string | null {
  // Only the part before the first hyphen counts: de-AT gives de.
  const [code = ''] = language.toLowerCase().split('-');
  const spoken = code === 'pirate' ? 'en' : code;
  return MAP_LANGUAGES.includes(spoken) ? spoken : null;
}

/** Shows the base map's names in the interface's language, where the map has them. */
export function localiseLabels(map: MapLibreMap, language: string): void {
  const code = labelLanguageCode(language);
  if (code === null) return;
  for (const layer of map.getStyle().layers) {
    const field = layer.type === 'symbol' ? layer.layout?.['text-field'] : undefined;
    if (field === undefined) continue;
    const localised = localiseTextField(field, code);
    if (localised !== field) {
      map.setLayoutProperty(layer.id, 'text-field', localised as ExpressionSpecification);
    }
  }
}

/** Replaces English names, and names in an earlier language. Answers the field itself without any. */
export function localiseTextField(field: unknown, code: string): unknown {
  // The whole field must be the token; a text that merely contains it, such as one with a road
  // number beside the name, stays as it is.
  if (field === '{name_en}' || field === '{name:en}') return localisedNameExpression(code);
  if (Array.isArray(field)) return localiseExpression(field, code);
  if (hasStops(field)) return localiseStops(field, code);
  return field;
}

function localisedNameExpression(code: string): unknown[] {
  // The first value that isn't null is shown, so a place without a name in the wanted language
  // falls back to Latin script, then English, then its plain name.
  return [
    'coalesce',
    ['get', `name:${code}`],
    ['get', 'name:latin'],
    ['get', 'name_en'],
    ['get', 'name'],
  ];
}

function localiseExpression(expression: unknown[], code: string): unknown[] {
  const [operator, operand] = expression;
  const isEnglishName = operator === 'get' && (operand === 'name_en' || operand === 'name:en');
  // Recognises what `localisedNameExpression` wrote earlier, so a second change of language
  // replaces it whole. Going into its parts instead would nest a new expression in place of its
  // English name.
  const isLocalisedName = operator === 'coalesce' && readsLocalName(operand);
  if (isEnglishName || isLocalisedName) return localisedNameExpression(code);
  const parts = expression.map((part) =>
    Array.isArray(part) ? localiseExpression(part, code) : part,
  );
  // `map` has built a new array in any case; the original is returned unless some part really
  // differs.
  return parts.some((part, index) => part !== expression[index]) ? parts : expression;
}

function readsLocalName(expression: unknown): boolean {
  if (!Array.isArray(expression) || expression[0] !== 'get') return false;
  const property = String(expression[1]);
  // Latin and nonlatin name a script, not a language, so a `coalesce` that begins with one of them
  // isn't taken for a localised name.
  return property.startsWith('name:') && !['name:latin', 'name:nonlatin'].includes(property);
}

type Stops = { stops: [zoom: number, value: unknown][] };

/** An old way of writing values by zoom. */
function hasStops(field: unknown): field is Stops {
  return (
    typeof field === 'object' && field !== null && 'stops' in field && Array.isArray(field.stops)
  );
}

function localiseStops(field: Stops, code: string): unknown {
  const stops = field.stops.map(([zoom, value]) => [zoom, localiseTextField(value, code)] as const);
  // Also true of an empty list of stops, which is therefore returned untouched.
  if (stops.every(([, value], index) => value === field.stops[index]?.[1])) return field;
  const [first, ...later] = stops;
  // A step expression takes its first value without a zoom, so the first stop's zoom is dropped:
  // stops at 3 and 8 give the first value below 8 and the second from 8 on. `flat` opens one level
  // only, which keeps expressions among the values whole.
  return ['step', ['zoom'], first?.[1], ...later.flat()];
}
