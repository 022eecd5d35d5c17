import { useLocation, useNavigate, type NavigateOptions } from 'react-router';
import { currentRoutePath } from '../../core/page/address';

/** Leads to the page that follows a write. Who has gone elsewhere while it lasted stays there. */
export function useNextPage() {
  const navigate = useNavigate();
  const { pathname } = useLocation();
  return (path: string, options?: NavigateOptions): void => {
    if (currentRoutePath() === pathname) void navigate(path, options);
  };
}
