/*
 * Starts the app in the browser: page-wide setup first, then the React tree, then the signal that
 * the page is ready. The setup runs outside React, so it happens once per page load, whereas
 * `StrictMode` may run effects twice in development.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { App } from './app/App';
import { queryClient, startOfflineCache } from './core/http/queryClient';
import { closeOverlaysOnBack } from './core/native/overlayStack';
import { movePlainPathIntoFragment } from './core/page/address';
import { ensureAnalyticsConsentDefault } from './core/page/analyticsConsent';
import { announceReadiness } from './core/page/readiness';
import { loadTypefacesAfter } from './core/page/typefaces';
import { watchCustomerTheme } from './core/theme/customerTheme';
import { ErrorBoundary } from './ui/ErrorBoundary';
import { guardDoubleClicks } from './ui/writing/doubleClickGuard';
import { followMovedButtons } from './ui/writing/movedButtons';

movePlainPathIntoFragment(window);
// Not awaited: the first render does not wait for the cache.
void startOfflineCache();
watchCustomerTheme(window);
ensureAnalyticsConsentDefault();
followMovedButtons();
guardDoubleClicks();
closeOverlaysOnBack();

/**
 * The HTML page must contain this element, since the cast checks nothing at run time.
 */
const root = document.getElementById('root') as HTMLElement;
loadTypefacesAfter(root);

// The error boundary sits inside the query provider and around `App`, so an error while rendering
// `App` shows the fallback text instead of an empty page.
createRoot(root).render(
  <StrictMode>
    <QueryClientProvider client={queryClient}>
      <ErrorBoundary fallback={<p className="page-message">Si è verificato un errore imprevisto.</p>}>
        <App />
      </ErrorBoundary>
    </QueryClientProvider>
  </StrictMode>,
);
// `render` only schedules the work, so this call can run before `App` is on the screen.
announceReadiness(window);
