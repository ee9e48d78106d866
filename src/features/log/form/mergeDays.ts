import { BLEEDING, BLOOD_PRESSURE } from './dayFields';
import { isSame, serialize, type LogFormValue } from './logFormValue';

/** What two sides have made of the same thing. */
interface Versions<Value> {
  base: Value;
  mine: Value;
  theirs: Value;
}

/**
 * One day out of two: what only one side has changed is taken from that side, lists entry by entry. Where both have
 * changed the same, mine holds.
 */
export function mergeDays(versions: Versions<LogFormValue>): LogFormValue {
  const { base, mine, theirs } = versions;
  const whole = (names: readonly (keyof LogFormValue)[]) => {
    const side = names.every((name) => isSame(mine[name], base[name])) ? theirs : mine;
    return Object.fromEntries(names.map((name) => [name, side[name]]));
  };
  const bothBled = [mine, theirs].every((day) => day.bleedingIntensity !== null || day.isPeriodStart);
  return {
    ...(merge(versions) as LogFormValue),
    ...(!bothBled && whole(BLEEDING)), // or one side's "no bleeding" would stand beside the other's flow
    ...whole(BLOOD_PRESSURE),
  };
}

function merge({ base, mine, theirs }: Versions<unknown>): unknown {
  if (isSame(mine, base)) return theirs;
  const before = partsOf(base);
  const hers = partsOf(mine);
  const others = partsOf(theirs);
  if (!before || !hers || !others) return mine;

  const merged = new Map(hers);
  for (const key of new Set([...before.keys(), ...others.keys()])) {
    const part = merge({ base: before.get(key), mine: hers.get(key), theirs: others.get(key) });
    if (part === undefined) merged.delete(key);
    else merged.set(key, part);
  }
  if (mine instanceof Map) return merged;
  return Array.isArray(mine) ? [...merged.values()] : Object.fromEntries(merged);
}

/** What can change each for itself, or null. */
function partsOf(value: unknown): ReadonlyMap<string, unknown> | null {
  if (value instanceof Map) return value;
  if (Array.isArray(value)) return entriesOf(value);
  return value && typeof value === 'object' ? new Map(Object.entries(value)) : null;
}

/** A test is known by its id, any other entry only by all that it says. */
function entriesOf(list: { id?: string }[]): ReadonlyMap<string, unknown> {
  const entries = new Map<string, unknown>();
  for (const entry of list) {
    let key = entry.id ?? serialize(entry);
    while (entries.has(key)) key += ' again';
    entries.set(key, entry);
  }
  return entries;
}
