import type { PropsWithChildren, ReactNode } from 'react';
import { CodeBoundary } from '../CodeBoundary';
import { ErrorBoundary } from '../ErrorBoundary';
import { RenderFailure } from '../PageBoundary';
import { PageLoader } from '../PageLoader';
import { Dialog } from './Dialog';

export interface Closable {
  onClose: () => void;
}

export interface Replacing {
  /** The content that the dialog replaces. It stays until the dialog's code has loaded. */
  former?: ReactNode;
}

/** Keeps the page while the code of a dialog is loading, and also if the dialog fails to render. */
export const DialogBoundary = ({ onClose, former, children }: PropsWithChildren<Closable & Replacing>) => (
  <ErrorBoundary
    fallback={(retry) => (
      <FailureDialog onClose={onClose}>
        <RenderFailure onRetry={retry} />
      </FailureDialog>
    )}
  >
    <CodeBoundary
      fallback={
        <>
          {former}
          <PageLoader over />
        </>
      }
    >
      {children}
    </CodeBoundary>
  </ErrorBoundary>
);

export const FailureDialog = (props: PropsWithChildren<Closable>) => (
  <Dialog title="Finestra non disponibile" {...props} />
);
