/*
 * Creates the demo's loyal guests and the opinions of its diners. The Belvedere gets a programme,
 * its rewards, and cards whose points come from separate visits, while the Osteria gets anonymous
 * notes and reviews of one dish. The dates follow one story: first the rules, then the cards, then
 * the visits, all before today.
 */
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import { dishes } from '../../menu/catalogue';
import { anonymousNotes, dishReviews } from '../../ordering/guestFeedback';
import { loyaltyProgram, loyaltyRewards, movePoints, openCard } from '../loyalty';

/** Name, email address, and the points of each visit, oldest first. */
const REGULARS: [string, string, number[]][] = [
  ['Giulia Ferri', 'cliente@orvetta.example', [46, 38, 61]],
  ['Marco Bellini', 'marco.bellini@posta.example', [82, 120, 64, 95]],
  ['Anna Ricci', 'anna.ricci@posta.example', [27]],
  ['Paolo Serra', 'paolo.serra@posta.example', [54, 33]],
];

const REWARDS = [
  { name: 'Dolce della casa', description: 'A scelta dal carrello', pointsRequired: 100 },
  { name: 'Buono da 10 euro', pointsRequired: 200, valueCents: 1000 },
  { name: 'Cena scontata', description: 'Su tutto il tavolo', pointsRequired: 400, discountPercent: 15 },
];

/** Adds a loyalty programme to the Belvedere. The Osteria has none yet, but gets reviews. */
export function createRegulars({ platform, osteria, belvedere }: Demo): void {
  const daysAgo = (days: number) => new Date(platform.clock.now().getTime() - days * DAY);
  // Puts every visit at the same evening hour in UTC, whatever the time of the first start.
  const afterDinner = (days: number) => new Date(`${daysAgo(days).toISOString().slice(0, 10)}T20:12:00Z`);

  loyaltyProgram(belvedere).change({
    enabled: true,
    programName: 'Amici del Belvedere',
    expiryDays: 365,
    rulesText:
      'Art. 1 — Ogni euro speso al ristorante vale un punto.\nArt. 2 — I premi si ritirano alla reception.',
    rulesVersion: 1,
    rulesUpdatedAt: daysAgo(120).toISOString(),
  });
  // `...reward` comes last so that its own values replace the defaults, such as 1000 over the null
  // in `valueCents`. The position in the list becomes the display order.
  for (const [displayOrder, reward] of REWARDS.entries())
    loyaltyRewards(belvedere).add({
      description: '',
      active: true,
      displayOrder,
      valueCents: null,
      discountPercent: null,
      ...reward,
    });
  for (const [index, [customerName, customerEmail, visits]] of REGULARS.entries()) {
    // Opened 110 days ago, which is after the rules of day 120 and before the earliest visit.
    const card = openCard(belvedere, daysAgo(110), {
      customerName,
      customerEmail,
      // The last one has joined the programme, but doesn't want any emails.
      marketingConsent: index < REGULARS.length - 1,
    });
    // Visits are 24 days apart, and `index` shifts each guest by a day. Marco, at index 1, came
    // 99, 75, 51 and 27 days ago and earned 361 points, enough for the second reward but not for
    // the third.
    for (const [visit, points] of visits.entries())
      movePoints(belvedere, card, afterDinner(100 - 24 * visit - index), {
        type: 'EARN',
        points,
        description: 'Conto pagato',
      });
  }

  // The note from 12 days ago counts as read and the one from 3 days ago as new, so staff see both
  // states.
  for (const [days, note] of [
    [12, "In terrazza la sera servirebbe un po' più di luce."],
    [3, 'Bravissimi con i bambini. Un seggiolone in più non guasterebbe!'],
  ] as const)
    anonymousNotes(osteria).add({ note, viewed: days > 7, createdAt: daysAgo(days).toISOString() });

  // If the Osteria has no such dish, the reviews are still stored, with dish ID 0. The rating also
  // sets the age: 5 stars is 10 days ago, 3 stars is 6.
  const dishId = dishes(osteria).find(({ name }) => name === 'Tiramisù')?.id ?? 0;
  for (const [rating, comment] of [
    [5, 'Il migliore di Rimini.'],
    [3, 'Buono, ma la porzione è piccola.'],
  ] as const)
    dishReviews(osteria).add({
      dishId,
      rating,
      comment,
      createdAt: daysAgo(rating * 2).toISOString(),
      ownerReply: null,
    });
}
