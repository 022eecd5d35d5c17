import { lazy, Suspense, type ComponentType, type PropsWithChildren } from 'react';
import { ErrorBoundary } from '../ErrorBoundary';
import { MissingCode } from '../lazyScreen';
import { DrawFailure } from '../PageBoundary';
import { PageLoader } from '../PageLoader';
import { Dialog } from './Dialog';

interface Closable {
  onClose: () => void;
}

/** A dialog whose code is fetched when it is first opened. If it fails to come or to draw, the page stays. */
export function lazyDialog<Props extends Closable>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Loaded = lazy(() =>
    load().catch((error) => {
      console.error('[lazyDialog] the code did not come:', error);
      return { default: MissingDialog as ComponentType<Props> };
    }),
  );
  return (props: Props) => (
    <ErrorBoundary
      fallback={(retry) => (
        <FailureDialog onClose={props.onClose}>
          <DrawFailure onRetry={retry} />
        </FailureDialog>
      )}
    >
      <Suspense fallback={<PageLoader over />}>
        <Loaded {...props} />
      </Suspense>
    </ErrorBoundary>
  );
}

const FailureDialog = (props: PropsWithChildren<Closable>) => (
  <Dialog title="Finestra non disponibile" {...props} />
);

const MissingDialog = ({ onClose }: Closable) => (
  <FailureDialog onClose={onClose}>
    <MissingCode />
  </FailureDialog>
);
