import * as react from 'react/jsx-dev-runtime';
import { jsxs } from 'react/jsx-runtime';
import { withHiddenPictograms, type Draw, type Props } from './hiddenPictograms';

export { Fragment, type JSX } from 'react/jsx-dev-runtime';

export const jsxDEV: typeof react.jsxDEV = (type, given, key, isStatic, ...rest) => {
  const props = withHiddenPictograms(type, given as Props, jsxs as Draw);
  // What was put among the children has no key, and needs none.
  const isChanged = props !== given && Array.isArray(props.children);
  return react.jsxDEV(type, props, key, isStatic || isChanged, ...rest);
};
