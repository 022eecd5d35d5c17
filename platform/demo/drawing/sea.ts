/*
 * Draws single fish and shellfish as SVG markup around the origin, for the dish tables to place,
 * strew or fan out. Most are fixed drawings built up from the largest shape to the smallest
 * detail. clam asks the brush for a colour and for open or closed, and tentacle computes its
 * spiral from a list of steps that its flesh, suckers and burnt marks share.
 */
import { food } from './arrange';
import { svg } from './brush';

/** Fish and seafood. */

const RIDGES = [0.86, 0.68, 0.5, 0.33];

/** Some clams are closed and show their stripes, others are open. */
export const clam = food('plump', (brush) => {
  const shell = brush.pick(['#cbb08a', '#b99a73', '#d6c2a0', '#a98a66']);
  const back = `<path d="M-27 5C-29-14-13-25 0-25S29-14 27 5C21 19-21 19-27 5Z" fill="${shell}"/>`;
  // A draw below 0.6 gives a closed clam; 0.6 or more falls through to the open one. Both use the
  // same back.
  if (brush.next() < 0.6) {
    // Each ridge is the upper edge of the shell, shrunk and then moved down towards the hinge
    // side. Scaling also thins the stroke, so the width is divided by the size first: at 0.5 it is
    // 4.4, which shows as 2.2, and the shift is 7.
    const ridges = RIDGES.map(
      (size) =>
        `<path d="M-27 5C-29-14-13-25 0-25S29-14 27 5" transform="translate(0 ${Math.round(13 - size * 13)}) scale(${size})" stroke-width="${(2.2 / size).toFixed(1)}"/>`,
    );
    return `${back}<g fill="none" stroke="#6f4f35" opacity=".6">${ridges.join('')}</g>`;
  }
  return `${back}<path d="M-22 4C-24-11-11-20 0-20S24-11 22 4C15 13-15 13-22 4Z" fill="#efe6da"/>
<path d="M-15 1C-16-10-5-14 2-13 13-12 18-3 13 4 7 11-12 11-15 1Z" fill="#e8b98c"/><path d="M-10 4C-5-2 5-2 10 3M-6-6C-1-9 4-9 8-6" fill="none" stroke="#c98a58" stroke-width="3"/>`;
});

export const mussel = food(
  'plump',
  `<path d="M-37 3C-30-17 8-22 30-12 41-6 41 9 30 14 8 22-30 21-37 3Z" fill="#262838"/>
<path d="M-29 2C-23-11 8-15 26-8 33-4 33 6 26 9 8 15-23 14-29 2Z" fill="#b9bccd"/>
<path d="M-20 2C-15-8 7-11 20-5 26-1 25 5 19 7 7 11-14 10-20 2Z" fill="#f08a35"/>`,
);

/**
 * The same arc is drawn twice. The dashed, narrower stroke leaves 2 units of orange at each edge
 * and 8 between the pale bands, which makes the segments.
 */
export const shrimp = food(
  'plump',
  `<path d="M-20 13A22 22 0 1 1 13 17" fill="none" stroke="#ee7446" stroke-width="18" stroke-linecap="round"/>
<path d="M-20 13A22 22 0 1 1 13 17" fill="none" stroke="#ffd3b4" stroke-width="14" stroke-dasharray="4 8"/>
<path d="M10 12C20 12 29 18 31 27 23 28 14 26 8 21ZM6 18C13 23 16 31 12 38 5 35 1 28 1 20Z" fill="#d9502a"/>`,
);

/**
 * The thick ring reaches from 13 to 25, and the thin one from 23 to 25, so the darker skin ends
 * flush with the outer edge.
 */
export const squidRing = food(
  'plump',
  '<circle r="19" fill="none" stroke="#f7e6d8" stroke-width="12"/><circle r="24" fill="none" stroke="#d9a6a0" stroke-width="2"/>',
);

export const friedRing = food('crisp', '<circle r="21" fill="none" stroke="#e2a13e" stroke-width="15"/>');

export const friedFish = food(
  'crisp',
  '<path d="M-43 0C-29-15 6-17 26-4L42-15C45-7 45 7 42 15L26 5C6 17-29 15-43 0Z" fill="#dc9a3a"/>',
);

/** A curled tentacle with its suckers. */
export const tentacle = food('plump', () => {
  // Thirty-two steps of 0.2 make 6.2 radians, just short of a full turn. Meanwhile the distance
  // from the centre falls from 80 to about 13 and the thickness from 22 to about 5. The brush is
  // not used, so each tentacle has the same shape.
  const steps = Array.from({ length: 32 }, (_, step) => {
    const turn = step * 0.2;
    const away = 80 - step * 2.15;
    return { x: Math.cos(turn), y: Math.sin(turn), away, radius: 22 - step * 0.54 };
  });
  // The first circles are about 16 apart with a radius of 22, so they overlap into solid flesh.
  // Larger steps would show separate discs.
  const flesh = steps.map(
    ({ x, y, away, radius }) => svg`<circle cx="${x * away}" cy="${y * away}" r="${radius}"/>`,
  );
  const suckers = steps
    .filter((_, step) => step % 2 === 0)
    .map(({ x, y, away, radius }) => {
      // Suckers sit towards the inside of the curl: at step 0 that is 80 - 12.1, or 67.9 from the
      // centre.
      const inside = away - radius * 0.55;
      return svg`<circle cx="${x * inside}" cy="${y * inside}" r="${radius * 0.32}" stroke-width="${radius * 0.14}"/>`;
    });
  const charred = steps
    .filter((_, step) => step % 5 === 1)
    .map(({ x, y, away, radius }) => {
      // Burnt marks run outwards along the same direction and stop at 0.8 of the radius, so they
      // stay on the flesh.
      const [near, far] = [away + radius * 0.1, away + radius * 0.8];
      return svg`M${x * near} ${y * near}L${x * far} ${y * far}`;
    });
  return `<g fill="#b04a5c">${flesh.join('')}</g><g fill="#f6d3c8" stroke="#8e3348">${suckers.join('')}</g>
<path d="${charred.join('')}" stroke="#45141c" stroke-width="6" stroke-linecap="round" opacity=".75"/>`;
});

export const anchovy = food(
  'thin',
  `<path d="M-56 0C-38-13 20-13 56-3 40 10-30 13-56 0Z" fill="#dfe5e4"/>
<path d="M-54-1C-38-12 20-12 54-4 20-5-30-5-54-1Z" fill="#6f8fa3"/><path d="M-48 2C-20 3 20 2 46-1" fill="none" stroke="#b4825f" stroke-width="1.5"/>`,
);

/**
 * The fins come first so that the body hides where they join. The darker back repeats the upper
 * edge of the body, so the two paths must change together.
 */
export const wholeFish = food(
  'plump',
  `<path d="M-20-38C0-62 36-62 58-44ZM0 40C14 58 34 56 44 44Z" fill="#8c7a5c"/>
<path d="M-146 4C-118-40-40-56 36-42 74-34 98-16 118-6L152-40C164-24 164 34 152 46L118 12C96 26 70 42 36 46-40 58-118 44-146 4Z" fill="#d9c9a4"/>
<path d="M-146 4C-118-40-40-56 36-42 74-34 98-16 118-6 60-14-60-20-146 4Z" fill="#9a8866"/>
<path d="M-96-26C-84-8-84 18-96 34" fill="none" stroke="#5f6a66" stroke-width="4"/><circle cx="-117" cy="-5" r="8" fill="#fff6df"/><circle cx="-117" cy="-5" r="4.5" fill="#20211f"/>
<path d="M-52-34-34 36M-14-38 4 38M24-36 42 34" stroke="#6a3f1c" stroke-width="7" stroke-linecap="round" opacity=".75"/>`,
);

export const fillet = food(
  'plump',
  `<path d="M-78 6C-64-34 14-44 66-28 86-20 88 14 70 28 20 46-58 42-78 6Z" fill="#f3d9ac"/>
<path d="M-44-24-30 34M-12-32 2 38M20-34 34 34M50-30 60 26" stroke="#a9682c" stroke-width="6" stroke-linecap="round" opacity=".8"/>`,
);

/** Tuna in sesame, seared outside and raw inside. */
export const tuna = food(
  'plump',
  `<rect x="-24" y="-46" width="48" height="92" rx="17" fill="#7a4a2c"/><rect x="-17" y="-39" width="34" height="78" rx="12" fill="#c7384a"/>
<path d="M-8-30C-4-10-4 12-8 32M6-32C10-12 10 10 6 30" fill="none" stroke="#e88a90" stroke-width="2.5"/>
<path d="M-21-34v1M-22-16v1M-21 4v1M-22 22v1M21-30v1M22-8v1M21 12v1M21 32v1M-8-43h1M8-43h1M-4 43h1M10 42h1" stroke="#ffeec2" stroke-width="5" stroke-linecap="round"/>`,
);
