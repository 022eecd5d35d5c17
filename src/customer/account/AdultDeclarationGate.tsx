import { Outlet, useLocation } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import { lazyScreen } from '../../ui/lazyScreen';
import { ENTRY_PATHS, isAtPage } from '../frame/portalPaths';

const DichiarazioneMaggioreEta = lazyScreen(() => import('./DichiarazioneMaggioreEta'));

/** Customers who haven't declared that they are of age only get to their account, which they can still delete. */
export function AdultDeclarationGate() {
  const { customer } = useCustomer();
  const { pathname } = useLocation();
  const held = customer?.adultDeclared === false && !isAtPage(pathname, '/cliente/account', ...ENTRY_PATHS);
  return held ? <DichiarazioneMaggioreEta /> : <Outlet />;
}
