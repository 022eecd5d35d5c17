import { useId, useLayoutEffect, useRef, type RefObject } from 'react';

/**
 * Sets CSS variables for an element and its children. The values come from users, so each is set as a property of a CSS
 * rule, which ignores everything that isn't a plain value.
 */
export function useThemeVars(
  element: RefObject<HTMLElement | null>,
  variables: Record<string, string>,
): void {
  const scope = useId().replaceAll(':', 'r');
  const rule = useRef<{ style: CSSStyleDeclaration }>(undefined);
  const written = JSON.stringify(variables);

  useLayoutEffect(() => {
    const target = element.current;
    if (!target) return;
    target.setAttribute('data-theme-scope', scope);
    // Safari before 16.4 has no constructed style sheets, so set the variables on the element itself.
    if (!('adoptedStyleSheets' in document)) return void (rule.current = target);
    const sheet = new CSSStyleSheet();
    sheet.insertRule(`[data-theme-scope="${scope}"] {}`);
    rule.current = sheet.cssRules[0] as CSSStyleRule;
    document.adoptedStyleSheets = [...document.adoptedStyleSheets, sheet];
    return () => {
      rule.current = undefined;
      document.adoptedStyleSheets = document.adoptedStyleSheets.filter((adopted) => adopted !== sheet);
      target.removeAttribute('data-theme-scope');
    };
  }, [element, scope]);

  useLayoutEffect(() => {
    const style = rule.current?.style;
    if (!style) return;
    for (const name of Array.from(style)) style.removeProperty(name);
    for (const [name, value] of Object.entries(JSON.parse(written) as Record<string, string>)) {
      style.setProperty(name.startsWith('--') ? name : `--${name}`, value);
    }
  }, [written]);
}
