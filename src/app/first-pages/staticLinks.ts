import { jsx } from './staticJsx';

/** Links that the browser follows by itself, without the router. */
export const Link = ({ to, ...props }: { to: string; state?: unknown }) =>
  jsx('a', { ...props, state: undefined, href: `#${to}` });

export const ExternalLink = (props: object) =>
  jsx('a', { ...props, target: '_blank', rel: 'noopener noreferrer' });
