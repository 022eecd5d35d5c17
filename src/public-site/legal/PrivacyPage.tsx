import { PRIVACY_VERSION } from '../../core/page/legalVersions';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { LegalCookiePreferencesFooter } from '../../venue/privacy/LegalCookiePreferencesFooter';
import { getSitePageMeta } from '../seo/sitePagesMeta';
import { ContactButton, LegalPage, MailLink, Section } from './LegalPage';
import { CollectedData } from './privacyCollectedData';
import { Controller } from './privacyController';
import { Purposes, Recipients, Retention } from './privacyProcessing';
import { ClosingNotes, Rights, Safeguards } from './privacySafeguards';

const MAIL_SUBJECT = 'Privacy - Orvetta';

/**
 * Have this text reviewed before you publish it. It mentions error monitoring and usage statistics, which this app
 * doesn't send. It also says that guests only pay at the venue, although they can pay by card from the table, too.
 */
export default function PrivacyPage() {
  return (
    <LegalPage title="Informativa sulla Privacy" version={PRIVACY_VERSION} meta={getSitePageMeta('/privacy')}>
      <Controller />
      <CollectedData />
      <Purposes />
      <Recipients />
      <Retention />
      <Rights />
      <Safeguards />
      <ClosingNotes />
      <Section title="15. Contatti">
        <p>
          Per domande su questa informativa <MailLink subject={MAIL_SUBJECT}>scrivici</MailLink>, indicando
          nell'oggetto «{MAIL_SUBJECT}».
        </p>
        <ContactButton subject={MAIL_SUBJECT} />
      </Section>
      <Section title="16. Fonte dei dati geografici" id="fonte-dati-geografici">
        <FonteDatiIstat className="soft" />
      </Section>
      <LegalCookiePreferencesFooter />
    </LegalPage>
  );
}
