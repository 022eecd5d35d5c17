/*
 * Shows an unknown code in a sheet, with a panel that switches between the choice, the form for a
 * new article and the form that reports a catalogue entry. The forms replace the choice while the
 * panel itself stays mounted, so the result of a report is still there on the way back. Creating
 * an article and assigning the code to an existing one both end in onAttached.
 */
import { useState } from 'react';
import { barcodeEligibilityMessage, classifyBarcode } from '../../backoffice/inventory/barcodes';
import type { StockItem } from '../../backoffice/inventory/inventoryModel';
import { takeDialogTextAsSaved } from '../../ui/dialogs/typedText';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { BarcodeAttachList } from './BarcodeAttachList';
import { BarcodeNewItemForm } from './BarcodeNewItemForm';
import { BarcodeReportForm } from './BarcodeReportForm';
import type { UnmatchedCode } from './useBarcodeScan';

interface UnmatchedCodeProps {
  scanned: UnmatchedCode;
  items: readonly StockItem[];
  /** Called when the code has been assigned to an article. */
  onAttached: (item: StockItem) => void;
  /** Called when an article was created from the code, with a message for the user. */
  onCreated: (news: string) => void;
}

/** Offers two ways to deal with an unknown code: create an article for it, or assign it to an existing one. */
export const UnmatchedCodeSheet = ({ onClose, ...panel }: UnmatchedCodeProps & { onClose: () => void }) => (
  <MobileSheet open title="Codice sconosciuto" onClose={onClose}>
    <UnmatchedCodePanel {...panel} />
  </MobileSheet>
);

function UnmatchedCodePanel({ scanned, items, onAttached, onCreated }: UnmatchedCodeProps) {
  const { code, format, catalog } = scanned;
  const [view, setView] = useState<'choice' | 'new' | 'report'>('choice');
  // Starts from what the lookup said and is set here after a report, because the scanned data
  // isn't read again while the sheet is open.
  const [isReported, setReported] = useState(catalog?.reportedByYou ?? false);
  const [reportNews, setReportNews] = useState('');
  function back(): void {
    // The sheet stays open. Without this, it would ask about the form's text when it closes.
    takeDialogTextAsSaved();
    setView('choice');
  }

  if (view === 'new')
    return (
      <BarcodeNewItemForm
        scanned={scanned}
        onBack={back}
        onCreated={(item, news) => {
          // The message goes out first, then the new article takes the same path as one picked
          // from the list.
          onCreated(news);
          onAttached(item);
        }}
      />
    );
  if (view === 'report')
    return (
      <BarcodeReportForm
        scanned={scanned}
        onBack={back}
        onSent={(news) => {
          // The flag hides the report button even if the message is empty; the message, when there
          // is one, replaces the fixed sentence.
          setReported(true);
          setReportNews(news);
          back();
        }}
      />
    );

  // The reason a code isn't eligible is shown only when there is no catalogue entry. With an
  // entry, an ineligible code just lacks the button for a new article.
  const eligibility = classifyBarcode(code, format);
  // The result controls the button and is also passed to the attach list, which is shown either
  // way: an ineligible code can still reach that list.
  const canCreate = eligibility.esito === 'IDONEO';
  return (
    <div className="stack">
      <p>
        Codice <strong className="num">{code}</strong> non associato a nessun articolo.
      </p>
      {catalog ? (
        <section className="card">
          <h3 className="record__title">Nel catalogo comune</h3>
          <p>
            <strong>{catalog.name}</strong>
            {[catalog.brand, catalog.packageSize].filter(Boolean).map((part) => ` · ${part}`)}
          </p>
          {reportNews || isReported ? (
            <p className="small" role="status">
              {reportNews || 'Il tuo locale ha segnalato questa voce: la controlla lo staff di Orvetta.'}
            </p>
          ) : (
            <MobileButton variant="ghost" onClick={() => setView('report')}>
              Segnala dati errati
            </MobileButton>
          )}
        </section>
      ) : (
        <p className="small soft">
          {barcodeEligibilityMessage(eligibility) ??
            'Non è ancora nel catalogo comune: se lo aggiungi tu, gli altri locali lo troveranno già compilato.'}
        </p>
      )}
      {canCreate && (
        <MobileButton size="hot" block onClick={() => setView('new')}>
          ＋ Nuovo articolo
        </MobileButton>
      )}
      <BarcodeAttachList code={code} items={items} canCreate={canCreate} onAttached={onAttached} />
    </div>
  );
}
