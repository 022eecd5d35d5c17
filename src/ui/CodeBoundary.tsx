import {
  lazy,
  Suspense,
  useSyncExternalStore,
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { PageLoader } from './PageLoader';

let arrivals = 0;
const boundaries = new Set<() => void>();

function subscribe(tell: () => void) {
  boundaries.add(tell);
  return () => void boundaries.delete(tell);
}

function tellBoundaries(): void {
  arrivals += 1;
  boundaries.forEach((tell) => tell());
}

/** React's `lazy` for what stands in a `CodeBoundary`. */
export const lazyCode = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() => {
    const code = load();
    // One step later: by then React has the code, too.
    void code.catch(() => undefined).then(tellBoundaries);
    return code;
  });

/**
 * Shows the fallback until the code of what is inside has come, and no longer. A plain `Suspense` keeps it for at least
 * 300 ms, unless it is rendered anew: a page or dialog whose code came after 50 ms appeared after 350.
 */
export function CodeBoundary({
  fallback = <PageLoader />,
  children,
}: PropsWithChildren<{ fallback?: ReactNode }>) {
  useSyncExternalStore(subscribe, () => arrivals);
  return <Suspense fallback={fallback}>{children}</Suspense>;
}
