import { createContext, useContext, useEffectEvent, useLayoutEffect, type ReactNode } from 'react';

/** A screen's content for the phone's top bar. */
export interface MobileHeader {
  title?: string;
  subtitle?: string;
  leading?: ReactNode;
  trailing?: ReactNode;
}

interface MobileHeaderSlot {
  header: MobileHeader | undefined;
  setHeader: (header: MobileHeader | undefined) => void;
}

export const MobileHeaderContext = createContext<MobileHeaderSlot | undefined>(undefined);

export const useMobileHeaderValue = () => useContext(MobileHeaderContext)?.header;

/** Sets the top bar while the screen is shown. `leading` and `trailing` only change with the title or subtitle. */
export function useMobileHeader(header: MobileHeader): void {
  const setHeader = useContext(MobileHeaderContext)?.setHeader;
  const show = useEffectEvent(() => setHeader?.(header));
  useLayoutEffect(() => {
    show();
    return () => setHeader?.(undefined);
  }, [setHeader, header.title, header.subtitle]);
}
