type Props = Record<string, unknown> & { children?: unknown };

/** What people move between and hear by name. */
const NAMED = /^(button|a|h[1-6])$/;
const WITH_PICTOGRAM = /^\s*[\p{Extended_Pictographic}\p{Regional_Indicator}\ufe0f\u200d]+\s+(?=\S)/u;

/** "🗑️ Elimina" without its picture. A picture alone stays. */
export const withoutPictogram = (text: string) => text.replace(WITH_PICTOGRAM, '');

const isText = (child: unknown) => typeof child === 'string' || typeof child === 'number' || !child;

/**
 * A pictogram before a word is for the eye: "🗑️ Elimina" is a button called "Elimina". Every element passes here
 * (`jsxImportSource` in `tsconfig.json`), so that no screen has to remember it.
 */
export function withSpokenName(type: unknown, props: Props): Props {
  if (typeof type !== 'string' || !NAMED.test(type) || props['aria-label'] || props['aria-labelledby'])
    return props;
  const children = Array.isArray(props.children) ? props.children : [props.children];
  if (!children.every(isText)) return props;
  const text = children.filter((child) => typeof child !== 'boolean').join('');
  const spoken = withoutPictogram(text);
  return spoken === text ? props : { ...props, 'aria-label': spoken };
}
