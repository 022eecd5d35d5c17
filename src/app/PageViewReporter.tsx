import { useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { OPEN_COOKIE_PREFERENCES_EVENT } from '../core/page/cookiePolicy';
import { isPublicMarketingPath } from '../core/page/marketingPaths';

/** On the platform's public pages, asks about cookies and reports the views. No other page loads either. */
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

  return isPublic && <CookieQuestion path={path} />;
}

const loadPanel = () => import('../venue/privacy/CookiePanel');

/** Code that didn't come is fetched again on the next page, and for who asks for the panel: he finds it open. */
function CookieQuestion({ path }: { path: string }) {
  const [Panel, setPanel] = useState<Awaited<ReturnType<typeof loadPanel>>['default']>();
  const [isAskedFor, setAskedFor] = useState(false);

  useEffect(() => {
    if (Panel) return;
    const load = () =>
      void loadPanel()
        .then((code) => setPanel(() => code.default))
        .catch(() => undefined);
    const ask = () => {
      setAskedFor(true);
      load();
    };
    load();
    window.addEventListener(OPEN_COOKIE_PREFERENCES_EVENT, ask);
    return () => window.removeEventListener(OPEN_COOKIE_PREFERENCES_EVENT, ask);
  }, [Panel, path]);

  return Panel && <Panel scope="spa" isAskedFor={isAskedFor} />;
}
