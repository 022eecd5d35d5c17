import { useCustomerPushRegistration } from '../core/native/push';
import { CustomerAuthProvider } from '../core/session/CustomerAuthProvider';
import { AdultDeclarationGate } from '../customer/account/AdultDeclarationGate';
import { CodeBoundary } from '../ui/CodeBoundary';

export default function CustomerLayout() {
  return (
    <CustomerAuthProvider>
      <CustomerPush />
      <CodeBoundary>
        <AdultDeclarationGate />
      </CodeBoundary>
    </CustomerAuthProvider>
  );
}

function CustomerPush() {
  useCustomerPushRegistration();
  return null;
}
