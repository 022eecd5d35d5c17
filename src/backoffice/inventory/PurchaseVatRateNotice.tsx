/*
 * Turns one server notice into one of two warnings, or into nothing. The warning about articles
 * without a rate has no button and goes away only when the data changes. The warning about
 * articles at the old 10% can be accepted, which hides it through local state and also tells the
 * server.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { inventoryApi, purchaseVatNoticeQuery } from './inventoryApi';

/** Lists VAT rates that nobody has chosen: the platform once filled in 10% by itself. */
export function PurchaseVatRateNotice() {
  const { data: notice, isPending } = useQuery(purchaseVatNoticeQuery);
  // Stays above the early returns, because React needs the same hooks in the same order on every
  // render.
  const [isDismissed, setDismissed] = useState(false);
  if (isPending) return <AwaitedNotice />;
  // After a failed load there is no data and nothing pending, so the page simply shows no notice.
  if (!notice) return null;
  const { show, itemsWithoutRate, itemsAtLegacyRate } = notice;

  // Tested before `isDismissed`, so accepting the other warning can't hide this one. With `show`
  // true and 3 articles without a rate, the code skips this branch and goes on to the other
  // warning.
  if (!show && itemsWithoutRate > 0)
    return (
      <div className="notice notice--warning" role="status">
        <p>
          📦{' '}
          <strong>
            {itemsWithoutRate}{' '}
            {itemsWithoutRate === 1
              ? "articolo non ha un'aliquota IVA di acquisto"
              : "articoli non hanno un'aliquota IVA di acquisto"}
          </strong>{' '}
          Finché non la scegli usiamo il <strong>10%</strong>: è il nostro ripiego, non una tua scelta.
          Riguarda food cost, valore di magazzino e stima dell'IVA a credito, non lo scontrino. Aprili dalla
          scheda dell'articolo e indica l'aliquota giusta.
        </p>
      </div>
    );
  if (isDismissed || !show) return null;

  function accept(): void {
    // Set before the request, so the notice disappears without waiting for the server.
    setDismissed(true);
    // A failure doesn't matter: the notice is hidden on this page, and appears again on the next visit.
    inventoryApi.ackVatNotice().catch(() => undefined);
  }
  return (
    <div className="notice notice--warning" role="status">
      <p>
        📦 <strong>Le aliquote IVA con cui compri sono tutte al 10%</strong> Fino a oggi il 10% lo mettevamo
        noi come valore predefinito, quindi <strong>nessuno l'ha mai scelto</strong>. Controlla che sia
        giusto: alcolici, detersivi e altri acquisti hanno spesso il 22%, alcuni alimentari il 4%. Riguarda{' '}
        <strong>{itemsAtLegacyRate}</strong> {itemsAtLegacyRate === 1 ? 'articolo' : 'articoli'} del
        magazzino, e cambia food cost, valore di magazzino e stima dell'IVA a credito.
      </p>
      <button type="button" className="button button--line" onClick={accept}>
        Va bene così
      </button>
    </div>
  );
}
