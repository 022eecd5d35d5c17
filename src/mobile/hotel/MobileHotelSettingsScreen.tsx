/*
 * Shows whether guests can book rooms online, and lets staff edit the deposit, payment on site and
 * the no-show fee. The two sections read their data separately, so a failure in one leaves the
 * other in place. In the payments form, the state of online collection decides which fields are
 * locked, while `useHotelPayments` holds the edits, the checks and the saving.
 */
import { useAuth } from '../../core/session/staffSession';
import { CentsField } from '../../cassa/CentsField';
import { caparraPolicyText, caparraPreview } from '../../cassa/deposits/caparraPreview';
import type { OnlineCollection } from '../../cassa/deposits/depositForm';
import {
  bookingEngineCase,
  hotelBookingEngineLabel,
  hotelBookingEngineState,
} from '../../hotel/settings/hotelSettingsModel';
import { TWO_ROOMS, useHotelPayments } from '../../hotel/settings/useHotelPayments';
import { Link } from '../../ui/Link';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { SuccessLine } from '../../venue/VenueForm';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { withHaptics } from '../outcomes';
import { NoAccess } from './NoAccess';
import '../../styles/mobile/mobile-hotel.css';

/**
 * The keys are the cases that `bookingEngineCase` can return, so a new case there needs a text
 * here.
 */
const ENGINE_TEXTS = {
  attivo: 'Attivo: gli ospiti prenotano le camere dal mini-sito.',
  modulo: 'Il modulo hotel è spento su questo locale.',
  categoria:
    "«Hotel» non è fra le attività dichiarate nel Profilo: finché non c'è, la prenotazione camere resta chiusa al pubblico.",
  sconosciuto: 'Adesso non riesco a leggere lo stato della prenotazione camere: riprova più tardi.',
};

export default function MobileHotelSettingsScreen() {
  const { hasPermission } = useAuth();
  // Either permission is enough to open the screen.
  return hasPermission('HOTEL_ROOMS') || hasPermission('HOTEL_BOOKING') ? (
    <Settings />
  ) : (
    <NoAccess title="Impostazioni hotel">
      Il tuo ruolo non ha accesso a «Impostazioni hotel». Chiedi al titolare di aggiungere il permesso giusto
      dal pannello Team.
    </NoAccess>
  );
}

function Settings() {
  const venue = useRestaurantMe();
  // After a failed refresh the query can still hold older data. Passing undefined on error makes
  // the state count as unknown, so an old answer isn't shown as the current one.
  const engine = hotelBookingEngineState(venue.isError ? undefined : venue.data);
  useMobileHeader({ title: 'Impostazioni hotel', subtitle: hotelBookingEngineLabel(engine) });
  return (
    <>
      <section className="card form-section">
        <h2>Booking engine pubblico</h2>
        {venue.isPending ? <Skeleton /> : <p className="small">{ENGINE_TEXTS[bookingEngineCase(engine)]}</p>}
      </section>
      <Payments />
    </>
  );
}

function Payments() {
  const { read, collection, deposit, change, errors, canSave, save, busy, error, isSaved } = useHotelPayments(
    {
      failed: 'Non è stato possibile salvare i pagamenti.',
      describe: mobileErrorMessage,
    },
  );
  // Locked also while the state is loading or couldn't be read, because `data` is then undefined.
  // The lock covers the deposit and the choice to pay on site. The no-show fee stays editable, and
  // the save button depends on `canSave` and `busy`, not on the lock.
  const isLocked = !collection.data?.active;

  return (
    <Form className="card form-section" onSubmit={() => withHaptics(save())}>
      <h2>Pagamenti</h2>
      <AsyncView query={collection} what="lo stato degli incassi online">
        {(known) => !known.active && <CollectionWarning {...known} />}
      </AsyncView>
      <AsyncView query={read} what="la configurazione dei pagamenti">
        {(form) => {
          // `deposit` can be missing, and the form's own value is then used. When it is there it
          // wins: with true in `deposit` and false in `form`, the chip says «sì» and a tap sends
          // false. The toggle must negate this shown value, or a tap could appear to do nothing.
          const allowsOnsite = (deposit ?? form).allowOnsitePayment;
          // The deposit field is bound to `form`, but the texts below it are worked out from
          // `deposit` and disappear when that is missing. The example for two rooms needs an
          // amount above 0, while the policy title is shown at 0 too.
          return (
            <>
              <CentsField
                label="Caparra per camera (€)"
                hint="Una tantum per camera: non si moltiplica per le notti."
                disabled={isLocked}
                cents={form.caparraCents}
                onChange={(caparraCents) => change({ caparraCents })}
              />
              <div>
                <button
                  type="button"
                  className="chip m-hotel__choice"
                  aria-pressed={allowsOnsite}
                  disabled={isLocked}
                  onClick={() => change({ allowOnsitePayment: !allowsOnsite })}
                >
                  Si può saldare in struttura — {allowsOnsite ? 'sì' : 'no'}
                </button>
              </div>
              {deposit && (
                <div className="small">
                  {deposit.caparraCents > 0 && (
                    <p className="soft">Esempio: {caparraPreview(deposit.caparraCents, TWO_ROOMS).text}</p>
                  )}
                  <p>{caparraPolicyText(deposit.caparraCents, allowsOnsite, 'in struttura').title}</p>
                </div>
              )}
              <TextField
                label="Penale no-show / cancellazione (€)"
                hint="Non viene addebitata in automatico: la trattieni tu."
                inputMode="decimal"
                placeholder="es. 30,00"
                error={errors.noShowFee}
                value={form.noShowFee}
                onChange={(noShowFee) => change({ noShowFee })}
              />
            </>
          );
        }}
      </AsyncView>
      <FailureLine>{error}</FailureLine>
      <MobileButton type="submit" block disabled={busy || !canSave}>
        {busy ? 'Salvataggio…' : 'Salva pagamenti'}
      </MobileButton>
      <SuccessLine>{isSaved && 'Configurazione pagamenti salvata.'}</SuccessLine>
    </Form>
  );
}

/**
 * Lists what is still missing before deposits can be collected online. With `comingSoon` the link
 * to the Cassa setup is left out and the opening words change, since the missing items are then
 * not presented as things to set up there.
 */
function CollectionWarning({ comingSoon, missing }: OnlineCollection) {
  return (
    <div className="notice notice--warning">
      <p>
        <strong>Pagamento online non disponibile.</strong>{' '}
        {comingSoon ? 'Perché la caparra torni esigibile manca:' : 'Servono, dalla Cassa:'}
      </p>
      <ul>
        {missing.map(({ key, label }) => (
          <li key={key}>Manca {label}.</li>
        ))}
      </ul>
      {!comingSoon && <Link to="/admin/cassa/setup">Vai alla configurazione Cassa →</Link>}
    </div>
  );
}
