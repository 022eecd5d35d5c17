/** React for static rendering: a state never changes, and there are no effects. */

let ids = 0;

export const useId = () => `drawn-${(ids += 1)}`;
export const useState = (first: unknown) => [typeof first === 'function' ? first() : first, () => undefined];
export const useRef = (current: unknown) => ({ current });
export const useMemo = (make: () => unknown) => make();
export const useEffect = () => undefined;
/** Nothing is provided: each reader has the default. */
export const createContext = (value: unknown) => value;
export const useContext = (context: unknown) => context;
export const memo = (component: unknown) => component;

/** Code that the app fetches on demand is never fetched here: its place shows the fallback. */
export const lazy = () => () => null;
export const Suspense = ({ fallback }: { fallback: unknown }) => fallback;
