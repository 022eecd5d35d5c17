/*
 * Takes the customer's declaration of being of age through two chained actions: the first saves
 * it, the second reloads the customer. Nothing navigates here. AdultDeclarationGate shows this
 * screen while the loaded customer has adultDeclared set to false, so the reload is what makes the
 * wanted page appear.
 */
import { useState } from 'react';
import { declareAdult } from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { Link } from '../../ui/Link';
import { CheckField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { EntryForm, PortalEntryCard } from '../entry/PortalEntryCard';

/** Asked only once, in place of the page that the customer wanted to open. */
export default function DichiarazioneMaggioreEta() {
  const { refreshCustomer, logout } = useCustomer();
  const [ticked, setTicked] = useState(false);
  const { errors, check } = useFieldErrors({
    ticked: !ticked && 'Per continuare devi dichiarare di avere almeno 18 anni.',
  });
  // Kept apart from saving, so that a failure here can say that the declaration is already stored.
  const opening = useAction(refreshCustomer, {
    failed: 'La dichiarazione è salvata, ma non riusciamo ad aprire la pagina. Riprova o ricarica.',
    describe: alwaysFallback,
    inPlace: true,
  });
  const declaring = useAction(declareAdult, {
    failed: 'Non siamo riusciti a salvare la dichiarazione. Riprova.',
    inPlace: true,
    // The reload has to follow the saving. Started earlier, it could bring back a customer who
    // still counts as undeclared.
    onDone: () => void opening.run(),
  });

  // The form follows one action at a time: declaring while it runs or has failed, opening
  // otherwise. Submitting again after a failed reload repeats both steps.
  return (
    <main className="bk-entry-alone">
      <PortalEntryCard
        icon="shield"
        title="Prima di continuare"
        subtitle="Per usare il tuo account Orvetta devi dichiarare di avere almeno 18 anni. Te lo chiediamo una volta sola."
      >
        <EntryForm
          submit="Continua"
          busyText="Salvataggio in corso…"
          action={declaring.busy || declaring.error ? declaring : opening}
          onSubmit={() => check() && declaring.run()}
        >
          <CheckField
            label="Dichiaro di avere almeno 18 anni"
            checked={ticked}
            onChange={setTicked}
            error={errors.ticked}
          />
        </EntryForm>
        <p className="small soft">
          Non vuoi dichiararlo? Da <Link to="/cliente/account">Il mio account</Link> puoi scaricare i tuoi
          dati o chiedere la cancellazione.
        </p>
        <button type="button" className="button button--line" onClick={logout}>
          Esci
        </button>
      </PortalEntryCard>
    </main>
  );
}
