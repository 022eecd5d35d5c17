/*
 * Joins the website's routes and venue fields into one area, and fills the demo with sample data.
 * The seed opens a site for three venues and gives each of them past visits and a theme, then adds
 * contact page settings for one and search texts for another.
 */
import { todayInRome } from '../../src/core/text/dates';
import { siteThemePresets } from '../../src/site/theme/themePresets';
import type { Area } from '../kit/area';
import { DAY } from '../kit/clock';
import { restaurants } from '../venue/venues';
import { fontRoutes } from './fonts';
import { navigationRoutes } from './navigation';
import { publicSiteRoutes } from './publicSite';
import { themeFields, themeRoutes } from './theme';
import { mapRoutes } from './maps';
import { homeFields, pageContentRoutes } from './pageContent';
import { siteRoutes, siteVisits, openSite, sitePages } from './site';
import { searchFields, searchTextRoutes } from './searchTexts';
import { visibilityRoutes } from './visibility';

export const siteArea: Area = {
  routes: [
    fontRoutes,
    navigationRoutes,
    themeRoutes,
    publicSiteRoutes,
    mapRoutes,
    pageContentRoutes,
    siteRoutes,
    visibilityRoutes,
    searchTextRoutes,
  ],
  venueFields: [themeFields, homeFields, searchFields],
  seed({ platform, osteria, belvedere, lido }) {
    for (const [venue, presetId] of [
      [osteria, 'osteria-calda'],
      [belvedere, 'giardino-inverno'],
      [lido, 'riva-chiara'],
    ] as const) {
      openSite(venue);
      // Covers the 29 days before today. Today itself gets no made-up visits.
      for (let days = 1; days < 30; days += 1) {
        const day = todayInRome(new Date(platform.clock.now().getTime() - days * DAY));
        // The count varies from 12 to 34 without being random, so each run gives the same figures:
        // one day back is 12 + 7 = 19, and four days back is 12 + 28 % 23 = 17.
        siteVisits(venue).add({ day, count: 12 + ((days * 7) % 23) });
      }
      // The preset IDs above must exist in `siteThemePresets`, because an unknown one gives
      // undefined here and no error.
      const theme = siteThemePresets.find(({ id }) => id === presetId)?.theme;
      restaurants(venue).change(venue.id, { themeColors: JSON.stringify(theme) });
    }
    // These are the restaurant's opening hours. The hotel itself isn't closed at other times.
    const content = JSON.stringify({ hoursTitle: 'Orari del ristorante', hoursShowStatus: false });
    for (const { id } of sitePages(belvedere).where(({ pageType }) => pageType === 'contacts'))
      sitePages(belvedere).change(id, { content });
    restaurants(osteria).change(osteria.id, {
      seoTitle: 'Osteria del Porto — Cucina di mare a Rimini',
      seoDescription:
        "Pesce dell'Adriatico e pizza dal forno a legna, a due passi dal porto vecchio di Rimini. Guarda il menu e prenota il tuo tavolo.",
      seoKeywords: 'osteria, pesce, pizza, Rimini',
    });
  },
};
