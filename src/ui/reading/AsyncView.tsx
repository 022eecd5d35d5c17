import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { serverMessage } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';
import '../../styles/ui/notices.css';

interface AsyncViewProps<Data> {
  /** One read, or several that are of use only together. */
  query: Pick<UseQueryResult<Data>, 'data' | 'error'> & {
    refetch: () => unknown;
    /** What is to be said above the content. */
    note?: ReactNode;
  };
  /** What is being read, with its article, for the sentence of a failure: "le categorie". */
  what?: string;
  /** The screen's own sentence while it loads. */
  loading?: string;
  /** The screen's own sentence for a failed read, in place of one made with `what`. */
  failed?: string;
  /** The same for a failed re-read, above the old content. */
  stale?: string;
  /** What stands in place of an empty list. */
  empty?: ReactNode;
  children: (data: Data) => ReactNode;
}

/**
 * Loading, failed, empty, or the content. A failed read never looks like an empty list, and content that
 * could not be read again says that it may be old.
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

/** Stands above content whose latest read failed. */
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

/** Grey lines in the place of what is on its way. What stands below them waits too: see `.loading`. */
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
