import * as react from 'react/jsx-runtime';
import { withSpokenName } from './spokenName';

export { Fragment, type JSX } from 'react/jsx-runtime';

export const jsx: typeof react.jsx = (type, props, key) =>
  react.jsx(type, withSpokenName(type, props as Record<string, unknown>), key);

export const jsxs: typeof react.jsxs = (type, props, key) =>
  react.jsxs(type, withSpokenName(type, props as Record<string, unknown>), key);
