import { useMemo } from 'react';
import { sanitizeRichHtml } from '../../core/text/description';
import { SafeMarkup } from './SafeMarkup';

/** A venue's description in the portal, which shows it in its own colours and sizes. */
export function DescrizioneRicca({ testo }: { testo?: string | null }) {
  return <SafeMarkup html={useMemo(() => sanitizeRichHtml(testo), [testo])} />;
}
