/*
 * Draws the admin page on which the menu's default and additional languages are chosen, saved and
 * used for an AI translation. One hook supplies the catalogue of languages, the current choice and
 * the form's actions, and the sections below only display these and pass on the user's choices.
 * The form needs both the choice and the catalogue, so it is drawn after both have loaded.
 */
import { useEffect } from 'react';
import { pluralize } from '../../core/text/values';
import { languageName, type MenuLocale } from '../../menu/languages/menuLanguages';
import { DefaultLanguageField, ExtraLanguages } from '../../menu/languages/MenuLanguageFields';
import { useMenuLanguages } from '../../menu/languages/useMenuLanguages';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CatalogueTranslation } from './CatalogueTranslation';

export default function SiteLanguagesPage() {
  const { catalogue, read, languages, ...form } = useMenuLanguages();

  const { error } = catalogue;
  // An effect keyed on the error logs it once when it changes, and not again at each render.
  useEffect(() => {
    if (error) console.error('[SiteLanguagesPage] failed to load menu locale catalog:', error);
  }, [error]);

  // Called with the loaded catalogue. It is needed for the language names too: the choice holds
  // only codes, which `languageName` looks up for the translation card. Without a choice, nothing
  // is drawn.
  const drawForm = (all: MenuLocale[]) =>
    languages && (
      <div className="site-languages">
        <section className="card site-languages__choice">
          <DefaultLanguageField all={all} languages={languages} onChoose={form.chooseDefault} />
          <ExtraLanguages all={all} languages={languages} onChoose={form.chooseExtra} />
          <div className="site-languages__save">
            <button
              type="button"
              className="button button--main"
              disabled={form.busy}
              onClick={() => void form.save()}
            >
              {form.busy ? 'Salvataggio…' : 'Salva lingue menu'}
            </button>
            <span role="status">{form.isSaved && '✓ Salvato'}</span>
          </div>
        </section>
        <CatalogueTranslation
          languages={languages.extraLocales.map((code) => ({ code, labelIt: languageName(all, code) }))}
        />
      </div>
    );

  // The subtitle counts the default language as well, so two additional ones make 1 + 2 = 3. The
  // outer `AsyncView` handles the menu's own languages and the inner one the catalogue, each with
  // its own description.
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Sito web"
        title="Lingue del menu pubblico"
        subtitle={
          languages && `${pluralize(1 + languages.extraLocales.length, 'lingua', 'lingue')} nel menu pubblico`
        }
      />
      <p className="help">
        La lingua predefinita è quella in cui scrivi i nomi di categorie, sottocategorie e piatti. Con altre
        lingue, nel menu che si apre dal QR compare la scelta della lingua, e nei moduli di categorie,
        sottocategorie e piatti compaiono i campi per le traduzioni. Puoi scegliere fra 133 lingue e varianti
        regionali.
      </p>
      <AsyncView query={read} what="le lingue del menu">
        {() => (
          <AsyncView query={catalogue} what="l'elenco delle lingue">
            {drawForm}
          </AsyncView>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}
