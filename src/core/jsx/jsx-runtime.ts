/*
 * Passes the props through `withOwnTexts` before React creates the element.
 */
import * as react from 'react/jsx-runtime';
import { withOwnTexts, type Draw, type Props } from './ownTexts';

export { Fragment, type JSX } from 'react/jsx-runtime';

/**
 * React's own `jsx` draws the added elements, so they aren't processed a second time.
 */
const draw = react.jsx as Draw;

export const jsx: typeof react.jsx = (type, props, key) =>
  react.jsx(type, withOwnTexts(type, props as Props, draw), key);

export const jsxs: typeof react.jsxs = (type, props, key) =>
  react.jsxs(type, withOwnTexts(type, props as Props, draw), key);
