/*
 * Edits the deposit per room, the choice to pay the rest on site, and the no-show fee. Two reads
 * feed it: the payment settings fill the form, while the state of online collection decides
 * whether the deposit fields can be used and whether a warning is shown. They are displayed
 * independently, so a problem with one does not hide the other. All edits are saved together by
 * the one form.
 */
import { CaparraFields } from '../../cassa/deposits/CaparraFields';
import type { OnlineCollection } from '../../cassa/deposits/depositForm';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { SaveRow } from '../../venue/VenueForm';
import { TWO_ROOMS, useHotelPayments } from './useHotelPayments';

export function HotelPaymentsSection() {
  const { read, collection, change, errors, canSave, save, busy, error, isSaved } = useHotelPayments({
    failed: 'La configurazione dei pagamenti non è stata salvata.',
  });
  // An unknown state counts as locked: while the collection state is loading, or if it could not
  // be read, `data` is undefined and the deposit fields are disabled. The no-show fee is not
  // covered by this lock, as it is not charged online, and remains editable.
  const isLocked = !collection.data?.active;

  // The on-site box is shown ticked when online collection is known to be inactive, since paying
  // on site is then the only way left. This affects the display alone: `form.allowOnsitePayment`
  // keeps its value, so a stored false appears again as unticked once collection is active. The
  // comparison with `false` is strict, so that an unknown state shows the stored choice.
  return (
    <Form className="card form-section" aria-label="Pagamenti" onSubmit={save}>
      <h2>Pagamenti</h2>
      <AsyncView
        query={collection}
        what="lo stato degli incassi online"
        loading="Controllo gli incassi online…"
      >
        {(known) => !known.active && <CollectionWarning {...known} />}
      </AsyncView>
      <AsyncView query={read} what="la configurazione dei pagamenti">
        {(form) => (
          <div className="hotel-settings__payments">
            <div className="stack">
              <CaparraFields
                amountLabel="Caparra per camera (€)"
                caparraCents={form.caparraCents}
                onAmountChange={(caparraCents) => change({ caparraCents })}
                onsiteLabel="L'ospite può saldare il resto in struttura"
                onsiteChecked={form.allowOnsitePayment || collection.data?.active === false}
                onOnsiteChange={(allowOnsitePayment) => change({ allowOnsitePayment })}
                exampleFactors={TWO_ROOMS}
                onsitePlace="in struttura"
                disabled={isLocked}
              >
                <p className="help">
                  La caparra è <strong>per camera, una tantum</strong>: non si moltiplica per le notti del
                  soggiorno.
                </p>
              </CaparraFields>
            </div>
            <TextField
              label="Penale per no-show / cancellazione (€)"
              hint={
                <>
                  Importo per la mancata presenza o la cancellazione tardiva.{' '}
                  <strong>Non viene addebitato in automatico</strong>: lo trattieni tu. Lascia vuoto per non
                  applicare penale.
                </>
              }
              inputMode="decimal"
              autoComplete="off"
              placeholder="es. 30,00"
              error={errors.noShowFee}
              value={form.noShowFee}
              onChange={(noShowFee) => change({ noShowFee })}
            />
          </div>
        )}
      </AsyncView>
      <SaveRow
        label={busy ? 'Salvataggio…' : 'Salva pagamenti'}
        disabled={busy || !canSave}
        error={error}
        saved={isSaved && 'Configurazione pagamenti salvata.'}
      />
    </Form>
  );
}

/**
 * Lists what the restaurant's till still lacks before guests can pay online. If the feature is
 * still to come, the text says that there is nothing to set up yet and the link to the setup page
 * is left out, though the missing items are listed in both cases. With two entries in `missing`,
 * two "Manca …" lines appear.
 */
function CollectionWarning({ comingSoon, missing }: OnlineCollection) {
  return (
    <div className="notice notice--warning">
      <div>
        <p>
          <strong>Caparra e pagamento online non disponibili.</strong>{' '}
          {comingSoon
            ? 'La caparra e il pagamento online sono in arrivo: non c’è nulla da configurare adesso per averli. Quando apriranno serviranno, dalla Cassa del ristorante:'
            : 'Per incassare online devi prima configurare, dalla Cassa del ristorante:'}
        </p>
        <ul>
          {missing.map(({ key, label }) => (
            <li key={key}>Manca {label}.</li>
          ))}
        </ul>
        {!comingSoon && <Link to="/admin/cassa/setup">Vai alla configurazione Cassa →</Link>}
      </div>
    </div>
  );
}
