/*
 * Fills a demo venue with 400 umbrellas in a canvas layout, opens its admin page and drags one
 * umbrella away and back several times. workOf supplies the longest main-thread task of each drag,
 * and the smallest result decides whether the process reports failure.
 */
import { Orvetta } from '../journeys/support/orvetta';
import { beachUmbrellas, beachView } from '../platform/beach/beach';
import { addBlock } from '../platform/beach/umbrellas';
import { venueOf } from '../platform/venue/staff';
import { workOf } from './pageWork';

/**
 * Measures dragging one of 400 umbrellas across the canvas, on a CPU four times slower. The best of several runs
 * counts, because a busy machine hardly affects it.
 */

const LONGEST_FRAME_MS = 50;
const SLOWER_PROCESSOR = 4;
const RUNS = 5;

const orvetta = new Orvetta();
await orvetta.start();
try {
  const lido = venueOf(orvetta.platform, 3);
  addBlock(lido, {
    fromNumber: 1,
    toNumber: 400,
    rowLabel: 'A',
    sector: null,
    lettiniCount: 2,
    priceCents: 2000,
  });
  // Spreads the umbrellas over a grid of 25 columns and 16 rows, as fractions of the canvas. Index
  // 212 gets posX 12.5 / 25 = 0.5 and posY 8.5 / 16 = 0.53, near the middle.
  for (const [index, { id }] of beachUmbrellas(lido).all().entries())
    beachUmbrellas(lido).change(id, {
      posX: ((index % 25) + 0.5) / 25,
      posY: (Math.floor(index / 25) + 0.5) / 16,
    });
  beachView(lido).change({ layoutMode: 'CANVAS' });

  const page = await orvetta.openAs('titolare@lido.example', '/admin/beach/umbrellas');
  const umbrella = page.getByTitle('Ombrellone 213 —');
  // The plan may be collapsed when the page opens.
  const plan = page.getByRole('heading', { name: 'Planimetria' });
  await plan.waitFor();
  if (!(await umbrella.isVisible())) await plan.click();
  // Leaves the pointer on the umbrella, so the first run can press the button without moving
  // there.
  await umbrella.hover();
  const place = await umbrella.boundingBox();
  if (!place) throw new Error('the umbrella is not on the screen');
  const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  const frames: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    const { longest } = await workOf(page, async () => {
      await page.mouse.down();
      await page.mouse.move(x - 300, y - 200, { steps: 30 });
      // Ends where the drag began, so the next run grabs the same umbrella.
      await page.mouse.move(x, y, { steps: 30 });
      await page.mouse.up();
    });
    frames.push(longest * SLOWER_PROCESSOR);
  }
  const best = Math.round(Math.min(...frames));
  console.log(`Dragging among 400 umbrellas: longest frame ${best} ms (at most ${LONGEST_FRAME_MS})`);
  // Sets the exit code instead of throwing, so the finally block still stops the server.
  if (best > LONGEST_FRAME_MS) process.exitCode = 1;
} finally {
  await orvetta.stop();
}
