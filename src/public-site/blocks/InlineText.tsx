import { Fragment, type ReactNode } from 'react';
import { Link } from '../../ui/Link';

const MARKS = /\*\*(.+?)\*\*|\b_([^_]+)_\b|\[([^\]]+)\]\(([^)]+)\)/g;

/**
 * A text of the site's own copy: "**words**" are bold, "_words_" in italics, and "[words](/path)" lead to a page
 * of the app, or with a whole address to another site. "Scopri di più →" stands many times on a page: read aloud, it
 * also names its `subject`.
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
