import { useEffect } from 'react';
import { useLatestRef } from '../useLatestRef';

type BackHandler = () => boolean;

/** Asked first when Back is pressed. The page that was mounted last wins. */
let pageHandler: BackHandler | undefined;

/** Lets a page handle the back button itself. Its handler returns true if it did. */
export function useBackButtonOverride(handler: BackHandler): void {
  const latest = useLatestRef(handler);
  useEffect(() => {
    const ask = () => latest.current();
    pageHandler = ask;
    return () => {
      if (pageHandler === ask) pageHandler = undefined;
    };
  }, [latest]);
}

export const isBackHandledByPage = () => pageHandler?.() === true;
