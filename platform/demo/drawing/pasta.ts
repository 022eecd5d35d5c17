/*
 * Draws pasta and rice in three ways. nest and risotto take colours and return a Paint that builds
 * its lines from brush values and lights them with lit. The short shapes are fixed drawings, most
 * of them already heaped and ready for a vessel, while cappelletto is a single piece that the
 * caller spreads out.
 */
import { svg, type Paint } from './brush';
import { food, heaped } from './arrange';
import { lit } from './light';

/** Pasta, gnocchi and rice. */

interface Dough {
  /**
   * Drawn first and 1.8 wider than the strand, so 0.9 shows on either side and separates crossing
   * strands.
   */
  edge: string;
  body: string;
  /**
   * A thin highlight, moved up and left to agree with the light.
   */
  glow: string;
}

export const WHEAT: Dough = { edge: '#b98533', body: '#f0ce82', glow: '#fff0c2' };
export const EGG: Dough = { edge: '#b97a22', body: '#f2c35a', glow: '#ffe7a0' };
export const INK: Dough = { edge: '#100f12', body: '#34323a', glow: '#8b8894' };

/** A nest of long pasta, drawn strand by strand. */
export const nest =
  ({ edge, body, glow }: Dough, width = 7, radius = 112): Paint =>
  (brush) => {
    // Thinner strands need more of them for the same cover: width 7 gives 109 and width 6 gives
    // 127. The width must be above zero.
    const strands = Array.from({ length: Math.round(760 / width) }, (_, strand) => {
      // The last factor falls from 1 to about 0.62, so later strands, which lie on top, keep
      // nearer the middle.
      const reach = radius * brush.between(0.22, 1) * (1 - strand * width * 0.0005);
      const from = brush.between(0, 2 * Math.PI);
      const span = brush.between(1.3, 2.7);
      const [x, y] = [brush.between(-16, 16), brush.between(-16, 16)];
      const point = (turn: number, away: number) =>
        svg`${x + Math.cos(turn) * reach * away} ${y + Math.sin(turn) * reach * away}`;
      // The control points sit at one and two thirds of the arc and slightly outside it, because a
      // curve runs inside its control points. The path is built once, so all three strokes share
      // the same random end.
      const path = `M${point(from, 1)}C${point(from + span / 3, 1.12)} ${point(from + span / 1.5, 1.1)} ${point(from + span, brush.between(0.8, 1.05))}`;
      return svg`<path d="${path}" stroke="${edge}" stroke-width="${width + 1.8}"/><path d="${path}" stroke="${body}" stroke-width="${width}"/><path d="${path}" stroke="${glow}" stroke-width="${width * 0.3}" transform="translate(-1 -1.3)"/>`;
    });
    return lit('plump', `<g fill="none" stroke-linecap="round">${strands.join('')}</g>`);
  };

export const gnocchi = heaped(
  food(
    'plump',
    '<ellipse rx="21" ry="14.5" fill="#f3dca6"/><path d="M-11-9C-8-3-8 3-11 9M-2-12C1-4 1 4-2 12M8-10c3 6 3 13 0 19" fill="none" stroke="#c99f58" stroke-width="2.5"/>',
  ),
  44,
);

/**
 * The two ellipses at the right end are the dark opening of the tube.
 */
export const paccheri = heaped(
  food(
    'plump',
    '<rect x="-31" y="-17" width="62" height="34" rx="9" fill="#efcb7e"/><path d="M-24-9h46M-24 0h46M-24 9h46" stroke="#d3a452" stroke-width="1.5"/><ellipse cx="27" rx="8" ry="15" fill="#8d5b22"/><ellipse cx="28" rx="5" ry="11" fill="#5f3712"/>',
  ),
  26,
);

export const strozzapreti = heaped(
  food(
    'plump',
    '<path d="M-33 5C-18-12-6 12 8-3S26-8 33 3" fill="none" stroke="#eac577" stroke-width="13" stroke-linecap="round"/><path d="M-30 3C-17-10-6 11 8-4S26-9 32 1" fill="none" stroke="#b98738" stroke-width="2"/>',
  ),
  46,
);

export const cappelletto = food(
  'plump',
  '<circle cy="5" r="16" fill="none" stroke="#efc25c" stroke-width="15"/><path d="M-24 0C-20-20-8-32 0-34 8-32 20-20 24 0 10-9-10-9-24 0Z" fill="#f6d27a"/><path d="M-13-13C-4-19 5-19 13-13" fill="none" stroke="#d29c3b" stroke-width="2"/>',
);

/** Creamy rice. Each dash is a grain. */
export const risotto =
  (cream: string): Paint =>
  (brush) => {
    // Each call draws new grains and lights them separately, so the second layer casts its shadow
    // on the first.
    const layer = () => {
      const grains = brush
        .spots(330, 124, 7)
        .map(({ x, y }) => svg`M${x} ${y}l${brush.between(-7, 7)} ${brush.between(-7, 7)}`);
      return lit(
        'thin',
        `<path d="${grains.join('')}" stroke="#fbe9b4" stroke-width="7" stroke-linecap="round"/>`,
      );
    };
    return lit('wet', `<path d="${brush.blob(134, 0.03, 18)}" fill="${cream}"/>`) + layer() + layer();
  };
