import { lazy, memo, Suspense } from 'react';
import { withoutMarkup } from '../../core/text/withoutMarkup';

interface FormattedTextProps {
  text?: string | null;
  className?: string;
  lang?: string;
}

const PlainText = ({ text }: { text: string }) => <>{withoutMarkup(text)}</>;

const RichText = lazy(() => import('./StyledText').catch(() => ({ default: PlainText })));

const NEEDS_FORMAT = /[<&\r\n]|^\s*(?:[-*•–—·‣▪◦]|\d{1,3}\s*[.)](?!\d))/;

/**
 * A text that a venue wrote for its guests, for pages with many of them that must load fast. Most are a single plain
 * line. Only the others load the sanitiser, and show as plain text until then.
 */
export const FormattedText = memo(function FormattedText({ text, className, lang }: FormattedTextProps) {
  if (!text || !withoutMarkup(text).trim()) return null;
  return (
    <div className={className ? `as-typed ${className}` : 'as-typed'} lang={lang}>
      {NEEDS_FORMAT.test(text) ? (
        <Suspense fallback={<PlainText text={text} />}>
          <RichText text={text} />
        </Suspense>
      ) : (
        text
      )}
    </div>
  );
});
