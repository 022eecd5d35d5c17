/*
 * Keeps the question, its answer and the document name together, and offers two actions: asking,
 * and saving the answer's CSV as a document. Asking clears the previous answer and any save error
 * first, then a new answer fills in the name. Saving uses that editable name, whereas the download
 * goes by the suggested one.
 */
import { useState } from 'react';
import { saveFile } from '../../core/page/saveFile';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import {
  askOrdersAi,
  saveOrdersCsvDocument,
  type OrdersAiInsights,
  type OrdersQuestion,
} from './ordersAiApi';

const CSV_ENDING = /\.csv$/i;

/** Holds a question about the orders and its answer. The page calls this, so that both survive a change of tab. */
export function useOrdersAi() {
  const [form, setForm] = useState<OrdersQuestion>({
    question: '',
    fromDate: '',
    toDate: '',
    includeDetailedCsv: false,
  });
  const [insights, setInsights] = useState<OrdersAiInsights>();
  const [documentName, setDocumentName] = useState('');
  const csv = insights?.csvExport ?? '';

  const saving = useAction(() => saveOrdersCsvDocument(documentName.trim(), csv), {
    failed: 'Salvataggio non riuscito. Verifica il permesso «Assistente AI e documenti» o riprova.',
    ifUnconfirmed: unknownWhether('il documento è stato salvato', 'in Gestione Documenti'),
    done: 'Documento salvato. Lo trovi in Gestione Documenti.',
    refresh: [['csv-documents']],
    inPlace: true,
  });

  const asking = useAction(
    async () => {
      saving.clearError();
      setInsights(undefined);
      const answer = await askOrdersAi(form);
      // Thrown before anything is stored, so a blank answer ends as a failed request.
      if (!answer.answer?.trim()) throw new Error('the answer holds no text');
      setInsights(answer);
      // "report.CSV" becomes "report". `||` also catches a name that is empty once its ending is
      // gone.
      setDocumentName(answer.suggestedCsvFilename?.replace(CSV_ENDING, '') || 'export-ordini');
    },
    { failed: 'Richiesta AI non riuscita.', ifUnconfirmed: false, inPlace: true },
  );

  function downloadOrdersCsv(): void {
    const name = insights?.suggestedCsvFilename || 'ordini.csv';
    // Adds the ending only if it is missing, so "report.csv" doesn't become "report.csv.csv".
    saveFile(
      CSV_ENDING.test(name) ? name : `${name}.csv`,
      new Blob([csv], { type: 'text/csv;charset=utf-8' }),
    );
  }

  const change = (fields: Partial<OrdersQuestion>) => setForm((now) => ({ ...now, ...fields }));

  return { form, change, insights, asking, documentName, setDocumentName, saving, downloadOrdersCsv };
}

export type OrdersAi = ReturnType<typeof useOrdersAi>;
