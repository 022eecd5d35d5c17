/*
 * Builds one list of languages with Italian labels when the module loads. The public endpoint and
 * the validator share that list, so a venue can choose just the codes that clients are offered.
 * The venue fields add the defaults and the check that runs when staff change the languages.
 */
import { capitalised } from '../../src/core/text/capitalised';
import { storeMenuLanguages, type MenuLocale } from '../../src/menu/languages/menuLanguages';
import { listOf, oneOf } from '../kit/fields';
import { anyone, type Server } from '../kit/server';
import { writable, type VenueFields } from '../kit/venueFields';

/** The languages of menus: first those that most guests speak, then all others by name. */

const FIRST = 'it en de fr es pt nl pl ru uk zh-Hans ja'.split(' ');
/**
 * Splits on all white space, because the text spans several lines and splitting on single spaces
 * would leave line breaks inside codes.
 */
const OTHERS = `en-GB en-US en-AU en-CA en-IE fr-CA fr-CH fr-BE de-AT de-CH es-MX es-AR es-CO pt-BR nl-BE
  zh-Hant zh-HK ar ar-EG ar-MA af am ast az be bg bn bo br bs ca ceb co cs cy da el eo et eu fa fi fil fo
  fur ga gd gl gu ha he hi hr ht hu hy id is jv ka kk km kn ko ku ky la lb lij lld lo lt lv mg mi mk ml mn mr
  ms mt my nap nb ne nn no oc pa pms ps rm ro rw sc scn si sk sl sm so sq sr sv sw ta te tg th tk to tr ur uz
  vec vi wo xh yi yo zu`.split(/\s+/);

const names = new Intl.DisplayNames('it', { type: 'language' });

function describe(code: string): MenuLocale {
  // Intl returns the code itself for a language it can't name. The fallback is for the type, which
  // allows undefined.
  const name = names.of(code) ?? code;
  return { code, labelIt: capitalised(name) };
}

const MENU_LOCALES: readonly MenuLocale[] = [
  ...FIRST.map(describe),
  ...OTHERS.map(describe).toSorted((left, right) => left.labelIt.localeCompare(right.labelIt, 'it')),
];

export const menuLocale = oneOf(...MENU_LOCALES.map(({ code }) => code));

export const menuLocaleFields: VenueFields = {
  defaults: { menuDefaultLocale: 'it', menuLocales: ['it'] },
  writable: writable(
    ['SITE_BUILDER'],
    { menuDefaultLocale: menuLocale, menuLocales: listOf(menuLocale) },
    (sent, stored) => {
      // The client may send just one of the two fields, so the stored values fill in the other,
      // and sent values win.
      const { menuDefaultLocale, menuLocales } = { ...stored, ...sent };
      // The languages of a menu always include the one in which it is written.
      return storeMenuLanguages({ defaultLocale: menuDefaultLocale, extraLocales: menuLocales });
    },
  ),
};

export function menuLocaleRoutes(server: Server): void {
  server.get('/api/public/menu-locales', anyone, () => MENU_LOCALES);
}
