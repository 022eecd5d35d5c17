/*
 * Presents the rules under which venues earn a discount by reaching usage goals, as seven numbered
 * sections in the shared legal layout. The page takes no props, keeps no state and calculates
 * nothing. Thresholds, amounts and seasonal caps are not written here: the text refers to the
 * ranking section of the panel and declares what is published there binding. The layout receives
 * the version from the constant below and the metadata looked up by the page's path.
 */
import { Link } from '../../ui/Link';
import { LegalCookiePreferencesFooter } from '../../venue/privacy/LegalCookiePreferencesFooter';
import { getSitePageMeta } from '../seo/sitePagesMeta';
import { Bullets, LegalPage, MailLink, Section } from './LegalPage';

/**
 * Nothing derives this from the text, so it stays the same when a section is edited and has to be
 * changed by hand. It is exported so that other modules can refer to the same value.
 */
export const REGOLAMENTO_CLASSIFICA_VERSION = '2026-08-27';

/** The rules of the venues' ranking. They are part of the terms of service. */
export default function RegolamentoClassificaPage() {
  // The wording makes promises that the programme's calculations have to match. Credit depends on
  // the threshold and not on rank: if the first and the fortieth venue both reach it, both receive
  // the amount. The discount must leave a minimum due on each payment. New goals or amounts apply
  // to the future, so balances already earned stay as they are, and a credit given by mistake is
  // corrected with a visible movement. Where a line ends before or after a tag, the explicit {' '}
  // keeps the space that JSX would drop.
  return (
    <LegalPage
      title="Regolamento della Classifica dei locali"
      version={REGOLAMENTO_CLASSIFICA_VERSION}
      meta={getSitePageMeta('/regolamento-classifica')}
    >
      <Section title="1. Che cos'è">
        <p>
          La Classifica è un programma di Orvetta che riconosce <strong>uno sconto</strong> ai locali che
          raggiungono determinati traguardi di utilizzo della piattaforma. Lo sconto è espresso in euro e si
          accumula nel portafoglio del locale, che si legge nella sezione Classifica del pannello.
        </p>
        <p>
          Questo regolamento è parte integrante dei <Link to="/terms">Termini e condizioni di servizio</Link>{' '}
          ed è la fonte contrattuale dello sconto, che non è un omaggio.
        </p>
        <p>
          Il programma ha effetto <strong>dalla data di avvio</strong> annunciata nella sezione Classifica.
          Fino ad allora nessun traguardo matura e nulla viene accreditato, anche se gli obiettivi si possono
          già leggere.
        </p>
      </Section>
      <Section title="2. Chi partecipa">
        <p>
          Partecipa ogni locale con un account attivo, <strong>senza iscriversi</strong>.
        </p>
      </Section>
      <Section title="3. Come si maturano i traguardi">
        <p>
          Gli obiettivi in vigore, ciascuno con la sua soglia, l'importo riconosciuto e il numero massimo di
          traguardi per stagione, sono pubblicati nella sezione Classifica.{' '}
          <strong>Fa fede ciò che è pubblicato lì</strong>, in ogni momento.
        </p>
        <p>
          Il traguardo spetta a <strong>ogni locale che raggiunge la soglia</strong>, quanti che siano gli
          altri e qualunque sia la sua posizione. La classifica dà solo visibilità e non assegna nulla.
        </p>
        <p>
          I traguardi sono verificati in automatico sui dati registrati dalla piattaforma. Il credito
          riconosciuto per errore, per un malfunzionamento o per un'attività non genuina può essere corretto,
          con un movimento nel portafoglio che ne dà conto.
        </p>
      </Section>
      <Section title="4. Come si usa lo sconto">
        <p>
          Lo sconto riduce gli importi che il locale deve a Orvetta.{' '}
          <strong>Non azzera mai un documento</strong>: su ogni pagamento resta dovuto un importo minimo,
          mostrato nel pannello quando si usa lo sconto. L'importo usato compare sul documento come sconto
          commerciale, con il nome del programma.
        </p>
      </Section>
      <Section title="5. Cosa la Classifica non è">
        <Bullets
          items={[
            'Il saldo non è denaro: non si converte, non si rimborsa e non si paga.',
            'Il saldo non si trasferisce ad altri locali né a nessun altro.',
            'Nulla dipende dal caso: nessuna estrazione, nessuna assegnazione casuale, nessun premio legato alla posizione.',
            "Non ricompensa un lavoro svolto per Orvetta: gli obiettivi misurano l'attività del locale con i propri clienti.",
          ]}
        />
      </Section>
      <Section title="6. Durata, modifiche e cessazione">
        <p>
          Il saldo <strong>non scade</strong> con il passare del tempo. Obiettivi, soglie, importi e tetti per
          stagione possono cambiare <strong>solo per il futuro</strong>: i traguardi già raggiunti e il saldo
          già accumulato non si toccano.
        </p>
        <p>
          Quando il rapporto finisce, per qualsiasi causa, il saldo residuo si estingue e non viene
          rimborsato.
        </p>
      </Section>
      <Section title="7. Contatti">
        <p>
          Per domande sul programma o su un traguardo,{' '}
          <MailLink subject="Classifica - Orvetta">scrivici</MailLink>: indica come oggetto «Classifica -
          Orvetta», così la richiesta arriva subito a chi se ne occupa.
        </p>
      </Section>
      <LegalCookiePreferencesFooter />
    </LegalPage>
  );
}
