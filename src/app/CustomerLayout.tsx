/*
 * Puts the customer's session provider around the push registration and the adult declaration
 * gate, so both can use that session. The push code is requested only in the native app.
 */
import { lazy, Suspense } from 'react';
import { isNativeApp } from '../core/native/plugins';
import { CustomerAuthProvider } from '../core/session/CustomerAuthProvider';
import { AdultDeclarationGate } from '../customer/account/AdultDeclarationGate';
import { CodeBoundary } from '../ui/CodeBoundary';

// If its code fails to load, the page stays usable, only without notifications.
const CustomerPush = lazy(() => import('./CustomerPush').catch(() => ({ default: () => null })));

export default function CustomerLayout() {
  // `CustomerPush` draws nothing, so its `Suspense` needs no fallback.
  return (
    <CustomerAuthProvider>
      <Suspense>{isNativeApp() && <CustomerPush />}</Suspense>
      <CodeBoundary>
        <AdultDeclarationGate />
      </CodeBoundary>
    </CustomerAuthProvider>
  );
}
