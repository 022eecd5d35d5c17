import { useCallback, useRef } from 'react';
import { useIsShown } from '../../core/useIsShown';

/**
 * For overlapping requests: `await newest(request)` only continues for the newest one, and never after the component is
 * unmounted.
 */
export function useLatest(): <Answer>(request: Promise<Answer>) => Promise<Answer> {
  const turn = useRef(0);
  const isShown = useIsShown();

  return useCallback(
    <Answer>(request: Promise<Answer>) => {
      turn.current += 1;
      const mine = turn.current;
      const isNewest = () => isShown.current && turn.current === mine;
      return new Promise<Answer>((resolve, reject) => {
        request.then(
          (answer) => isNewest() && resolve(answer),
          (error) => isNewest() && reject(error),
        );
      });
    },
    [isShown],
  );
}
