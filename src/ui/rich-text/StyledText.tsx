import { useMemo } from 'react';
import { formatBulletText, withOutsideLinksOnly } from '../../core/text/description';
import { SafeMarkup } from './SafeMarkup';

/** A text of the menu, with the colours and sizes from the editor. */
export default function StyledText({ text }: { text: string }) {
  return <SafeMarkup html={useMemo(() => withOutsideLinksOnly(formatBulletText(text)), [text])} />;
}
