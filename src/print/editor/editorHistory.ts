const HISTORY_LIMIT = 40;
const PAUSE_MS = 150;

/** The states of the sheet, for undo and redo. */
export class EditorHistory {
  readonly #write: () => string;
  readonly #onStep: () => void;
  #snapshots: string[] = [];
  #index = -1;
  #pending: ReturnType<typeof setTimeout> | undefined;

  constructor(write: () => string, onStep: () => void) {
    this.#write = write;
    this.#onStep = onStep;
  }

  get canUndo(): boolean {
    return this.#index > 0;
  }

  get canRedo(): boolean {
    return this.#index < this.#snapshots.length - 1;
  }

  /** The state that the sheet shows, or will show once it is loaded. */
  get current(): string | undefined {
    return this.#snapshots[this.#index];
  }

  /** Adds a state, and removes those that were undone. Does nothing if the sheet hasn't changed. */
  record(snapshot = this.#write()): void {
    this.stop();
    if (snapshot === this.current) return;
    this.#snapshots = [...this.#snapshots.slice(0, this.#index + 1), snapshot].slice(-HISTORY_LIMIT);
    this.#index = this.#snapshots.length - 1;
    this.#onStep();
  }

  /** Combines quick changes, such as those while dragging, into one step. */
  recordSoon(): void {
    this.stop();
    this.#pending = setTimeout(() => this.record(), PAUSE_MS);
  }

  undo(): string | undefined {
    this.#settle();
    return this.canUndo ? this.#snapshots[--this.#index] : undefined;
  }

  redo(): string | undefined {
    this.#settle();
    return this.canRedo ? this.#snapshots[++this.#index] : undefined;
  }

  #settle(): void {
    if (this.#pending !== undefined) this.record();
  }

  stop(): void {
    clearTimeout(this.#pending);
    this.#pending = undefined;
  }
}
