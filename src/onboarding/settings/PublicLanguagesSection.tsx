/*
 * Lets the owner choose the default language of the public menu and the additional ones. It keeps
 * no state: the choices come from the step's form and go back through `change`, while the query
 * only supplies the languages on offer.
 */
import { useQuery } from '@tanstack/react-query';
import { withDefaultLocale, type MenuLanguages } from '../../menu/languages/menuLanguages';
import { DefaultLanguageField, ExtraLanguages } from '../../menu/languages/MenuLanguageFields';
import { menuLocalesQuery } from '../../menu/languages/menuLanguagesApi';
import { AsyncView } from '../../ui/reading/AsyncView';
import type { SettingsStepProps } from './settingsStepProps';

export function PublicLanguagesSection({ form, change }: SettingsStepProps) {
  const languages: MenuLanguages = {
    defaultLocale: form.menuDefaultLocale,
    extraLocales: form.menuLocales,
  };
  const { defaultLocale, extraLocales } = languages;
  // Writes both fields in one change, because choosing a new default can affect the additional
  // languages too. With 'it' as default and ['en'] as extras, ticking 'de' passes on ['en', 'de'],
  // and unticking 'en' after that leaves ['de']. The arrays are replaced, not modified, so the
  // form's current value stays intact.
  const set = (next: MenuLanguages) =>
    change({
      menuDefaultLocale: next.defaultLocale,
      menuLocales: next.extraLocales,
    });

  return (
    <section className="form-section">
      <h3>Lingue del menu pubblico</h3>
      <p className="help">
        Lingua predefinita in cui scrivi categorie e piatti nel pannello; aggiungi altre lingue per il
        selettore sul sito e le traduzioni.
      </p>
      <AsyncView query={useQuery(menuLocalesQuery)} what="l'elenco delle lingue">
        {(all) => (
          <>
            <DefaultLanguageField
              all={all}
              languages={languages}
              label="Lingua predefinita"
              onChoose={(code) => set(withDefaultLocale(languages, code))}
            />
            <ExtraLanguages
              all={all}
              languages={languages}
              label="Lingue aggiuntive"
              placeholder="Cerca lingua…"
              onChoose={(code, isChosen) =>
                set({
                  defaultLocale,
                  extraLocales: isChosen
                    ? [...extraLocales, code]
                    : extraLocales.filter((extra) => extra !== code),
                })
              }
            />
          </>
        )}
      </AsyncView>
    </section>
  );
}
