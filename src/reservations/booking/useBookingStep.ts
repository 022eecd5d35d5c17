import { useLocation, useNavigate, useSearchParams } from 'react-router';
import { useIsShown } from '../../core/useIsShown';
import { useStepBack } from '../../ui/useStepBack';

/**
 * The steps of a booking, each an entry of the browser's history: the phone's Back goes one step back, and a
 * reload stays where it is. Each tab keeps its own step under its own key of the address.
 */
export function useBookingStep<Step extends string>(steps: readonly Step[], first: Step, key: string) {
  const [query] = useSearchParams();
  const { hash, state } = useLocation();
  const navigate = useNavigate();
  const stepBack = useStepBack();
  /** How many entries the steps have made so far. */
  const depth: number = state?.depth ?? 0;
  const step = steps.find((name) => name === query.get(key)) ?? first;

  // An answer that comes after the person has gone elsewhere must not lead him back.
  const isShown = useIsShown();

  function put(next: Step, options: object): void {
    const there = new URLSearchParams(query);
    there.set(key, next);
    if (isShown.current) void navigate({ search: `?${there}`, hash }, options);
  }

  return {
    step,
    goTo(next: Step): void {
      if (next !== step) put(next, { state: { cameFrom: step, depth: depth + 1 } });
    },
    /** For the page's own "back". It adds no entry, so that the phone's Back never leads forward. */
    backTo(earlier: Step): void {
      if (state?.cameFrom === earlier) stepBack();
      else put(earlier, { replace: true, state: { depth } });
    },
    /** Once the booking is made: from here Back leaves the page, instead of passing all that is done with. */
    leaveSteps(): void {
      if (isShown.current && depth > 0) void navigate(-depth);
    },
  };
}
