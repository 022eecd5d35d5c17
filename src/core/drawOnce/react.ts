/** As much of React as a component asks for that is drawn once: a state that never changes, and no effects. */

let ids = 0;

export const useId = () => `drawn-${(ids += 1)}`;
export const useState = (first: unknown) => [typeof first === 'function' ? first() : first, () => undefined];
export const useRef = (current: unknown) => ({ current });
export const useMemo = (make: () => unknown) => make();
export const useEffect = () => undefined;
export const memo = (component: unknown) => component;

/** What comes late doesn't come: its place shows the fallback. */
export const lazy = () => () => null;
export const Suspense = ({ fallback }: { fallback: unknown }) => fallback;
