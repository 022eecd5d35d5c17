import type { SitePageStep } from '../wizard/wizardSteps';
import type { EditedPages } from './editedPages';

/** A photo that is used in the same place on all of the site's pages. */
export type SharedPhoto = 'hero' | 'footer' | 'panorama';

const HEROES = [
  'HOME_PAGE',
  'ABOUT_PAGE',
  'CONTACTS_PAGE',
  'RESERVATIONS_PAGE',
  'ROOMS_PAGE',
  'BEACH_PAGE',
] as const;
const CLOSINGS = [
  'HOME_PAGE',
  'ABOUT_PAGE',
  'MENU_PAGE',
  'CONTACTS_PAGE',
  'ROOMS_PAGE',
  'BEACH_PAGE',
] as const;

/** The menu page starts with a slideshow. Its first slide is the home page's photo until the owner changes it. */
function slidesFollowing(url: string, { MENU_PAGE: menu, HOME_PAGE: home }: EditedPages) {
  const slides = menu.content?.images;
  const formerHero = home.content?.heroImageUrl;
  const follows = !slides?.some(Boolean) || (formerHero && slides[0] === formerHero);
  return follows ? slides?.with(0, url) : undefined;
}

/** Puts the photo into the forms of the venue's pages. Returns the pages that have changed. */
export function sharePhoto(
  photo: SharedPhoto,
  url: string,
  pages: EditedPages,
  offered: readonly SitePageStep[],
): SitePageStep[] {
  const isOffered = (step: SitePageStep) => offered.includes(step);
  if (photo === 'panorama') {
    pages.HOME_PAGE.change({ eleganceImageUrl: url });
    return ['HOME_PAGE'];
  }
  if (photo === 'footer') {
    const closings = CLOSINGS.filter(isOffered);
    for (const step of closings) pages[step].change({ closingImageUrl: url });
    return closings;
  }
  const slides = isOffered('MENU_PAGE') && slidesFollowing(url, pages);
  const heroes = HEROES.filter(isOffered);
  for (const step of heroes) pages[step].change({ heroImageUrl: url });
  if (!slides) return heroes;
  pages.MENU_PAGE.change({ images: slides });
  return [...heroes, 'MENU_PAGE'];
}
