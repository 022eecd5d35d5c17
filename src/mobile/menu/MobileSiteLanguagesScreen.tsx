/*
 * Lets staff choose the default and extra languages of the public menu, save them and have the
 * catalogue translated into the extra ones. The screen needs two reads: the catalogue of languages
 * on offer and the current choice, and it shows the fields once both are there. The choice also
 * drives the header's count and the list handed to the translation sheet. Saving and translating
 * are independent, each with its own button and progress.
 */
import { useState } from 'react';
import { hapticFeedback, hapticTap } from '../../core/native/haptics';
import { pluralize } from '../../core/text/values';
import { languageName, type MenuLocale } from '../../menu/languages/menuLanguages';
import { DefaultLanguageField, ExtraLanguages } from '../../menu/languages/MenuLanguageFields';
import { useCatalogueTranslation } from '../../menu/languages/useCatalogueTranslation';
import { useMenuLanguages } from '../../menu/languages/useMenuLanguages';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';

export default function MobileSiteLanguagesScreen() {
  const { catalogue, read, languages, chooseDefault, chooseExtra, save, busy, error, isSaved } =
    useMenuLanguages({
      failed: 'Non è stato possibile salvare le lingue.',
      ...IN_PLACE,
    });
  // The 1 stands for the default language, which isn't among the extra ones: with two extra
  // languages the count is 3. There is no subtitle until the languages are known.
  useMobileHeader({
    title: 'Lingue del menu',
    subtitle:
      languages && `${pluralize(1 + languages.extraLocales.length, 'lingua', 'lingue')} nel menu pubblico`,
  });
  const offered = catalogue.data ?? [];
  const saveLabel = isSaved ? '✓ Salvato' : 'Salva lingue';

  // Until the catalogue has data, its own query drives the view, so its loading or failure is what
  // shows. After that the query for the current choice takes over. This keeps the fields from
  // appearing with an empty list of languages.
  return (
    <AsyncView query={catalogue.data ? read : { ...catalogue, data: undefined }} what="le lingue del menu">
      {() =>
        languages && (
          <div className="stack">
            <DefaultLanguageField all={offered} languages={languages} onChoose={chooseDefault} />
            <ExtraLanguages
              all={offered.filter(({ code }) => code !== languages.defaultLocale)}
              languages={languages}
              label="Cerca lingua aggiuntiva"
              onChoose={(code, chosen) => {
                // The tap is felt at once, as the choice is made, while the haptics of saving
                // follow the outcome of `save`.
                hapticTap();
                chooseExtra(code, chosen);
              }}
            />
            <div className="save-bar">
              <FailureLine>{error}</FailureLine>
              <MobileButton block size="hot" disabled={busy} onClick={() => withHaptics(save())}>
                {busy ? 'Salvataggio…' : saveLabel}
              </MobileButton>
              <MobileMenuTranslateSheet
                languages={languages.extraLocales.map((code) => ({
                  code,
                  labelIt: languageName(offered, code),
                }))}
              />
            </div>
          </div>
        )
      }
    </AsyncView>
  );
}

/** Keeps the translation outside the sheet, so that it continues while the sheet is closed. */
function MobileMenuTranslateSheet({ languages }: { languages: MenuLocale[] }) {
  // Opening and closing changes only this flag. The translation and its result belong to the
  // component around the sheet, which stays mounted.
  const [isOpen, setOpen] = useState(false);
  // The result of the last finished run, shown while no translation is running. During a run the
  // progress text takes its place, and the next result replaces these lines.
  const [lines, setLines] = useState<string[]>([]);
  // Runs when a translation ends. With nothing translated the phone gives a plain tap and not the
  // success signal. The summary comes first, then the failures, and empty texts are left out so
  // that they don't make blank paragraphs.
  const { translate, current } = useCatalogueTranslation(({ translated, summary, failures }) => {
    hapticFeedback(translated > 0 ? 'success' : 'tap');
    setLines([summary, ...failures].filter(Boolean));
  });
  // With no extra languages the button that opens the sheet is disabled, so a translation can't be
  // started here without a target.
  return (
    <>
      <MobileButton block variant="secondary" disabled={languages.length === 0} onClick={() => setOpen(true)}>
        🌍 Traduci con AI
      </MobileButton>
      <MobileSheet
        open={isOpen}
        title="Traduci il menu con AI"
        onClose={() => setOpen(false)}
        footer={
          <MobileButton
            block
            size="hot"
            disabled={Boolean(current)}
            onClick={() => void translate(languages)}
          >
            {current ? '⏳ Traduzione in corso…' : 'Traduci ora'}
          </MobileButton>
        }
      >
        <p className="soft">
          Traduce categorie, sottocategorie e piatti nelle lingue selezionate. Le traduzioni già presenti non
          vengono sovrascritte.
        </p>
        <p>Lingue: {languages.map(({ labelIt }) => labelIt).join(', ')}</p>
        <div className="stack" aria-live="polite">
          {current ? (
            <p>
              Traduzione in corso: {current.label} ({current.number}/{current.total})…
            </p>
          ) : (
            lines.map((line) => <p key={line}>{line}</p>)
          )}
        </div>
      </MobileSheet>
    </>
  );
}
