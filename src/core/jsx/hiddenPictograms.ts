/**
 * In 800 places a pictogram stands before words, and is hidden from screen readers: "🗑️ Elimina" is a button called
 * "Elimina". Every element passes here (`jsxImportSource` in `tsconfig.json`), so that no screen has to remember it.
 * What people type keeps its pictograms, and so does a figure, which would say nothing without: "⭐ 4,5".
 */

export type Props = Record<string, unknown> & { children?: unknown };
export type Draw = (tag: string, props: Props) => unknown;

/** No style sheet has rules for this element, so a text looks the same inside it, also in a flexible row. */
const TAG = 'pictogram-text';
/** The build ties the pictograms of the app's own texts to their words (`tiedPictograms.ts`). */
export const TIED = /([\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+\u00a0)/gu;

/** Nearly every element stops here: a long list draws tens of thousands. */
const mayBeTied = (children: unknown): boolean =>
  Array.isArray(children)
    ? children.some(mayBeTied)
    : typeof children === 'string' && children.includes('\u00a0');

/** "🗑️ Elimina" as it is read aloud. */
export const withoutPictograms = (text: string) => text.replace(TIED, '');

export function withHiddenPictograms(type: unknown, props: Props, draw: Draw): Props {
  if (type === Object(type) || !mayBeTied(props.children)) return props;
  const children = [props.children].flat().map((child) => (typeof child === 'boolean' ? null : child));
  // An element among them is written "[object Object]", and counts as words.
  const text = children.join('');
  const words = withoutPictograms(text);
  if (words === text || !/\p{L}/u.test(words)) return props;
  // It can hold no elements.
  if (type === 'option') return { 'aria-label': words, ...props };

  const hide = (part: string, at: number) =>
    at % 2 ? draw(TAG, { 'aria-hidden': 'true', children: [part] }) : part;
  const hideWithin = (child: unknown) =>
    typeof child === 'string' && withoutPictograms(child) !== child
      ? draw(TAG, { children: child.split(TIED).map(hide) })
      : child;
  const isAllText = children.every((child) => child !== Object(child));
  return { ...props, children: (isAllText ? [text] : children).map(hideWithin) };
}
