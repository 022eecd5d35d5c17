/*
 * Shows the owner's legal duty to pair card payments with the receipt service, together with the
 * steps, the deadline and the penalty. The caller says whether receipts are active, and the
 * venue's own data says whether it takes cards; the notice needs both. It has no button to close
 * it, so it stays as long as both conditions hold.
 */
import { useQuery } from '@tanstack/react-query';
import { ExternalLink } from '../../ui/ExternalLink';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { takesCards } from '../online/incassoOnline';

const TAX_PORTAL = 'https://ivaservizi.agenziaentrate.gov.it/portale/';

/** Reminds venues with receipts and card payments to tell the tax agency that the two belong together. */
export function CollegamentoPosBanner({ scontrinoAttivo }: { scontrinoAttivo: boolean }) {
  // Without active receipts the venue isn't requested at all, because the answer couldn't change
  // what is shown.
  const { data: venue } = useQuery({ ...freshRestaurantQuery, enabled: scontrinoAttivo });
  // The flag is checked again because a disabled query still returns data that is already in the
  // cache. This return has to stay below the hook, which must run on every render.
  if (!scontrinoAttivo || !takesCards(venue)) return null;
  // The dates and amounts are fixed text, not calculated for this venue. The deadline and its
  // example belong together: the window is the second month after activation, from the 6th to the
  // last day, so February gives 6 to 30 April. Change one and the other must follow. The heading
  // and the link stay visible while the details are folded.
  return (
    <aside
      className="notice notice--warning receipts-banner receipts-pairing"
      aria-label="Collegamento di Stripe"
    >
      <p>
        🔗 <b>Devi collegare Stripe al tuo strumento di emissione: lo puoi fare solo tu.</b> Dal 1° gennaio
        2026 chi emette documenti commerciali e incassa con strumenti elettronici deve registrare
        l'abbinamento nell'area riservata «Fatture e Corrispettivi» dell'Agenzia delle Entrate. Vale anche per
        gli incassi online: la norma parla di strumenti «hardware <b>o software</b>», non solo di POS fisici.
      </p>
      <details>
        <summary>Come si fa</summary>
        <p>
          <b>Non possiamo farlo noi e non può farlo il tuo commercialista</b>: la procedura con cui emettiamo
          i documenti non è delegabile. Entri tu, con SPID, CIE o CNS.
        </p>
        <p>
          <b>I passi:</b> in «Fatture e Corrispettivi» apri «Associazione strumenti di pagamento elettronico»
          e scegli Stripe fra gli operatori proposti. Non serve un numero di terminale: per gli strumenti
          online si indica solo l'operatore finanziario. Se Stripe non è in elenco, inseriscilo a mano con
          denominazione, codice fiscale e numero di contratto: li trovi nella dashboard di Stripe, o li chiedi
          alla sua assistenza.
        </p>
        <p>
          <b>Quando:</b> dal giorno 6 del secondo mese successivo a quello in cui lo strumento è diventato
          disponibile, fino all'ultimo giorno di quello stesso mese. Per esempio: attivo a febbraio, si
          registra dal 6 al 30 aprile. Prima, la procedura rifiuta la registrazione. Se avevi già il contratto
          a gennaio 2026 il termine è passato: rimedia appena puoi.
        </p>
        <p>
          <b>Hai anche un POS fisico in cassa?</b> Va abbinato anche quello, con il suo Terminal ID e i dati
          della banca o dell'operatore che te l'ha fornito. Se lo usi solo per incassi che non certifichi con
          Orvetta, escludilo soltanto dopo averne parlato con il commercialista: basta una sola operazione che
          finisce in un documento commerciale perché l'abbinamento sia dovuto.
        </p>
        <p>
          <b>Se non lo fai:</b> la sanzione va da 1.000 a 4.000 euro.
        </p>
      </details>
      <ExternalLink href={TAX_PORTAL}>Vai a Fatture e Corrispettivi →</ExternalLink>
    </aside>
  );
}
