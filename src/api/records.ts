// What the service sends passes here on its way into the cache. It knows values that this version of the app doesn't, and
// leaves out what is empty. Beside each record's type stands a table that says what its members are. What can't be read
// becomes what means nothing: null, false, an empty list. So no screen meets a value that its type doesn't name.

/** Makes of what was sent what the type says. */
export type Reader<Value> = (sent: unknown) => Value;

export const text: Reader<string | null> = (sent) => (typeof sent === 'string' ? sent : null);
export const number: Reader<number | null> = (sent) => (Number.isFinite(sent) ? (sent as number) : null);
export const yesNo: Reader<boolean | null> = (sent) => (typeof sent === 'boolean' ? sent : null);
/** No, unless the service says yes. */
export const flag: Reader<boolean> = (sent) => sent === true;

/** A calendar day. Some come with a time behind them, which never counts. */
export const day: Reader<string | null> = (sent) =>
  typeof sent === 'string' && /^\d{4}-\d\d-\d\d/.test(sent) ? sent.slice(0, 10) : null;

/** A point in time. */
export const instant: Reader<string | null> = (sent) =>
  typeof sent === 'string' && !Number.isNaN(Date.parse(sent)) ? sent : null;

/** A value that decides what a screen shows. One that this version doesn't know is none. */
export function oneOf<const Value extends string | number>(
  values: Record<string, Value> | readonly Value[],
): Reader<Value | null> {
  const known = new Set<unknown>(Object.values(values));
  return (sent) => (known.has(sent) ? (sent as Value) : null);
}

/**
 * A value that is only named, or that she has written down herself. One that this version doesn't know stays: it is shown
 * in words, and saved again with what stands beside it.
 */
export const anyOf = <Value extends string>(_values: Record<string, Value>) => text as Reader<Value | null>;

/** With something in the place of null. */
export const or =
  <Value>(read: Reader<Value | null>, fallback: Value): Reader<Value> =>
  (sent) =>
    read(sent) ?? fallback;

/** May be absent in the type, too. */
export const optional =
  <Value>(read: Reader<Value | null>): Reader<Value | undefined> =>
  (sent) =>
    read(sent) ?? undefined;

const MISSING = Symbol('missing');

/** Without this member there is no record: it is null, and a list leaves it out. */
export const needed =
  <Value>(read: Reader<Value | null>): Reader<Value> =>
  (sent) =>
    read(sent) ?? (MISSING as Value);

export const isMissing = (value: unknown): boolean => value === MISSING;

/** What it can read of a list. */
export const list =
  <Value>(read: Reader<Value | null>): Reader<Value[]> =>
  (sent) =>
    Array.isArray(sent) ? sent.map(read).filter((item) => item !== null) : [];

/**
 * A record by the table of its members. The compiler asks for all of them. What else the service sends stays in it, for a
 * save that sends the record back.
 */
export function record<Type extends object>(members: {
  [Name in keyof Type]-?: Reader<Type[Name]>;
}): Reader<Type | null> {
  const names = Object.keys(members) as (keyof Type & string)[];
  return (sent) => {
    if (typeof sent !== 'object' || sent === null || Array.isArray(sent)) return null;
    const read = Object.assign({}, sent) as Type; // a year of days comes through here: no spread, no entries
    for (let i = 0; i < names.length; i++) {
      const name = names[i]!;
      const value = members[name](read[name]);
      if (isMissing(value)) return null;
      read[name] = value;
    }
    return read;
  };
}
