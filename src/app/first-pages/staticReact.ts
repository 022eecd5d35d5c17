/** React for static rendering: state never changes, and there are no effects. */

let ids = 0;

export const useId = () => `drawn-${(ids += 1)}`;
export const useState = (first: unknown) => [typeof first === 'function' ? first() : first, () => undefined];
export const useRef = (current: unknown) => ({ current });
export const useMemo = (make: () => unknown) => make();
export const useEffect = () => undefined;
/** There are no providers, so every component gets the default value. */
export const createContext = (value: unknown) => value;
export const useContext = (context: unknown) => context;
export const memo = (component: unknown) => component;

/** Lazy code is never loaded here, so its fallback stays. */
export const lazy = () => () => null;
export const Suspense = ({ fallback }: { fallback: unknown }) => fallback;
