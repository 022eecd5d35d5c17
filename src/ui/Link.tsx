import type { ComponentProps, MouseEvent } from 'react';
import { useHref, useLocation, useNavigate, type To } from 'react-router';
import { isNativeApp } from '../core/native/plugins';

interface LinkProps extends Omit<ComponentProps<'a'>, 'href'> {
  /** A route with its query ("/cliente/cerca?q=pizza"), or a part of it. */
  to: To;
  /** Passed to the next page without being part of its URL. */
  state?: unknown;
}

/** True if the click asks the browser for something else: a new tab, a new window or a download. */
const isForBrowser = ({ button, metaKey, altKey, ctrlKey, shiftKey }: MouseEvent) =>
  button !== 0 || metaKey || altKey || ctrlKey || shiftKey;

/**
 * Removes the router's "#", because search engines and link previews ignore fragments. In a browser, the app also
 * starts from the plain path. The installed app is a single file, and needs the fragment.
 */
const addressOf = (href: string) => (isNativeApp() ? href : href.replace(/^#/, ''));

/** Opens another page without a reload. The router's own link would add four kilobytes of code to every page. */
export function Link({ to, state, onClick, children, ...props }: LinkProps) {
  const href = useHref(to);
  const navigate = useNavigate();
  const here = useHref(useLocation());

  function follow(event: MouseEvent<HTMLAnchorElement>): void {
    onClick?.(event);
    if (event.defaultPrevented || isForBrowser(event) || (props.target ?? '_self') !== '_self') return;
    event.preventDefault();
    navigate(to, { state, replace: href === here });
  }

  return (
    <a {...props} href={addressOf(href)} onClick={follow}>
      {children}
    </a>
  );
}

/** A menu link that is marked while its page is open. With `end`, the pages below it don't count. */
export function NavLink({ end, className = '', ...props }: LinkProps & { to: string; end?: boolean }) {
  const { pathname } = useLocation();
  const isOpen = pathname === props.to || (!end && pathname.startsWith(`${props.to}/`));
  return (
    <Link
      {...props}
      className={isOpen ? `${className} active`.trim() : className || undefined}
      aria-current={isOpen ? 'page' : undefined}
    />
  );
}
