import { Suspense, useDeferredValue, type PropsWithChildren } from 'react';
import { PageLoader } from './PageLoader';

/**
 * Shows a loader until the code of what is inside has come. React keeps the fallback of a `Suspense` for 300 ms at
 * least, so a page whose code came after 50 ms stood there after 350. What is drawn as deferred comes at once.
 */
export function CodeBoundary({ children }: PropsWithChildren) {
  const isFirst = useDeferredValue(false, true);
  return <Suspense fallback={<PageLoader />}>{isFirst ? <PageLoader /> : children}</Suspense>;
}
