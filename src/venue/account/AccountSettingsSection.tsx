/*
 * Puts the marketing consent, the history of consents and the deletion of the account in one card.
 * The history has its own open state and query, so opening it doesn't render the other blocks
 * again. The deletion block is the only one inside `OwnAccountOnly`, so the consents don't depend
 * on that condition.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateTimeIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CONSENT_TYPE_LABELS } from './accountModel';
import { DangerZone } from './DangerZone';
import { OwnAccountOnly } from './OwnAccountOnly';
import { consentHistoryQuery } from './gdprApi';
import { MarketingConsentSwitch } from './MarketingConsentSwitch';
import '../../styles/venue/account.css';

/** Lets members manage their own consents and delete their account. */
export function AccountSettingsSection() {
  return (
    <section className="card account-settings">
      <h2>Impostazioni account</h2>
      <MarketingConsentSwitch hint="Acconsento a ricevere offerte, aggiornamenti e comunicazioni promozionali via email. Puoi revocare il consenso in qualsiasi momento." />
      <ConsentHistory />
      <OwnAccountOnly>
        <DangerZone />
      </OwnAccountOnly>
    </section>
  );
}

/**
 * A button that opens and closes the list of past consents. A consent type without an entry in
 * `CONSENT_TYPE_LABELS` is shown by its raw name, so a new type still appears in the list.
 */
function ConsentHistory() {
  const [open, setOpen] = useState(false);
  // Nothing is requested until the list is first opened. Closing it disables the query but keeps
  // the records in the query cache for a while, so they can reappear at once.
  const history = useQuery({ ...consentHistoryQuery, enabled: open });
  return (
    <div className="account-block">
      <button
        type="button"
        className="button button--line"
        aria-expanded={open}
        onClick={() => setOpen(!open)}
      >
        {open ? 'Nascondi storico consensi' : 'Mostra storico consensi'}
      </button>
      {open && (
        <AsyncView
          query={history}
          what="lo storico dei consensi"
          loading="Caricamento..."
          failed="Non è stato possibile leggere lo storico dei consensi."
          empty="Nessun consenso registrato."
        >
          {(records) => (
            <ul className="account-history">
              {records.map(({ id, consentType, consentGiven, createdAt }) => (
                <li key={id}>
                  <strong>{CONSENT_TYPE_LABELS[consentType] ?? consentType}</strong> —{' '}
                  {consentGiven ? 'dato' : 'revocato'} il {formatDateTimeIt(createdAt)}
                </li>
              ))}
            </ul>
          )}
        </AsyncView>
      )}
    </div>
  );
}
