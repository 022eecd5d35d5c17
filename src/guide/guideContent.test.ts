/*
 * Checks the guide's articles against the rest of the app. They are resolved for two opposite
 * readers and parsed into page elements, and then their anchors, links, menu paths and quoted
 * labels are compared with the routes, the navigation and the source code. The resolved articles
 * and the anchors are computed once, when the module loads, and the tests only read them. The last
 * three tests give small invented inputs to the functions of `guideModel` instead.
 */
import { expect, test } from 'vitest';
import { ADMIN_ROUTE_RULES } from '../admin/navigation/adminAccess';
import { readSources } from '../../build/fences';
import { ADMIN_NAV_ITEMS, isDivider, isItem } from '../admin/navigation/adminNavigation';
import { adminPages } from '../app/adminPages';
import { MOBILE_NAV_SECTIONS } from '../mobile/shell/mobileNavigation';
import { MOBILE_MORE_ENTRIES } from '../mobile/shell/moreEntries';
import { PIN } from './articleMarkup';
import { GUIDE_ARTICLES, GUIDE_GROUPS, guideFor } from './guideContent';
import {
  areasFor,
  countArticles,
  fillGuideLinks,
  guideAreas,
  mergeGuideArticles,
  publicLinkHtml,
  type GuideArticle,
} from './guideModel';

/**
 * The first reader has every service and uses the web page, the second has none and uses the phone
 * app, so both sides of each condition are covered. The order matters: later code takes the open
 * state from position 0.
 */
const STATES = [true, false].map((isOpen) => ({
  isOpen,
  ...guideFor({ payments: isOpen, delivery: isOpen, ranking: isOpen, phone: !isOpen }),
}));

/** Renders all articles on one page, as the guide does, because links can lead from one to another. */
function drawGuide(articles: readonly GuideArticle[]): HTMLElement {
  const page = document.createElement('div');
  page.innerHTML = articles
    .map(({ id, contentHtml }) => `<article id="${id}">${contentHtml}</article>`)
    .join('');
  return page;
}
/**
 * Anchors come from the open state only, yet links in the closed state are checked against them
 * too. A block that is linked to must therefore exist for a reader with all services.
 */
const page = drawGuide(STATES[0]?.articles ?? []);
const anchors = [...page.querySelectorAll('[id]')].map(({ id }) => id);

test('every article belongs to one group, and every anchor is unique', () => {
  const listed = GUIDE_GROUPS.flatMap(({ articleIds }) => articleIds);
  // Update this number when an article is added or removed. The set hides an ID listed in two
  // groups, but the next comparison finds it, because `listed` then has one entry more than the
  // articles.
  expect(new Set(listed).size).toBe(55);
  expect(GUIDE_ARTICLES.map(({ id }) => id).toSorted()).toEqual(listed.toSorted());
  const all = [...anchors, ...GUIDE_GROUPS.map(({ id }) => id)];
  // Keeps second occurrences: in ['a', 'b', 'a'] the last item has index 2 but is first found at
  // 0, so 'a' is reported.
  expect(all.filter((id, index) => all.indexOf(id) !== index)).toEqual([]);
});

/**
 * Page paths are relative and need the prefix, while the access rules already hold full paths.
 */
const paths = [
  ...adminPages.map(({ path }) => `/admin/${path ?? ''}`),
  ...ADMIN_ROUTE_RULES.map(({ path }) => path),
];

test.each(
  STATES.flatMap(({ isOpen, articles }) =>
    articles.map(({ id, contentHtml }) => [id, isOpen ? 'open' : 'closed', contentHtml] as const),
  ),
)('the article %s (services %s) has complete markup and working links', (id, _, html) => {
  const own = drawGuide([{ id, contentHtml: html, title: '', subtitle: '' }])
    .firstElementChild as HTMLElement;
  const targets = [...own.querySelectorAll('a')].map((link) => link.getAttribute('href') ?? '');
  // A "#" link may lead to another article, so it is looked up in the whole guide. External
  // addresses are accepted by their beginning and not opened.
  const isKnown = (target: string) =>
    target.startsWith('#')
      ? anchors.includes(target.slice(1))
      : /^(https:|mailto:)/.test(target) || paths.includes(target);
  expect(targets.filter((target) => !isKnown(target))).toEqual([]);
  // No bold text, code or link without an end, and no pin without an explanation.
  expect(own.textContent).not.toMatch(new RegExp(`\\*\\*|\`|\\]\\(|${PIN}|undefined`));
  // Parsing drops or moves broken markup, so a clear loss of length shows it. For 1000 characters,
  // more than 950 must remain, which leaves room for small differences in how the same HTML is
  // written back.
  expect(own.innerHTML.length).toBeGreaterThan(html.length * 0.95);
  // No mark of `conditionalTexts.ts` within the same mark.
  expect(html).not.toMatch(/\{\{\/?[a-z]/);
});

test('articles say that a service is coming soon, but only to venues that do not have it yet', () => {
  // Serialising the whole object searches titles, subtitles and content at once, in groups as well
  // as articles.
  const [open, closed] = STATES.map(({ articles, groups }) =>
    [...articles, ...groups]
      .filter((text) => /in arrivo|⚠️? Oggi|Non farlo adesso/i.test(JSON.stringify(text)))
      .map(({ id }) => id),
  );
  expect(open).toEqual([]);
  expect(closed).toEqual(expect.arrayContaining(['stripe', 'scontrino', 'gruppo-pagamenti', 'classifica']));
});

/**
 * Drops whatever precedes the first letter, so "📊 Statistiche" becomes "Statistiche".
 */
const wordsOf = (label: string) => label.replace(/^\P{L}+/u, '');

test('the menu paths in the articles exist, on the web page and in the phone app', () => {
  // Carried from one entry to the next: a divider sets it, and the items after it get it as their
  // prefix, so this relies on the order of the navigation list.
  let section = '';
  const deskEntries = ADMIN_NAV_ITEMS.flatMap((entry) => {
    // Articles write "e" for "&" and leave out what follows a slash: "Sala & Cassa / Extra"
    // becomes "sala e cassa".
    if (isDivider(entry)) section = entry.label.toLowerCase().replace('&', 'e').replace(/ \/.*/, '');
    return isItem(entry) ? `${section} → ${wordsOf(entry.label)}` : [];
  });
  const phoneEntries = [
    ...MOBILE_MORE_ENTRIES.map(({ group, label }) => `altro → ${group} → ${label}`),
    ...MOBILE_NAV_SECTIONS.map(({ longLabel }) => `altro → ${longLabel}`),
  ];
  const lost = STATES.flatMap(({ isOpen, articles }) =>
    articles.flatMap(({ id, contentHtml }) => {
      const place = drawGuide([{ id, contentHtml, title: '', subtitle: '' }]).querySelector('.guide-where');
      // Keeps only parts shaped like "Menu → Listino" and ignores other remarks. An article
      // without a `.guide-where` element gives an empty text and so no paths.
      const paths = (place?.textContent ?? '')
        .split(' · ')
        .filter((path) => /^\p{Lu}[\p{L} ]+ → \p{Lu}/u.test(path));
      const known = (isOpen ? deskEntries : phoneEntries).map((path) => path.toLowerCase());
      // Comparing beginnings lets an article go deeper than the menu, for example to a tab within
      // the page that the entry opens.
      return paths
        .filter((path) => !known.some((entry) => path.toLowerCase().startsWith(entry)))
        .map((path) => `${id}: ${path}`);
    }),
  );
  expect(lost).toEqual([]);
});

/** Quotes that aren't labels in the app's code: examples of typed text, other companies' pages, and composed labels. */
const NOT_TYPED =
  /^(vegano|aggiungi il glutine|Arrivati freddi|quota 2|più corto|4º su 87|Doppia vista mare|VIP|Link del menu|Salva (camere|balneazione))/;

test('the buttons and fields that articles mention still have these names', () => {
  // Applied to both the source and the quotes, so that line breaks, simple tags, escaped
  // non-breaking spaces and capitals don't prevent a match.
  const plain = (text: string) =>
    text
      .replace(/\\u00a0|<\/?\w+>|\s+/g, ' ')
      .replace(/ +/g, ' ')
      .toLowerCase();
  // The guide's own files are left out, otherwise each quote would be found in the article that
  // contains it.
  const isProduct = /^(?!guide|public-site|testing).*(?<!\.test)\.tsx?$/;
  // Titles are added back because articles also quote each other's titles.
  const product = plain(
    Object.values(readSources(isProduct)).join('\n') + GUIDE_ARTICLES.map(({ title }) => title).join('\n'),
  );
  const quotes = STATES.flatMap(({ articles }) =>
    articles.flatMap(({ id, contentHtml }) => {
      const words = drawGuide([{ id, contentHtml, title: '', subtitle: '' }]).textContent ?? '';
      // A quote such as «Menu → + Aggiungi» gives two labels, "Menu" and "Aggiungi", each without
      // the symbols around it. A final "?" or ")" stays, as it can belong to the label.
      return [...words.matchAll(/«([^«»]+)»/g)].flatMap(([, label = '']) =>
        label.split(' → ').map((text) => ({ id, text: text.replace(/^[^\p{L}\d]+|[^\p{L}\d?)]+$/gu, '') })),
      );
    }),
  );
  // Guards the next check, which would also pass if no quotes were found at all.
  expect(quotes.length).toBeGreaterThan(300);
  expect(quotes.filter(({ text }) => !NOT_TYPED.test(text) && !product.includes(plain(text)))).toEqual([]);
});

test('venues see the articles for their kinds of business', () => {
  // These IDs must be listed in the real groups, because `guideAreas` ignores articles that no
  // group names.
  const all = guideAreas(GUIDE_GROUPS, [
    { id: 'dashboard', title: '', subtitle: '', contentHtml: '' },
    { id: 'tavoli', title: '', subtitle: '', categories: ['RISTORAZIONE'], contentHtml: '' },
    { id: 'hotel-camere', title: '', subtitle: '', categories: ['HOTEL'], contentHtml: '' },
  ]);
  const count = (...declared: string[]) => countArticles(areasFor(all, declared));
  // With nothing declared the venue counts as a restaurant: "dashboard" and "tavoli" make 2. A
  // hotel gets "dashboard" and "hotel-camere", also 2, and a venue that is both gets all 3.
  expect([count(), count('HOTEL'), count('HOTEL', 'RISTORAZIONE')]).toEqual([2, 2, 3]);
});

test('the server can add articles, but not change the existing ones', () => {
  const [first] = GUIDE_ARTICLES;
  const added = { id: 'nuova', title: 'Nuova', subtitle: '', contentHtml: '' };
  const damaged = [null, { id: 'rotta' }] as unknown as GuideArticle[];
  // Of the four answers, the first reuses an existing ID, the next two are invalid, and only the
  // last may be added.
  const merged = mergeGuideArticles(GUIDE_ARTICLES, [{ ...added, id: first?.id ?? '' }, ...damaged, added]);
  expect(merged.slice(GUIDE_ARTICLES.length)).toEqual([added]);
});

test(`a venue's address is escaped, and a "$" in it is kept`, () => {
  // In a plain replacement string, "$&" would insert the matched placeholder, so this address
  // shows that the replacement is done by a function.
  const site = publicLinkHtml('da$&"Gino".example');
  expect(fillGuideLinks('{{SITE_LINK}} {{SLUG_LINK}}', undefined, site)).toBe(
    '<a href="https://da$&amp;&quot;Gino&quot;.example" target="_blank" rel="noopener">da$&amp;&quot;Gino&quot;.example</a> <em>www.orvetta.example/iltuolocale</em>',
  );
});
