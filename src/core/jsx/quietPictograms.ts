export type Props = Record<string, unknown> & { children?: unknown };
export type Draw = (tag: string, props: Props) => unknown;

/** An element that no style sheet means: a text keeps its looks, also among the parts of a flexible row. */
const TAG = 'pictogram-text';
/** The build ties the pictograms of the app's own texts to their words (`build/tiedPictograms.ts`). */
export const TIED = /([\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0e\ufe0f\u200d]+\u00a0)/gu;

/** Nearly every element stops here: a long list draws tens of thousands. */
const mayBeTied = (children: unknown): boolean =>
  Array.isArray(children)
    ? children.some(mayBeTied)
    : typeof children === 'string' && children.includes('\u00a0');

/** "🗑️ Elimina" as it is read aloud. */
export const withoutPictograms = (text: string) => text.replace(TIED, '');

/**
 * A pictogram beside words is for the eye: "🗑️ Elimina" is a button called "Elimina". Every element passes here
 * (`jsxImportSource` in `tsconfig.json`), so that no screen has to remember it. What people type keeps its
 * pictograms, and so does a figure, which would say nothing without: "⭐ 4,5".
 */
export function withQuietPictograms(type: unknown, props: Props, draw: Draw): Props {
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
  const quiet = (child: unknown) =>
    typeof child === 'string' && withoutPictograms(child) !== child
      ? draw(TAG, { children: child.split(TIED).map(hide) })
      : child;
  const isAllText = children.every((child) => child !== Object(child));
  return { ...props, children: (isAllText ? [text] : children).map(quiet) };
}
