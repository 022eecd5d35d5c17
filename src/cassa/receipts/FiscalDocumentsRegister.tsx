/*
 * Shows a foldable, paged list of the fiscal documents for the chosen period. The outer component
 * decides whether the list exists, and the inner one holds the page number, reads that page and
 * looks after the focus. While a page is turning, the previous answer serves only to keep the page
 * count; its rows are hidden.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { DataTable } from '../../ui/DataTable';
import { useEffect, useRef, useState } from 'react';
import type { Period } from '../../core/text/period';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { formatEuros } from '../cassaModel';
import { fiscalDocumentsQuery } from './receiptsApi';
import {
  FISCAL_DOCUMENTS_PAGE_SIZE,
  documentDate,
  isCancelledDocumentStatus,
  type FiscalDocument,
} from './receiptsModel';

/** Shows the fiscal service's own records, to compare with ours. Loads nothing until it is opened. */
export function FiscalDocumentsRegister({ period }: { period: Period }) {
  const [isOpen, setOpen] = useState(false);
  // The pages are mounted only while open, which is what delays the first request; closing and
  // reopening starts at page 1. The key does the same for a new period, whose list may have fewer
  // pages, and keeps the old period's answer from serving as its placeholder.
  return (
    <section className="stack">
      <h2>
        <button
          type="button"
          className="receipts-title receipts-register__toggle"
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
        >
          <span aria-hidden="true">▸</span> Registro documenti fiscali
        </button>
      </h2>
      {isOpen && <RegisterPages key={`${period.from} ${period.to}`} period={period} />}
    </section>
  );
}

function RegisterPages({ period }: { period: Period }) {
  const [page, setPage] = useState(1);
  // Keep the buttons while the next page loads.
  const read = useQuery({ ...fiscalDocumentsQuery(period, page), placeholderData: keepPreviousData });
  // A partly filled last page counts too: 45 documents at 20 per page would make 3 pages. Without
  // data the result is 0, which hides the buttons.
  const pages = Math.ceil((read.data?.count ?? 0) / FISCAL_DOCUMENTS_PAGE_SIZE);
  const isTurning = read.isPlaceholderData;
  const top = useRef<HTMLDivElement>(null);
  const wasTurning = useRef(false);

  // Changing the page removes the rows and disables the pressed button, so move the focus to the top of the list.
  useEffect(() => {
    // Only the end of a page change moves the focus. The first load has no earlier answer to keep,
    // so it never counts as turning and leaves the focus where it was.
    if (wasTurning.current && !isTurning) {
      top.current?.focus({ preventScroll: true });
      top.current?.scrollIntoView();
    }
    // Must come after the check, which needs the value from the previous run.
    wasTurning.current = isTurning;
  }, [isTurning]);

  // The negative `tabIndex` lets the script focus the container without adding a stop for the Tab
  // key.
  return (
    <div ref={top} className="stack" tabIndex={-1}>
      <AsyncView
        query={{ ...read, data: isTurning ? undefined : read.data }}
        failed="Impossibile caricare il registro dei documenti fiscali."
      >
        {({ items }) =>
          items.length === 0 ? (
            <EmptyNote>Nessun documento remoto nel periodo selezionato.</EmptyNote>
          ) : (
            <DocumentsTable documents={items} />
          )
        }
      </AsyncView>
      {pages > 1 && (
        <nav className="cluster small" aria-label="Pagine del registro">
          <button
            type="button"
            className="button"
            disabled={isTurning || page === 1}
            onClick={() => setPage(page - 1)}
          >
            ← Precedente
          </button>
          <span role="status">
            Pagina {page} di {pages}
          </span>
          <button
            type="button"
            className="button"
            disabled={isTurning || page >= pages}
            onClick={() => setPage(page + 1)}
          >
            Successiva →
          </button>
        </nav>
      )}
    </div>
  );
}

/**
 * Tolerates incomplete records: the ID stands in for a missing number, and a dash for a missing
 * type, status or amount. The amount is checked by type, so that 0 is still shown as a sum.
 */
const DocumentsTable = ({ documents }: { documents: FiscalDocument[] }) => (
  <DataTable
    label="Documenti fiscali"
    columns={['Documento', 'Data', 'Tipo', { amount: 'Importo' }, 'Stato']}
  >
    {documents.map((entry) => (
      <tr key={entry.id}>
        <td className="num">{entry.documentNumber || entry.id}</td>
        <td className="num">{documentDate(entry)}</td>
        <td>{entry.type || '—'}</td>
        <td className="amount">{typeof entry.amount === 'number' ? formatEuros(entry.amount) : '—'}</td>
        <td>
          {isCancelledDocumentStatus(entry.status) ? (
            <span className="state">Annullato</span>
          ) : (
            entry.status || '—'
          )}
        </td>
      </tr>
    ))}
  </DataTable>
);
