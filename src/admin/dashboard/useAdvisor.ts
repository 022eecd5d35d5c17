import { useCallback, useEffect, useRef, useState } from 'react';
import { errorBody, errorStatus } from '../../core/http/errors';
import { toast } from '../../ui/notices';
import { useRetryWhenOnline } from '../../ui/reading/useRetryWhenOnline';
import { ADVISOR_PATH, ADVISOR_REFRESH_PATH, fetchRecommendations } from './advisorApi';
import { loadDismissed, saveDismissed, type AdvisorRecommendation } from './advisorModel';

/** The server's status if it hasn't known the venue for long enough to give advice. */
const TOO_EARLY = 425;
const NOT_LOADED = 'Impossibile caricare i consigli AI. Riprova più tardi.';

/** Reads the platform's advice for the venue, and lets the member refresh or dismiss it. */
export function useAdvisor() {
  const [state, setState] = useState<'loading' | 'generating' | 'not-ready' | 'error' | 'ok'>('loading');
  const [refreshing, setRefreshing] = useState(false);
  const [recommendations, setRecommendations] = useState<AdvisorRecommendation[]>([]);
  const [readyAt, setReadyAt] = useState<string>();
  const [dismissed, setDismissed] = useState(loadDismissed);
  const leaving = useRef(new AbortController());

  function dismiss(titles: string[]): void {
    setDismissed(titles);
    saveDismissed(titles);
  }

  /** Resolves with true if there is new advice. Answers that arrive after the member has left are ignored. */
  const read = useCallback(async (path: string, failed: string, fallback: 'ok' | 'error') => {
    const { signal } = leaving.current;
    try {
      const answer = await fetchRecommendations(path, () => signal.aborted || setState('generating'), signal);
      if (signal.aborted) return false;
      setRecommendations(answer);
      setState('ok');
      return true;
    } catch (error) {
      if (signal.aborted) return false;
      const { code, readyAt: day } = errorBody(error);
      if (errorStatus(error) === TOO_EARLY) {
        setReadyAt(day);
        setState('not-ready');
      } else {
        setState(fallback);
        // New members who still have to pass a gate should see nothing else.
        if (!String(code).endsWith('_REQUIRED')) toast.error(failed);
      }
      return false;
    }
  }, []);

  useEffect(() => {
    leaving.current = new AbortController();
    void read(ADVISOR_PATH, NOT_LOADED, 'error');
    return () => leaving.current.abort();
  }, [read]);

  useRetryWhenOnline(state === 'error' && !refreshing, () => {
    setState('loading');
    void read(ADVISOR_PATH, NOT_LOADED, 'error');
  });

  async function refresh(): Promise<void> {
    setRefreshing(true);
    const failed = 'Impossibile aggiornare i consigli AI. Riprova più tardi.';
    const renewed = await read(ADVISOR_REFRESH_PATH, failed, recommendations.length > 0 ? 'ok' : 'error');
    if (renewed) dismiss([]);
    setRefreshing(false);
  }

  return {
    state,
    readyAt,
    refreshing,
    refresh: () => void refresh(),
    busy: refreshing || state === 'loading' || state === 'generating',
    recommendations,
    visible: recommendations.filter(({ title }) => !dismissed.includes(title)),
    dismiss: ({ title }: AdvisorRecommendation) => dismiss([...dismissed, title]),
    showAll: () => dismiss([]),
  };
}
