/*
 * Offers the AI translation of the menu as a card with a button, and starts it only after a
 * confirmation. The languages come from the parent, while the hook runs the translation and
 * reports its progress through `current`. The dialog's open state is all that the component itself
 * keeps.
 */
import { useState } from 'react';
import type { MenuLocale } from '../../menu/languages/menuLanguages';
import { useCatalogueTranslation } from '../../menu/languages/useCatalogueTranslation';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';

/** Translates the whole menu into the selected languages, even if the selection isn't saved yet. */
export function CatalogueTranslation({ languages }: { languages: MenuLocale[] }) {
  const [isAsking, setIsAsking] = useState(false);
  // While `current` is set, the button stays disabled, so no second run can be started from here.
  // With number 2 and total 3, the status line ends in (2/3).
  const { translate, current } = useCatalogueTranslation();
  // An empty list gives an empty string, which brings up the fallback text below and goes with a
  // disabled button.
  const names = languages.map(({ labelIt }) => labelIt).join(', ');

  return (
    <section className="card site-languages__translation">
      <h2>🌍 Traduci automaticamente il menu con AI</h2>
      <p>
        L'AI traduce tutte le voci del menu (categorie, sottocategorie e piatti, con nomi e descrizioni) nelle
        lingue aggiuntive scelte in questa pagina. Le traduzioni che ci sono già, anche quelle scritte a mano,
        non vengono sovrascritte: l'AI completa solo quello che manca.
      </p>
      <p>
        Lingue da tradurre: <b>{names || 'nessuna (seleziona almeno una lingua aggiuntiva)'}</b>
      </p>
      <p role="status">
        {current && `Traduzione in corso: ${current.label} (${current.number}/${current.total})…`}
      </p>
      <button
        type="button"
        className="button button--line"
        disabled={current !== undefined || languages.length === 0}
        onClick={() => setIsAsking(true)}
      >
        {current ? '⏳ Traduzione in corso…' : 'Traduci menu nelle lingue selezionate'}
      </button>

      {isAsking && (
        <ConfirmDialog
          title="Traduzione del menu con AI"
          confirm="Traduci il menu"
          harmless
          onClose={() => setIsAsking(false)}
          onConfirm={() => {
            // Close the dialog first: the translation isn't awaited, and its progress appears in
            // the card behind it.
            setIsAsking(false);
            void translate(languages);
          }}
        >
          <p>
            Verranno tradotte automaticamente con AI tutte le voci del menu (categorie, sottocategorie e
            piatti) nelle lingue: {names}.
          </p>
          <p>Le traduzioni già presenti NON verranno sovrascritte.</p>
          <p>Procedere?</p>
        </ConfirmDialog>
      )}
    </section>
  );
}
