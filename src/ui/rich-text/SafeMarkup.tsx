import type { MouseEvent } from 'react';
import { openExternalUrl } from '../../core/native/externalUrl';
import { HTTP_URL_PATTERN } from '../../core/text/webAddress';
import '../../styles/ui/rich-text.css';

/** Renders HTML that has passed the sanitiser. Its links open outside the app. */
export function SafeMarkup({ html }: { html: string }) {
  if (!html) return null;
  // Only the links inside can be clicked, also by keyboard. The block just receives their bubbling events.
  // oxlint-disable-next-line react/no-danger, jsx-a11y/click-events-have-key-events, jsx-a11y/no-static-element-interactions
  return <div className="bk-rich" onClick={openLinkOutside} dangerouslySetInnerHTML={{ __html: html }} />;
}

function openLinkOutside(event: MouseEvent): void {
  const address = (event.target as Element).closest('a[href]')?.getAttribute('href') ?? '';
  if (!HTTP_URL_PATTERN.test(address)) return;
  event.preventDefault();
  openExternalUrl(address);
}
