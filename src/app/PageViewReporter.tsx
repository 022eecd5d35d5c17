import { useEffect } from 'react';
import { useLocation } from 'react-router';
import { isPublicMarketingPath } from '../core/page/marketingPaths';
import CookiePanel from '../venue/privacy/CookiePanel';

/**
 * On the platform's public pages, asks for cookie consent and reports page views. The cookie panel isn't loaded lazily:
 * if its code failed to load, Safari wouldn't try again, and visitors couldn't withdraw their consent.
 */
export function PageViewReporter() {
  // The router ignores case: "/Privacy" also opens "/privacy".
  const path = useLocation().pathname.toLowerCase();
  const isPublic = isPublicMarketingPath(path);

  useEffect(() => {
    if (!isPublic) return;
    import('../core/analytics/pageViews')
      .then(({ reportPageView }) => reportPageView(path))
      .catch(() => undefined);
  }, [isPublic, path]);

  return isPublic && <CookiePanel scope="spa" />;
}
