/** Calls within a second of each other: the first runs at once, the others run together at its end. */
export function gathered(run: () => void, pause = 1_000): () => void {
  let isPausing = false;
  let isWanted = false;
  function call(): void {
    isWanted = isPausing;
    if (isPausing) return;
    isPausing = true;
    setTimeout(() => {
      isPausing = false;
      if (isWanted) call();
    }, pause);
    run();
  }
  return call;
}
