import { useDeferredValue } from 'react';
import { HashRouter, useLocation, useRoutes, type RouteObject } from 'react-router';
import { AppToaster } from '../ui/AppToaster';
import { CodeBoundary } from '../ui/CodeBoundary';
import { PageLoader } from '../ui/PageLoader';
import { NativeShellGlue } from './NativeShellGlue';
import { screen } from './routeLines';
import { tableRoute } from './tableRoute';
import { useAreaMark } from './useAreaMark';
import { usePageArrival } from './usePageArrival';
import { useScrollPosition } from './useScrollPosition';

declare global {
  interface Window {
    /** The host page has asked for the first page's code: see `first-pages/`. */
    isPagePreloaded?: boolean;
  }
}

/** Most people come from the code on a table: what they wait for stays small. */
const firstRoutes: RouteObject[] = [tableRoute, screen('*', () => import('./routes'))];

export function App() {
  return (
    <HashRouter useTransitions={false}>
      <NativeShellGlue />
      <AppToaster />
      {/* What the host page has drawn stays until the page's code is there. */}
      {window.isPagePreloaded ? (
        <Screens />
      ) : (
        <CodeBoundary>
          <Screens />
        </CodeBoundary>
      )}
    </HashRouter>
  );
}

/** The page stays until the code of the next one is there. What changes within a page shows at once. */
function Screens() {
  const asked = useLocation();
  const ready = useDeferredValue(asked);
  const waiting = ready.pathname !== asked.pathname;
  const shown = waiting ? ready : asked;

  useAreaMark(shown);
  useScrollPosition(shown);
  usePageArrival(shown);
  const page = useRoutes(firstRoutes, shown);
  return (
    <>
      {page}
      {waiting && <PageLoader over />}
    </>
  );
}
