import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { Brush } from './brush';
import { DISH_PICTURES } from './dishes';
import { PICTURES_FOLDER, pictureFile } from '../../media';

/**
 * Draws the pictures of the demo's dishes again: `npx tsx platform/demo/drawing/draw.ts`, with names of
 * dishes to draw only those. They are kept as finished images, because their light is slow to compute.
 */

const SIDE = 560;
const wanted = process.argv.slice(2);
const chosen = Object.entries(DISH_PICTURES).filter(([name]) => !wanted.length || wanted.includes(name));

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();
mkdirSync(PICTURES_FOLDER, { recursive: true });

for (const [name, paint] of chosen) {
  const drawn = await page.evaluate(
    async ([svg, side]) => {
      const image = new Image(side, side);
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
      canvas.getContext('2d')?.drawImage(image, 0, 0, side, side);
      return canvas.toDataURL('image/webp', 0.8);
    },
    [paint(new Brush(name)), SIDE] as const,
  );
  writeFileSync(`${PICTURES_FOLDER}/${pictureFile(name)}`, Buffer.from(drawn.split(',')[1] ?? '', 'base64'));
}

// What no dish uses any more goes.
const used = new Set(Object.keys(DISH_PICTURES).map(pictureFile));
for (const file of readdirSync(PICTURES_FOLDER)) if (!used.has(file)) rmSync(`${PICTURES_FOLDER}/${file}`);
await browser.close();
