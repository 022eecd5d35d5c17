import { Fragment, type ReactNode } from 'react';
import { Link } from '../../ui/Link';

const MARKS = /\*\*(.+?)\*\*|\b_([^_]+)_\b|\[([^\]]+)\]\(([^)]+)\)/g;

/**
 * Renders a text of the public site. **words** are bold, _words_ are italic, and [words](/path) are a link to a page of
 * the app, or to another site if it is a full URL. Pass `subject` for labels such as "Scopri di più →": a page has
 * several of them, so screen readers also need to say what each one is about.
 */
export function InlineText({ text, subject }: { text: string; subject?: string }) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [whole, bold, italic, label, to = ''] = match;
    const drawn = bold ? <strong>{bold}</strong> : italic ? <em>{italic}</em> : linkTo(to, label, subject);
    parts.push(text.slice(end, match.index), <Fragment key={match.index}>{drawn}</Fragment>);
    end = match.index + whole.length;
  }
  return <>{[...parts, text.slice(end)]}</>;
}

function linkTo(to: string, label = '', subject?: string) {
  if (to.startsWith('/')) {
    const named = subject && label.endsWith(' →') ? `${label.slice(0, -2)}: ${subject}` : undefined;
    return (
      <Link to={to} aria-label={named}>
        {label}
      </Link>
    );
  }
  if (to.startsWith('mailto:')) return <a href={to}>{label}</a>;
  return (
    <a href={to} target="_blank" rel="nofollow noopener">
      {label}
    </a>
  );
}
