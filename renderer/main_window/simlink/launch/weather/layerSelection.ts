/** The layer that the pilot works on. */
export type LayerSelection = { kind: 'cloud' | 'wind'; index: number } | null;
