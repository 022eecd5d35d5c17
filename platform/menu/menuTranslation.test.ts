/*
 * Checks the translator directly, then the translation of the catalogue and the language settings
 * through a running demo. The demo and the staff session are shared, so changes made by one test
 * are seen by the next. The order matters: the last test makes German the default language, and
 * the catalogue can be translated only while that is Italian.
 */
import { expect, it } from 'vitest';
import type { Category } from '../../src/menu/categories/categoriesModel';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { translateMenuText } from '../ai/translator';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@osteria.example');

// Tags and entities must survive translation. The last case has words the translator doesn't know,
// and expects undefined rather than a half-translated text.
it.each([
  [
    '<p>Alici <b>marinate</b> al limone &amp; pane</p>',
    'en',
    '<p>Anchovies <b>marinated</b> with lemon &amp; bread</p>',
  ],
  ['Pomodori arrosto, olio extravergine', 'en-GB', 'Roasted tomato, extra virgin olive oil'],
  ['Alici di Cetara', 'de', 'Sardellen aus Cetara'],
  ["Spaghetti all'aglio", 'fr', "Spaghetti à l'ail"],
  ['Lo sfilettiamo noi al tavolo', 'en', undefined],
])('translation of %j into %s', (text, locale, translated) => {
  expect(translateMenuText(text, locale)).toBe(translated);
});

it('adds missing translations to the catalogue, and keeps existing ones', async () => {
  const { data: category } = await call<Category>('POST', '/api/categories', {
    name: 'Zuppe',
    displayOrder: 20,
  });
  const { data: dish } = await call<Dish>('POST', '/api/dishes', {
    name: 'Zuppa di pesce',
    description: 'Pesce e pane tostato',
    price: 12,
    categoryId: category.id,
    nameTranslations: { fr: 'Bouillabaisse' },
  });
  const { data: counts } = await call<Record<string, number>>('POST', '/api/menu/translate-catalog', {
    targetLocale: 'fr',
  });
  // More than one can't come from the new category alone, so existing categories were translated
  // too.
  expect(counts.categories).toBeGreaterThan(1);

  const { data: dishes } = await call<Dish[]>('GET', '/api/dishes');
  expect(dishes.find(({ id }) => id === dish.id)).toMatchObject({
    nameTranslations: { fr: 'Bouillabaisse' },
    descriptionTranslations: { fr: 'Poisson et pain grillé' },
  });
});

it('always includes the default language in the languages of the menu', async () => {
  const change = async (body: object) => (await call<Restaurant>('PUT', '/api/restaurant/me', body)).data;
  const { name } = await change({ menuLocales: ['en', 'de'] });
  // Only the default is sent here. Italian, the earlier default, stays in the list although the
  // first change didn't name it.
  expect(await change({ menuDefaultLocale: 'de' })).toMatchObject({
    name,
    menuDefaultLocale: 'de',
    menuLocales: ['de', 'it', 'en'],
  });
  // The code isn't in the list of menu languages, so validation refuses it.
  expect((await call('PUT', '/api/restaurant/me', { menuLocales: ['klingon'] })).status).toBe(400);
});
