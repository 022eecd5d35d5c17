/** The sheet as it was after each step of the hand. */

const HISTORY_LIMIT = 40;

export class EditorHistory {
  #snapshots: string[] = [];
  #index = -1;

  get canUndo(): boolean {
    return this.#index > 0;
  }

  get canRedo(): boolean {
    return this.#index < this.#snapshots.length - 1;
  }

  /** What was undone before it can't be repeated any more. A sheet that is as it was is no step. */
  push(snapshot: string): void {
    if (snapshot === this.#snapshots[this.#index]) return;
    this.#snapshots = [...this.#snapshots.slice(0, this.#index + 1), snapshot].slice(-HISTORY_LIMIT);
    this.#index = this.#snapshots.length - 1;
  }

  undo(): string | undefined {
    return this.canUndo ? this.#snapshots[--this.#index] : undefined;
  }

  redo(): string | undefined {
    return this.canRedo ? this.#snapshots[++this.#index] : undefined;
  }
}
