import type { PropsWithChildren, ReactNode } from 'react';
import { CodeBoundary } from '../CodeBoundary';
import { ErrorBoundary } from '../ErrorBoundary';
import { DrawFailure } from '../PageBoundary';
import { PageLoader } from '../PageLoader';
import { Dialog } from './Dialog';

export interface Closable {
  onClose: () => void;
}

export interface Replacing {
  /** What the dialog takes the place of. It stays until the dialog's code is there. */
  former?: ReactNode;
}

/** The page stays while the code of the dialog inside is on its way, and if that dialog fails to draw. */
export const DialogBoundary = ({ onClose, former, children }: PropsWithChildren<Closable & Replacing>) => (
  <ErrorBoundary
    fallback={(retry) => (
      <FailureDialog onClose={onClose}>
        <DrawFailure onRetry={retry} />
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
