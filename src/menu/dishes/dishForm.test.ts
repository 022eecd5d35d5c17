/*
 * Checks the path of a dish from the stored data through the form to the request body, and what an
 * AI answer may change on the way. Most cases protect values that look empty but carry meaning,
 * such as an empty allergen list, a limit of 0 or a missing VAT rate. The last test covers how VAT
 * rates are read from differently shaped answers.
 */
import { describe, expect, it } from 'vitest';
import { dishFormProblems, dishFormToBody, dishToForm } from './dishForm';
import type { Dish } from './dishesModel';
import { aiProposalToCreateBody, mergeAiDish } from './dishProposals';
import { parseVatRates } from './vatRates';

/**
 * Loads a dish into the form and builds the save body without any edit, so each difference from
 * the input comes from the conversion itself.
 */
const throughForm = (dish: Partial<Dish>) => dishFormToBody(dishToForm(dish));

describe('a dish in its form', () => {
  // Each row lists only the fields it is about. For the limits, null becomes '' in the form and
  // goes back to null, while 0 becomes '0' and goes back to 0.
  it.each<[string, Partial<Dish>, object]>([
    [
      'does not send allergens that nobody has confirmed',
      { allergenCodes: ['LATTE'] },
      { allergenCodes: null, allergensDeclared: false },
    ],
    [
      'keeps the declaration "none of the 14 allergens"',
      { allergenCodes: [], allergensDeclared: true },
      { allergenCodes: [], allergensDeclared: true },
    ],
    [
      'distinguishes no limit from a limit of 0',
      { maxPerTable: null, ayceMaxPerTable: 0 },
      { maxPerTable: null, ayceMaxPerTable: 0 },
    ],
    ['keeps its badge', { foodBadge: 'FRESCO' }, { foodBadge: 'FRESCO' }],
    [
      'trims only the translations of its name',
      { nameTranslations: { en: ' Soup ', de: ' ' }, descriptionTranslations: { de: ' ' } },
      { nameTranslations: { en: 'Soup' }, descriptionTranslations: { de: ' ' } },
    ],
  ])('%s', (_, dish, body) => expect(throughForm(dish)).toMatchObject(body));

  it('shows typed dashes as a list', () => {
    expect(dishToForm({ description: '- uno\n- due' }).description).toMatch(
      /<ul.*<li>uno<\/li><li>due<\/li>/,
    );
  });

  it.each([
    [{ name: ' ', vatRate: '10' }, true, 'Il nome non può essere vuoto.'],
    [{ name: 'Zuppa' }, true, expect.stringContaining("Scegli l'aliquota IVA")],
    [{ name: 'Zuppa', vatRate: '10' }, true, expect.stringContaining('Scegli la categoria')],
    [{ name: 'Zuppa' }, false, null],
  ])('is checked before it is saved: %o (new: %s)', (fields, isNew, problem) => {
    const problems = dishFormProblems({ ...dishToForm({}), ...fields }, isNew);
    // A passed check yields false, so this picks the first message in the order name, VAT rate,
    // category. With only a name, a new dish lacks both VAT rate and category, and the VAT message
    // wins. An existing dish needs just its name.
    expect(Object.values(problems).find(Boolean) ?? null).toEqual(problem);
  });
});

describe('the AI', () => {
  it("cannot remove a dish's VAT or sales channels", () => {
    const form = dishToForm({ vatRate: '22', vatClass: 'VINO', kioskAvailable: true, displayOrder: 4 });
    const kept = { vatRate: '22', vatClass: 'VINO', kioskAvailable: true, displayOrder: 4 };
    expect(mergeAiDish(form, { name: 'Vermentino' })).toMatchObject({ name: 'Vermentino', ...kept });
    expect(mergeAiDish(form, { vatRate: '10' }).vatRate).toBe('10');
  });

  it('keeps the fields that its answer leaves out, and never makes a dish free', () => {
    const form = dishToForm({ name: 'Seppie', price: 14, imageUrl: '/seppie.webp', featured: true });
    // The first answer omits price and photo, the second sends 0 and null. Both are falsy, so 14
    // and the old photo stay. The name stays because defaults for fields missing from the answer
    // are filtered out before merging.
    for (const answer of [{ description: 'In umido' }, { description: 'In umido', price: 0, imageUrl: null }])
      expect(mergeAiDish(form, answer)).toMatchObject({
        name: 'Seppie',
        price: 14,
        imageUrl: '/seppie.webp',
      });
    // An explicit false is an answer, not a gap, so it replaces the form's true.
    expect(mergeAiDish(form, { featured: false, price: 15 })).toMatchObject({ featured: false, price: 15 });
    // A proposal without a positive price is created as unavailable, so guests can't order it for
    // nothing.
    expect(aiProposalToCreateBody({ name: 'Zuppa', price: 0 }).available).toBe(false);
    expect(aiProposalToCreateBody({ name: 'Zuppa', price: 9 }).available).toBe(true);
  });

  it('cannot declare allergens', () => {
    const body = aiProposalToCreateBody({
      name: 'Zuppa',
      price: 9,
      allergensDeclared: true,
      allergenCodes: [],
    });
    expect(body).toMatchObject({ name: 'Zuppa', price: 9, displayOrder: 0 });
    // The create body leaves the declaration out even though the proposal claims one. An empty
    // list with a declaration would tell guests that the dish has none of the 14 allergens.
    expect(body).not.toHaveProperty('allergensDeclared');
  });
});

it('reads the VAT rates from each format of the answer', () => {
  // Five rates give four labels: the empty value is dropped, 22 is trimmed and gets a percent
  // sign, N4 has a fixed text that beats the supplied one, N9 uses its trimmed description, and N8
  // has nothing to add.
  const rates = [
    { value: ' 22 ' },
    { value: 'N4', description: 'qualcosa' },
    { value: '' },
    { value: 'N9', description: ' nuova ' },
    { value: 'N8' },
  ];
  const labels = ['22%', 'N4 — esenti', 'N9 — nuova', 'N8'];
  for (const answer of [rates, { rates }, { VAT_INTERFACE: rates }])
    expect(parseVatRates(answer).map(({ label }) => label)).toEqual(labels);
  for (const answer of [[], {}, null, 'no']) expect(parseVatRates(answer)).toEqual([]);
});
