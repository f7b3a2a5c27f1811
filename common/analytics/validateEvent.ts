import {
  ANALYTICS_EVENTS,
  type AnalyticsEventName,
  MAX_EVENT_COUNT,
  type PropertyKind,
} from './events';

interface AnalyticsEvent {
  event: AnalyticsEventName;
  properties: Record<string, unknown>;
}

type CheckedProperty = { valid: true; value: unknown } | { valid: false };

const CODE = /^[A-Z0-9]{2,7}$/;
const INVALID: CheckedProperty = { valid: false };

/**
 * The event with exactly the properties that the schema names, or null when one of them is not as it
 * must be: nothing else ever leaves the machine.
 */
export function validateAnalyticsEvent(name: unknown, properties: unknown): AnalyticsEvent | null {
  if (!isEventName(name)) return null;
  const kinds: Record<string, PropertyKind> = ANALYTICS_EVENTS[name];
  const given = new Map(Object.entries(properties ?? {}));
  const checked: Record<string, unknown> = {};
  for (const [key, kind] of Object.entries(kinds)) {
    const property = validateAnalyticsProperty(kind, given.get(key));
    if (!property.valid) return null;
    checked[key] = property.value;
  }
  return { event: name, properties: checked };
}

function validateAnalyticsProperty(kind: PropertyKind, value: unknown): CheckedProperty {
  if (value === undefined || value === null || (kind.kind === 'code' && value === '')) {
    return kind.optional ? { valid: true, value: null } : INVALID;
  }
  switch (kind.kind) {
    case 'enumeration':
      return kind.values.some((listed) => listed === value) ? { valid: true, value } : INVALID;
    case 'boolean':
      return typeof value === 'boolean' ? { valid: true, value } : INVALID;
    case 'count':
      return isCount(value) ? { valid: true, value } : INVALID;
    case 'code': {
      const code = typeof value === 'string' ? value.trim().toUpperCase() : '';
      return CODE.test(code) ? { valid: true, value: code } : INVALID;
    }
  }
}

/** Own names only: those that every object has, such as `toString`, are no events. */
const isEventName = (name: unknown): name is AnalyticsEventName =>
  typeof name === 'string' && Object.hasOwn(ANALYTICS_EVENTS, name);

const isCount = (value: unknown) =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) <= MAX_EVENT_COUNT;
