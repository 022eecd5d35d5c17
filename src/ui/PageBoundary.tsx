import { useQueryClient } from '@tanstack/react-query';
import { createContext, use, useEffect, useState, type PropsWithChildren } from 'react';
import { useInRouterContext, useLocation } from 'react-router';
import { LoadFailure } from './reading/AsyncView';
import { ErrorBoundary } from './ErrorBoundary';

/** True right around a page that has no frame to stand in. */
const IsWholeWindow = createContext(false);

/** For the pages that guests reach from a printed code: one of them that fails offers to load again. */
export const RouteErrorBoundary = ({ children }: PropsWithChildren) => (
  <IsWholeWindow value>{children}</IsWholeWindow>
);

/** A page that fails to draw costs that page, and the frame stands. Every `lazyScreen` has one around it. */
export function PageBoundary({ children }: PropsWithChildren) {
  const isWholeWindow = use(IsWholeWindow);
  return (
    <ErrorBoundary
      fallback={(retry) => (isWholeWindow ? <WindowFailure /> : <DrawFailure onRetry={retry} />)}
    >
      <IsWholeWindow value={false}>{children}</IsWholeWindow>
    </ErrorBoundary>
  );
}

export function DrawFailure({ onRetry }: { onRetry: () => void }) {
  useDropCachedReads();
  return (
    <>
      <LoadFailure message="Non riesco a mostrare questa pagina." onRetry={onRetry} />
      {useInRouterContext() && <RetryOnNavigation onRetry={onRetry} />}
    </>
  );
}

function WindowFailure() {
  useDropCachedReads();
  return (
    <main className="page-message" role="alert">
      <p>Si è verificato un errore.</p>
      <button type="button" className="button button--main" onClick={() => window.location.reload()}>
        Ricarica
      </button>
    </main>
  );
}

/** One page serves many addresses, and the next record may be sound. */
function RetryOnNavigation({ onRetry }: { onRetry: () => void }) {
  const { pathname, search } = useLocation();
  const [failedAt] = useState(pathname + search);
  useEffect(() => {
    if (pathname + search !== failedAt) onRetry();
  }, [pathname, search, failedAt, onRetry]);
  return null;
}

/**
 * An odd record in the cache would break the page again, also after a reload. The failed page is unmounted
 * by now, so its reads are among those that nobody watches; what the frame still shows is read again.
 */
function useDropCachedReads(): void {
  const client = useQueryClient();
  useEffect(() => {
    client.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
    void client.invalidateQueries();
  }, [client]);
}
