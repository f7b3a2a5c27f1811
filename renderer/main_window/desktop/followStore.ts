import type { StoreApi } from 'zustand';
import { shallow } from 'zustand/shallow';

/** Calls the listener with a part of a store now and whenever it differs. Answers how to end that. */
export function followStore<State, Part>(
  store: Pick<StoreApi<State>, 'getState' | 'subscribe'>,
  select: (state: State) => Part,
  listener: (part: Part) => void,
): () => void {
  let known = select(store.getState());
  listener(known);
  return store.subscribe((state) => {
    const part = select(state);
    if (shallow(part, known)) return;
    known = part;
    listener(part);
  });
}
