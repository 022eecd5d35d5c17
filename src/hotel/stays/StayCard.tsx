import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { formatDateTimeIt } from '../../core/text/dates';
import { formatEuroCents } from '../../core/text/money';
import { useAction } from '../../ui/useAction';
import { StayExemptions } from './StayExemptions';
import { boardKeys } from './staysApi';
import * as writes from './stayWrites';
import { mailHref, partyText, stayOffers, telHref, type BoardColumn, type HotelStay } from './staysModel';

const UNIT_BADGES = { NIGHTLY: 'NOTTURNO', DAILY: 'GIORNALIERO', HOURLY: 'ORARIO' };

const useStayAction = (
  stay: HotelStay,
  call: (stay: HotelStay) => Promise<unknown>,
  done: string,
  failed: string,
) => useAction(() => call(stay), { refresh: boardKeys, done, failed });

export function StayCard({ stay, column, today }: { stay: HotelStay; column: BoardColumn; today: string }) {
  const name = stay.guestName;
  const offers = stayOffers(stay, column, today);
  const [isAsking, setAsking] = useState(false);
  const checkIn = useStayAction(
    stay,
    writes.checkIn,
    `Check-in effettuato per ${name}.`,
    'Errore durante il check-in.',
  );
  const checkOut = useStayAction(
    stay,
    writes.checkOut,
    `Check-out effettuato per ${name}.`,
    'Errore durante il check-out.',
  );
  const noShow = useStayAction(
    stay,
    writes.markNoShow,
    `Segnato: ${name} non si è presentato.`,
    'Errore durante la registrazione del mancato arrivo.',
  );

  return (
    <Card
      stay={stay}
      busy={checkIn.busy || checkOut.busy || noShow.busy}
      badge={offers.withoutCheckIn && 'senza check-in'}
    >
      <StayExemptions stay={stay} />
      {isAsking && offers.noShow ? (
        <Question
          yes={noShow.busy ? 'Registrazione...' : 'Sì, non si è presentato'}
          yesLabel={`Conferma il mancato arrivo di ${name}`}
          onYes={noShow.run}
          onNo={() => setAsking(false)}
        >
          Segnare che <strong>{name}</strong> non si è presentato? All'ospite non viene mandata alcuna email e
          non parte alcun rimborso automatico: un eventuale incasso online resta dov'è.
        </Question>
      ) : (
        <div className="cluster">
          {offers.checkIn && (
            <button type="button" className="button button--main" onClick={() => void checkIn.run()}>
              {checkIn.busy ? 'Check-in...' : 'Check-in'}
            </button>
          )}
          {offers.checkOut && (
            <button
              type="button"
              className={`button button--${column === 'departures' ? 'main' : 'line'}`}
              onClick={() => void checkOut.run()}
            >
              {checkOut.busy ? 'Check-out...' : 'Check-out'}
            </button>
          )}
          {offers.noShow && (
            <button
              type="button"
              className="button button--plain button--danger"
              aria-label={`Segna che ${name} non si è presentato`}
              onClick={() => setAsking(true)}
            >
              Non si è presentato
            </button>
          )}
        </div>
      )}
    </Card>
  );
}

export function PendingStayCard({ stay }: { stay: HotelStay }) {
  const name = stay.guestName;
  const booking = `la prenotazione di ${name}, camera ${stay.roomNumber}`;
  const [isAsking, setAsking] = useState(false);
  const confirm = useStayAction(
    stay,
    writes.confirmBooking,
    `Prenotazione di ${name} confermata. All'ospite parte l'email di conferma.`,
    'Errore durante la conferma della prenotazione.',
  );
  const cancel = useStayAction(
    stay,
    writes.cancelBooking,
    `Prenotazione di ${name} annullata.`,
    "Errore durante l'annullamento della prenotazione.",
  );

  return (
    <Card stay={stay} busy={confirm.busy || cancel.busy} withType>
      <MoneyLine stay={stay} />
      {stay.notes && <p className="soft">{stay.notes}</p>}
      {isAsking ? (
        <Question
          yes={cancel.busy ? 'Annullamento...' : 'Sì, annulla la prenotazione'}
          yesLabel={`Conferma l'annullamento della prenotazione di ${name}`}
          onYes={cancel.run}
          onNo={() => setAsking(false)}
        >
          Annullare la prenotazione di <strong>{name}</strong>? La camera torna libera, all'ospite arriva la
          disdetta e gli eventuali importi già incassati online vengono rimborsati al netto della caparra.
          L'operazione non si annulla.
        </Question>
      ) : (
        <div className="cluster">
          <button
            type="button"
            className="button button--main"
            aria-label={`Conferma ${booking}`}
            onClick={() => void confirm.run()}
          >
            {confirm.busy ? 'Conferma...' : 'Conferma prenotazione'}
          </button>
          <button
            type="button"
            className="button button--plain button--danger"
            aria-label={`Annulla ${booking}`}
            onClick={() => setAsking(true)}
          >
            Annulla prenotazione
          </button>
        </div>
      )}
    </Card>
  );
}

function Card({
  stay,
  busy,
  badge,
  withType,
  children,
}: PropsWithChildren<{ stay: HotelStay; busy: boolean; badge?: string | false; withType?: boolean }>) {
  const { guestName, guestPhone, guestEmail } = stay;
  return (
    <fieldset className="reception__card" aria-label={guestName} disabled={busy}>
      <div className="cluster">
        <h3>{guestName}</h3>
        <span className="state">{UNIT_BADGES[stay.billingUnit]}</span>
        {badge && <span className="state state--warning">{badge}</span>}
      </div>
      <p>
        {[`Camera ${stay.roomNumber}`, withType && stay.roomTypeName, partyText(stay)]
          .filter(Boolean)
          .join(' · ')}
      </p>
      {(guestPhone || guestEmail) && (
        <p className="cluster reception__contacts">
          {guestPhone && (
            <a href={telHref(guestPhone)} aria-label={`Chiama ${guestName} al ${guestPhone}`}>
              ☎ {guestPhone}
            </a>
          )}
          {guestEmail && (
            <a href={mailHref(guestEmail)} aria-label={`Scrivi a ${guestName} all'indirizzo ${guestEmail}`}>
              ✉ {guestEmail}
            </a>
          )}
        </p>
      )}
      <p className="soft">
        {formatDateTimeIt(stay.checkinAt)} → {formatDateTimeIt(stay.checkoutAt)}
      </p>
      {children}
    </fieldset>
  );
}

function MoneyLine({ stay }: { stay: HotelStay }) {
  const total = stay.totalAmountCents ?? 0;
  const tax = stay.tassaSoggiornoCents ?? 0;
  const taxPaid = stay.tassaSoggiornoIncassataOnlineCents ?? 0;
  const paid = stay.paidAmountCents ?? 0;
  return (
    <p>
      {total > 0 && (
        <>
          Totale camera <strong>{formatEuroCents(total)}</strong> ·{' '}
        </>
      )}
      Tassa di soggiorno <strong>{formatEuroCents(tax)}</strong>
      {taxPaid > 0 &&
        (taxPaid >= tax ? ' (già incassata online)' : ` (già incassati online ${formatEuroCents(taxPaid)})`)}
      {paid > 0 ? ` · incassato online ${formatEuroCents(paid)}` : ' · nessun incasso online'}
    </p>
  );
}

/** It takes the place of the card's buttons. The second half of a double click that opened it answers nothing. */
const Question = (props: {
  children: ReactNode;
  yes: string;
  yesLabel: string;
  onYes: () => unknown;
  onNo: () => void;
}) => (
  <>
    <p role="alert">{props.children}</p>
    <div className="cluster">
      <button type="button" className="button" onClick={props.onNo}>
        No, torna indietro
      </button>
      <button
        type="button"
        className="button button--danger"
        aria-label={props.yesLabel}
        onClick={({ detail }) => detail < 2 && props.onYes()}
      >
        {props.yes}
      </button>
    </div>
  </>
);
