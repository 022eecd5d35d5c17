import * as react from 'react/jsx-dev-runtime';
import { withSpokenName } from './spokenName';

export { Fragment, type JSX } from 'react/jsx-dev-runtime';

export const jsxDEV: typeof react.jsxDEV = (type, props, ...rest) =>
  react.jsxDEV(type, withSpokenName(type, props as Record<string, unknown>), ...rest);
