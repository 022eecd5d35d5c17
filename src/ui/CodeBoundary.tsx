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

/** React's `lazy` for components inside a `CodeBoundary`. */
export const lazyCode = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() => {
    const code = load();
    // This must run after React's own handler, so that React finds the code when the boundary re-renders.
    void code
      .catch(() => undefined)
      .then(() => {
        arrivals += 1;
        codeArrived.notify();
      });
    return code;
  });

/**
 * Shows the fallback until the code of its children has loaded, and no longer. A plain `Suspense` shows it for at least
 * 300 ms unless it re-renders: a page or dialog whose code takes 50 ms would appear after 350 ms.
 */
export function CodeBoundary({
  fallback = <PageLoader />,
  children,
}: PropsWithChildren<{ fallback?: ReactNode }>) {
  useSyncExternalStore(codeArrived.subscribe, () => arrivals);
  return <Suspense fallback={fallback}>{children}</Suspense>;
}
