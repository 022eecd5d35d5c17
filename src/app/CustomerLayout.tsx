import { Suspense } from 'react';
import { useCustomerPushRegistration } from '../core/native/push';
import { CustomerAuthProvider } from '../core/session/CustomerAuthProvider';
import { AdultDeclarationGate } from '../customer/account/AdultDeclarationGate';
import { PageLoader } from '../ui/PageLoader';

export default function CustomerLayout() {
  return (
    <CustomerAuthProvider>
      <CustomerPush />
      <Suspense fallback={<PageLoader />}>
        <AdultDeclarationGate />
      </Suspense>
    </CustomerAuthProvider>
  );
}

function CustomerPush() {
  useCustomerPushRegistration();
  return null;
}
