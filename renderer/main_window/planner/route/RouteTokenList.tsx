/*
 * Lists words of the route under a heading, each with a way to remove it. Removal looks the word
 * up again in the text that the store holds at that moment, since the text may have changed after
 * the tokens were made.
 */
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { RouteTokenIssue } from './RouteTokenIssue';
import { findTokenWord, type PlacedToken } from './summarizeRouteTokens';

interface RouteTokenListProps {
  label: string;
  tokens: PlacedToken[];
}

/** Words of the route that deserve a look. */
export function RouteTokenList({ label, tokens }: RouteTokenListProps) {
  if (tokens.length === 0) return null;
  // Keys are positions, because the same word can occur twice in a route.
  return (
    <div>
      <h4 className="text-xs font-medium">{label}</h4>
      <ul aria-label={label}>
        {tokens.map((placed) => (
          <RouteTokenIssue
            key={placed.position}
            token={placed.token}
            onRemove={() => removeWord(placed)}
          />
        ))}
      </ul>
    </div>
  );
}

function removeWord(placed: PlacedToken): void {
  const { routeText, departure, removeRouteToken } = usePlanBuilderStore.getState();
  const place = findTokenWord(routeText, placed, departure?.icao);
  // Null means that the word was not found, and then the text stays as it is.
  if (place !== null) removeRouteToken(place);
}
