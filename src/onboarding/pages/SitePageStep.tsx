/*
 * Lays out the wizard step of one site page around a form supplied by the caller. The step's id
 * picks the page's writer, its hidden sections and its texts, while the section props go on to the
 * panels untouched. Pressing the AI button opens the writer's dialog, and once something has been
 * written a notice may offer to show hidden sections. `pageFormProps` gives the section forms
 * their lock and theme, the theme being undefined until the theme step has a form.
 */
import type { ReactNode } from 'react';
import type { SectionMeta } from '../../site/editor/contentModel';
import { SectionPanels } from '../../site/editor/SectionPanels';
import { AiProposal } from '../../ui/ai/AiProposal';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import type { SitePageStep as PageStepId } from '../wizard/wizardSteps';
import { HiddenSectionsNotice } from './HiddenSectionsNotice';
import { PageAiCallout } from './PageAiCallout';
import { PAGE_STEP_TEXTS } from './pageStepTexts';

/**
 * `Section` ties the props together: the ids in `sections` are the keys of `meta` and the
 * arguments of `summarize` and `children`, so a page cannot mix in another page's sections.
 */
interface SitePageStepProps<Section extends string> {
  step: PageStepId;
  wizard: OnboardingWizard;
  /**
   * The first entry is the panel that is open at first, so the order matters beyond display.
   */
  sections: readonly Section[];
  /**
   * A record over all sections: a section without metadata does not compile.
   */
  meta: Record<Section, SectionMeta>;
  summarize: (section: Section) => string;
  /** Returns the form of one section. */
  children: (section: Section) => ReactNode;
}

/** The step for one page of the site: the AI's offer, then the sections of the page's usual editor. */
export function SitePageStep<Section extends string>({
  step,
  wizard,
  ...panels
}: SitePageStepProps<Section>) {
  // Each page has its own writer, so an open dialog or a running request belongs to this page and
  // not to its neighbours.
  const writer = wizard.writers[step];
  const { ai } = writer;
  // The shared list covers all pages. Narrowing it keeps the notice, and the button that calls
  // `showIn` for each entry, from touching sections of other pages.
  const hidden = wizard.writers.hiddenSections.of.filter((page) => page.step === step);
  const texts = PAGE_STEP_TEXTS[step];
  return (
    <div className="stack">
      <PageAiCallout
        label={`Scrittura automatica ${texts.written} con AI`}
        title={texts.title}
        subtitle={texts.parts}
        what={
          <>
            <strong>{texts.what}</strong> — {texts.made}
          </>
        }
        button={texts.button}
        busy={wizard.isLoading || ai.asking || writer.reworks.busy}
        loading={ai.asking}
        onPress={writer.open}
      />
      {writer.hasWritten && (
        <HiddenSectionsNotice
          pages={hidden}
          busy={wizard.isLoading || ai.asking}
          onShow={() => hidden.forEach(wizard.writers.hiddenSections.showIn)}
        />
      )}
      <p className="help">
        Personalizzazione manuale suddivisa per sezione —{' '}
        {texts.editor ? (
          <>
            stessi campi di <strong>{texts.editor}</strong>
            {step === 'RESERVATIONS_PAGE' && (
              <>
                {' '}
                e <strong>Prenotazioni tavoli</strong> nel menu laterale
              </>
            )}
            .
          </>
        ) : (
          'apri ogni blocco per testi e immagini.'
        )}
      </p>
      <SectionPanels {...panels} openAtFirst={panels.sections[0]} />
      {writer.isOpen && (
        <AiProposal
          ai={ai}
          title={texts.dialogTitle}
          description={texts.dialogText}
          promptOptional
          onClose={writer.close}
        />
      )}
    </div>
  );
}

/** Returns the props that the forms of all pages share. */
export const pageFormProps = ({ isLoading, records }: OnboardingWizard) => ({
  disabled: isLoading,
  theme: records.THEME.form?.theme,
});
