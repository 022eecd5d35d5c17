import { useMemo } from 'react';
import { sanitizeRichHtml } from '../../core/text/description';
import { SafeMarkup } from './SafeMarkup';

/** A venue's description on the customer pages, in their own colours and sizes. */
export function DescrizioneRicca({ testo }: { testo?: string | null }) {
  return <SafeMarkup html={useMemo(() => sanitizeRichHtml(testo), [testo])} />;
}
