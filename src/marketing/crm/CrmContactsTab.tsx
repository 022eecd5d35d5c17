/*
 * Shows the loyalty contacts in a table, where staff narrow them by segment or search and tick
 * those who should get an email. `useContactChoice` holds the segment, the search and the
 * selection; the table reports ticks to it, and the send bar below reads the same selection.
 * Contacts who may not be emailed stay visible, but their checkbox is disabled.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { SearchInput } from '../../ui/fields/SearchInput';
import { PagedList } from '../../ui/reading/PagedList';
import { CampaignSendBar } from './CampaignSendBar';
import { crmContactsQuery } from './crmApi';
import { CRM_SEGMENT_OPTIONS, isContactable, lastVisitText, type CrmContact } from './crmModel';
import { useContactChoice } from './useContactChoice';

export function CrmContactsTab() {
  const { isOwner } = useAuth();
  return (
    <AsyncView
      query={useQuery(crmContactsQuery)}
      loading="Caricamento contatti…"
      failed="Impossibile caricare i contatti."
      empty={
        <>
          <p className="blank__title">Non hai ancora contatti.</p>
          <p>
            I contatti arrivano dai clienti che si iscrivono alla <b>carta fedeltà</b> e lasciano la loro
            email. Attiva il programma fedeltà per iniziare a raccoglierli.
          </p>
          {/* Only the owner may open this page. */}
          {isOwner && (
            <p>
              <Link to="/admin/loyalty?tab=program">Apri la fidelity card →</Link>
            </p>
          )}
        </>
      }
    >
      {(contacts) => <Contacts contacts={contacts} />}
    </AsyncView>
  );
}

/**
 * Mounted only once the contacts have loaded, so the choice hook starts with the real list and not
 * with an empty one.
 */
function Contacts({ contacts }: { contacts: CrmContact[] }) {
  // The names used most are taken out here, and the remaining functions and the list key stay
  // together in `choice`.
  const { segment, shown, reachable, reachableShown, selection, choose, ...choice } = useContactChoice(
    contacts,
    true,
  );
  // `every` is true for an empty list, so the length is tested first; otherwise the header
  // checkbox would be ticked with nobody to select. With three reachable contacts shown and two
  // selected it is false, and a click then selects all three.
  const allChosen = reachableShown.length > 0 && reachableShown.every((id) => selection.has(id));

  // The header checkbox acts on `reachableShown`, not on the `rows` of the current page, which
  // hold up to 100 contacts. The key on `PagedList` remounts it when `shownKey` changes, so paging
  // starts again for a new list. The send bar gets `settle` as its `onAsk`, which links the
  // question about the number of recipients to the state of the selection.
  return (
    <>
      <ConsentBanner />
      <section className="form-section">
        <div className="cluster">
          <h2>Contatti</h2>
          <span className="soft">
            {contacts.length} fidelizzati · {reachable.length} contattabili
          </span>
        </div>
        <div className="tools">
          <div className="cluster" role="group" aria-label="Segmento">
            {CRM_SEGMENT_OPTIONS.map(({ id, label, hint }) => (
              <button
                key={id}
                type="button"
                className="chip"
                title={hint}
                aria-pressed={id === segment}
                onClick={() => choice.takeSegment(id)}
              >
                {label}
              </button>
            ))}
          </div>
          <SearchInput
            aria-label="Cerca un contatto"
            placeholder="Cerca per nome o email…"
            onSearch={choice.setSearch}
          />
        </div>
        <PagedList key={choice.shownKey} items={shown} size={100}>
          {(rows) => (
            <div className="data-table crm-contacts">
              <table>
                <thead>
                  <tr>
                    <th scope="col">
                      <input
                        type="checkbox"
                        aria-label="Seleziona tutti i visibili"
                        checked={allChosen}
                        disabled={reachableShown.length === 0}
                        onChange={() => choose(reachableShown, !allChosen)}
                      />
                    </th>
                    <th scope="col">Cliente</th>
                    <th scope="col" className="amount">
                      Punti
                    </th>
                    <th scope="col">Ultima visita</th>
                    <th scope="col">Consenso</th>
                  </tr>
                </thead>
                <tbody>
                  {rows.map((contact) => (
                    <Contact
                      key={contact.id}
                      {...contact}
                      isChosen={selection.has(contact.id)}
                      onChoose={(isIn) => choose([contact.id], isIn)}
                    />
                  ))}
                  {rows.length === 0 && (
                    <tr>
                      <td colSpan={5}>Nessun contatto in questo segmento.</td>
                    </tr>
                  )}
                </tbody>
              </table>
            </div>
          )}
        </PagedList>
      </section>
      <CampaignSendBar selection={selection} total={contacts.length} onAsk={choice.settle} />
    </>
  );
}

/**
 * Extends the contact, so the table can spread one into the row and add just the two props about
 * the selection.
 */
interface ContactProps extends CrmContact {
  isChosen: boolean;
  /**
   * Receives the wanted state, not a toggle, so repeating a call with the same value asks for the
   * same result.
   */
  onChoose: (isIn: boolean) => void;
}

/**
 * Holds no state: the tick comes from the parent's selection and goes back through `onChoose`. A
 * contact without a name shows a dash, and the checkbox is then labelled with the email so that
 * screen readers can tell the rows apart.
 */
function Contact({ isChosen, onChoose, ...contact }: ContactProps) {
  const { name, email, points, lastActivityAt } = contact;
  // One result decides the row's style, the checkbox and the colour of the consent label, so these
  // three cannot disagree.
  const canReceive = isContactable(contact);
  return (
    <tr className={canReceive ? undefined : 'crm-contacts__excluded'}>
      <td>
        <input
          type="checkbox"
          aria-label={`Seleziona ${name || email}`}
          checked={isChosen}
          disabled={!canReceive}
          onChange={({ target }) => onChoose(target.checked)}
        />
      </td>
      <td>
        {name || '—'}
        <span className="crm-contacts__email">{email}</span>
      </td>
      <td className="amount">{points}</td>
      <td>{lastVisitText(lastActivityAt)}</td>
      <td>
        <span className={canReceive ? 'state state--success' : 'state'}>{consentText(contact)}</span>
      </td>
    </tr>
  );
}

/**
 * Gives only the wording; whether the contact can be selected is decided by `isContactable`. A
 * change to that rule must be matched here, or the label would contradict the checkbox.
 */
function consentText({ unsubscribed, hasConsent }: CrmContact): string {
  // Tested first because unsubscribing outweighs consent: a contact with both flags set reads
  // "disiscritto", not "✓ consenso".
  if (unsubscribed) return 'disiscritto';
  return hasConsent ? '✓ consenso' : 'escluso';
}

/**
 * The summary stays visible while the details are closed, so it has to carry the main rule by
 * itself. The longer text explains the labels "escluso" and "disiscritto" of the table, and must
 * change together with `consentText`.
 */
const ConsentBanner = () => (
  <details className="notice crm-consent">
    <summary>
      Puoi inviare email solo ai clienti che hanno dato il <b>consenso</b> alle promozioni: la casella «novità
      e offerte», separata dall'iscrizione alla carta fedeltà — vale sia per le campagne sia per le{' '}
      <b>sequenze automatiche</b>. Gli altri sono mostrati ma esclusi dall'invio.
    </summary>
    <p>
      La casella la spunta il cliente <b>dal proprio account</b>, quando aderisce alla carta o più tardi dalla
      sua carta: chi è iscritto senza averla spuntata — compresi i clienti iscritti prima che esistesse —
      resta «escluso» finché non la spunta, e chi ha accumulato punti da un percorso anonimo (per esempio un
      ordine al tavolo senza accedere) non la vede finché non entra con un account. Chi risulta{' '}
      <b>disiscritto</b> ha invece chiesto lui di non ricevere più queste email: quella scelta non si può
      annullare dal pannello.
    </p>
  </details>
);
