/** Who is told when a value kept outside React changes. `subscribe` fits `useSyncExternalStore` as it is. */
export class Listeners {
  readonly #all = new Set<() => void>();

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#all.add(listener);
    return () => void this.#all.delete(listener);
  };

  get count(): number {
    return this.#all.size;
  }

  notify(): void {
    for (const listener of this.#all) listener();
  }
}
