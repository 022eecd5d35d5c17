import { withOwnTexts, type Draw } from '../../core/jsx/ownTexts';

/**
 * The JSX runtime for static rendering: components become DOM elements at once, without React, and never re-render.
 * `firstPagesPlugin.ts` uses it in place of React's runtime.
 */

type Drawn = Node | string | number | boolean | null | undefined | Drawn[];
type Props = Record<string, unknown> & { children?: Drawn };
type Component = string | ((props: Props) => Drawn);

const SVG_TAG = /^(svg|path|rect|circle|ellipse|g)$/;
/** SVG attributes in camel case. All others are written with hyphens. */
const CAMEL_CASED = /^(viewBox|preserveAspectRatio)$/;
const ATTRIBUTES: Record<string, string> = { className: 'class', htmlFor: 'for' };

export const Fragment = ({ children }: Props): Drawn => children;

function nodesOf(drawn: Drawn): (Node | string)[] {
  if (Array.isArray(drawn)) return drawn.flatMap(nodesOf);
  if (drawn === null || drawn === undefined || typeof drawn === 'boolean') return [];
  if (!(drawn instanceof Node)) return [String(drawn)];
  // An element that is used several times already has a parent, so clone it.
  return [drawn.parentNode ? drawn.cloneNode(true) : drawn];
}

function setStyle({ style }: HTMLElement, properties: Record<string, string>): void {
  for (const [name, value] of Object.entries(properties)) {
    style.setProperty(
      name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`),
      value,
    );
  }
}

function setAttribute(element: Element, name: string, value: unknown): void {
  if (typeof value === 'function') {
    if (name === 'onClick') element.addEventListener('click', value as EventListener);
  } else if (name === 'style') {
    setStyle(element as HTMLElement, value as Record<string, string>);
  } else if (value !== undefined && value !== null && (value !== false || name.startsWith('aria-'))) {
    const isSvg = element instanceof SVGElement && !CAMEL_CASED.test(name);
    const written = isSvg ? name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`) : name;
    element.setAttribute(
      ATTRIBUTES[name] ?? written,
      value === true && !name.startsWith('aria-') ? '' : String(value),
    );
  }
}

/** Returns an empty frame in place of a picture, whose download would delay the app's code. */
function pictureFrame({ className, width, height }: Props): Element {
  const frame = document.createElement('span');
  frame.className = String(className);
  frame.style.display = 'inline-block';
  if (width)
    Object.assign(frame.style, { width: `${width}px`, height: `${height}px`, verticalAlign: 'middle' });
  return frame;
}

export function jsx(type: Component, given: Props): Drawn {
  const { children, ...props } = withOwnTexts(type, given, jsx as Draw) as Props;
  if (typeof type === 'function') return type({ ...props, children });
  if (type === 'img') return pictureFrame(props);
  const element = SVG_TAG.test(type)
    ? document.createElementNS('http://www.w3.org/2000/svg', type)
    : document.createElement(type);
  for (const [name, value] of Object.entries(props)) setAttribute(element, name, value);
  element.append(...nodesOf(children));
  return element;
}

export { jsx as jsxs };
