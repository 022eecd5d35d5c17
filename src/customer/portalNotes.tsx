/*
 * Provides the notes, placeholders and status labels of the customer portal. They render from
 * their properties alone, and RetryNote builds on ErrorNote, as SessionCheckNotice does on
 * RetryNote.
 */
import type { ReactNode } from 'react';
import '../styles/customer/kit.css';

/** Messages of the customer portal, and placeholders for pages that are loading or empty. */

export function EmptyState({ title, text, children }: { title: string; text: string; children?: ReactNode }) {
  return (
    <div className="bk-empty">
      <span className="bk-empty__mark" aria-hidden="true">
        —
      </span>
      <h2>{title}</h2>
      <p>{text}</p>
      {children}
    </div>
  );
}

/**
 * The placeholders are empty, so the label and the busy state tell screen readers that something
 * is loading. The index can serve as key because the rows never change order.
 */
export function SkeletonList({ rows = 3 }: { rows?: number }) {
  return (
    <ul className="bk-list loading" aria-busy="true" aria-label="Caricamento…">
      {Array.from({ length: rows }, (_, row) => (
        <li key={row} className="bk-skeleton" />
      ))}
    </ul>
  );
}

/** Shows nothing without a text. */
export const ErrorNote = ({ children }: { children: ReactNode }) =>
  children ? (
    <p className="bk-note bk-note--error" role="alert">
      {children}
    </p>
  ) : null;

/**
 * The role "status" lets a screen reader finish speaking first, whereas the "alert" of an error
 * interrupts it.
 */
export const SuccessNote = ({ children }: { children: ReactNode }) =>
  children ? (
    <p className="bk-note bk-note--success" role="status">
      {children}
    </p>
  ) : null;

/**
 * The button stays even if the text is empty and the note disappears.
 */
export function RetryNote({ children, onRetry }: { children: ReactNode; onRetry: () => void }) {
  return (
    <div className="bk-stack">
      <ErrorNote>{children}</ErrorNote>
      <button type="button" className="button button--line" onClick={onRetry}>
        Riprova
      </button>
    </div>
  );
}

export const SessionCheckNotice = ({ onRetry }: { onRetry: () => void }) => (
  <RetryNote onRetry={onRetry}>Non riesco a verificare la sessione: controlla la connessione.</RetryNote>
);

const STATUS_CLASSES: Record<string, string> = {
  CONFERMATA: 'state state--success',
  ATTESA: 'state state--warning',
  ANNULLATA: 'state state--danger',
  CONCLUSA: 'state',
};

/**
 * A tone outside the table falls back to the plain style: "ATTESA" is shown as a warning, an
 * unknown one without a colour class.
 */
export const StatusPill = ({ label, tone = '' }: { label: string; tone?: string }) => (
  <span className={STATUS_CLASSES[tone] ?? 'state'}>{label}</span>
);
