/*
 * Offers the site's pages as cards, and above them the tools that work on all pages at once: AI
 * texts, shared photos and the notice about hidden sections. The cards follow from the venue's
 * categories, and the same list supplies the page names and the count in the texts. The tools wait
 * for the writers' data inside `AsyncView`. The cards stand outside it, so a page can be opened
 * even while that data is loading or has failed to load.
 */
import { AiProposal } from '../../ui/ai/AiProposal';
import { AsyncView } from '../../ui/reading/AsyncView';
import { joinItalianList } from '../../venue/businessVerticals';
import { MenuMethodCard } from '../menu/MenuMethodCard';
import { HiddenSectionsNotice } from './HiddenSectionsNotice';
import { PageAiCallout } from './PageAiCallout';
import { SharedPhotosPanel } from './SharedPhotosPanel';
import { sitePageCardsForCategories } from './sitePageCards';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import { SITE_PAGE_SHORT_LABELS } from '../wizard/wizardSteps';

/** The pages of the site. Texts and photos can be added to all of them at once, or to one after another. */
export default function SitePagesHub({ wizard }: { wizard: OnboardingWizard }) {
  // A hotel without a restaurant gets five cards here, with rooms but no menu page. The callout
  // then speaks of five pages and the menu is missing from `names`.
  const cards = sitePageCardsForCategories(wizard.categories);
  const { allPages, sharedPhotos, hiddenSections } = wizard.writers;
  // `progress` words the current stage of the writing. It appears on the callout's button and in
  // the dialog. When it is empty, undefined is passed on so that the callout's default label
  // applies.
  const { ai, progress } = allPages;
  // The tools write to the same pages, so any one of them at work locks all of them. The cards
  // below look at `wizard.isLoading` alone, and can still be opened while, for example, a shared
  // photo is being applied.
  const busy = wizard.isLoading || sharedPhotos.busy || hiddenSections.busy || ai.asking;
  // Built once and used in the callout, the photo panel and the dialog, so that all three name the
  // same pages in the same order.
  const names = joinItalianList(cards.map(({ step }) => SITE_PAGE_SHORT_LABELS[step]));

  // An AI error has two places. While the dialog is open it belongs to the `ai` object given
  // there, and the callout gets undefined. After the dialog closes, the callout takes over, so the
  // message is neither doubled nor lost.
  return (
    <div className="stack">
      <div>
        <h3>Quali pagine del sito vuoi configurare?</h3>
        <p className="help">
          Scegli una pagina alla volta: puoi tornare qui quando vuoi e passare a un'altra. Ogni pagina ha il
          proprio modulo come in /admin/site.
        </p>
      </div>
      <AsyncView query={wizard.writers.view} what="le pagine del sito">
        {() => (
          <div className="stack">
            <PageAiCallout
              label="Scrittura automatica di tutte le pagine del sito con AI"
              title="Tutte le pagine — testi con AI"
              subtitle={`${names} in un colpo solo`}
              what={
                <>
                  <strong>tutte e {cards.length} le pagine del sito</strong> usando nome, descrizione e menu
                  inseriti nei passi precedenti
                </>
              }
              button="✨ Scrivi tutte le pagine con AI"
              loadingLabel={progress ? `⏳ ${progress}` : undefined}
              busy={busy}
              loading={ai.asking}
              error={allPages.isOpen ? undefined : ai.error}
              onPress={allPages.open}
            />
            {allPages.hasWritten && (
              <HiddenSectionsNotice pages={hiddenSections.of} busy={busy} onShow={hiddenSections.showAll} />
            )}
            <SharedPhotosPanel cards={cards} names={names} busy={busy} wizard={wizard} />
          </div>
        )}
      </AsyncView>
      <div className="method-cards" role="group" aria-label="Pagine del sito pubblico">
        {cards.map(({ step, icon, label, description }) => (
          <MenuMethodCard
            key={step}
            icon={icon}
            label={label}
            subtitle={description}
            pill="Apri"
            disabled={wizard.isLoading}
            onClick={() => wizard.openSitePage(step)}
          />
        ))}
      </div>
      {allPages.isOpen && (
        <AiProposal
          ai={ai}
          title="Scrivi tutte le pagine con AI"
          description={`Genero i testi di ${names} partendo dai dati dei passi precedenti (profilo, descrizione, menu). Se vuoi, aggiungi indicazioni: tono, piatti da valorizzare, storia del locale… I testi che ci sono già vengono sostituiti, subito anche sul sito: le immagini restano.`}
          fields={<output>{progress}</output>}
          promptOptional
          askLabel="Genera tutti i testi"
          onClose={allPages.close}
        />
      )}
    </div>
  );
}
