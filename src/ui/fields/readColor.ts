const HEX = /^#([\da-f]{3}){1,2}$/i;
/** Keywords whose colour depends on the element that uses them. A canvas would turn them into black. */
const KEYWORD = /^(currentcolor|inherit|initial|unset|revert)$/;

/** Which colours a field accepts besides opaque ones: any, only "transparent" (`full`), or none. */
export type Transparency = 'any' | 'full' | 'none';

/**
 * Converts a typed colour into a format for all screens: "#rgb", "#rrggbb", "transparent" or "rgba(…)". "navy" and
 * "rgb(0, 0, 128)" become "#000080". Returns undefined if the text isn't a colour, or too transparent.
 */
export function readColor(text: string, transparency: Transparency = 'any'): string | undefined {
  const color = text.trim().toLowerCase();
  if (color === '' || HEX.test(color)) return color;
  if (color === 'transparent') return transparency === 'none' ? undefined : color;
  if (KEYWORD.test(color) || !/^(#|rgb|hsl|[a-z]+$)/.test(color) || !CSS.supports('color', color))
    return undefined;
  const pen = document.createElement('canvas').getContext('2d');
  if (!pen) return undefined;
  pen.fillStyle = color;
  // The canvas returns opaque colours as "#rrggbb", and others as "rgba(…)".
  const drawn = String(pen.fillStyle);
  return drawn.startsWith('#') || transparency === 'any' ? drawn : undefined;
}
