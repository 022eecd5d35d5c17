import { useState, type ComponentType } from 'react';
import { unlessLeaving } from '../core/page/leaving';
import {
  fetchScriptsAnew,
  PAGE_MISSING,
  reloadIfServerAnswers,
  SERVER_SILENT,
} from '../core/page/reloadIfServerAnswers';
import { lazyCode } from './CodeBoundary';
import { LoadFailure } from './reading/AsyncView';
import { PageBoundary } from './PageBoundary';
import { useAction } from './writing/useAction';

export interface Retrying {
  loadAgain?: () => Promise<void>;
}

/** A component whose code is loaded when it is first shown. If that fails, `Missing` is shown instead. */
export const lazyOr = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Missing: ComponentType<Props & Retrying>,
) =>
  lazyCode(() =>
    load().catch(async (error) => {
      await unlessLeaving();
      console.error('code did not come:', error);
      let late: ComponentType<Props> | undefined;
      function Late(props: Props) {
        const [Code, setCode] = useState(() => late);
        async function loadAgain(): Promise<void> {
          await fetchScriptsAnew();
          late = (await load()).default;
          setCode(() => late);
        }
        return Code ? <Code {...props} /> : <Missing {...props} loadAgain={loadAgain} />;
      }
      return { default: Late };
    }),
  );

/**
 * A screen, or a large part of one, whose code is loaded when it is first shown. If it fails to load or render, the
 * rest of the app stays usable.
 */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Screen = lazyOr(load, ({ loadAgain }) => <MissingCode loadAgain={loadAgain} />);
  return (props: Props) => (
    <PageBoundary>
      <Screen {...props} />
    </PageBoundary>
  );
}

/** Reloading the app is the last resort, because it empties a guest's cart. */
export function MissingCode({
  message = PAGE_MISSING,
  loadAgain = reloadIfServerAnswers,
}: Retrying & { message?: string }) {
  const restart = useAction(() => loadAgain().catch(reloadIfServerAnswers), { failed: SERVER_SILENT });
  return <LoadFailure message={message} onRetry={() => void restart.run()} />;
}
