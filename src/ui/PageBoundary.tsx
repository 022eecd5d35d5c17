import { useQueryClient } from '@tanstack/react-query';
import { createContext, use, useEffect, useState, type PropsWithChildren } from 'react';
import { useInRouterContext, useLocation } from 'react-router';
import { LoadFailure } from './reading/AsyncView';
import { ErrorBoundary } from './ErrorBoundary';

/** True directly around a page that has no frame. */
const IsWholeWindow = createContext(false);

/** Wraps pages without a frame, which guests open by a QR code or a link. If one fails, it offers to reload. */
export const RouteErrorBoundary = ({ children }: PropsWithChildren) => (
  <IsWholeWindow value>{children}</IsWholeWindow>
);

/** Keeps the frame if a page fails to render. Every `lazyScreen` has one around it. */
export function PageBoundary({ children }: PropsWithChildren) {
  const isWholeWindow = use(IsWholeWindow);
  return (
    <ErrorBoundary
      fallback={(retry) => (isWholeWindow ? <WindowFailure /> : <RenderFailure onRetry={retry} />)}
    >
      <IsWholeWindow value={false}>{children}</IsWholeWindow>
    </ErrorBoundary>
  );
}

export function RenderFailure({ onRetry }: { onRetry: () => void }) {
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

/** Tries again when the URL changes, because the next record on the same page may render without an error. */
function RetryOnNavigation({ onRetry }: { onRetry: () => void }) {
  const { pathname, search } = useLocation();
  const [failedAt] = useState(pathname + search);
  useEffect(() => {
    if (pathname + search !== failedAt) onRetry();
  }, [pathname, search, failedAt, onRetry]);
  return null;
}

/**
 * Clears the cache, because a broken record in it would break the page again, even after a reload. The failed page is
 * unmounted by now, so its queries have no observers. Those of the visible frame are refreshed.
 */
function useDropCachedReads(): void {
  const client = useQueryClient();
  useEffect(() => {
    client.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
    void client.invalidateQueries();
  }, [client]);
}
