/*
 * Shows the guided session: the list of steps around one of three views, for the start, for the
 * end, or for a page that the AI writes. All state and all requests live in `useSiteWizard`, and
 * the views get the whole wizard object instead of keeping copies. `AsyncView` holds the step's
 * content back until the venue and the site's pages have been read. Since `welcome` and `done` are
 * handled first, the step that reaches `WritePage` can only be one with a page writer.
 */
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { platformUrl } from '../../core/page/platformAddresses';
import { Link } from '../../ui/Link';
import { GuidedSteps, shortened, StepDialogue } from '../../ui/ai/GuidedSteps';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { SiteContentAiBehavior } from '../editor/SiteContentAiBehavior';
import {
  replacingNote,
  SITE_AI_WIZARD_PREFIXES,
  SITE_AI_WIZARD_STEPS,
  type SiteWizardStep,
  type WritingStep,
} from './siteWizardSteps';
import { useSiteWizard, type SiteWizard } from './useSiteWizard';

/** Lets the AI write the site's texts page by page, based on a few words from the owner. */
export default function SiteAiWizardPage() {
  const wizard = useSiteWizard();
  // The slug comes from the venue, so it is undefined until that is read. The link to the public
  // site is left out until then.
  const { step, slug } = wizard;
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Wizard AI"
        title="Crea e modifica il sito con AI"
        marginBottom={20}
        actions={
          slug && (
            <ExternalLink className="button button--line" href={platformUrl(`/${slug}`)}>
              Anteprima sito →
            </ExternalLink>
          )
        }
      />
      <GuidedSteps
        steps={SITE_AI_WIZARD_STEPS}
        current={step}
        onStep={(key) => wizard.goTo(key as SiteWizardStep)}
        busy={wizard.busy}
        aside={<Link to="/admin/site/theme">🎨 Apri Tema</Link>}
      >
        <AsyncView query={wizard.view} what="le pagine del sito">
          {() =>
            step === 'welcome' ? (
              <Welcome />
            ) : step === 'done' ? (
              <Done wizard={wizard} />
            ) : (
              <WritePage step={step} wizard={wizard} />
            )
          }
        </AsyncView>
      </GuidedSteps>
    </AdminPageShell>
  );
}

/**
 * The first label is for a step without an answer so far, the second for each later message. The
 * `Record` type makes the compiler ask for a pair when a writing step is added.
 */
const BUTTONS: Record<WritingStep, [first: string, then: string]> = {
  home: ['✨ Genera e salva home', '↳ Affina e salva'],
  about: ['✨ Genera e salva Chi siamo', '↳ Affina e salva'],
  menu: ['Genera e salva pagina menu', 'Affina e salva'],
  contacts: ['✨ Genera e salva Contatti', '↳ Affina e salva'],
  reservations: ['✨ Genera e salva hero prenotazioni', '↳ Affina e salva'],
};

/**
 * The owner's text is sent in one string with the step's prefix, so the prefix is taken off the
 * allowed length. With a prefix of 100 characters, the input accepts 100 fewer than
 * `AI_MESSAGE_MAX_CHARS`. The dialogue gets the wizard itself, which also carries the fields of
 * the step dialogue.
 */
function WritePage({ step, wizard }: { step: WritingStep; wizard: SiteWizard }) {
  const { turns, busy } = wizard;
  // Decides three things together: the label of the button, whether the note warns that hidden
  // sections can appear, and whether the dialogue can be restarted. `useSiteWizard` derives its
  // `isFirst` from the same list, so the note matches what the save will do.
  const hasBegun = turns.length > 0;
  const [first, then] = BUTTONS[step];
  return (
    <>
      <SiteContentAiBehavior value={wizard.aiMode} onChange={wizard.setAiMode} />
      <StepDialogue
        dialogue={wizard}
        question="Cosa deve sapere l'AI in questo passo?"
        placeholder={
          step === 'home'
            ? 'Es. Trattoria toscana, specialità carne alla brace, tono caldo, pubblico famiglie e coppie…'
            : 'Descrivi cosa vuoi cambiare o aggiungere…'
        }
        maxLength={AI_MESSAGE_MAX_CHARS - SITE_AI_WIZARD_PREFIXES[step].length}
      >
        <p className="help">{replacingNote(step, !hasBegun)}</p>
        <div className="cluster">
          <button
            type="button"
            className="button button--main"
            disabled={busy}
            onClick={() => wizard.write(step)}
          >
            {busy ? 'Attendere…' : hasBegun ? then : first}
          </button>
          {hasBegun && (
            <button type="button" className="button button--plain" disabled={busy} onClick={wizard.restart}>
              Ricomincia dialogo su questo passo
            </button>
          )}
        </div>
      </StepDialogue>
    </>
  );
}

const Welcome = () => (
  <div className="stack">
    <p>
      In ogni passaggio ti chiederemo qualche indicazione sul locale; l'AI genererà i testi e li salverà sul
      sito. Puoi affinare con messaggi multipli nello stesso passo prima di andare avanti.
    </p>
    <p>
      Nota: questo percorso lavora sulla <strong>grafica e sui testi delle pagine del sito</strong>. La
      creazione dei menu (contenitori) e l'associazione dei piatti si fanno nel percorso AI "Crea e modifica
      con AI".
    </p>
    <p>
      Quello che l'AI scrive <strong>sostituisce subito</strong> i testi che sono sul sito. Puoi ritoccarli
      quando vuoi nelle pagine singole (Home, Chi siamo, ecc.) del menu laterale.
    </p>
    <p>
      Le <strong>immagini</strong> vanno caricate nelle rispettive pagine (slideshow, hero, ecc.). L'AI non
      genera foto.
    </p>
  </div>
);

/**
 * Keeps the summary readable, because an answer can be much longer than a list item should be.
 */
const SHOWN_CHARACTERS = 220;

/**
 * The heading and the list of answers are left out when the log is empty, for example if the owner
 * went through the steps without writing a page.
 */
const Done = ({ wizard: { log, slug } }: { wizard: SiteWizard }) => (
  <div className="stack">
    <p>
      Hai completato il percorso guidato. Puoi tornare a un passo precedente per rifinire, oppure caricare le
      immagini nelle pagine del sito.
    </p>
    {log.length > 0 && (
      <>
        <p>Ultime risposte AI</p>
        <ul>
          {log.map(({ label, said }, index) => (
            <li key={index}>
              <b>{label}:</b> {shortened(said, SHOWN_CHARACTERS)}
            </li>
          ))}
        </ul>
      </>
    )}
    <p className="cluster">
      <Link className="button button--line" to="/admin/site/home">
        Vedi home (anteprima campi)
      </Link>
      {slug && (
        <ExternalLink className="button button--line" href={platformUrl(`/${slug}`)}>
          Apri sito pubblico
        </ExternalLink>
      )}
    </p>
  </div>
);
