import { useLocation, useNavigate, useSearchParams } from 'react-router';
import { useIsShown } from '../../core/useIsShown';
import { useStepBack } from '../../ui/useStepBack';

/**
 * The steps of a booking, each with an entry in the browser's history: the phone's Back button goes back one step, and
 * a reload stays on it. Each tab stores its step under its own key in the address.
 */
export function useBookingStep<Step extends string>(steps: readonly Step[], first: Step, key: string) {
  const [searchParams] = useSearchParams();
  const { hash, state } = useLocation();
  const navigate = useNavigate();
  const stepBack = useStepBack();
  /** How many history entries the steps have added so far. */
  const depth: number = state?.depth ?? 0;
  const step = steps.find((name) => name === searchParams.get(key)) ?? first;

  // An answer that arrives after the user has left the page must not lead them back.
  const isShown = useIsShown();

  function put(next: Step, options: object): void {
    const there = new URLSearchParams(searchParams);
    there.set(key, next);
    if (isShown.current) void navigate({ search: `?${there}`, hash }, options);
  }

  return {
    step,
    goTo(next: Step): void {
      if (next !== step) put(next, { state: { cameFrom: step, depth: depth + 1 } });
    },
    /** For the page's own back button. Adds no history entry, so that the phone's Back button never leads forward. */
    backTo(earlier: Step): void {
      if (state?.cameFrom === earlier) stepBack();
      else put(earlier, { replace: true, state: { depth } });
    },
    /** Called once the booking is made. Back then leaves the page, instead of going through the finished steps. */
    leaveSteps(): void {
      if (isShown.current && depth > 0) void navigate(-depth);
    },
  };
}
