import { Fragment, type ReactNode } from 'react';
import { Link } from '../../ui/Link';

const MARKS = /\*\*(.+?)\*\*|(?<!\w)_([^_]+)_(?!\w)|\[([^\]]+)\]\(([^)]+)\)/g;

/**
 * A text of the site's own copy: "**words**" are bold, "_words_" in italics, and "[words](/path)" lead to a page
 * of the app, or with a whole address to another site.
 */
export function InlineText({ text }: { text: string }) {
  const parts: ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [whole, bold, italic, label, to = ''] = match;
    const drawn = bold ? <strong>{bold}</strong> : italic ? <em>{italic}</em> : linkTo(to, label);
    parts.push(text.slice(end, match.index), <Fragment key={match.index}>{drawn}</Fragment>);
    end = match.index + whole.length;
  }
  return [...parts, text.slice(end)];
}

function linkTo(to: string, label: ReactNode) {
  if (to.startsWith('/')) return <Link to={to}>{label}</Link>;
  if (to.startsWith('mailto:')) return <a href={to}>{label}</a>;
  return (
    <a href={to} target="_blank" rel="nofollow noopener">
      {label}
    </a>
  );
}
