import {
  lazy,
  Suspense,
  useSyncExternalStore,
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { Listeners } from '../core/listeners';
import { PageLoader } from './PageLoader';

let arrivals = 0;
const codeArrived = new Listeners();

/** React's `lazy` for what stands in a `CodeBoundary`. */
export const lazyCode = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() => {
    const code = load();
    // After React's own handler, so that it finds the code when the boundary is drawn again.
    void code
      .catch(() => undefined)
      .then(() => {
        arrivals += 1;
        codeArrived.notify();
      });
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
  useSyncExternalStore(codeArrived.subscribe, () => arrivals);
  return <Suspense fallback={fallback}>{children}</Suspense>;
}
