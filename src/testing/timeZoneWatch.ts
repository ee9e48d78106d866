// `npm test` runs all unit tests west of Greenwich, and those that a time zone can touch once more east of it. Which they
// are is seen here and not declared: a suite that never asked for a date or a time in the machine's own zone comes out the
// same in every other. It notes itself in a list; what isn't in the list runs again.

import { appendFileSync } from 'node:fs';

const list = process.env.SUITES_OF_ANY_ZONE;
const machineZone = new Intl.DateTimeFormat().resolvedOptions().timeZone;

let isWatching = true;
let isZoneUsed = false;

const noteUse = () => {
  isZoneUsed ||= isWatching;
};

/** For what every suite does, whether or not its tests look at the outcome. */
export function unwatched<Result>(work: () => Result): Result {
  isWatching = false;
  try {
    return work();
  } finally {
    isWatching = true;
  }
}

export function listSuite(): void {
  if (list && !isZoneUsed) appendFileSync(list, `${expect.getState().testPath}\n`);
}

const isMachineZone = (timeZone: string | undefined) => timeZone === undefined || timeZone === machineZone;

/** A time without a zone is read as one of this machine; a mere day is not. */
const isLocalTime = (text: unknown) =>
  typeof text === 'string' && !/^\d{4}(-\d\d){0,2}$|(Z|GMT|UTC|[+-]\d\d:?\d\d)$/.test(text);

function watchMethods(): void {
  const methods = Date.prototype as unknown as Record<string, (...values: unknown[]) => unknown>;
  const zoned = Object.getOwnPropertyNames(methods).filter(
    (name) => /^([gs]et|to)/.test(name) && !/UTC|ISO|GMT|JSON|Time$|Seconds$/.test(name),
  );
  for (const name of zoned) {
    const method = methods[name]!;
    methods[name] = function (...values) {
      const [, options] = values as [unknown, Intl.DateTimeFormatOptions?];
      if (!name.startsWith('toLocale') || isMachineZone(options?.timeZone)) noteUse();
      return method.apply(this, values);
    };
  }
}

function watchReading(): void {
  const { parse } = Date;
  globalThis.Date = new Proxy(Date, {
    construct(target, values, newTarget) {
      if (values.length > 1 || isLocalTime(values[0])) noteUse();
      return Reflect.construct(target, values, newTarget);
    },
  });
  Date.parse = (text) => {
    if (isLocalTime(text)) noteUse();
    return parse(text);
  };
}

function watchFormats(): void {
  const { prototype } = Intl.DateTimeFormat;
  const format = Object.getOwnPropertyDescriptor(prototype, 'format')!.get!;
  Object.defineProperty(prototype, 'format', {
    get(this: Intl.DateTimeFormat) {
      if (isMachineZone(this.resolvedOptions().timeZone)) noteUse();
      return format.call(this);
    },
  });
}

if (list) {
  watchMethods();
  watchReading();
  watchFormats();
}
