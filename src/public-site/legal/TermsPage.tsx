/*
 * Assembles the terms of service from sections defined in two other modules and adds the contact
 * section itself. The components appear in reading order, and the last heading has its number
 * written in, so adding or removing a section before it means renumbering by hand.
 */
import { TERMS_VERSION } from '../../core/page/legalVersions';
import { LegalCookiePreferencesFooter } from '../../venue/privacy/LegalCookiePreferencesFooter';
import { getSitePageMeta } from '../seo/sitePagesMeta';
import { ContactButton, LegalPage, MailLink, Section } from './LegalPage';
import { BillRequests, PublishedInformation, TheService } from './termsOfService';
import { ChangesAndEnding, ContentRules, Liability, PublicSearch } from './termsOfUse';

const DESCRIPTION =
  'I termini per usare Orvetta: menu digitale, ordini al tavolo, prenotazioni, programma fedeltà, funzioni AI e gestione del ristorante.';
/**
 * The spread must come first: the two descriptions then replace those of the shared metadata,
 * while its other fields stay as they are.
 */
const META = { ...getSitePageMeta('/terms'), description: DESCRIPTION, ogDescription: DESCRIPTION };
const MAIL_SUBJECT = 'Termini di Servizio - Orvetta';

export default function TermsPage() {
  return (
    <LegalPage title="Termini e Condizioni di Servizio" version={TERMS_VERSION} meta={META}>
      <TheService />
      <BillRequests />
      <PublishedInformation />
      <ContentRules />
      <Liability />
      <ChangesAndEnding />
      <PublicSearch />
      <Section title="17. Contatti">
        <p>
          Per domande su questi termini di servizio, <MailLink subject={MAIL_SUBJECT}>contattaci</MailLink>.
        </p>
        <ContactButton subject={MAIL_SUBJECT} />
      </Section>
      <LegalCookiePreferencesFooter />
    </LegalPage>
  );
}
