/** Throttles a function: the first call runs at once, and all others within a second run together at its end. */
export function throttle(run: () => void): () => void {
  let isPausing = false;
  let isWanted = false;
  function call(): void {
    isWanted = isPausing;
    if (isPausing) return;
    isPausing = true;
    setTimeout(() => {
      isPausing = false;
      if (isWanted) call();
    }, 1_000);
    run();
  }
  return call;
}
