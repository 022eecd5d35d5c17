const HEX = /^#([\da-f]{3}){1,2}$/i;

/**
 * A typed colour in a form that every screen can draw: "#rrggbb", "transparent" or, where the colour may let
 * something shine through, "rgba(…)". "navy" and "rgb(0, 0, 128)" become "#000080". None for what is no colour.
 */
export function readColor(text: string, translucent = true): string | undefined {
  const color = text.trim().toLowerCase();
  if (color === '' || color === 'transparent' || HEX.test(color)) return color;
  if (!CSS.supports('color', color) || !/^(#|rgb|hsl|[a-z]+$)/.test(color)) return undefined;
  const pen = document.createElement('canvas').getContext('2d');
  if (!pen) return undefined;
  pen.fillStyle = color;
  // The canvas writes opaque colours as "#rrggbb", the others as "rgba(…)".
  const drawn = String(pen.fillStyle);
  return drawn.startsWith('#') || translucent ? drawn : undefined;
}
