/**
 * From <button>🗑️ Elimina {name}</button> React would make two texts, "🗑️ Elimina " and the name, and a screen reader
 * would read "wastebasket". Here it becomes <button><own-text><own-text aria-hidden="true">🗑️ </own-text>Elimina
 * Carbonara</own-text></button>: one text, and the pictogram is silent.
 *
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
/** The build ties the pictograms of the app's own texts to their words (`pictogramsBeforeWords.ts`). */
export const TIED = /([\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+\u00a0)/gu;

/** "🗑️ Elimina" as it is read aloud. */
export const withoutPictograms = (text: string) => text.replace(TIED, '');

/** `null` and booleans count too: they draw nothing. */
const isText = (child: unknown) => child !== Object(child);
const holdsText = (child: unknown): boolean =>
  Array.isArray(child) ? child.some(holdsText) : typeof child === 'string' || typeof child === 'number';
const joined = (children: unknown[]) => children.filter((child) => typeof child !== 'boolean').join('');

export function withOwnTexts(type: unknown, props: Props, draw: Draw): Props {
  const { children } = props;
  // Nearly every element stops here: a long list draws tens of thousands.
  if (type === Object(type) || !holdsText(children)) return props;
  if (typeof type === 'string' && typeof children === 'string' && !children.includes('\u00a0')) return props;

  const all = [children].flat(9);
  const isOneText = typeof type === 'string' && all.every(isText);
  // An element among them is written "[object Object]", and counts as words.
  const text = joined(all);
  // The pattern takes long, and few texts have such a space.
  const words = text.includes('\u00a0') ? withoutPictograms(text) : text;
  const hidesPictograms = words !== text && /\p{L}/u.test(words);
  if (isOneText && !hidesPictograms) return { ...props, children: text };
  // An option can hold no elements, so its words become its label.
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
        drawn[first] = ownText(joined(siblings.slice(first, at + 1)), first);
    });
    return drawn;
  }
  return { ...props, children: separate(isOneText ? [text] : [children].flat()) };
}
