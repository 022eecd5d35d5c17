import { useSessionState } from '../../ui/forms/useSessionState';

export type ReviewForm = 'reply' | 'removal';

/** `isTyped` is false while a form only shows what is already published. */
type Drafts = Partial<Record<ReviewForm, { reviewId: number; text: string; isTyped: boolean }>>;

const NONE: Drafts = {};
const isWritten = (drafts: Drafts) =>
  Object.values(drafts).some((draft) => draft?.isTyped && draft.text.trim());

/** Keeps one draft reply and one draft removal, even while staff change the filter or look at another page. */
export function useReviewDrafts() {
  const [drafts, setDrafts] = useSessionState('hotel-review-drafts', NONE, isWritten);
  return (reviewId: number) => {
    const form = (['reply', 'removal'] as const).find((one) => drafts[one]?.reviewId === reviewId);
    return {
      form,
      text: (form && drafts[form]?.text) ?? '',
      write: (to: ReviewForm, text: string) =>
        setDrafts((now) => ({ ...now, [to]: { reviewId, text, isTyped: now[to]?.reviewId === reviewId } })),
      // Do nothing if the form has moved on to another review since the save began.
      close: () =>
        setDrafts((now) => (form && now[form]?.reviewId === reviewId ? { ...now, [form]: undefined } : now)),
    };
  };
}

export type ReviewDraft = ReturnType<ReturnType<typeof useReviewDrafts>>;
