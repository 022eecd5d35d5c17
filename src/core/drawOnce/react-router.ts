import { jsx } from './jsx-runtime';

/** As much of the router as a component asks for that is drawn once. */

export const useLocation = () => ({ pathname: '', search: '' });

export const Link = ({ to, ...props }: { to: string }) => jsx('a', { ...props, href: `#${to}` });
