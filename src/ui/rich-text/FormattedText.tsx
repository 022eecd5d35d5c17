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
 * A text that a venue wrote for its guests, where there are many of them and time is short. Most are a single
 * plain line; only the others bring the sanitiser with them, and are plain until it is there.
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
