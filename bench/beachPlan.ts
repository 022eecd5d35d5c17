import { Orvetta } from '../journeys/support/orvetta';
import { beachUmbrellas, beachView } from '../platform/beach/beach';
import { addBlock } from '../platform/beach/umbrellas';
import { venueOf } from '../platform/venue/staff';

/** Drags one of 400 umbrellas across the canvas, on a processor slowed four times. */

const LONGEST_FRAME_MS = 50;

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
  for (const [index, { id }] of beachUmbrellas(lido).all().entries())
    beachUmbrellas(lido).change(id, {
      posX: ((index % 25) + 0.5) / 25,
      posY: (Math.floor(index / 25) + 0.5) / 16,
    });
  beachView(lido).change({ layoutMode: 'CANVAS' });

  const page = await orvetta.openAs('titolare@lido.example', '/admin/beach/umbrellas');
  await page.getByRole('heading', { name: 'Planimetria' }).click();
  await page.getByTitle('Ombrellone 213 —').hover();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(`window.frameTimes = [];
    requestAnimationFrame(function note(time) { frameTimes.push(time); requestAnimationFrame(note); })`);
  await page.mouse.down();
  await page.mouse.move(400, 300, { steps: 60 });
  await page.mouse.up();

  const times = await page.evaluate<number[]>('frameTimes');
  const longest = Math.max(...times.map((time, index) => time - (times[index - 1] ?? time)));
  console.log(
    `Dragging among 400 umbrellas: longest frame ${Math.round(longest)} ms (at most ${LONGEST_FRAME_MS})`,
  );
  if (Math.round(longest) > LONGEST_FRAME_MS) process.exitCode = 1;
} finally {
  await orvetta.stop();
}
