import { useState } from 'react';

export type ReviewForm = 'reply' | 'removal';

/** One reply and one removal are written at a time. They live above the cards, which a change of filter takes away. */
export function useReviewDrafts() {
  const [drafts, setDrafts] = useState<Partial<Record<ReviewForm, { reviewId: number; text: string }>>>({});
  return (reviewId: number) => {
    const form = (['reply', 'removal'] as const).find((one) => drafts[one]?.reviewId === reviewId);
    return {
      form,
      text: (form && drafts[form]?.text) ?? '',
      write: (to: ReviewForm, text: string) => setDrafts((now) => ({ ...now, [to]: { reviewId, text } })),
      // By the time a save ends, its form may have moved on to another review.
      close: () =>
        setDrafts((now) => (form && now[form]?.reviewId === reviewId ? { ...now, [form]: undefined } : now)),
    };
  };
}

export type ReviewDraft = ReturnType<ReturnType<typeof useReviewDrafts>>;
