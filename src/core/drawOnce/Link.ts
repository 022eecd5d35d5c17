import { jsx } from './jsx-runtime';

/** A link that loads its page as the browser does. */
export const Link = ({ to, ...props }: { to: string }) => jsx('a', { ...props, href: `#${to}` });
