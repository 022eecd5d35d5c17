/** As much of the router as a component asks for that is drawn once. */
export const useLocation = () => ({ pathname: '', search: '' });
