import { Outlet, useLocation } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import { lazyScreen } from '../../ui/lazyScreen';
import { ENTRY_PATHS, isAtPage } from '../frame/portalPaths';

const DichiarazioneMaggioreEta = lazyScreen(() => import('./DichiarazioneMaggioreEta'));

/** A customer who has not declared his age gets no further than his account, which he may still delete. */
export function AdultDeclarationGate() {
  const { customer } = useCustomer();
  const { pathname } = useLocation();
  const held = customer?.adultDeclared === false && !isAtPage(pathname, '/cliente/account', ...ENTRY_PATHS);
  return held ? <DichiarazioneMaggioreEta /> : <Outlet />;
}
