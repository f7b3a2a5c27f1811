import { rendererLogger } from '@app/logging/rendererLogger';
import type { LoadedPlan, PlanDraft, SharedPlanSnapshot } from '@common/plan/sharedPlan';
import { hashKey } from '@tanstack/react-query';

/** One side of the shared plan, as the store that holds it offers it. */
export interface SharedStateAdapter<Value extends object> {
  read: () => Value;
  apply: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

interface SharedStateSyncInput {
  /** By which this page knows its own snapshots again. */
  origin: string;
  /** Under which the page sent them before it was loaded anew. */
  formerOrigin?: string | null;
  map: SharedStateAdapter<LoadedPlan>;
  draft: SharedStateAdapter<PlanDraft>;
  api: {
    get: () => Promise<SharedPlanSnapshot | null>;
    /** With the time since the pilot made the plan: what a page works out for it is no newer. */
    set: (snapshot: SharedPlanSnapshot, ageMs: number) => void;
    onChanged: (listener: (snapshot: SharedPlanSnapshot) => void) => () => void;
  };
  /** Whether somebody has just touched this page. */
  isInUse: () => boolean;
  /** Whether the page has worked out the plan as it stands. */
  isAtRest: () => boolean;
  /** Counts what the pilot does with the plan, not what the planner works out for it. */
  edits: () => number;
}

const DEBOUNCE_MS = 200;

/**
 * Keeps two stores the same on every page. The back end numbers what the pages send, and a page takes
 * over whatever is newer than what it last saw. Of two plans that cross on their way, be it for as
 * long as the network stalls, the one that was made last stays: the back end passes over a plan whose
 * page has not seen the latest, and that page sends it again with its age.
 */
export function createSharedStateSync({
  origin,
  formerOrigin,
  map,
  draft,
  api,
  isInUse,
  isAtRest,
  edits,
}: SharedStateSyncInput) {
  const read = () => ({ map: map.read(), draft: draft.read() });
  let known = read();
  /** What `edits` was when the draft was last sent or taken over. */
  let knownEdits = edits();
  let seenRevision = 0;
  /** The last one that this page has sent, until it comes back with its number. */
  let underWay: { plan: typeof known; isSentAgain?: true } | null = null;
  /** When the pilot made the plan, be it elsewhere. */
  let madeAt = Date.now();
  let count = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let subscriptions: (() => void)[] = [];
  let isStopped = true;

  const publish = () => {
    clearTimeout(timer);
    known = read();
    knownEdits = edits();
    const hasCrossed = underWay?.isSentAgain;
    underWay = { plan: known };
    count += 1;
    if (hasCrossed) void sendAgain(underWay);
    else send(known, seenRevision);
  };

  /** Without a revision, its age alone counts. The clock can be set back. */
  const send = (plan: typeof known, revision: number) =>
    api.set({ revision, count, origin, ...plan }, Math.max(0, Date.now() - madeAt));

  /** A page that nobody uses must not get in the way of a pilot elsewhere with half of a plan. */
  const publishSoon = () => {
    timer = setTimeout(() => (isInUse() || isAtRest() ? publish() : publishSoon()), DEBOUNCE_MS);
  };

  const handleLocalChange = () => {
    if (edits() !== knownEdits) madeAt = Date.now();
    // Also when there is nothing to send: half of a plan that is taken over looks like an edit.
    clearTimeout(timer);
    const now = read();
    if (isStopped || isSamePlan(now, known)) return;
    publishSoon();
  };

  const adopt = (snapshot: SharedPlanSnapshot) => {
    const { map: mapPlan, draft: draftPlan } = snapshot;
    seenRevision = snapshot.revision;
    // What the pilot has typed here since then stays, and is sent. So does what a page has kept that
    // is loaded anew: it had sent no more. A tablet that slept meanwhile has nothing to say.
    const isFormer = snapshot.origin === formerOrigin;
    const isEdited = isInUse() && edits() !== knownEdits && !isSame(known.draft, draft.read());
    const isDraftNew = !isFormer && !isEdited && !isSame(known.draft, draftPlan);
    // Known before it is applied, so that the stores' own changes are not sent back.
    known = { map: mapPlan, draft: draftPlan };
    if (!isSame(map.read(), mapPlan)) map.apply(mapPlan);
    if (isDraftNew && !isSame(draft.read(), draftPlan)) draft.apply(draftPlan);
    if (!isEdited) knownEdits = edits();
    handleLocalChange();
  };

  const receive = (snapshot: SharedPlanSnapshot) => {
    if (snapshot.revision <= seenRevision) return;
    if (!underWay) {
      adopt(snapshot);
      return;
    }
    seenRevision = snapshot.revision;
    if (snapshot.origin !== origin) void sendAgain(underWay);
    else if (isSamePlan(underWay.plan, snapshot)) underWay = null;
  };

  /** What the others have sent until it is back stays off the page: the pilot may be typing there. */
  const sendAgain = async (sent: NonNullable<typeof underWay>) => {
    if (sent.isSentAgain) return;
    sent.isSentAgain = true;
    send(sent.plan, 0);
    await api.get().catch(() => null);
    // All that was sent before this answer has come: another plan was made later.
    if (underWay === sent && !isStopped) void resync();
  };

  /** Also takes back a plan of this page's own: later ones may have been lost on the way. */
  const resync = async () => {
    seenRevision = 0;
    underWay = null;
    try {
      const snapshot = await api.get();
      if (isStopped) return;
      if (!snapshot) publish();
      else receive(snapshot);
    } catch (error) {
      rendererLogger.flight.warn('Could not read the shared flight plan', error);
    }
  };

  return {
    resync,
    /** For a page that ends: the next one begins with what was sent. */
    flush: () => {
      if (!isStopped && !isSamePlan(read(), known)) publish();
    },
    start: async () => {
      isStopped = false;
      subscriptions = [api.onChanged(receive)];
      await resync();
      if (isStopped) return;
      subscriptions.push(map.subscribe(handleLocalChange), draft.subscribe(handleLocalChange));
    },
    stop: () => {
      isStopped = true;
      clearTimeout(timer);
      for (const unsubscribe of subscriptions) unsubscribe();
      subscriptions = [];
    },
  };
}

type SharedPlan = Pick<SharedPlanSnapshot, 'map' | 'draft'>;

const isSamePlan = (one: SharedPlan, other: SharedPlan): boolean =>
  isSame(one.map, other.map) && isSame(one.draft, other.draft);

/** The same fields, each with the same content, in whatever order a page or the back end put it. */
function isSame(one: object, other: object): boolean {
  const fields = Object.entries(one);
  const others = new Map(Object.entries(other));
  return (
    fields.length === others.size &&
    fields.every(
      ([name, value]) =>
        others.has(name) &&
        (others.get(name) === value || hashKey([others.get(name)]) === hashKey([value])),
    )
  );
}
