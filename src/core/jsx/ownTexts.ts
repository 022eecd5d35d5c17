/**
 * Every element passes here (`jsxImportSource` in `tsconfig.json`), so that no screen has to remember two things.
 *
 * A browser that translates a page puts elements of its own in the place of its texts. React goes on changing the
 * texts that it made, which nobody sees any more, and fails when it removes one. An element's only text is safe, as
 * React writes it anew. So an element's texts are joined into one, and beside other elements each gets its own.
 *
 * In 800 places a pictogram stands before words, and is hidden from screen readers: "🗑️ Elimina" is a button called
 * "Elimina". What people type keeps its pictograms, and so does a figure, which would say nothing without: "⭐ 4,5".
 */

export type Props = Record<string, unknown> & { children?: unknown };
export type Draw = (tag: string, props: Props, key?: string) => unknown;

/** No style sheet has rules for this element, so a text looks the same inside it, also in a flexible row. */
const TAG = 'own-text';
/** The build ties the pictograms of the app's own texts to their words (`tiedPictograms.ts`). */
export const TIED = /([\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+\u00a0)/gu;

/** "🗑️ Elimina" as it is read aloud. */
export const withoutPictograms = (text: string) => text.replace(TIED, '');

/** Also what is drawn as nothing. */
const isText = (child: unknown) => child !== Object(child);
const textOf = (child: unknown): string =>
  Array.isArray(child) ? child.map(textOf).join('') : typeof child === 'boolean' ? '' : `${child ?? ''}`;
const holdsText = (child: unknown): boolean =>
  Array.isArray(child) ? child.some(holdsText) : typeof child === 'string' || typeof child === 'number';
const isAllText = (child: unknown): boolean =>
  Array.isArray(child) ? child.every(isAllText) : isText(child);
const mayBeTied = (child: unknown): boolean =>
  Array.isArray(child) ? child.some(mayBeTied) : typeof child === 'string' && child.includes('\u00a0');

export function withOwnTexts(type: unknown, props: Props, draw: Draw): Props {
  const { children } = props;
  // Nearly every element stops here: a long list draws tens of thousands.
  if (type === Object(type) || !holdsText(children)) return props;
  const isTied = mayBeTied(children);
  const isOneText = typeof type === 'string' && isAllText(children);
  if (isOneText && !isTied)
    return typeof children === 'string' ? props : { ...props, children: textOf(children) };

  // An element among them is written "[object Object]", and counts as words.
  const text = isTied ? textOf(children) : '';
  const words = text && withoutPictograms(text);
  const hidesPictograms = words !== text && /\p{L}/u.test(words);
  if (isOneText && !hidesPictograms) return { ...props, children: text };
  // It can hold no elements.
  if (isOneText && type === 'option') return { 'aria-label': words, ...props, children: text };

  const hide = (part: string, at: number) =>
    at % 2 ? draw(TAG, { 'aria-hidden': 'true', children: part }, `${at}`) : part;
  /** With another text it is another element, so that React changes none of the texts within. */
  function ownText(own: string, at: number): unknown {
    if (!own.trim()) return own;
    const isHiding = hidesPictograms && withoutPictograms(own) !== own;
    return draw(TAG, { children: isHiding ? own.split(TIED).map(hide) : own }, `${at} ${own}`);
  }
  /** Texts in a row become one. All others keep their places, by which React knows them. */
  function separate(siblings: unknown[]): unknown[] {
    const drawn: unknown[] = [];
    let first = 0;
    siblings.forEach((child, at) => {
      drawn[at] = Array.isArray(child) ? separate(child) : isText(child) ? null : child;
      if (!isText(child)) first = at + 1;
      else if (!isText(siblings[at + 1]) || at + 1 === siblings.length)
        drawn[first] = ownText(textOf(siblings.slice(first, at + 1)), first);
    });
    return drawn;
  }
  return { ...props, children: separate(isOneText ? [text] : [children].flat()) };
}
