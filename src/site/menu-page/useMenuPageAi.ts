import { useState } from 'react';
import { pageDrafter } from '../editor/siteEditorApi';
import { useContentAi } from '../editor/useContentAi';
import type { ContentEditor } from '../editor/useContentEditor';
import type { MenuPageContent } from './menuPageContent';

const PROPOSE_APPEARANCE =
  "Compila SOLO i campi dell'aspetto menu pubblico: menuCategoryColor, menuCategoryFontSize, menuCategoryAccordionBackgroundColor, menuSubcategoryColor, menuSubcategoryFontSize, menuSubcategoryAccordionBackgroundColor, menuDishNameColor, menuDishNameFontSize, menuDishPriceColor, menuDishPriceFontSize, menuDishDescriptionFontSize, menuListBackgroundColor, menuDishListBackgroundColor. L'aspetto menu è indipendente dal tema del sito: scegli colori leggibili sulla lista accordion (contrasto alto). Se una misura è solo numero, interpretala come rem; preferisci rem/px/em. Restituisci solo i campi di sectionMenuAppearance senza toccare slideshow, closing, categorie visibili o altri campi.";
const REWORK_CLOSING =
  'Rielabora solo titolo e paragrafo della sezione di chiusura in fondo alla pagina menu del sito (testo su immagine): invito chiaro e caloroso, in italiano, leggibile su foto scura. Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).';

/** The page has no hero, so its requests say nothing of one. */
const NO_HERO = { includeHero: undefined };

export type MenuPageAi = ReturnType<typeof useMenuPageAi>;

export function useMenuPageAi(editor: ContentEditor<MenuPageContent>) {
  const [appearanceHints, setAppearanceHints] = useState('');
  const hints = appearanceHints.trim();
  const ai = useContentAi(editor, {
    draft: pageDrafter('menu'),
    defaultMessage:
      'Aggiorna i campi selezionati in modo coerente con questo locale e la pagina menu pubblica.',
    whenNoneTicked: 'Spunta almeno una tra: testi di chiusura, aspetto lista menu o impostazioni slideshow.',
    sections: [
      { flag: 'sectionClosing', label: 'Testi della sezione di chiusura (titolo, testo, CTA, overlay)' },
      {
        flag: 'sectionMenuAppearance',
        label: 'Aspetto lista menu (colori e dimensioni testo pubblico)',
        startsUnticked: true,
        postscript: hints && `Indicazioni aggiuntive per colori/font lista menu:\n${hints}`,
      },
      {
        flag: 'sectionSlideshow',
        label: 'Slideshow — solo effetto e durata (nessuna foto)',
        startsUnticked: true,
      },
    ],
  });
  return {
    ...ai,
    appearanceHints: { value: appearanceHints, onChange: setAppearanceHints },
    closingRework: ai.rework('sectionClosing', REWORK_CLOSING, { ...NO_HERO, closingTextOnly: true }),
    appearanceProposal: {
      ...ai.rework('sectionMenuAppearance', PROPOSE_APPEARANCE, NO_HERO),
      isProposing: ai.reworking === 'sectionMenuAppearance',
    },
  };
}
