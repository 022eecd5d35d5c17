/*
 * Shows the guided steps for building a menu with AI: a welcome, the working steps and a closing
 * summary. The page creates one builder and hands it down, so the form, the dialogue and the
 * summary share the same step, turns, log and busy flag. A working step offers two ways to ask, a
 * form and a free message, and both go through that builder. The counts of the catalogue stand
 * beside the steps and come back in the summary.
 */
import { Link } from '../../ui/Link';
import { GuidedSteps, shortened, StepDialogue } from '../../ui/ai/GuidedSteps';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BuilderForm } from './BuilderForm';
import { DishesToSell } from './DishesToSell';
import type { BuilderKind } from './builderRules';
import { WORKING_STEPS, type BuilderStepKey } from './builderTexts';
import { useAiBuilder, type AiBuilder } from './useAiBuilder';
import { useCatalogueCounts } from './useCatalogueCounts';
import '../../styles/menu/ai-builder.css';

/** Guides a new venue step by step from an empty catalogue to a working menu. */
export default function AIBuilderPage() {
  // The categories query decides when the steps can be shown, while the lines are ready-made texts
  // for the counts.
  const { categories, lines } = useCatalogueCounts();
  // Until the categories have loaded, the builder gets 0, the same number as for an empty
  // catalogue.
  const builder = useAiBuilder(categories.data?.length ?? 0);
  const { steps, step, goTo, busy } = builder;

  // The step before the last one gets its own label: with steps a, b and c, "Completa →" appears
  // on b, and elsewhere undefined leaves the label to GuidedSteps. The counts wait for loaded
  // data, but an empty list is truthy, so an empty catalogue shows them too. After "welcome" and
  // "done" are ruled out, the type of step is a BuilderKind, which WorkingStep requires.
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader eyebrow="Wizard AI" title="Crea e modifica con AI" marginBottom={20} />
      <GuidedSteps
        steps={steps}
        current={step}
        onStep={(key) => goTo(key as BuilderStepKey)}
        nextLabel={step === steps.at(-2)?.key ? 'Completa →' : undefined}
        busy={busy}
        aside={categories.data && <Lines lines={lines} />}
      >
        <AsyncView query={categories} what="il tuo catalogo">
          {() =>
            step === 'welcome' ? (
              <Welcome />
            ) : step === 'done' ? (
              <Done builder={builder} lines={lines} />
            ) : (
              <WorkingStep kind={step} builder={builder} />
            )
          }
        </AsyncView>
      </GuidedSteps>
    </AdminPageShell>
  );
}

/**
 * The text of a line is also its key, so the lines must differ from each other.
 */
const Lines = ({ lines }: { lines: readonly string[] }) => (
  <ul className="ai-builder__counts num">
    {lines.map((line) => (
      <li key={line}>{line}</li>
    ))}
  </ul>
);

/**
 * The form and the dialogue use the same builder, so busy blocks the buttons of both while a
 * request runs.
 */
function WorkingStep({ kind, builder }: { kind: BuilderKind; builder: AiBuilder }) {
  const { turns, busy } = builder;
  const { placeholder, run } = WORKING_STEPS[kind];
  // The first turn changes the button from the step's own label to "Affina e salva" and brings up
  // the button that restarts the dialogue.
  const hasBegun = turns.length > 0;
  // The key also drops the error marks of the previous step, because they live inside BuilderForm.
  // DishesToSell needs no condition here, since it shows nothing when no dish is waiting.
  return (
    <>
      {/* The key gives each step its own button, so that a second click on the previous one can't submit this step. */}
      <BuilderForm key={kind} kind={kind} builder={builder} />
      <StepDialogue dialogue={builder} question="Cosa vuoi creare in questo passo?" placeholder={placeholder}>
        <div className="cluster">
          <button
            type="button"
            className="button button--line"
            disabled={busy}
            onClick={() => builder.send(kind)}
          >
            {busy ? 'Attendere…' : hasBegun ? '↳ Affina e salva' : run}
          </button>
          {hasBegun && (
            <button type="button" className="button button--plain" disabled={busy} onClick={builder.restart}>
              Ricomincia dialogo su questo passo
            </button>
          )}
        </div>
      </StepDialogue>
      <DishesToSell />
    </>
  );
}

/**
 * The recommended order is fixed text and isn't built from the steps, so a change to the steps
 * must be repeated here.
 */
const Welcome = () => (
  <div className="stack">
    <p>
      Questo percorso guidato ti aiuta a creare rapidamente la struttura del tuo menu digitale usando
      l'intelligenza artificiale.
    </p>
    <p>
      <strong>Come funziona:</strong>
    </p>
    <ul>
      <li>Ogni passo ti chiederà di descrivere cosa vuoi creare</li>
      <li>L'AI genererà automaticamente gli elementi richiesti</li>
      <li>Puoi affinare i risultati con messaggi aggiuntivi nello stesso passo</li>
    </ul>
    <p>
      <strong>Ordine consigliato:</strong>
    </p>
    <ol>
      <li>Crea le categorie principali (es. Antipasti, Primi, Secondi)</li>
      <li>Aggiungi sottocategorie se necessario (es. Pasta fresca, Pasta secca)</li>
      <li>Genera i piatti con descrizioni e prezzi</li>
      <li>Crea menù con orari di attivazione (es. Menu pranzo 12-15, Menu cena 19-23, Menu weekend)</li>
      <li>Aggiungi ricette dettagliate (singole o multiple)</li>
      <li>Configura i tavoli del locale</li>
    </ol>
    <p>Puoi saltare i passi che non ti servono e tornare indietro in qualsiasi momento.</p>
  </div>
);

/**
 * The limit applies to each log entry separately, so one long answer can't push the others out of
 * view.
 */
const SHOWN_CHARACTERS = 150;

/**
 * The pattern matches only at the end of a line: "12 piatti" becomes "12 piatti nel listino",
 * while "1 piatto" stays as it is. Log entries use their index as key, because two operations may
 * have the same label and text.
 */
const Done = ({ builder: { log }, lines }: { builder: AiBuilder; lines: readonly string[] }) => (
  <div className="stack">
    <p>
      <strong>Complimenti!</strong> Hai completato il percorso guidato per la creazione del menu digitale.
    </p>
    <DishesToSell />
    <p>Riepilogo elementi creati:</p>
    <Lines lines={lines.map((line) => line.replace(/piatti$/, 'piatti nel listino'))} />
    {log.length > 0 && (
      <>
        <p>Ultime operazioni AI</p>
        <ul>
          {log.map(({ label, said }, index) => (
            <li key={index}>
              <b>{label}:</b> {shortened(said, SHOWN_CHARACTERS)}
            </li>
          ))}
        </ul>
      </>
    )}
    <p>Prossimi passi:</p>
    <ul>
      <li>Rivedi e modifica categorie, piatti e prezzi nelle rispettive pagine</li>
      <li>Carica immagini per i piatti più importanti</li>
      <li>Configura i menù tematici aggiungendo i piatti</li>
      <li>Personalizza il sito web nella sezione "Sito Web"</li>
      <li>Testa il menu pubblico e le ordinazioni</li>
    </ul>
    <p className="cluster">
      <Link className="button button--line" to="/admin/categories">
        Vai a Categorie e sottocategorie
      </Link>
      <Link className="button button--line" to="/admin/dishes">
        Vai a Listino
      </Link>
      <Link className="button button--line" to="/admin/menus">
        Vai a Menù
      </Link>
    </p>
  </div>
);
