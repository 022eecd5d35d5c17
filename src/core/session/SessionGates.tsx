import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useState,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { Outlet } from 'react-router';

const SuppressionContext = createContext<() => () => void>(() => () => undefined);

/** Shows the dialogs that signed-in members must pass first, unless the screen suppresses them. */
export function SessionGates({ gates, children }: PropsWithChildren<{ gates: ReactNode }>) {
  const [suppressors, setSuppressors] = useState(0);
  const suppress = useCallback(() => {
    setSuppressors((count) => count + 1);
    return () => setSuppressors((count) => count - 1);
  }, []);
  return (
    <SuppressionContext value={suppress}>
      {children}
      {suppressors === 0 && gates}
    </SuppressionContext>
  );
}

/** A layout for routes on which these dialogs aren't shown. */
export function GateSuppressor() {
  const suppress = useContext(SuppressionContext);
  useEffect(() => suppress(), [suppress]);
  return <Outlet />;
}
