/*
 * Gathers everything about menus into one area: the routes, the fields that a venue gets for menu
 * languages, and the demo data for three venues.
 */
import type { Area } from '../kit/area';
import { categoryRoutes } from './categories';
import { BELVEDERE_MENU } from './demo/belvedereMenu';
import { createMenu } from './demo/demoMenu';
import { LIDO_MENU, LIDO_OPTIONS } from './demo/lidoMenu';
import { OSTERIA_BAR } from './demo/osteriaBar';
import { OSTERIA_KITCHEN } from './demo/osteriaKitchen';
import { OSTERIA_OPTIONS } from './demo/osteriaOptions';
import { OSTERIA_PIZZE } from './demo/osteriaPizze';
import { dishModifierRoutes } from './dishModifiers';
import { dishVatRoutes } from './dishVat';
import { dishRoutes } from './dishes';
import { menuLocaleFields, menuLocaleRoutes } from './menuLocales';
import { menuAiRoutes } from './menuAi';
import { menuRoutes } from './menuRoutes';
import { seedOsteriaMenus } from './demo/osteriaMenus';
import { menuImportRoutes } from './menuImport';
import { catalogueAiRoutes } from './catalogueAi';
import { menuTranslationRoutes } from './menuTranslation';

export const menuArea: Area = {
  routes: [
    categoryRoutes,
    dishRoutes,
    dishModifierRoutes,
    dishVatRoutes,
    menuRoutes,
    menuAiRoutes,
    catalogueAiRoutes,
    menuImportRoutes,
    menuLocaleRoutes,
    menuTranslationRoutes,
  ],
  venueFields: [menuLocaleFields],
  // The osteria's dishes are created first, so they exist by the time seedOsteriaMenus runs.
  // OSTERIA_PIZZE is a single entry and not a list, so it is placed between the kitchen and the
  // bar without being spread. The Belvedere has no options, hence the missing third argument.
  seed({ osteria, belvedere, lido }) {
    createMenu(osteria, [...OSTERIA_KITCHEN, OSTERIA_PIZZE, ...OSTERIA_BAR], OSTERIA_OPTIONS);
    seedOsteriaMenus(osteria);
    createMenu(belvedere, BELVEDERE_MENU);
    createMenu(lido, LIDO_MENU, LIDO_OPTIONS);
  },
};
