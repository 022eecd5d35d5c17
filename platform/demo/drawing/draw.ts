import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { Brush } from './brush';
import { DISH_PICTURES } from './dishes';
import { PICTURES_FOLDER, pictureFile } from '../../media';

/**
 * Redraws the pictures of the demo's dishes: `npx tsx platform/demo/drawing/draw.ts`. Add names of dishes to draw only
 * those. The pictures are stored as images, because it takes long to compute their light.
 */

/** The size in pixels, by folder. A menu shows dishes at 104 px, on screens with up to three times the density. */
const SIDES = { dishes: 312, covers: 560 };

const wanted = process.argv.slice(2);
const chosen = Object.entries(DISH_PICTURES).filter(([name]) => !wanted.length || wanted.includes(name));

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
const page = await browser.newPage();

const toWebp = (drawing: string, pixels: number) =>
  page.evaluate(
    async ([svg, side]) => {
      const image = new Image(side, side);
      image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
      canvas.getContext('2d')?.drawImage(image, 0, 0, side, side);
      return canvas.toDataURL('image/webp', 0.75).split(',')[1] ?? '';
    },
    [drawing, pixels] as const,
  );

const used = new Set(Object.keys(DISH_PICTURES).map(pictureFile));
for (const [size, side] of Object.entries(SIDES)) {
  const folder = `${PICTURES_FOLDER}/${size}`;
  mkdirSync(folder, { recursive: true });
  for (const [name, paint] of chosen) {
    writeFileSync(`${folder}/${pictureFile(name)}`, await toWebp(paint(new Brush(name)), side), 'base64');
  }
  // Delete the pictures that no dish uses any more.
  for (const file of readdirSync(folder)) if (!used.has(file)) rmSync(`${folder}/${file}`);
}
await browser.close();
