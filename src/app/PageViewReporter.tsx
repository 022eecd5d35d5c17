import { lazy, Suspense, useEffect } from 'react';
import { useLocation } from 'react-router';
import { isPublicMarketingPath } from '../core/page/marketingPaths';

const CookiePanel = lazy(() => import('../venue/privacy/CookiePanel').catch(() => ({ default: () => null })));

/** On the platform's public pages, asks about cookies and reports the views. No other page loads either. */
export function PageViewReporter() {
  const { pathname } = useLocation();
  const isPublic = isPublicMarketingPath(pathname);

  useEffect(() => {
    if (!isPublic) return;
    import('../core/analytics/pageViews')
      .then(({ reportPageView }) => reportPageView(pathname))
      .catch(() => undefined);
  }, [isPublic, pathname]);

  return <Suspense>{isPublic && <CookiePanel scope="spa" />}</Suspense>;
}
