import { lazy, type ComponentType } from 'react';
import { TIMEOUT_MS } from '../core/http/answers';
import { parseRecord } from '../core/text/json';
import { LoadFailure } from './reading/AsyncView';
import { PageBoundary } from './PageBoundary';
import { useAction } from './writing/useAction';

/**
 * A screen, or a large part of one, whose code is fetched when it is first shown. Where the code doesn't
 * come or fails to draw, what is around it stays: a person loses one page and not the whole app.
 */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Screen = lazy(() =>
    load().catch((error) => {
      console.error('[lazyScreen] the code did not come:', error);
      return { default: (() => <MissingCode />) as ComponentType<Props> };
    }),
  );
  return (props: Props) => (
    <PageBoundary>
      <Screen {...props} />
    </PageBoundary>
  );
}

const PAGE_MISSING = 'Questa pagina non si è caricata. Controlla la connessione e riprova.';

export function MissingCode({ message = PAGE_MISSING }: { message?: string }) {
  const restart = useAction(reloadApp, { failed: 'Il server non risponde ancora.' });
  return <LoadFailure message={message} onRetry={() => void restart.run()} />;
}

/**
 * Only a new start fetches code again. Without a server it would leave the person with nothing at all, and
 * a hotspot answers any address with a page: so a file that must be JSON is asked for first.
 */
async function reloadApp(): Promise<void> {
  const manifest = await fetch('/manifest.webmanifest', {
    cache: 'no-store',
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  if (!manifest.ok || !parseRecord(await manifest.text())) throw new Error('the server has no page to give');
  window.location.reload();
}
