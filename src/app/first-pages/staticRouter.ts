/** The router for static rendering. */
export const useLocation = () => ({ pathname: '', search: '' });
