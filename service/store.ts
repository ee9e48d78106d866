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
      if (ext === '.json') this.tables[name] = JSON.parse(readFileSync(join(folder, base), 'utf8'));
    }
  }

  get isEmpty(): boolean {
    return Object.keys(this.tables).length === 0;
  }

  clear(): void {
    this.tables = {};
    this.changed.clear();
    if (this.folder) rmSync(this.folder, { recursive: true, force: true });
  }

  /** One owner's records of a table. */
  rows<Row>({ name }: Table<Row>, owner: string): Records<Row> {
    const rows = ((this.tables[name] ??= {})[owner] ??= {}) as Record<string, Row>;
    return new Records(rows, () => this.changed.add(name));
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

  /** Called before every answer: what the app has been told is safe on the disk. */
  flush(): void {
    for (const name of this.changed) this.write(name);
    this.changed.clear();
  }

  private write(name: string): void {
    if (!this.folder) return;
    mkdirSync(this.folder, { recursive: true });
    const file = join(this.folder, `${name}.json`);
    writeFileSync(`${file}.new`, JSON.stringify(this.tables[name] ?? {}), { mode: 0o600 });
    renameSync(`${file}.new`, file); // a crash leaves the old file or the new one, never half of one
  }
}

export class Records<Row> {
  constructor(
    private readonly rows: Record<string, Row>,
    private readonly onChange: () => void,
  ) {}

  get(key: string): Row | undefined {
    return Object.hasOwn(this.rows, key) ? this.rows[key] : undefined;
  }

  put(key: string, row: Row): Row {
    Object.defineProperty(this.rows, key, {
      value: row,
      enumerable: true,
      configurable: true,
      writable: true,
    });
    this.onChange();
    return row;
  }

  remove(key: string): boolean {
    if (!Object.hasOwn(this.rows, key)) return false;
    delete this.rows[key];
    this.onChange();
    return true;
  }

  list(): Row[] {
    return Object.values(this.rows);
  }
}
