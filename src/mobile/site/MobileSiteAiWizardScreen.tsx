/*
 * Guides the user through writing the website's texts with AI, step by step. The wizard hook holds
 * the current step, the dialogue and the log, and this screen derives its position, header and
 * tracker from that step. The first and last steps show fixed panels, and those between show a
 * dialogue that writes a page. Moving back or forward goes through the hook, and is disabled while
 * it is busy.
 */
import { hapticFeedback } from '../../core/native/haptics';
import { platformUrl } from '../../core/page/platformAddresses';
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import {
  replacingNote,
  SITE_AI_WIZARD_PREFIXES,
  SITE_AI_WIZARD_STEPS,
  type SiteWizardStep,
  type WritingStep,
} from '../../site/wizard/siteWizardSteps';
import { useSiteWizard, type SiteWizard } from '../../site/wizard/useSiteWizard';
import { shortened, StepDialogue } from '../../ui/ai/GuidedSteps';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';

/** Texts that are shorter on the phone than in the web administration. */
const SHORTER: Partial<Record<SiteWizardStep, { title?: string; hint: string }>> = {
  menu: {
    title: 'Pagina Menu (grafica)',
    hint: 'Solo aspetto pagina: chiusura in fondo, stile lista menu, effetto e durata slideshow.',
  },
  contacts: { hint: 'Hero, testo introduttivo e chiusura. La mappa resta quella già configurata.' },
  done: { hint: 'Riepilogo e apertura del sito.' },
};

/**
 * The phone's texts are spread last, so they win. The contacts entry has just a hint and keeps the
 * common title; a step without an entry stays as it is, since spreading undefined adds nothing.
 */
const SITE_AI_STEPS = SITE_AI_WIZARD_STEPS.map((step) => ({ ...step, ...SHORTER[step.key] }));

/** Writes the website's texts with AI, one page at a time. */
export default function MobileSiteAiWizardScreen() {
  const wizard = useSiteWizard({
    onDone: () => hapticFeedback('success'),
    onFailed: () => hapticFeedback('error'),
  });
  const { step, busy } = wizard;
  const at = SITE_AI_STEPS.findIndex(({ key }) => key === step);
  // An unknown step gives index -1, which finds no entry, so the first step's texts are used
  // instead.
  const { title, hint } = SITE_AI_STEPS[at] ?? SITE_AI_WIZARD_STEPS[0];
  useMobileHeader({
    title: 'Sito con AI',
    subtitle: `Passo ${at + 1} di ${SITE_AI_STEPS.length} · ${title}`,
  });
  // Moves by one step in either direction. Past an end there is no entry and nothing happens: from
  // index 0, turn(-1) looks up -1 and finds undefined.
  const turn = (by: number) => {
    const next = SITE_AI_STEPS[at + by];
    if (next) wizard.goTo(next.key);
  };

  return (
    <div className="stack">
      <ol className="m-tracker" aria-label="Percorso guidato">
        {SITE_AI_STEPS.map(({ key, title: name }, index) => (
          <li
            key={key}
            className={index < at ? 'm-tracker__done' : undefined}
            aria-current={index === at ? 'step' : undefined}
            aria-label={name}
          >
            {index + 1}
          </li>
        ))}
      </ol>
      <AsyncView query={wizard.view} what="le pagine del sito">
        {() => (
          <>
            <p className="help">{hint}</p>
            {step === 'welcome' ? (
              <Welcome />
            ) : step === 'done' ? (
              <Done wizard={wizard} />
            ) : (
              <WritePage step={step} wizard={wizard} />
            )}
          </>
        )}
      </AsyncView>
      <div className="m-pair">
        <MobileButton variant="secondary" disabled={busy || at === 0} onClick={() => turn(-1)}>
          ← Indietro
        </MobileButton>
        <MobileButton disabled={busy || at === SITE_AI_STEPS.length - 1} onClick={() => turn(1)}>
          Avanti →
        </MobileButton>
      </div>
    </div>
  );
}

/**
 * Rendered for steps other than welcome and done, which lets the step index the prefixes. The
 * prefix's length is taken off the character limit, so that prefix and message together still fit.
 */
function WritePage({ step, wizard }: { step: WritingStep; wizard: SiteWizard }) {
  const { turns, busy } = wizard;
  // The first turn changes the whole panel: the button offers to refine instead of generate, the
  // note changes, and the dialogue can be restarted.
  const hasBegun = turns.length > 0;
  return (
    <StepDialogue
      dialogue={wizard}
      question="Cosa deve sapere l'AI in questo passo?"
      placeholder="Descrivi cosa vuoi cambiare o aggiungere…"
      maxLength={AI_MESSAGE_MAX_CHARS - SITE_AI_WIZARD_PREFIXES[step].length}
    >
      <p className="help">{replacingNote(step, !hasBegun)}</p>
      <MobileButton block size="hot" disabled={busy} onClick={() => wizard.write(step)}>
        {busy ? 'Attendere…' : hasBegun ? '↳ Affina e salva' : '✨ Genera e salva'}
      </MobileButton>
      {hasBegun && (
        <MobileButton block variant="secondary" disabled={busy} onClick={wizard.restart}>
          Ricomincia dialogo su questo passo
        </MobileButton>
      )}
    </StepDialogue>
  );
}

/**
 * Needs no wizard state, because nothing is written in this step.
 */
const Welcome = () => (
  <>
    <p>
      In ogni passo scrivi qualche indicazione sul locale; l'AI genera i testi e li salva sul sito, al posto
      di quelli di adesso. Puoi affinare con più messaggi nello stesso passo prima di andare avanti.
    </p>
    <p>
      Questo percorso lavora sulla grafica e sui testi delle pagine del sito. La creazione dei menu e
      l'associazione dei piatti restano nel percorso AI del menu.
    </p>
    <p>Le immagini si caricano dalle singole pagine del sito: l'AI non genera foto.</p>
  </>
);

/**
 * The limit passed for each logged answer, to keep the closing summary short on a phone.
 */
const SHOWN_CHARACTERS = 160;

/**
 * Lists what was said in the steps, as the wizard logged it. The link to the public site is built
 * from the slug, so it is left out while there is none.
 */
const Done = ({ wizard: { log, slug } }: { wizard: SiteWizard }) => (
  <>
    <p>
      Hai completato il percorso guidato. Puoi tornare a un passo precedente per rifinire, oppure caricare le
      immagini dalle pagine del sito.
    </p>
    {log.map(({ label, said }, index) => (
      <p key={index}>
        {label}: {shortened(said, SHOWN_CHARACTERS)}
      </p>
    ))}
    {slug && <ExternalLink href={platformUrl(`/${slug}`)}>Apri sito pubblico →</ExternalLink>}
  </>
);
