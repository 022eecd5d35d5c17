import * as react from 'react/jsx-runtime';
import { withHiddenPictograms, type Draw, type Props } from './hiddenPictograms';

export { Fragment, type JSX } from 'react/jsx-runtime';

const draw = react.jsxs as Draw;

export const jsx: typeof react.jsx = (type, props, key) =>
  react.jsx(type, withHiddenPictograms(type, props as Props, draw), key);

export const jsxs: typeof react.jsxs = (type, props, key) =>
  react.jsxs(type, withHiddenPictograms(type, props as Props, draw), key);
