import { useQuery } from '@tanstack/react-query';
import { withDefaultLocale, type MenuLanguages } from '../../menu/languages/menuLanguages';
import { menuLocalesQuery } from '../../menu/languages/menuLanguagesApi';
import { ExtraLanguages } from '../../site/languages/ExtraLanguages';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SelectField } from '../../ui/fields/Field';
import type { SettingsStepProps } from './settingsStepProps';
import '../../styles/menu/menu-languages.css';

export function PublicLanguagesSection({ form, change }: SettingsStepProps) {
  const languages: MenuLanguages = {
    defaultLocale: form.menuDefaultLocale,
    extraLocales: form.menuLocales,
  };
  const { defaultLocale, extraLocales } = languages;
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
            <SelectField
              label="Lingua predefinita"
              value={defaultLocale}
              onChange={(code) => set(withDefaultLocale(languages, code))}
            >
              {all.map(({ code, labelIt }) => (
                <option key={code} value={code}>
                  {labelIt} ({code})
                </option>
              ))}
            </SelectField>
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
