import { useCallback, useEffect, useRef } from 'react';

/**
 * Of overlapping requests only the newest reaches the screen: `await newest(request)` goes on for that one
 * alone, and for none once the component has gone.
 */
export function useLatest(): <Answer>(request: Promise<Answer>) => Promise<Answer> {
  const turn = useRef(0);
  useEffect(
    () => () => {
      turn.current += 1;
    },
    [],
  );

  return useCallback(<Answer>(request: Promise<Answer>) => {
    turn.current += 1;
    const mine = turn.current;
    return new Promise<Answer>((resolve, reject) => {
      request.then(
        (answer) => turn.current === mine && resolve(answer),
        (error) => turn.current === mine && reject(error),
      );
    });
  }, []);
}
