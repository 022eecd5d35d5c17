import type { SectionRework } from '../editor/useSectionReworks';

/** The menu page has no hero, so its requests don't mention one. */
const NO_HERO = { includeHero: undefined };

/** The AI instructions behind the buttons of the menu page's sections. */
export const MENU_PAGE_REWORKS = {
  appearance: {
    flag: 'sectionMenuAppearance',
    instructions:
      "Compila SOLO i campi dell'aspetto menu pubblico: menuCategoryColor, menuCategoryFontSize, menuCategoryAccordionBackgroundColor, menuSubcategoryColor, menuSubcategoryFontSize, menuSubcategoryAccordionBackgroundColor, menuDishNameColor, menuDishNameFontSize, menuDishPriceColor, menuDishPriceFontSize, menuDishDescriptionFontSize, menuListBackgroundColor, menuDishListBackgroundColor. L'aspetto menu è indipendente dal tema del sito: scegli colori leggibili sulla lista accordion (contrasto alto). Se una misura è solo numero, interpretala come rem; preferisci rem/px/em. Restituisci solo i campi di sectionMenuAppearance senza toccare slideshow, closing, categorie visibili o altri campi.",
    scope: NO_HERO,
  },
  closing: {
    flag: 'sectionClosing',
    instructions:
      'Rielabora solo titolo e paragrafo della sezione di chiusura in fondo alla pagina menu del sito (testo su immagine): invito chiaro e caloroso, in italiano, leggibile su foto scura. Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).',
    scope: { ...NO_HERO, closingTextOnly: true },
  },
} satisfies Record<string, SectionRework>;
