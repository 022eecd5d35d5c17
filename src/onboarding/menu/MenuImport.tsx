/*
 * Takes the venue's existing menu from a file to the catalogue. A file is uploaded and analysed,
 * the analysis is shown as a preview, and the import is started from there. Once it has succeeded,
 * a card offers to complete the step or to import another menu. `useMenuImport` holds the upload
 * and the analysis, while `useImportOnce` wraps the import itself and knows whether it is done.
 * Photos and spreadsheets share this path and differ only in the upload screen and the texts.
 */
import { useQuery } from '@tanstack/react-query';
import { dishesQuery } from '../../menu/catalogueQueries';
import { MenuMigrationPreviewStep } from '../../menu/import/MenuMigrationPreviewStep';
import {
  DropZone,
  MenuMigrationUploadStep,
  SPREADSHEET_ACCEPT,
  Waiting,
} from '../../menu/import/MenuMigrationUploadStep';
import { isSpreadsheetFile, MAX_PAGES_PER_ANALYSIS, PAGES_AND_PDFS } from '../../menu/import/menuPages';
import { isOnSaleForFree, UnpricedDishes } from '../../menu/import/UnpricedDishes';
import { useMenuImport, type MenuImport as ImportFlow } from '../../menu/import/useMenuImport';
import { FailureLine } from '../../ui/reading/FailureLine';
import type { StepProps } from '../steps/stepProps';
import { AycePriceFields } from './menuOptions';
import { MenuLanguageSelect } from './MenuLanguageSelect';
import { useImportOnce } from './useImportOnce';
import '../../styles/onboarding/menu-structure.css';

/** Imports the menu that the venue already has. After a success, the step completes itself. */
export function MenuImport({ form, change, wizard }: StepProps<'MENU'>) {
  const { menuCreationMode, isLoading, setMenuCreationMode } = wizard;
  // Any mode other than 'photo' counts as a spreadsheet here. `MenuStep` deals with 'choice' and
  // 'manual' before it gets this far.
  const isPhoto = menuCreationMode === 'photo';
  const flow = useMenuImport(PAGES_AND_PDFS);
  // Decides which screen is shown: the upload while there is no analysis, the preview as soon as
  // there is one.
  const { analysis } = flow.draft;
  // The preview step below gets a copy of the flow in which `importing.run` is replaced by
  // `once.importMenu`. Passing the plain flow would let the preview import without going through
  // this hook, so `isImported` could miss it.
  const once = useImportOnce(flow, wizard);

  return (
    <div className="stack menu-import menu-setup__import">
      <div className="cluster">
        <button
          type="button"
          className="button"
          disabled={isLoading}
          onClick={() => setMenuCreationMode('choice')}
        >
          ← Scegli un altro metodo
        </button>
        <h3>{isPhoto ? 'Importa da foto o PDF' : 'Importa da CSV o Excel'}</h3>
      </div>
      {once.isImported ? (
        <>
          {/* The price for all you can eat is saved with the step, and may still be missing. */}
          {form.ayceChoice === 'yes' && <AycePriceFields form={form} change={change} />}
          <ImportedCard
            disabled={isLoading}
            onComplete={() => void once.complete()}
            onAnother={once.startAgain}
          />
        </>
      ) : (
        <>
          <MenuLanguageSelect
            form={form}
            change={change}
            disabled={isLoading || flow.analyzing.busy || flow.importing.busy}
          />
          {isPhoto && !analysis && <PageLimits />}
          <FailureLine sign>{flow.error}</FailureLine>
          {analysis && (
            <MenuMigrationPreviewStep
              flow={{ ...flow, importing: { ...flow.importing, run: once.importMenu } }}
              analysis={analysis}
            />
          )}
          {!analysis &&
            (isPhoto ? <MenuMigrationUploadStep flow={flow} /> : <SpreadsheetUpload flow={flow} />)}
        </>
      )}
    </div>
  );
}

/**
 * Shown for photos and PDFs until there is an analysis. Pages are counted, not files: two photos
 * and a PDF of three pages make five.
 */
const PageLimits = () => (
  <div className="notice" role="note">
    <div>
      <p>
        <strong>Limiti per questa analisi</strong>
      </p>
      <p>
        Massimo <strong>{MAX_PAGES_PER_ANALYSIS} pagine</strong> per ogni importazione — foto o pagine di un
        PDF, che contano una a una (l'ordine nell'elenco = ordine delle pagine).
      </p>
    </div>
  </div>
);

/**
 * Reads one spreadsheet. The type is imported under the name `ImportFlow` because the component
 * above is already called `MenuImport`.
 */
function SpreadsheetUpload({ flow: { uploading, refuse } }: { flow: ImportFlow }) {
  // While a file is being read, the message takes the place of the drop zone, so no second file
  // can be dropped in the meantime.
  if (uploading.busy)
    return (
      <Waiting
        title="⏳ Lettura del listino…"
        text="L'AI sta ricostruendo il menu dal file: può volerci fino a un minuto."
      />
    );
  // Only the first file counts, and further ones are ignored. If there is none, or it isn't a
  // spreadsheet, the user is told what belongs here and nothing is uploaded.
  function take([file]: File[]): void {
    if (file && isSpreadsheetFile(file)) void uploading.run(file);
    else
      refuse(
        'Qui vanno i listini in tabella (CSV, XLS o XLSX). Per foto e PDF del menu scegli «Importa da foto o PDF».',
      );
  }
  return (
    <section className="stack">
      <div>
        <h4>Carica il tuo listino</h4>
        <p className="help">
          Va bene così com'è, anche l'export del tuo gestionale: l'AI lo legge e ricostruisce il menu e lo
          controlli nell'anteprima prima di importarlo.
        </p>
      </div>
      <DropZone
        label="Trascina qui il file o clicca per selezionarlo"
        title="📄 Trascina qui il file o clicca per selezionarlo"
        hint="CSV, XLS o XLSX, fino a 5 MB"
        accept={SPREADSHEET_ACCEPT}
        onFiles={take}
      />
    </section>
  );
}

interface ImportedCardProps {
  disabled: boolean;
  /**
   * Completes the step without importing again. The caller doesn't wait for the result, and
   * `disabled` blocks both buttons while the wizard is loading.
   */
  onComplete: () => void;
  /**
   * Leaves this card and starts a new import. The dishes already imported stay, which is why the
   * text warns about doubles.
   */
  onAnother: () => void;
}

/** Shown if the import has succeeded but the step isn't complete, for example because dishes lack a price. */
function ImportedCard({ disabled, onComplete, onAnother }: ImportedCardProps) {
  // Until the dishes have loaded, the list is empty and so no dish is reported as lacking a price.
  const { data: dishes = [] } = useQuery(dishesQuery);
  // Looks at all dishes the query returns, not just those of this import. `missingPrice` can be
  // fixed to true because the filter has already picked the dishes concerned.
  const unpriced = dishes.filter(isOnSaleForFree).map(({ id, name }) => ({ id, name, missingPrice: true }));
  return (
    <>
      <UnpricedDishes imported={unpriced} />
      <section className="card stack">
        <div>
          <h4>Il menu è già nel tuo listino</h4>
          <p className="help">
            Resta solo da completare il passaggio. Non importare di nuovo il menu, o i piatti raddoppiano.
          </p>
        </div>
        <div className="cluster">
          <button type="button" className="button button--main" disabled={disabled} onClick={onComplete}>
            Completa il passaggio
          </button>
          <button type="button" className="button" disabled={disabled} onClick={onAnother}>
            Importa un altro menu
          </button>
        </div>
      </section>
    </>
  );
}
