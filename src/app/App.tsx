import { Suspense } from 'react';
import { HashRouter, useRoutes } from 'react-router';
import { AppToaster } from '../ui/AppToaster';
import { PageLoader } from '../ui/PageLoader';
import { NativeShellGlue } from './NativeShellGlue';
import { routes } from './routes';
import { useAreaMark } from './useAreaMark';
import { useScrollPosition } from './useScrollPosition';

export function App() {
  return (
    <HashRouter>
      <NativeShellGlue />
      <AppToaster />
      <Suspense fallback={<PageLoader />}>
        <Screens />
      </Suspense>
    </HashRouter>
  );
}

function Screens() {
  useAreaMark();
  useScrollPosition();
  return useRoutes(routes);
}
