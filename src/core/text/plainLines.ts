/*
 * Turns typed lines into lists and paragraphs. `toListsAndParagraphs` sorts each line by its first
 * characters and collects neighbouring lines of one kind in a block, then `writeBlock` turns each
 * block into markup.
 */
import { escapeHtml } from './escapeHtml';

/** Tells descriptions that were typed as plain lines from markup, and converts them to it. */

export const NO_BREAK_SPACES = /[\u00a0\u202f\u2007]+/g;
const INVISIBLE = '[\\u200b-\\u200f\\u202a-\\u202e\\u2060\\ufeff]+';
const INVISIBLE_ENDS = new RegExp(`^${INVISIBLE}|${INVISIBLE}$`, 'g');

export const trimInvisible = (text: string) => text.replace(INVISIBLE_ENDS, '');
/**
 * A leading "<" isn't enough: "<5 €" has no tag name after it and counts as plain text.
 */
export const isHtml = (text: string) => /^\s*</.test(text) && /<\s*[a-z][\w-]*[\s>]/i.test(text);

/** Doesn't match "0.75 l", which is a quantity and not item 0. */
const ORDERED_ITEM = /^\s*\d{1,3}\s*[.)](?!\d)\s*(\S.*)$/;
const BULLETED_ITEM = /^\s*[-*•–—·‣▪◦]\s*(\S.*)$/;

interface Block {
  kind: 'ol' | 'ul' | 'text';
  lines: string[];
}

export function toListsAndParagraphs(text: string): string {
  const blocks: Block[] = [];
  let open: Block | undefined;

  for (const line of text.replace(NO_BREAK_SPACES, ' ').split(/\r\n|\r|\n/)) {
    const ordered = ORDERED_ITEM.exec(line.trimEnd())?.[1];
    const bulleted = ordered ? undefined : BULLETED_ITEM.exec(line.trimEnd())?.[1];
    if (!line.trim()) {
      open = undefined;
      continue;
    }
    const kind = ordered ? 'ol' : bulleted ? 'ul' : 'text';
    // A blank line or a change of kind starts a new block: "1. a", "2. b", "- c" give an ol with
    // two items, then a ul with one.
    if (open?.kind !== kind) {
      open = { kind, lines: [] };
      blocks.push(open);
    }
    // Escaped here because `writeBlock` puts the lines into its markup as they are.
    open.lines.push(escapeHtml(ordered ?? bulleted ?? line));
  }
  return blocks.map(writeBlock).join('');
}

function writeBlock({ kind, lines }: Block): string {
  if (kind === 'text') return `<div class="dish-formatted-plain">${lines.join('<br>')}</div>`;
  const classes = kind === 'ol' ? 'dish-formatted-list dish-formatted-list--ordered' : 'dish-formatted-list';
  const items = lines.map((line) => `<li>${line}</li>`).join('');
  return `<${kind} class="${classes}">${items}</${kind}>`;
}
