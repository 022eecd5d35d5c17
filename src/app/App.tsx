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
    /** True if the host page has already requested the first page's code: see `first-pages/`. */
    isPagePreloaded?: boolean;
  }
}

/** Only the table's page and a catch-all: most people scan a table's QR code, and should load as little as possible. */
const firstRoutes: RouteObject[] = [tableRoute, screen('*', () => import('./routes'))];

export function App() {
  return (
    <HashRouter useTransitions={false}>
      <NativeShellGlue />
      <AppToaster />
      {/* Without this boundary, the page drawn by the host page stays until the code is loaded. */}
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

/** Keeps the current page until the next one's code is loaded. Changes within a page show at once. */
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
