import { Link } from 'react-router';

const MARKS = /\*\*(.+?)\*\*|\[([^\]]+)\]\(([^)]+)\)/g;

/** A text of the site's own copy, in which "**words**" are bold and "[words](/path)" lead to a page of the app. */
export function InlineText({ text }: { text: string }) {
  const parts: React.ReactNode[] = [];
  let end = 0;
  for (const match of text.matchAll(MARKS)) {
    const [whole, bold, label, to = ''] = match;
    parts.push(
      text.slice(end, match.index),
      bold ? (
        <strong key={match.index}>{bold}</strong>
      ) : (
        <Link key={match.index} to={to}>
          {label}
        </Link>
      ),
    );
    end = match.index + whole.length;
  }
  return [...parts, text.slice(end)];
}
