/** The listeners of a value outside React. `subscribe` can be passed to `useSyncExternalStore` as it is. */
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
