/**
 * Adds functions that browsers from 2022 lack: Safari 15 on an iPhone 7, Chrome 109 on a till with Windows 7, Chrome 95
 * on a phone with Android 5. Without them, guests would read "Si è verificato un errore" instead of the menu.
 */

function complete(target: object, functions: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(functions))
    if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true });
}

type List = unknown[];

complete(Array.prototype, {
  findLastIndex(this: List, test: (item: unknown, index: number, list: List) => unknown) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index -= 1;
    return index;
  },
  findLast(this: List, test: (item: unknown, index: number, list: List) => unknown) {
    return this[this.findLastIndex(test)];
  },
  toSorted(this: List, compare?: (a: unknown, b: unknown) => number) {
    return [...this].sort(compare);
  },
  toReversed(this: List) {
    return [...this].reverse();
  },
  toSpliced(this: List, ...change: [number, number]) {
    const copy = [...this];
    copy.splice(...change);
    return copy;
  },
  with(this: List, index: number, value: unknown) {
    const copy = [...this];
    copy[index < 0 ? index + copy.length : index] = value;
    return copy;
  },
});

complete(AbortSignal, {
  timeout(milliseconds: number) {
    const controller = new AbortController();
    setTimeout(() => controller.abort(new DOMException('signal timed out', 'TimeoutError')), milliseconds);
    return controller.signal;
  },
});
