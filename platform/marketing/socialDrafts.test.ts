/*
 * Checks against a running demo which event the drafted post picks and how it words the place.
 */
import { expect, it } from 'vitest';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { events } from './eventRecords';

const running = await runningDemo();

it('drafts a post about the event that the hint names, in the place of the event', async () => {
  const staff = await staffCalls(running, 'titolare@osteria.example');
  const draft = async (hint: string) => {
    const asked = { topic: 'EVENT', hint, includeImage: false };
    return (await staff<{ text: string }>('POST', '/api/restaurant/social/ai-draft', asked)).data.text;
  };
  const next = events(running.platform).where(({ title }) => title === 'Festa del pesce azzurro')[0]!;
  // The copy keeps the organiser, so the event counts as the venue's own. The far date puts it
  // after the other one and keeps it from having ended.
  events(running.platform).add({
    ...next,
    title: 'Cenone di San Silvestro',
    venueName: 'Osteria del Porto',
    startsAt: '2099-12-31T20:00:00',
    endsAt: null,
  });

  // This hint names no event, so the earliest one wins.
  expect(await draft('vi aspettiamo')).toMatch(/^Festa del pesce azzurro: .+, Piazzale del Porto\./);
  expect(await draft('il cenone, 75 € a persona')).toMatch(/^Cenone .+ 31 dicembre da Osteria del Porto\./);
});
