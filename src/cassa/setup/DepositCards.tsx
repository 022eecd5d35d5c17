/*
 * Edits the deposits that guests pay in advance for tables, umbrellas and rooms. The receipt
 * status is read first and reduced to one flag, issuesReceipts, which decides in each card whether
 * the deposit fields can be edited. The values live in the deposits object passed in: the cards
 * show its forms and report edits through change, and nothing here saves them.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { DiscountField, TableDepositFields } from '../../reservations/settings/PrepayFields';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SwitchField } from '../../ui/fields/Field';
import { freshFiscalStatusQuery } from '../cassaApi';
import { CaparraFields } from '../deposits/CaparraFields';
import type { SetupDeposits } from './useSetupDeposits';

/**
 * Shared by the outer view and the views inside the cards, so the text stays the same when the
 * wait for the receipt status turns into the wait for a card's own settings.
 */
const LOADING = 'Caricamento configurazione…';

/**
 * The deposit is per umbrella and per day, so the example needs two factors: 2 umbrellas for 3
 * days are 6 times the amount.
 */
const UMBRELLAS = {
  amountLabel: 'Caparra per ombrellone al giorno (€)',
  onsiteLabel: 'Il cliente può saldare il resto in spiaggia',
  onsitePlace: 'in spiaggia',
  exampleFactors: [
    { count: 2, singular: 'ombrellone', plural: 'ombrelloni' },
    { count: 3, singular: 'giorno', plural: 'giorni' },
  ],
};

/**
 * One factor is enough, because the nights of a stay don't multiply a room's deposit. ModuleCard
 * takes its wording type from this object, so a field added here is required in UMBRELLAS too.
 */
const ROOMS = {
  amountLabel: 'Caparra per camera (€)',
  onsiteLabel: "L'ospite può saldare il resto in struttura",
  onsitePlace: 'in struttura',
  exampleFactors: [{ count: 2, singular: 'camera', plural: 'camere' }],
};

/** Shows a card for each kind of booking that the venue offers. Deposits need electronic receipts. */
export function DepositCards({ deposits: { tables, beach, hotel } }: { deposits: SetupDeposits }) {
  // The comparison with true makes a missing enabled value count as no receipts, which locks the
  // deposit fields instead of opening them by mistake.
  return (
    <AsyncView query={useQuery(freshFiscalStatusQuery)} what="lo stato dello scontrino" loading={LOADING}>
      {({ enabled }) => (
        <>
          <TablesCard tables={tables} issuesReceipts={enabled === true} />
          {beach && (
            <ModuleCard
              title="🏖️ Ombrelloni"
              wording={UMBRELLAS}
              deposit={beach}
              issuesReceipts={enabled === true}
            />
          )}
          {hotel && (
            <ModuleCard title="🏨 Camere" wording={ROOMS} deposit={hotel} issuesReceipts={enabled === true}>
              <p className="help">Una tantum per camera: non si moltiplica per le notti del soggiorno.</p>
            </ModuleCard>
          )}
        </>
      )}
    </AsyncView>
  );
}

function TablesCard({
  tables,
  issuesReceipts,
}: {
  tables: SetupDeposits['tables'];
  issuesReceipts: boolean;
}) {
  // The view takes its loading and error state from read but its data from form, so the fields
  // show edits that aren't saved yet. Without receipts the discount can still be edited, and just
  // the deposit fields are locked. With a deposit of €5 and no dishes chosen, a table for 4 pays
  // €20 in advance.
  const { read, form, change } = tables;
  return (
    <section className="card form-section small cassa-setup__deposit">
      <h3>🍽️ Tavoli</h3>
      <AsyncView query={{ ...read, data: form }} what="la caparra dei tavoli" loading={LOADING}>
        {(config) => (
          <>
            <SwitchField
              label="Consenti il pagamento anticipato delle prenotazioni"
              checked={config.prepayEnabled === true}
              onChange={(prepayEnabled) => change({ prepayEnabled })}
            />
            {config.prepayEnabled === true && (
              <>
                {!issuesReceipts && <CaparraNeedsReceiptWarning />}
                <DiscountField config={config} onChange={change} />
                <TableDepositFields config={config} onChange={change} editable={issuesReceipts} />
                <p className="help">
                  Se il cliente ha scelto i piatti paga il totale scontato; altrimenti, con una caparra
                  impostata, paga caparra × coperti. Il tavolo pagato è confermato automaticamente.
                </p>
              </>
            )}
          </>
        )}
      </AsyncView>
    </section>
  );
}

interface ModuleCardProps {
  title: string;
  wording: typeof ROOMS;
  /**
   * The beach and hotel entries can be absent. DepositCards checks for them before it renders a
   * card, so the card itself can rely on a value.
   */
  deposit: NonNullable<SetupDeposits['beach' | 'hotel']>;
  issuesReceipts: boolean;
  children?: ReactNode;
}

/**
 * Without receipts no deposit can be taken, so the on-site box is shown as ticked and locked,
 * whatever is stored. If allowOnsitePayment is false, the box is ticked while receipts are off and
 * unticked once they are on, because change isn't called and the stored choice stays as it was.
 */
function ModuleCard({ title, wording, deposit, issuesReceipts, children }: ModuleCardProps) {
  const { read, form, change } = deposit;
  return (
    <section className="card form-section small cassa-setup__deposit">
      <h3>{title}</h3>
      <AsyncView query={{ ...read, data: form }} what="la caparra" loading={LOADING}>
        {({ caparraCents, allowOnsitePayment }) => (
          <>
            {!issuesReceipts && <CaparraNeedsReceiptWarning />}
            <CaparraFields
              {...wording}
              caparraCents={caparraCents}
              onAmountChange={(cents) => change({ caparraCents: cents })}
              onsiteChecked={allowOnsitePayment || !issuesReceipts}
              onOnsiteChange={(isAllowed) => change({ allowOnsitePayment: isAllowed })}
              disabled={!issuesReceipts}
            >
              {children}
            </CaparraFields>
          </>
        )}
      </AsyncView>
    </section>
  );
}

/**
 * The text names step 3, which is the place of FiscalReceiptStep in the wizard. If the steps are
 * reordered, this number must change too.
 */
const CaparraNeedsReceiptWarning = () => (
  <div className="notice notice--warning">
    <p>
      ⚠ Per incassare una caparra serve anche lo <b>scontrino elettronico</b> (passo 3). Finché manca, il
      cliente prenota e salda sul posto.
    </p>
  </div>
);
