/*
 * Edits how guests ask for the bill at the table, together with tips, the cover charge, the
 * minimum for online payment and equal splitting. All fields show values from the settings form
 * and send back a change with one field. Nothing is saved here: in the wizard, that follows from
 * submitting the form around this step.
 */
import { CheckField } from '../../ui/fields/Field';
import { CentsField } from '../CentsField';
import { BillRequestChoice } from './SetupControls';
import type { CassaSettingsForm } from './useCassaSettingsForm';

/**
 * Tips are offered just while guests can request the bill. Hiding that field doesn't clear
 * tipsEnabled, so the earlier choice shows again if the mode is turned back on. The cover charge,
 * the minimum and the split stay visible in every mode, because they also apply without the bill
 * button.
 */
export function PaymentModeStep({ settings: { form, change } }: { settings: CassaSettingsForm }) {
  return (
    <section className="card form-section">
      <h2>Come il cliente chiede il conto?</h2>
      <p className="small soft">
        Questa impostazione riguarda il <b>pagamento fisico</b>: POS portato al tavolo o cassa. Il pagamento
        con carta online (Stripe) e lo scontrino fiscale (A-Cube) si configurano nei passi successivi.
      </p>
      <BillRequestChoice
        explained
        mode={form.tablePaymentMode}
        onChange={(tablePaymentMode) => change({ tablePaymentMode })}
      />
      {form.tablePaymentMode !== 'DISABLED' && (
        <>
          <div className="notice">
            <p>
              Il personale vede le richieste in tempo reale nella sezione <b>Cassa</b> dell'app. Stripe (carta
              online) e A-Cube (scontrino) si attivano separatamente nei prossimi passi.
            </p>
          </div>
          <div>
            <CheckField
              label="Consenti mancia digitale"
              hint="Il cliente può aggiungere una mancia facoltativa prima di richiedere il conto."
              checked={form.tipsEnabled}
              onChange={(tipsEnabled) => change({ tipsEnabled })}
            />
          </div>
        </>
      )}
      <div className="form-grid">
        <CopertoField cents={form.copertoCents} onChange={(copertoCents) => change({ copertoCents })} />
        <CentsField
          label="Pagamento online solo sopra (€)"
          hint="Sotto questo importo il pagamento online (carta) è nascosto e l'ordine si paga alla cassa: incassi al tuo POS ed emetti lo scontrino con la tua cassa. Lascia 0 per consentire sempre il pagamento online."
          cents={form.minOnlinePaymentCents}
          onChange={(minOnlinePaymentCents) => change({ minOnlinePaymentCents })}
        />
      </div>
      <div>
        <CheckField
          label="Abilita pagamento alla romana"
          hint="Divide il conto totale del tavolo in quote uguali tra i commensali."
          checked={form.romanaBillEnabled}
          onChange={(romanaBillEnabled) => change({ romanaBillEnabled })}
        />
      </div>
    </section>
  );
}

/**
 * Amounts are in cents although the label speaks of euros: €2 is 200, and 3 people add 600 to the
 * bill, once, even if they order again. Zero turns the charge off. The label and hint come after
 * the spread, so a caller can't replace them.
 */
export const CopertoField = (amount: { cents: number; onChange: (cents: number) => void }) => (
  <CentsField
    {...amount}
    label="Coperto per persona (€)"
    hint={
      <>
        Se &gt; 0, il menu QR chiede al cliente per quante persone sta ordinando e aggiunge il coperto al
        conto (coperto × persone), una volta per persona anche se ordina ancora. Lascia 0 per disattivarlo.
        <br />
        ⚠️ In alcune Regioni la voce «coperto» non si può addebitare: nel Lazio la L.R. 21/2006 vieta «pane e
        coperto» e ammette la voce «servizio». Verifica la regola della tua Regione, e ricorda che il coperto
        va indicato al cliente prima dell'ordinazione.
      </>
    }
  />
);
