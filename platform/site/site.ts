import { todayInRome } from '../../src/core/text/dates';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { DAY } from '../kit/clock';
import type { Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The pages of the venue's public website, and the number of its visits. */

export const sitePages = venueTable<SitePage>('sitePages');

const BUSINESS_PAGES = {
  RISTORAZIONE: { slug: 'asporto', title: 'Asporto', pageType: 'takeaway' },
  HOTEL: { slug: 'camere', title: 'Le nostre camere', pageType: 'rooms' },
  BALNEAZIONE: { slug: 'balneazione', title: 'Balneazione', pageType: 'beach' },
};

/** Adds the pages that every venue starts with, and one for each of its lines of business. */
export function openSite(venue: Venue): void {
  sitePages(venue).add({ slug: 'home', title: 'Home' });
  sitePages(venue).add({ slug: 'menu', title: 'Menu', pageType: 'menu' });
  sitePages(venue).add({ slug: 'chi-siamo', title: 'Chi siamo', pageType: 'about' });
  sitePages(venue).add({ slug: 'contatti', title: 'Contatti', pageType: 'contacts' });
  sitePages(venue).add({ slug: 'prenotazioni', title: 'Prenotazioni', pageType: 'reservations' });
  openPagesFor(venue);
}

/** Adds missing pages, because a venue can take up another line of business later. */
export function openPagesFor(venue: Venue): void {
  for (const category of restaurants(venue).get(venue.id).businessCategories) {
    const page = BUSINESS_PAGES[category];
    if (!sitePages(venue).find(({ pageType }) => pageType === page.pageType))
      sitePages(venue).add({ ...page });
  }
}

/** How often the website was opened each day. */
export const siteVisits = venueTable<{ id: number; day: string; count: number }>('siteVisits');

export function countVisit(venue: Venue, day: string): void {
  const known = siteVisits(venue).find((row) => row.day === day);
  if (known) siteVisits(venue).change(known.id, { count: known.count + 1 });
  else siteVisits(venue).add({ day, count: 1 });
}

export function siteRoutes(server: Server): void {
  server.get('/api/site/pages', staff(), ({ venue }) => {
    // The venue may have added another line of business to its profile.
    openPagesFor(venue);
    return sitePages(venue).all();
  });

  server.get('/api/restaurant/visits', staff(), ({ platform, venue }) => {
    const since = todayInRome(new Date(platform.clock.now().getTime() - 30 * DAY));
    const recent = siteVisits(venue).where(({ day }) => day > since);
    return { lastMonthVisits: recent.reduce((sum, { count }) => sum + count, 0) };
  });
}
