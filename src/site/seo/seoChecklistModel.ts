import type { BusinessCategory } from '../../venue/restaurant';

/** A task that makes the venue easier to find. */
export interface SeoChecklistItem {
  key: string;
  title: string;
  detail?: string;
  /** "RECHECK" if the item was confirmed a month ago, and should be checked again. */
  status: 'OK' | 'RECHECK' | 'TODO';
  /** True if only staff can tell whether it is done. */
  manual: boolean;
  actionLabel?: string;
  actionPath?: string;
}

export const isInOrder = ({ status }: SeoChecklistItem) => status === 'OK';

/** Returns the words for "your venue": "la tua struttura", "il tuo locale". */
export function venueNounPhrase(categories: readonly BusinessCategory[]) {
  const serves = (category: BusinessCategory) => categories.includes(category);
  if (categories.length > 0 && !serves('RISTORAZIONE') && serves('HOTEL') !== serves('BALNEAZIONE')) {
    return serves('HOTEL')
      ? { article: 'la tua', of: 'della tua', noun: 'struttura' }
      : { article: 'il tuo', of: 'del tuo', noun: 'stabilimento' };
  }
  return { article: 'il tuo', of: 'del tuo', noun: 'locale' };
}
