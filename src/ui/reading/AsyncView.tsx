import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { serverMessage } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';
import '../../styles/ui/notices.css';

interface AsyncViewProps<Data> {
  /** One query, or several that are only useful together. */
  query: Pick<UseQueryResult<Data>, 'data' | 'error'> & {
    refetch: () => unknown;
    /** Shown above the content. */
    note?: ReactNode;
  };
  /** The content being loaded, with its article, for the error message: "le categorie". */
  what?: string;
  /** The text while loading. */
  loading?: string;
  /** The error message, instead of one that contains `what`. */
  failed?: string;
  /** The message above stale content after a failed refresh. */
  stale?: string;
  /** Replaces an empty list. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

/**
 * Shows whether a query is loading, has failed or is empty, or else its content. A failed query never looks like an
 * empty list, and content that couldn't be refreshed is marked as possibly out of date.
 */
export function AsyncView<Data>({
  query,
  what = 'questi dati',
  loading,
  failed,
  stale,
  empty,
  children,
}: AsyncViewProps<Data>) {
  const { data, error, refetch, note } = query;
  const retry = () => void refetch();
  if (data === undefined) {
    if (!error) return <Skeleton>{loading}</Skeleton>;
    return (
      <LoadFailure message={serverMessage(error, failed ?? erroreDiRete(error, what))} onRetry={retry} />
    );
  }
  const nothing = Array.isArray(data) && data.length === 0;
  return (
    <>
      {error && <StaleNotice what={what} message={stale ?? failed} onRetry={retry} />}
      {note}
      {nothing && empty !== undefined ? <EmptyNote>{empty}</EmptyNote> : children(data)}
    </>
  );
}

interface StaleNoticeProps {
  what: string;
  message?: string;
  onRetry: () => void;
}

/** Shown above content that couldn't be refreshed. */
export function StaleNotice({ what, message, onRetry }: StaleNoticeProps) {
  return (
    <div className="notice notice--warning notice--stale" role="alert">
      <p>{message ?? `Non riesco ad aggiornare ${what}: i dati che vedi sono gli ultimi ricevuti.`}</p>
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova
      </button>
    </div>
  );
}

/** Grey placeholder lines for loading content. They hide what is below them, for at most 4 seconds: see `.loading`. */
export const Skeleton = ({ children = 'Caricamento…' }: { children?: ReactNode }) => (
  <div className="blank loading" role="status">
    {children}
    <span className="skeleton" />
    <span className="skeleton" />
    <span className="skeleton" />
  </div>
);

interface LoadFailureProps {
  message: string;
  onRetry: () => void;
}

export function LoadFailure({ message, onRetry }: LoadFailureProps) {
  return (
    <div className="blank blank--failed" role="alert">
      <p>{message}</p>
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova
      </button>
    </div>
  );
}

export function EmptyNote({ children }: { children: ReactNode }) {
  return (
    <div className="blank">
      {typeof children === 'string' ? <p className="blank__title">{children}</p> : children}
    </div>
  );
}
