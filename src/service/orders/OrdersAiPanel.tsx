/*
 * Lets staff ask a question about the orders of a period, shows the answer and offers a CSV if one
 * came with it. The `ai` object from the page carries all of the shared state: `Question` edits
 * its form and starts the request, the panel reads the answer from its insights, and `CsvExport`
 * downloads or saves the result. The only state handled here is that of the field errors, which
 * block asking without a question and saving without a name.
 */
import type { FormEvent } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminAiAssistantHint } from '../../ui/page/AdminAiAssistantHint';
import { OrdersPanel } from './OrdersPanel';
import type { OrdersAi } from './useOrdersAi';
import '../../styles/service/order-views.css';

const EXAMPLES = [
  'Quali piatti sono andati di più nel periodo?',
  'Quanti ordini e quanto fatturato complessivo?',
  'Ripartizione degli ordini per stato?',
];

/**
 * Because the page holds `ai`, an answer outlives this panel. When staff come back from another
 * tab, the panel mounts again and `defaultOpen` shows the earlier answer at once.
 */
export function OrdersAiPanel({ ai }: { ai: OrdersAi }) {
  // Before the first answer there may be no insights. The empty object then leaves all three
  // values undefined, which hides the answer, the period and the export.
  const { answer, periodLabel, csvExport } = ai.insights ?? {};
  // The `aria-live` element stays in place even while it is empty, since screen readers announce
  // changes inside a region they already know. Rendering it together with the answer could leave
  // the answer unannounced.
  return (
    <OrdersPanel
      compact
      className="orders-ai"
      title="Analisi ordini con AI"
      subtitle="Trend piatti, conteggi e incassi su periodo personalizzato"
      count={1}
      countAriaLabel="Strumento analisi AI"
      defaultOpen={Boolean(answer)}
    >
      <div className="stack">
        <AdminAiAssistantHint
          intro="Lista ordini, avanzamento stati e dettaglio voci ordinate si gestiscono da questa pagina. Sotto puoi chiedere analisi su un periodo (trend piatti, conteggi, incassi) e scaricare o salvare un CSV."
          examples={EXAMPLES}
        />
        <Question ai={ai} />
        <div className="stack" aria-live="polite">
          {answer && periodLabel && <p className="help">Periodo: {periodLabel}</p>}
          {answer && <p className="orders-ai__answer">{answer}</p>}
        </div>
        {answer && csvExport && <CsvExport ai={ai} />}
      </div>
    </OrdersPanel>
  );
}

/**
 * Checks the question before it is sent. The two dates are optional and have no check here.
 */
function Question({ ai: { form, change, asking } }: { ai: OrdersAi }) {
  // An entry is either the message or false for no error. Trimming makes a question of three
  // spaces count as empty, so it gets the message too.
  const { errors, check } = useFieldErrors({
    question:
      !form.question.trim() &&
      'Scrivi una domanda o una richiesta (es. piatti più ordinati, totale incassi…).',
  });

  // Without `preventDefault` the browser would submit the form itself and reload the page, losing
  // the typed question.
  function ask(event: FormEvent): void {
    event.preventDefault();
    if (check()) void asking.run();
  }

  return (
    <form className="stack" onSubmit={ask}>
      <p className="help">
        I dati sono calcolati sui tuoi ordini reali nel periodo scelto (massimo 366 giorni). La data di ogni
        ordine è quella di creazione.
      </p>
      <div className="form-grid">
        <TextField
          label="Da (opz.)"
          type="date"
          hint="Se lasci vuoto: ultimi 30 giorni fino a oggi."
          value={form.fromDate}
          onChange={(fromDate) => change({ fromDate })}
        />
        <TextField
          label="A (opz.)"
          type="date"
          value={form.toDate}
          onChange={(toDate) => change({ toDate })}
        />
      </div>
      <TextAreaField
        label="Domanda"
        rows={2}
        placeholder="Es. Quali piatti sono in trend? Quanti ordini nel periodo? Riepilogo per stato e incasso totale."
        error={errors.question}
        value={form.question}
        onChange={(question) => change({ question })}
      />
      <CheckField
        label="Includi CSV riepilogo piatti (quantità, entrate, media riga)"
        checked={form.includeDetailedCsv}
        onChange={(includeDetailedCsv) => change({ includeDetailedCsv })}
      />
      <FieldError>{asking.error}</FieldError>
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={asking.busy}>
          {asking.busy ? 'Analisi in corso…' : "🤖 Chiedi all'AI"}
        </button>
      </div>
    </form>
  );
}

/**
 * Offers two ways to get the CSV with different conditions. The download needs neither a name nor
 * a permission, while saving needs both.
 */
function CsvExport({ ai: { documentName, setDocumentName, saving, downloadOrdersCsv } }: { ai: OrdersAi }) {
  // Without this permission, the name field and the save button give way to a note that names the
  // permission.
  const canSaveDocuments = useAuth().hasPermission('AI_CHAT');
  // The name matters just for saving: `check` runs in the click handler of the save button and
  // stops `saving.run` if the trimmed name is empty.
  const { errors, check } = useFieldErrors({
    name: !documentName.trim() && 'Indica un nome per il documento CSV.',
  });
  return (
    <section className="form-section">
      <h3>Export CSV</h3>
      <div className="orders-ai__export">
        <button type="button" className="button button--line" onClick={downloadOrdersCsv}>
          ⬇ Scarica CSV
        </button>
        {canSaveDocuments ? (
          <>
            <TextField
              label="Nome documento"
              placeholder="Nome documento"
              error={errors.name}
              value={documentName}
              onChange={setDocumentName}
            />
            <button
              type="button"
              className="button button--line"
              disabled={saving.busy}
              onClick={() => check() && saving.run()}
            >
              {saving.busy ? 'Salvataggio…' : 'Salva in Gestione Documenti'}
            </button>
          </>
        ) : (
          <p className="help">
            Per salvare serve il permesso «Assistente AI e documenti».{' '}
            <Link to="/admin/csv-documents">Apri →</Link>
          </p>
        )}
      </div>
      <FieldError>{saving.error}</FieldError>
    </section>
  );
}
