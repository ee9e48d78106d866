import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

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

/** All records, by table, owner and key. They live in memory and are written through to one file. */
export class Store {
  private tables: Tables = {};
  private isChanged = false;

  constructor(private readonly file?: string) {
    if (file && existsSync(file)) this.tables = JSON.parse(readFileSync(file, 'utf8'));
  }

  get isEmpty(): boolean {
    return Object.keys(this.tables).length === 0;
  }

  clear(): void {
    this.tables = {};
    this.isChanged = true;
  }

  /** One owner's records of a table. */
  rows<Row>({ name }: Table<Row>, owner: string): Records<Row> {
    const rows = ((this.tables[name] ??= {})[owner] ??= {}) as Record<string, Row>;
    return new Records(rows, () => {
      this.isChanged = true;
    });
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
    this.isChanged = true;
  }

  /** Removes all that an owner has. */
  forget(owner: string): void {
    for (const owners of Object.values(this.tables)) delete owners[owner];
    this.isChanged = true;
  }

  /** Called before every answer: what the app has been told is safe on the disk. */
  flush(): void {
    if (!this.isChanged || !this.file) return;
    mkdirSync(dirname(this.file), { recursive: true });
    const draft = `${this.file}.new`;
    writeFileSync(draft, JSON.stringify(this.tables), { mode: 0o600 });
    renameSync(draft, this.file); // a crash leaves the old file or the new one, never half of one
    this.isChanged = false;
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
    const isKnown = Object.hasOwn(this.rows, key);
    delete this.rows[key];
    this.onChange();
    return isKnown;
  }

  list(): Row[] {
    return Object.values(this.rows);
  }
}
