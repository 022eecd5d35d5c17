import * as react from 'react/jsx-dev-runtime';
import { jsx } from 'react/jsx-runtime';
import { withOwnTexts, type Draw, type Props } from './ownTexts';

export { Fragment, type JSX } from 'react/jsx-dev-runtime';

export const jsxDEV: typeof react.jsxDEV = (type, given, key, isStatic, ...rest) => {
  const props = withOwnTexts(type, given as Props, jsx as Draw);
  // Changed children count as static, because they need no keys. Joined texts aren't a list any more.
  const isList = Array.isArray(props.children) && (isStatic || props !== given);
  return react.jsxDEV(type, props, key, isList, ...rest);
};
