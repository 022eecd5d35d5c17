/*
 * Lists the automatic email sequences, lets the venue switch them on and off, and says how many
 * contacts they can reach. The tab reads sequences and contacts as two separate queries and hands
 * the results to Sequence and Reach. A switch goes through switchTo, which reads the list again
 * before it asks the server to toggle; the refresh of that same list then updates the row. The
 * state shown at rest comes from the query, and local state covers only the time in between.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SwitchField } from '../../ui/fields/Field';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { crmContactsQuery, crmSequencesQuery, initSequences, toggleSequence } from './crmApi';
import { isContactable, sequenceTriggerText, type CrmContact, type CrmSequence } from './crmModel';

export function CrmSequencesTab() {
  const sequences = useQuery(crmSequencesQuery);
  const contacts = useQuery(crmContactsQuery);
  const preparing = useAction(initSequences, {
    failed: "Errore durante l'inizializzazione delle sequenze.",
    done: 'Sequenze predefinite inizializzate.',
    refresh: [crmSequencesQuery.queryKey],
  });
  // One element for two places: beside the heading once there are rows, and inside the notice for
  // an empty list.
  const prepare = (
    <button
      type="button"
      className="button button--line"
      disabled={preparing.busy}
      onClick={() => void preparing.run()}
    >
      {preparing.busy ? 'Inizializzazione…' : 'Inizializza sequenze predefinite'}
    </button>
  );

  return (
    <section className="form-section">
      <div className="tools">
        <h2>Sequenze automatiche</h2>
        {sequences.data && sequences.data.length > 0 && <span className="tools__end">{prepare}</span>}
      </div>
      <div className="notice">
        <p>
          ℹ Le sequenze inviano email automaticamente ai clienti con carta fedeltà che hanno dato il{' '}
          <b>consenso</b> alle promozioni («novità e offerte») e hanno un indirizzo email registrato. Gli
          altri vengono saltati.
        </p>
      </div>
      {contacts.data && <Reach contacts={contacts.data} />}
      <AsyncView
        query={sequences}
        failed="Impossibile caricare le sequenze."
        empty={
          <>
            <p className="blank__title">Nessuna sequenza configurata.</p>
            {prepare}
          </>
        }
      >
        {(rows) => (
          <ul className="records">
            {rows.map((sequence) => (
              <Sequence key={sequence.id} sequence={sequence} />
            ))}
          </ul>
        )}
      </AsyncView>
    </section>
  );
}

function Reach({ contacts }: { contacts: CrmContact[] }) {
  const count = contacts.filter(isContactable).length;
  // 0 reachable of 12 contacts gives a warning, but 0 of 0 doesn't, as there is nobody yet to ask
  // for consent.
  const reachesNobody = count === 0 && contacts.length > 0;
  return (
    <div className={reachesNobody ? 'notice notice--warning' : 'notice'}>
      <div className="stack">
        <p>
          <b>{count}</b> {count === 1 ? 'contatto' : 'contatti'} su {contacts.length}{' '}
          {count === 1 ? 'può' : 'possono'} ricevere queste email.
        </p>
        <p>
          Il consenso alle promozioni è una casella a parte, «novità e offerte», che il cliente spunta{' '}
          <b>dal proprio account</b> quando aderisce alla carta fedeltà o più tardi dalla sua carta:
          iscriversi alla carta non basta, e i clienti iscritti prima che la casella esistesse non l'hanno
          ancora data. Chi ha accumulato punti da un percorso anonimo — per esempio un ordine al tavolo senza
          accedere — non la vede finché non entra con un account: per questo può comparire in rubrica e
          restare fuori dagli invii. Chi si è <b>disiscritto</b> dal link in fondo alle email esce dagli invii
          per sua scelta, e non lo si può riportare dentro dal pannello.
        </p>
      </div>
    </div>
  );
}

function Sequence({ sequence }: { sequence: CrmSequence }) {
  const { id, name, templateName, enabled } = sequence;
  const client = useQueryClient();
  // Shown only while the action is busy. After that the listed state decides again, so a failed
  // switch needs no reset here.
  const [wanted, setWanted] = useState(enabled);

  /** The server can only toggle a sequence, so leave it alone if a colleague has already switched it. */
  async function switchTo(next: boolean): Promise<CrmSequence | undefined> {
    // Set before the first await, so the switch moves at once and not after the requests.
    setWanted(next);
    // The staleTime of 0 makes fetchQuery ask the server rather than take the cached rows. If this
    // read fails, the error leaves switchTo before anything is toggled.
    const rows = await client.fetchQuery({ ...crmSequencesQuery, retry: false });
    const now = rows.find((row) => row.id === id);
    // Example: this page shows the sequence off, but a colleague has turned it on. A click asks
    // for true, the fresh row already says true, and no toggle is sent, as it would turn the
    // sequence off again. If the row is gone, undefined equals neither value and the toggle is
    // still requested.
    return now?.enabled === next ? now : toggleSequence(id);
  }

  const toggling = useAction(switchTo, {
    failed: 'Impossibile aggiornare la sequenza.',
    refresh: [crmSequencesQuery.queryKey],
    // The target differs from one click to the next, so the check is built with the value of that
    // run. A missing row counts as not done.
    isDone: (_client, next) =>
      confirmedBy(crmSequencesQuery, (rows) => rows.find((row) => row.id === id)?.enabled === next)(client),
    // A false from the server is kept by the ?? operator, so the message tells the state it
    // returned. The requested value steps in only when there is none to read.
    onDone: (now, next) =>
      toast.success((now?.enabled ?? next) ? 'Sequenza attivata.' : 'Sequenza disattivata.'),
  });
  return (
    <li className="record">
      <SwitchField
        label={<span className="visually-hidden">{name}</span>}
        checked={toggling.busy ? wanted : enabled}
        disabled={toggling.busy}
        onChange={(next) => void toggling.run(next)}
      />
      <div className="record__main">
        <h3 className="record__title">{name}</h3>
        <p className="record__detail">{sequenceTriggerText(sequence)}</p>
        <p className="record__detail">Template: {templateName}</p>
      </div>
      <span className={enabled ? 'state state--success' : 'state'}>{enabled ? 'ATTIVA' : 'INATTIVA'}</span>
    </li>
  );
}
