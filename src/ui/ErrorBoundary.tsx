import { Component, type PropsWithChildren, type ReactNode } from 'react';

/** Shows `fallback` in place of a screen that failed to draw. */
export class ErrorBoundary extends Component<
  PropsWithChildren<{ fallback: ReactNode }>,
  { failed: boolean }
> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}

/** For the pages that guests reach from a printed code: one of them that fails can be loaded again. */
export function RouteErrorBoundary({ children }: PropsWithChildren) {
  return (
    <ErrorBoundary
      fallback={
        <main className="page-message" role="alert">
          <p>Si è verificato un errore.</p>
          <button type="button" className="button button--main" onClick={() => window.location.reload()}>
            Ricarica
          </button>
        </main>
      }
    >
      {children}
    </ErrorBoundary>
  );
}
