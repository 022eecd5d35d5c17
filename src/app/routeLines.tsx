import type { ComponentType, ReactElement } from 'react';
import { Navigate, type RouteObject } from 'react-router';
import { lazyScreen } from '../ui/lazyScreen';

type ScreenModule = Promise<{ default: ComponentType }>;

export function page(load: () => ScreenModule): ReactElement {
  const Screen = lazyScreen(load);
  return <Screen />;
}

/** Returns a route for a path and the code of its screen, which is only loaded when the page is first opened. */
export const screen = (path: string, load: () => ScreenModule, wrap = (shown: ReactElement) => shown) => ({
  path,
  element: wrap(page(load)),
});

export const redirect = (path: string, to: string): RouteObject => ({
  path,
  element: <Navigate to={to} replace />,
});
