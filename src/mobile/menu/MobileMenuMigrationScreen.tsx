/*
 * Turns photos of a menu into categories, subcategories and dishes, in three stages: collecting
 * photos, checking what was found, and completing what was imported. One flow object holds the
 * queue, the draft and the result, and the screen picks the stage from these instead of keeping a
 * step number. The photo stage starts the analysis that fills the draft, and the preview sends the
 * draft's rows to the import. After that, missing details can be generated and checked for each
 * kind of field.
 */
import { hapticFeedback } from '../../core/native/haptics';
import { EnrichmentReview } from '../../menu/import/EnrichmentReview';
import { countMenuCsvRows, isLiveRow, serializeMenuCsv } from '../../menu/import/menuCsv';
import type { MenuImportResult } from '../../menu/import/menuImportApi';
import { PHOTOS_ONLY } from '../../menu/import/menuPages';
import { PageQueue } from '../../menu/import/PageQueue';
import { enrichmentNeeds, useMenuEnrichment, type EnrichmentNeed } from '../../menu/import/useMenuEnrichment';
import { UnpricedDishes } from '../../menu/import/UnpricedDishes';
import { useMenuImport, type MenuImport } from '../../menu/import/useMenuImport';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { FileButton } from '../../ui/fields/FileButton';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';

/**
 * Feedback for both the import and the enrichment steps. The call isn't awaited, so vibration
 * never holds up the flow.
 */
const feel = (worked: boolean) => void hapticFeedback(worked ? 'success' : 'error');

export default function MobileMenuMigrationScreen() {
  useMobileHeader({
    title: 'Migrazione menu',
    subtitle: 'Foto del menu → categorie, sottocategorie e piatti',
  });
  const flow = useMenuImport(PHOTOS_ONLY, feel);
  const { result } = flow;
  const { analysis } = flow.draft;
  // The result is checked first in effect: once it exists, the preview stays hidden even if the
  // analysis is still set. The three conditions exclude each other, so exactly one stage shows at
  // any time. The error line sits outside them and stays in place when the stage changes.
  return (
    <div className="stack">
      <FailureLine>{flow.error}</FailureLine>
      {!analysis && !result && <Photos flow={flow} />}
      {analysis && !result && <Preview flow={flow} />}
      {result && <Done result={result} onReset={flow.reset} />}
    </div>
  );
}

function Photos({ flow }: { flow: MenuImport }) {
  const { queue, analyzing } = flow;
  // The analysis button stays enabled with an empty queue on purpose of this check: tapping it
  // then shows the message next to the photo button, and no analysis starts.
  const { errors, check } = useFieldErrors({
    pages: queue.length === 0 && 'Aggiungi prima una foto del menu.',
  });
  // With four photos queued the button reads «Analizza (4 foto)». While the analysis runs, another
  // text replaces it.
  const label = queue.length > 0 ? `Analizza (${queue.length} foto)` : 'Analizza';
  // Adding photos is disabled during the analysis, so the queue can't grow from here while it is
  // being read.
  return (
    <>
      <p className="help">
        Fotografa una o più pagine del menu, nell’ordine in cui vuoi che compaiano. L’AI produce categorie,
        sottocategorie e piatti.
      </p>
      <div className="stack" data-invalid={Boolean(errors.pages)}>
        <FileButton
          multiple
          accept="image/*"
          capture="environment"
          disabled={analyzing.busy}
          onPick={flow.addFiles}
        >
          📷 Aggiungi foto
        </FileButton>
        <FieldError>{errors.pages}</FieldError>
      </div>
      {queue.length > 0 ? <PageQueue flow={flow} /> : <p className="soft">Nessuna foto ancora.</p>}
      <MobileButton
        block
        size="hot"
        disabled={analyzing.busy}
        onClick={() => check() && void analyzing.run()}
      >
        {analyzing.busy ? 'Analisi in corso…' : label}
      </MobileButton>
    </>
  );
}

function Preview({ flow: { draft, choose, importing, restart } }: { flow: MenuImport }) {
  const { rows, choices } = draft;
  // A sent draft keeps the buttons locked even when the import action itself is no longer busy.
  // Otherwise the same rows could be imported a second time, or the draft restarted after it was
  // sent.
  const isBusy = importing.busy || draft.isSent;
  // Only live rows are counted, but all rows are handed to the CSV below. The numbers on the card
  // can therefore be lower than the number of rows passed on.
  const { categoryCount, subcategoryCount, dishCount } = countMenuCsvRows(rows.filter(isLiveRow));
  // Each tick passes only its own field to the flow, which has to keep the other two. The ticks
  // aren't part of the CSV call; they reach the import through the flow.
  return (
    <>
      <div className="card">
        <p>{categoryCount} categorie</p>
        <p>{subcategoryCount} sottocategorie</p>
        <p>{dishCount} piatti</p>
      </div>
      <CheckField
        label="Importa categorie"
        checked={choices.importCategories}
        onChange={(importCategories) => choose({ importCategories })}
      />
      <CheckField
        label="Importa sottocategorie"
        checked={choices.importSubcategories}
        onChange={(importSubcategories) => choose({ importSubcategories })}
      />
      <CheckField
        label="Importa piatti"
        checked={choices.importDishes}
        onChange={(importDishes) => choose({ importDishes })}
      />
      <MobileButton
        block
        size="hot"
        disabled={isBusy}
        onClick={() => void importing.run(serializeMenuCsv(rows))}
      >
        {isBusy ? 'Importazione…' : 'Importa nel menu'}
      </MobileButton>
      <MobileButton block variant="ghost" disabled={isBusy} onClick={restart}>
        Ricomincia
      </MobileButton>
    </>
  );
}

/**
 * Shows what was created and offers to complete it. Starting another migration resets the whole
 * flow, which clears the result and leads back to the photos.
 */
function Done({ result, onReset }: { result: MenuImportResult; onReset: () => void }) {
  // One list feeds the price notice, the help text and the enrichment steps. If it is empty, the
  // help text is left out.
  const lacking = result.dishesNeedingEnrichment;
  return (
    <>
      <UnpricedDishes imported={lacking} />
      <div className="card">
        <p>{result.categoriesCreated} categorie create</p>
        <p>{result.subcategoriesCreated} sottocategorie create</p>
        <p>{result.dishesCreated} piatti creati</p>
      </div>
      {lacking.length > 0 && (
        <p className="help">
          {lacking.length} piatti hanno campi mancanti. L’AI li propone, tu li rivedi: sui piatti finisce solo
          quello che salvi.
        </p>
      )}
      {enrichmentNeeds(lacking).map((need) => (
        <Enrichment key={need.field} need={need} />
      ))}
      <MobileButton block size="hot" onClick={onReset}>
        Nuova migrazione
      </MobileButton>
    </>
  );
}

/**
 * One instance is rendered for each kind of missing field. Each has its own enrichment state, so
 * generating one kind doesn't lock the buttons of the others.
 */
function Enrichment({ need }: { need: EnrichmentNeed }) {
  const step = useMenuEnrichment(need, feel);
  // These are the dishes that lack this particular field, which can be fewer than all the
  // incomplete dishes counted above.
  const { icon, label, field, lacking } = need;
  const { busy, run } = step.generating;
  // Proposals replace the button with their review, and the button returns when none are left. Its
  // trailing number first tells how many dishes lack the field, and after completion how many were
  // enriched: 12 may become «✓ 10». Once done it stays disabled. The no-break space keeps the icon
  // on the same line as the word after it.
  return (
    <>
      <FailureLine>{step.errorMsg}</FailureLine>
      {step.proposals.length > 0 ? (
        <>
          <p className="help">
            {`${icon}\u00a0${label}`} proposti dall’AI: correggi o scarta prima di salvare.
            {field === 'allergens' &&
              ' Salvarli non dichiara il piatto: la firma resta da dare dal Listino, un piatto alla volta.'}
          </p>
          <EnrichmentReview label={label} step={step} />
        </>
      ) : (
        <MobileButton
          block
          variant="secondary"
          disabled={busy || step.isDone}
          trailing={step.isDone ? `✓ ${step.enrichedCount}` : lacking.length}
          onClick={() => void run()}
        >
          {`${icon}\u00a0${busy ? 'Genero' : 'Genera'} ${label.toLowerCase()}${busy ? '…' : ''}`}
        </MobileButton>
      )}
    </>
  );
}
