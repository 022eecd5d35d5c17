import { useEffect } from 'react';
import { useLocation } from 'react-router';
import { isPublicMarketingPath } from '../core/page/marketingPaths';
import CookiePanel from '../venue/privacy/CookiePanel';

/**
 * On the platform's public pages, asks about cookies and reports the views. The question comes with the app: who wants
 * to withdraw his consent must not press a button whose code got lost, which Safari fetches only once.
 */
export function PageViewReporter() {
  // The router takes "/Privacy" for "/privacy".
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
