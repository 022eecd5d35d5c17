/**
 * Hides pictograms from screen readers, and makes React survive a browser's translation. All JSX passes through here
 * (`jsxImportSource` in `tsconfig.json`), so that no screen has to think of either.
 *
 * From <button>🗑️ Elimina {name}</button> React would make two texts, "🗑️ Elimina " and the name, and a screen reader
 * would read "wastebasket". Here it becomes <button><own-text><own-text aria-hidden="true">🗑️ </own-text>Elimina
 * Carbonara</own-text></button>: a single text with a hidden pictogram.
 *
 * A browser that translates a page replaces its texts with elements of its own. React keeps updating the texts that it
 * created, which are no longer on the page, and fails when it removes one. An element's only text is safe, because
 * React writes it from scratch. So the texts of an element are joined, and beside other elements each text gets its
 * own element.
 *
 * In 800 places, a pictogram before words is hidden from screen readers: "🗑️ Elimina" is a button called "Elimina".
 * Pictograms that users have typed stay, and so do those of figures, which would mean nothing without them: "⭐ 4,5".
 */

export type Props = Record<string, unknown> & { children?: unknown };
export type Draw = (tag: string, props: Props, key?: string) => unknown;

/** No style sheet has rules for this element, so that texts look the same inside it, even in a flex container. */
const TAG = 'own-text';
/** Matches pictograms that the build has tied to the words after them (`pictogramsBeforeWords.ts`). */
export const TIED = /([\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+\u00a0)/gu;

/** Returns the text as it is read aloud: "🗑️ Elimina" becomes "Elimina". */
export const withoutPictograms = (text: string) => text.replace(TIED, '');

/** True for texts and numbers, and for `null` and booleans, which render nothing. */
const isPrimitive = (child: unknown) => child !== Object(child);
const holdsText = (child: unknown): boolean =>
  Array.isArray(child) ? child.some(holdsText) : typeof child === 'string' || typeof child === 'number';
const joined = (children: unknown[]) => children.filter((child) => typeof child !== 'boolean').join('');

export function withOwnTexts(type: unknown, props: Props, draw: Draw): Props {
  const { children } = props;
  // Nearly every element stops here, which matters because a long list has tens of thousands.
  if (type === Object(type) || !holdsText(children)) return props;
  if (typeof type === 'string' && typeof children === 'string' && !children.includes('\u00a0')) return props;

  const all = [children].flat(9);
  const isOneText = typeof type === 'string' && all.every(isPrimitive);
  // An element among them turns into "[object Object]", which counts as words.
  const text = joined(all);
  // Look for the space first: few texts have one, and the pattern is slow.
  const words = text.includes('\u00a0') ? withoutPictograms(text) : text;
  const hidesPictograms = words !== text && /\p{L}/u.test(words);
  if (isOneText && !hidesPictograms) return { ...props, children: text };
  // An option can't contain elements, so its words become its label.
  if (isOneText && type === 'option') return { 'aria-label': words, ...props, children: text };

  const hide = (part: string, at: number) =>
    at % 2 ? draw(TAG, { 'aria-hidden': 'true', children: part }, `${at}`) : part;
  /** The key contains the text, so that React replaces the element instead of changing a text inside it. */
  function ownText(own: string, at: number): unknown {
    if (!own.trim()) return own;
    const isHiding = hidesPictograms && withoutPictograms(own) !== own;
    return draw(TAG, { children: isHiding ? own.split(TIED).map(hide) : own }, `${at} ${own}`);
  }
  /** Joins adjacent texts. All other children keep their index, by which React knows them. */
  function separate(siblings: unknown[]): unknown[] {
    const drawn: unknown[] = [];
    let first = 0;
    siblings.forEach((child, at) => {
      drawn[at] = Array.isArray(child) ? separate(child) : isPrimitive(child) ? null : child;
      if (!isPrimitive(child)) first = at + 1;
      else if (!isPrimitive(siblings[at + 1]) || at + 1 === siblings.length)
        drawn[first] = ownText(joined(siblings.slice(first, at + 1)), first);
    });
    return drawn;
  }
  return { ...props, children: separate(isOneText ? [text] : [children].flat()) };
}
