/** Light from the top left, which makes flat shapes look like food: round, thin, crisp, wet or creamy. */

interface Body {
  /** How far the edge curves down. */
  bend: number;
  height: number;
  shine: number;
  shadow: number;
  /** An uneven surface: how fine its structure is, how deep it is, and how much its colour varies. */
  skin?: { fineness: number; depth: number; colour: number };
}

const BODIES = {
  plump: { bend: 5, height: 8, shine: 0.42, shadow: 3 },
  thin: { bend: 1.6, height: 2.4, shine: 0.22, shadow: 1.5 },
  crisp: { bend: 5, height: 8, shine: 0.12, shadow: 3.5, skin: { fineness: 0.07, depth: 0.5, colour: 1.8 } },
  wet: { bend: 5, height: 4.5, shine: 0.36, shadow: 1, skin: { fineness: 0.028, depth: 0.35, colour: 1.8 } },
  creamy: {
    bend: 13,
    height: 20,
    shine: 0.2,
    shadow: 3,
    skin: { fineness: 0.05, depth: 0.12, colour: 0.35 },
  },
} satisfies Record<string, Body>;

type Surface = keyof typeof BODIES | 'clear' | 'wood';

/** Adds light to shapes. Shapes that touch become one body, so those on top of others need a call of their own. */
export const lit = (surface: Surface, ...painted: string[]) =>
  `<g filter="url(#${surface})">${painted.join('')}</g>`;

const lightFrom = (elevation: number) => `<feDistantLight azimuth="235" elevation="${elevation}"/>`;

/** Makes the colours uneven and the surface rough. */
const skinOf = ({ fineness, depth, colour }: Required<Body>['skin']) => {
  // Darker areas are also warmer, as if they were browned in the oven.
  const rows = [0.45, 0.8, 1.25].map((part) => `${colour * part} 0 0 0 ${1.06 - (colour * part) / 2}`);
  return `<feTurbulence type="fractalNoise" baseFrequency="${fineness}" numOctaves="3" seed="4" result="noise"/>
<feColorMatrix values="${rows.join(' ')} 0 0 0 0 1" result="tones"/>
<feComposite in="SourceGraphic" in2="tones" operator="arithmetic" k1="1" result="paint"/>
<feColorMatrix in="noise" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 0 0 0 0" result="bumps"/>
<feComposite in="form" in2="bumps" operator="arithmetic" k1="${depth}" k2="${1 - depth / 2}" result="form"/>`;
};

const bodyFilter = (name: string, { bend, height, shine, shadow, skin }: Body) =>
  `<filter id="${name}" x="-12%" y="-12%" width="124%" height="124%" color-interpolation-filters="sRGB">
<feOffset in="SourceGraphic" result="paint"/><feGaussianBlur in="SourceAlpha" stdDeviation="${bend}" result="form"/>${skin ? skinOf(skin) : ''}
<feDiffuseLighting in="form" surfaceScale="${height}" diffuseConstant="1.2" lighting-color="#fff4e0">${lightFrom(54)}</feDiffuseLighting>
<feComposite in="paint" operator="arithmetic" k1=".72" k2=".34" result="shaded"/>
<feSpecularLighting in="form" surfaceScale="${height}" specularConstant="${shine}" specularExponent="30" lighting-color="#fffaf0">${lightFrom(50)}</feSpecularLighting>
<feComposite in="shaded" operator="arithmetic" k2="1" k3="1"/>
<feComposite in2="SourceAlpha" operator="in" result="body"/>
<feDropShadow in="SourceAlpha" dx="${shadow}" dy="${shadow * 1.3}" stdDeviation="${shadow}" flood-color="#3d1d08" flood-opacity=".42"/>
<feMerge><feMergeNode/><feMergeNode in="body"/></feMerge></filter>`;

const DEFINITIONS: Record<string, string> = {
  ...Object.fromEntries(Object.entries(BODIES).map(([name, body]) => [name, bodyFilter(name, body)])),
  blur: '<filter id="blur" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="8"/></filter>',
  // For ice, which is transparent.
  clear:
    '<filter id="clear"><feDropShadow dx="3" dy="4" stdDeviation="4" flood-color="#20100a" flood-opacity=".35"/></filter>',
  wood: `<filter id="wood" x="0" y="0" width="100%" height="100%" color-interpolation-filters="sRGB">
<feTurbulence type="fractalNoise" baseFrequency=".004 .055" numOctaves="4" seed="7"/>
<feColorMatrix values="0 0 0 0 .33 0 0 0 0 .17 0 0 0 0 .06 1.9 0 0 0 -.78"/><feComposite in2="SourceAlpha" operator="in"/></filter>`,
  china:
    '<radialGradient id="china" cx=".4" cy=".36" r=".72"><stop offset="0" stop-color="#fff"/><stop offset=".72" stop-color="#f8f4ec"/><stop offset="1" stop-color="#ddd3c3"/></radialGradient>',
  hollow:
    '<radialGradient id="hollow" cx=".56" cy=".6" r=".6"><stop offset=".6" stop-color="#fffdf8"/><stop offset="1" stop-color="#d8ccb9"/></radialGradient>',
  daylight:
    '<radialGradient id="daylight" cx=".25" cy=".2" r="1.05"><stop offset="0" stop-color="#fff" stop-opacity=".38"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#2b1204" stop-opacity=".34"/></radialGradient>',
};

/** Returns a complete picture, with the definitions that its parts refer to. */
export function picture(painted: string): string {
  const used = Object.entries(DEFINITIONS)
    .filter(([name]) => painted.includes(`url(#${name})`))
    .map(([, definition]) => definition);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-200 -200 400 400"><defs>${used.join('')}</defs>${painted}</svg>`;
}
