import type { ComponentProps, MouseEvent } from 'react';
import { useHref, useLocation, useNavigate, type To } from 'react-router';
import { isNativeApp } from '../core/native/plugins';

interface LinkProps extends Omit<ComponentProps<'a'>, 'href'> {
  /** A route with its query ("/cliente/cerca?q=pizza"), or a part of it. */
  to: To;
  /** Handed to the next page beside its address. */
  state?: unknown;
}

/** A press that asks the browser for something else: another tab, a window, a download. */
const isForBrowser = ({ button, metaKey, altKey, ctrlKey, shiftKey }: MouseEvent) =>
  button !== 0 || metaKey || altKey || ctrlKey || shiftKey;

/**
 * The router's address is a fragment, which search engines and previews leave out: in a browser a link names the plain
 * path, from which the app starts as well. The installed app is a single file.
 */
const addressOf = (href: string) => (isNativeApp() ? href : href.replace(/^#/, ''));

/**
 * Leads to another page without loading the app again. The router's own link brings four kilobytes for frameworks
 * to every page.
 */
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

/** A link of a menu: it tells which page is open. With `end`, pages below its own don't count. */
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
