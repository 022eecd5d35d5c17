/*
 * Chooses between two VAT warnings, or none, from a notice read from the server. The legacy
 * notice, which staff can confirm, takes precedence over the one that counts dishes without a
 * rate. Confirming hides the banner locally and tells the server. Both warnings share one layout,
 * and their button to the dishes appears when the parent passes a callback.
 */
import { useState, type ReactNode } from 'react';
import '../../styles/ui/notices.css';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { vatNoticeQuery } from '../catalogueQueries';
import { acknowledgeVatNotice } from './dishesApi';

interface DishVatNoticeBannerProps {
  /** Called when staff want to see the dishes. Omit it where they are already on the page. */
  onOpenDishes?: () => void;
}

/** Warns about dishes whose VAT rate nobody has chosen, because that rate is printed on receipts. */
export function DishVatNoticeBanner({ onOpenDishes }: DishVatNoticeBannerProps) {
  const { data: notice } = useFreshQuery(vatNoticeQuery);
  // Local to this mounted banner. After a remount, the server's answer decides again.
  const [isRead, setIsRead] = useState(false);
  // Covers the time before there is an answer, so nothing flashes up while loading.
  if (!notice || isRead) return null;
  const { show, dishesWithoutRate, dishesAtLegacyRate } = notice;

  // With show false, a count of 3 gives this warning and a count of 0 falls through to the null
  // below. It has no confirm button, so it stays until the count reaches 0.
  if (!show && dishesWithoutRate > 0) {
    return (
      <VatBanner
        title={
          dishesWithoutRate === 1
            ? "1 voce non ha un'aliquota IVA"
            : `${dishesWithoutRate} voci non hanno un'aliquota IVA`
        }
        actions={onOpenDishes && <OpenButton label="Vai alle voci" onClick={onOpenDishes} />}
      >
        Finché non la scegli, sullo scontrino di quelle voci finisce il <b>10%</b>: è il nostro ripiego, non
        una tua scelta. Aprile e indica l'aliquota giusta.
      </VatBanner>
    );
  }

  if (!show) return null;
  return (
    <VatBanner
      title="Le aliquote IVA dei tuoi piatti sono tutte al 10%"
      actions={
        <>
          {onOpenDishes && <OpenButton label="Controlla le voci" onClick={onOpenDishes} />}
          <button
            type="button"
            className="button"
            onClick={() => {
              // Set before the request and not after it, so the banner closes at once and stays
              // closed even if the request fails.
              setIsRead(true);
              // If this fails, the notice just comes back another day.
              acknowledgeVatNotice().catch(() => undefined);
            }}
          >
            Va bene così
          </button>
        </>
      }
    >
      Fino a oggi il 10% lo mettevamo noi come valore predefinito, quindi <b>nessuno l'ha mai scelto</b>.
      Controlla che sia giusto: bevande alcoliche e altri prodotti possono avere un'aliquota diversa, e sullo
      scontrino fiscale finisce quella scritta qui. Riguarda <b>{dishesAtLegacyRate}</b>{' '}
      {dishesAtLegacyRate === 1 ? 'voce' : 'voci'} del listino.
    </VatBanner>
  );
}

const OpenButton = ({ label, onClick }: { label: string; onClick: () => void }) => (
  <button type="button" className="button button--line" onClick={onClick}>
    {label}
  </button>
);

interface VatBannerProps {
  title: string;
  /**
   * May be undefined, when there is no button to offer.
   */
  actions: ReactNode;
  children: ReactNode;
}

/**
 * The status role lets screen readers announce the notice politely. The actions wrapper is left
 * out when there are none, so no empty box remains.
 */
const VatBanner = ({ title, actions, children }: VatBannerProps) => (
  <div className="notice notice--warning" role="status">
    <p>
      <span aria-hidden="true">🧾</span> <b>{title}</b>
      <br />
      {children}
    </p>
    {actions && <div className="notice__actions">{actions}</div>}
  </div>
);
