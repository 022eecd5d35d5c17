import type { ComponentType } from 'react';
import { useSearchParams } from 'react-router';

/** Wraps the page behind a link from an email. If another link is opened in the same window, the page starts over. */
export function withLinkToken(Page: ComponentType<{ token: string }>) {
  return function LinkPage() {
    const token = useSearchParams()[0].get('token') ?? '';
    return <Page key={token} token={token} />;
  };
}
