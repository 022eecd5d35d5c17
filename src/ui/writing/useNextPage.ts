import { useLocation, useNavigate, type NavigateOptions } from 'react-router';
import { currentRoutePath } from '../../core/page/address';

/** Returns a function that opens the next page after a write, unless the user has left the page in the meantime. */
export function useNextPage() {
  const navigate = useNavigate();
  const { pathname } = useLocation();
  return (path: string, options?: NavigateOptions): void => {
    if (currentRoutePath() === pathname) void navigate(path, options);
  };
}
