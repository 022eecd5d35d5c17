import { useRef } from 'react';
import { platformUrl } from '../core/page/platformAddresses';
import { ExternalLink } from './ExternalLink';
import { useThemeVars } from './useThemeVars';
import '../styles/ui/search-snippet.css';

const TITLE_LENGTH = 60;
const DESCRIPTION_LENGTH = 160;

interface GoogleSnippetPreviewProps {
  title?: string | null;
  url?: string | null;
  description?: string | null;
  /** A caption above the snippet. */
  label?: string;
  /** Turns the title and the URL into links. */
  href?: string;
  /** Pixels, or any CSS width. */
  maxWidth?: number | string;
}

/** Counts whole characters, so that the cut never halves an emoji. */
const firstCharacters = (text: string, count: number) => Array.from(text).slice(0, count).join('');

/** Shows how a page looks in search results, which are light in both colour schemes. */
export function GoogleSnippetPreview(props: GoogleSnippetPreviewProps) {
  const { title, url, description, label, href, maxWidth = 560 } = props;
  const snippet = useRef<HTMLDivElement>(null);
  useThemeVars(snippet, { 'snippet-max-width': typeof maxWidth === 'number' ? `${maxWidth}px` : maxWidth });

  const line = (className: string, text: string) =>
    href ? (
      <ExternalLink className={className} href={href}>
        {text}
      </ExternalLink>
    ) : (
      <p className={className}>{text}</p>
    );

  return (
    <div ref={snippet} className="search-snippet light">
      {label && <p className="search-snippet__label">{label}</p>}
      {line('search-snippet__title', firstCharacters(title || 'Il tuo ristorante', TITLE_LENGTH))}
      {line('search-snippet__url', url || platformUrl('/'))}
      <p className="search-snippet__description">
        {firstCharacters(description || 'Descrizione del tuo ristorante su Orvetta.', DESCRIPTION_LENGTH)}
      </p>
    </div>
  );
}
