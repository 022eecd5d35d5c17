import { useMemo } from 'react';
import { formatBulletText, withWebLinksOnly } from '../../core/text/description';
import { SafeMarkup } from './SafeMarkup';

/** A text of the menu, with the colours and sizes that it was given in the editor. */
export default function StyledText({ text }: { text: string }) {
  return <SafeMarkup html={useMemo(() => withWebLinksOnly(formatBulletText(text)), [text])} />;
}
