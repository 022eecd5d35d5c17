import type { BusinessCategory } from '../../venue/restaurant';

/** One thing that makes the venue easy to find. */
export interface SeoChecklistItem {
  key: string;
  title: string;
  detail?: string;
  /** "RECHECK": confirmed a month ago, and to be looked at again. */
  status: 'OK' | 'RECHECK' | 'TODO';
  /** Only the staff can tell. */
  manual: boolean;
  actionLabel?: string;
  actionPath?: string;
}

export const isInOrder = ({ status }: SeoChecklistItem) => status === 'OK';

/** What the venue is called when it is spoken to: "la tua struttura", "il tuo locale". */
export function venueNounPhrase(categories: readonly BusinessCategory[]) {
  const serves = (category: BusinessCategory) => categories.includes(category);
  if (categories.length > 0 && !serves('RISTORAZIONE') && serves('HOTEL') !== serves('BALNEAZIONE')) {
    return serves('HOTEL')
      ? { article: 'la tua', of: 'della tua', noun: 'struttura' }
      : { article: 'il tuo', of: 'del tuo', noun: 'stabilimento' };
  }
  return { article: 'il tuo', of: 'del tuo', noun: 'locale' };
}
