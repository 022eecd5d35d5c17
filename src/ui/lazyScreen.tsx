import type { ComponentType } from 'react';
import { unlessLeaving } from '../core/page/leaving';
import { PAGE_MISSING, reloadIfServerAnswers, SERVER_SILENT } from '../core/page/reloadIfServerAnswers';
import { lazyCode } from './CodeBoundary';
import { LoadFailure } from './reading/AsyncView';
import { PageBoundary } from './PageBoundary';
import { useAction } from './writing/useAction';

/** A component whose code is fetched when it is first shown; `Missing` stands there where the code doesn't come. */
export const lazyOr = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  Missing: ComponentType<Props>,
) =>
  lazyCode(() =>
    load().catch(async (error) => {
      await unlessLeaving();
      console.error('code did not come:', error);
      return { default: Missing };
    }),
  );

/**
 * A screen, or a large part of one, whose code is fetched when it is first shown. Where the code doesn't
 * come or fails to draw, what is around it stays: a person loses one page and not the whole app.
 */
export function lazyScreen<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Screen = lazyOr(load, () => <MissingCode />);
  return (props: Props) => (
    <PageBoundary>
      <Screen {...props} />
    </PageBoundary>
  );
}

export function MissingCode({ message = PAGE_MISSING }: { message?: string }) {
  const restart = useAction(reloadIfServerAnswers, { failed: SERVER_SILENT });
  return <LoadFailure message={message} onRetry={() => void restart.run()} />;
}
