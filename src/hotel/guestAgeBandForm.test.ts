/*
 * Checks which age bands the form refuses or accepts next to two existing ones, for ages 0 to 2
 * and from 12 up.
 */
import { expect, it } from 'vitest';
import {
  emptyGuestAgeBandForm,
  findAgeBandProblem,
  guestAgeBandFormToPayload,
  type GuestAgeBandForm,
} from './guestAgeBandForm';

/**
 * Ages 3 to 11 exactly fill the gap between the existing bands, so without changes this form is
 * valid and each case breaks one rule.
 */
const form = (fields: Partial<GuestAgeBandForm>) => ({
  ...emptyGuestAgeBandForm(),
  label: 'Bambini',
  minAge: '3',
  maxAge: '11',
  ...fields,
});

const BANDS = [
  form({ label: 'Neonati', minAge: '0', maxAge: '2' }),
  form({ label: 'Adulti', minAge: '12', noMaxAge: true }),
].map((band, index) => ({
  id: index + 1,
  ...guestAgeBandFormToPayload(band, index),
}));

it.each<[Partial<GuestAgeBandForm>, string]>([
  [{ label: ' adulti ' }, 'con questo nome'],
  [{ minAge: '2' }, '«Neonati» (0-2 anni)'],
  [{ minAge: '100', maxAge: '110' }, '«Adulti» (12 anni e oltre)'],
  [{ noMaxAge: true }, 'senza età massima («Adulti»)'],
  [{ maxAge: '1' }, 'inferiore a quella minima'],
  [{ pricingMode: 'PERCENT', priceInput: '50,5' }, 'numero intero'],
  [{ pricingMode: 'PERCENT', priceInput: '101' }, 'superare 100'],
  [{ pricingMode: 'FIXED' }, 'supplemento in euro'],
])('refuses an age band with %o', (fields, reason) =>
  expect(findAgeBandProblem(form(fields), BANDS)?.message).toContain(reason),
);

// A fixed price of 0 is a valid amount, unlike a missing one. The second case edits «Adulti»
// itself, so its own name and open-ended ages don't count as conflicts.
it.each<Partial<GuestAgeBandForm>>([
  { pricingMode: 'FIXED', priceInput: '0' },
  { id: 2, label: 'ADULTI', minAge: '14', noMaxAge: true },
])('accepts an age band with %o', (fields) =>
  expect(findAgeBandProblem(form(fields), BANDS)).toBeUndefined(),
);
