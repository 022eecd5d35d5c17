/*
 * Sets up the AI help for the menu page on top of the shared content hook. It keeps the user's
 * extra hints for colours and fonts in local state and attaches them to the appearance section of
 * the draft request. The result is the shared AI object extended with the hints field and two
 * ready-made reworks.
 */
import { useState } from 'react';
import { pageDrafter } from '../editor/siteEditorApi';
import { useContentAi } from '../editor/useContentAi';
import type { ContentEditor } from '../editor/useContentEditor';
import type { MenuPageContent } from './menuPageContent';
import { MENU_PAGE_REWORKS } from './menuPageReworks';

export type MenuPageAi = ReturnType<typeof useMenuPageAi>;

export function useMenuPageAi(editor: ContentEditor<MenuPageContent>) {
  const [appearanceHints, setAppearanceHints] = useState('');
  // Whitespace-only hints become an empty string, which makes the postscript below empty, too,
  // instead of a heading with nothing under it.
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
  // The shared members are spread first, so the keys below win. The hints field gets the untrimmed
  // state, because trimming while the user types would swallow the space between two words.
  return {
    ...ai,
    appearanceHints: { value: appearanceHints, onChange: setAppearanceHints },
    closingRework: ai.rework(MENU_PAGE_REWORKS.closing),
    appearanceProposal: {
      ...ai.rework(MENU_PAGE_REWORKS.appearance),
      isProposing: ai.reworking === 'sectionMenuAppearance',
    },
  };
}
