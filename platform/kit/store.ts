import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { refuse } from './refusal';

/**
 * The platform's records: tables and single records, for each venue or for the whole platform. A module declares those
 * it owns (`venueTable<Category>('categories')`), and others import them. Records are kept in memory, and written to
 * one file after each change.
 */

type Shelf = Record<string, unknown>;

interface Contents {
  nextIds: Record<string, number>;
  platform: Shelf;
  venues: Record<number, Shelf>;
}

/** A stored row is read-only. Changes go through the table, which saves them. */
export type Stored<Row> = Readonly<Row>;

export class Store {
  #contents: Contents = { nextIds: {}, platform: {}, venues: {} };
  readonly #file: string | undefined;
  #written = Promise.resolve();
  #writeIsQueued = false;
  #changeCount = 0;

  /** Without a file, records are only kept in memory. */
  constructor(file?: string) {
    this.#file = file;
    if (!file) return;
    mkdirSync(dirname(file), { recursive: true });
    if (existsSync(file)) this.#contents = JSON.parse(readFileSync(file, 'utf8')) as Contents;
  }

  get isEmpty(): boolean {
    return Object.keys(this.#contents.nextIds).length === 0;
  }

  get changeCount(): number {
    return this.#changeCount;
  }

  shelf(venueId?: number): Shelf {
    if (venueId === undefined) return this.#contents.platform;
    return (this.#contents.venues[venueId] ??= {});
  }

  nextId(name: string): number {
    const id = (this.#contents.nextIds[name] ?? 0) + 1;
    this.#contents.nextIds[name] = id;
    return id;
  }

  /** Saves the records after a change, as soon as the previous write has finished. */
  touch(): void {
    this.#changeCount += 1;
    const file = this.#file;
    if (!file || this.#writeIsQueued) return;
    this.#writeIsQueued = true;
    const write = () => this.#write(file);
    this.#written = this.#written.then(write, write);
    this.#written.catch((error) => console.error('The records could not be written.', error));
  }

  /** Resolves once all changes so far are on the disk. Rejects if they couldn't be written. */
  settle(): Promise<void> {
    return this.#written;
  }

  async #write(file: string): Promise<void> {
    this.#writeIsQueued = false;
    // Write to a temporary file and rename it, so that the records stay intact if the process dies halfway.
    await writeFile(`${file}.new`, JSON.stringify(this.#contents));
    await rename(`${file}.new`, file);
  }
}

/** The rows of a table. IDs are unique in the whole platform, so the ID of another venue's row finds nothing. */
export class Table<Row extends { id: number }> {
  readonly #store: Store;
  readonly #shelf: Shelf;
  readonly #name: string;

  constructor(store: Store, name: string, venueId?: number) {
    this.#store = store;
    this.#shelf = store.shelf(venueId);
    this.#name = name;
  }

  get #rows(): Row[] {
    return (this.#shelf[this.#name] ??= []) as Row[];
  }

  all(): Stored<Row>[] {
    return [...this.#rows];
  }

  where(test: (row: Stored<Row>) => boolean): Stored<Row>[] {
    return this.#rows.filter(test);
  }

  find(test: (row: Stored<Row>) => boolean): Stored<Row> | undefined {
    return this.#rows.find(test);
  }

  /** Returns the row with this ID, or refuses the request if there is none. */
  get(id: number): Stored<Row> {
    return this.#row(id);
  }

  add(fields: Omit<Row, 'id'>): Stored<Row> {
    // The new ID comes last, because `fields` may be a copy of a record that still has its old one.
    const row = { ...fields, id: this.#store.nextId(this.#name) } as Row;
    this.#rows.push(row);
    this.#store.touch();
    return row;
  }

  /** Changes the given fields and keeps all others. */
  change(id: number, fields: Partial<Omit<Row, 'id'>>): Stored<Row> {
    const row = this.#row(id);
    for (const [name, value] of Object.entries(fields)) {
      if (value !== undefined) (row as Record<string, unknown>)[name] = value;
    }
    this.#store.touch();
    return row;
  }

  remove(id: number): void {
    this.#row(id);
    this.removeWhere((row) => row.id === id);
  }

  removeWhere(test: (row: Stored<Row>) => boolean): void {
    this.#shelf[this.#name] = this.#rows.filter((row) => !test(row));
    this.#store.touch();
  }

  #row(id: number): Row {
    return this.#rows.find((row) => row.id === id) ?? refuse(404, 'Questo elemento non esiste più.');
  }
}

/** A single record that always exists. */
class Single<Value extends object> {
  readonly #store: Store;
  readonly #shelf: Shelf;
  readonly #name: string;
  readonly #initial: Value;

  constructor(store: Store, name: string, initial: Value, venueId?: number) {
    this.#store = store;
    this.#shelf = store.shelf(venueId);
    this.#name = name;
    this.#initial = initial;
  }

  get(): Stored<Value> {
    return { ...this.#initial, ...(this.#shelf[this.#name] as Value | undefined) };
  }

  change(fields: Partial<Value>): Stored<Value> {
    const sent = Object.entries(fields).filter(([, value]) => value !== undefined);
    this.#shelf[this.#name] = { ...this.get(), ...Object.fromEntries(sent) };
    this.#store.touch();
    return this.get();
  }
}

/** Gives access to the records of one venue. */
export interface Venue {
  readonly id: number;
  readonly store: Store;
}

const names = new Set<string>();

/** Throws if two modules choose the same name, because they would overwrite each other's records. */
function claim(name: string): void {
  if (names.has(name)) throw new Error(`The records "${name}" are declared twice.`);
  names.add(name);
}

export function venueTable<Row extends { id: number }>(name: string) {
  claim(name);
  return (venue: Venue) => new Table<Row>(venue.store, name, venue.id);
}

export function venueRecord<Value extends object>(name: string, initial: Value) {
  claim(name);
  return (venue: Venue) => new Single<Value>(venue.store, name, initial, venue.id);
}

export function platformTable<Row extends { id: number }>(name: string) {
  claim(name);
  return ({ store }: { store: Store }) => new Table<Row>(store, name);
}

export function platformRecord<Value extends object>(name: string, initial: Value) {
  claim(name);
  return ({ store }: { store: Store }) => new Single<Value>(store, name, initial);
}
