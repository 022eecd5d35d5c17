import { useSessionState } from '../../ui/forms/useSessionState';

export type ReviewForm = 'reply' | 'removal';

/** A form that was only opened holds what is published already. */
type Drafts = Partial<Record<ReviewForm, { reviewId: number; text: string; isTyped: boolean }>>;

const NONE: Drafts = {};
const isWritten = (drafts: Drafts) =>
  Object.values(drafts).some((draft) => draft?.isTyped && draft.text.trim());

/**
 * One reply and one removal are written at a time. They outlive a change of filter, and a look at the stay that the
 * review is about.
 */
export function useReviewDrafts() {
  const [drafts, setDrafts] = useSessionState('hotel-review-drafts', NONE, isWritten);
  return (reviewId: number) => {
    const form = (['reply', 'removal'] as const).find((one) => drafts[one]?.reviewId === reviewId);
    return {
      form,
      text: (form && drafts[form]?.text) ?? '',
      write: (to: ReviewForm, text: string) =>
        setDrafts((now) => ({ ...now, [to]: { reviewId, text, isTyped: now[to]?.reviewId === reviewId } })),
      // By the time a save ends, its form may have moved on to another review.
      close: () =>
        setDrafts((now) => (form && now[form]?.reviewId === reviewId ? { ...now, [form]: undefined } : now)),
    };
  };
}

export type ReviewDraft = ReturnType<ReturnType<typeof useReviewDrafts>>;
