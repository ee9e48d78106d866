import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';

/** Names a kind of record and carries its type: `const logs = table<DailyLog>('daily-logs')`. */
export interface Table<Row> {
  name: string;
  row?: Row;
}

export const table = <Row>(name: string): Table<Row> => ({ name });

type Rows = Record<string, unknown>;
type Tables = Record<string, Record<string, Rows>>;

/** The owner of what belongs to the service as a whole. */
export const EVERYBODY = 'everybody';

/**
 * All records, by table, owner and key. They live in memory and are written through to a folder. Each table has a file
 * of its own, so that saving a day doesn't write all pictures again.
 */
export class Store {
  private tables: Tables = {};
  private readonly changed = new Set<string>();

  constructor(private readonly folder?: string) {
    if (!folder || !existsSync(folder)) return;
    for (const { name, ext, base } of readdirSync(folder).map((file) => parse(file))) {
      if (ext === '.json') this.tables[name] = readTable(join(folder, base));
    }
  }

  clear(): void {
    for (const name of Object.keys(this.tables)) this.changed.add(name);
    this.tables = {};
  }

  /** One owner's records of a table. */
  rows<Row>({ name }: Table<Row>, owner: string): Records<Row> {
    return new Records(
      () => (this.tables[name]?.[owner] ?? {}) as Record<string, Row>,
      () => {
        this.changed.add(name);
        return ((this.tables[name] ??= {})[owner] ??= {}) as Record<string, Row>;
      },
    );
  }

  /** Everyone who owns records of a table. */
  owners({ name }: Table<unknown>): string[] {
    return Object.keys(this.tables[name] ?? {});
  }

  /** All that an owner has, by table. */
  everythingOf(owner: string): Record<string, unknown[]> {
    return Object.fromEntries(
      Object.entries(this.tables).flatMap(([name, owners]) =>
        owners[owner] ? [[name, Object.values(owners[owner])]] : [],
      ),
    );
  }

  /** Writes all that an owner has anew, as the text that it is kept as. */
  rewrite(owner: string, change: (text: string) => string): void {
    for (const [name, owners] of Object.entries(this.tables)) {
      if (!owners[owner]) continue;
      owners[owner] = JSON.parse(change(JSON.stringify(owners[owner]))) as Rows;
      this.changed.add(name);
    }
  }

  /** Removes an owner's records of a table. */
  empty({ name }: Table<unknown>, owner: string): void {
    delete this.tables[name]?.[owner];
    this.changed.add(name);
  }

  /** Removes all that an owner has. */
  forget(owner: string): void {
    for (const name of Object.keys(this.tables)) {
      if (this.tables[name]?.[owner]) this.empty({ name }, owner);
    }
  }

  /**
   * Called before every answer: what the app has been told is safe on the disk. A full disk changes no table, rather than
   * the first few, and a crash leaves the old file or the new one, never half of one.
   */
  flush(): void {
    if (this.folder) {
      const files = [...this.changed].map((name) => ({ name, file: join(this.folder!, `${name}.json`) }));
      mkdirSync(this.folder, { recursive: true });
      for (const { name, file } of files) {
        if (this.tables[name])
          writeFileSync(`${file}.new`, JSON.stringify(this.tables[name]), { mode: 0o600 });
      }
      for (const { name, file } of files) {
        if (this.tables[name]) renameSync(`${file}.new`, file);
        else rmSync(file, { force: true });
      }
    }
    this.changed.clear();
  }
}

/** A file that can't be read is named and kept aside: the other tables are whole, and its text may be mended by hand. */
function readTable(file: string): Tables[string] {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as Tables[string];
  } catch (error) {
    const aside = `${file}.damaged-${Date.now()}`;
    renameSync(file, aside);
    console.error(`${file} can't be read and now lies in ${aside}. Going on without it.`, error);
    return {};
  }
}

/** Looks its records up each time: they may have been removed since it was made. */
export class Records<Row> {
  constructor(
    private readonly read: () => Record<string, Row>,
    private readonly write: () => Record<string, Row>,
  ) {}

  get(key: string): Row | undefined {
    const rows = this.read();
    return Object.hasOwn(rows, key) ? rows[key] : undefined;
  }

  put(key: string, row: Row): Row {
    Object.defineProperty(this.write(), key, {
      value: row,
      enumerable: true,
      configurable: true,
      writable: true,
    });
    return row;
  }

  remove(key: string): boolean {
    if (!Object.hasOwn(this.read(), key)) return false;
    delete this.write()[key];
    return true;
  }

  list(): Row[] {
    return Object.values(this.read());
  }

  entries(): [key: string, row: Row][] {
    return Object.entries(this.read());
  }
}
