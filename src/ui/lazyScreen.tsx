import { lazy, type ComponentType } from 'react';
import { LoadFailure } from './AsyncView';
import { useAction } from './useAction';

/**
 * A screen, or a large part of one, whose code is fetched when it is first shown. Where the code doesn't
 * come, what is around it stays: a person without a network loses one page and not the whole app.
 */
export const lazyScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() =>
    load().catch((error) => {
      console.error('[lazyScreen] the code did not come:', error);
      return { default: MissingScreen as ComponentType<Props> };
    }),
  );

function MissingScreen() {
  const restart = useAction(startAnew, { failed: 'Il server non risponde ancora.' });
  return (
    <LoadFailure
      message="Questa pagina non si è caricata. Controlla la connessione e riprova."
      onRetry={() => void restart.run()}
    />
  );
}

/** Only a new start fetches code again. Without a server it would leave the person with nothing at all. */
async function startAnew(): Promise<void> {
  const { ok } = await fetch('/', { method: 'HEAD', cache: 'no-store' });
  if (!ok) throw new Error('the server has no page to give');
  window.location.reload();
}
