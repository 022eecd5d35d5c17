import type { ComponentType } from 'react';
import { useSearchParams } from 'react-router';

/** The page of a mailed link. Another link opened in the same window starts it anew. */
export function withLinkToken(Page: ComponentType<{ token: string }>) {
  return function LinkPage() {
    const token = useSearchParams()[0].get('token') ?? '';
    return <Page key={token} token={token} />;
  };
}
