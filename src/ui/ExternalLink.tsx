import type { ComponentProps } from 'react';
import { openExternalUrl } from '../core/native/externalUrl';

/** A link to another site. Opens in the phone's in-app browser, or in a new window. */
export function ExternalLink({
  href,
  onClick,
  children,
  ...attributes
}: ComponentProps<'a'> & { href: string }) {
  return (
    <a
      {...attributes}
      href={href}
      target="_blank"
      rel="noopener noreferrer"
      onClick={(event) => {
        event.preventDefault();
        openExternalUrl(href);
        onClick?.(event);
      }}
    >
      {children}
    </a>
  );
}
