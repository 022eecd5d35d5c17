/*
 * Renders the second half of the terms through four stateless components, whose typed numbers
 * require the order ContentRules, Liability, ChangesAndEnding, PublicSearch. Only
 * LEGAL_NOTICE_DAYS comes from outside, and only section 15 uses it; other periods, such as the 7
 * days for handling a report, are words in the text. Sections 7 and 8 both link to /segnala, so a
 * change of that route touches two links. Cross-references are plain text too: sections 15 and 16
 * send readers to section 17 for contacts, so the page needs a section with that number.
 */
import { LEGAL_NOTICE_DAYS } from '../../core/page/legalVersions';
import { Link } from '../../ui/Link';
import { Section } from './LegalPage';

/** Sections 7 to 16 of the terms: the rights and duties of both sides. */

export const ContentRules = () => (
  <>
    <Section title="7. Uso Accettabile">
      <p>Ti impegni a:</p>
      <ul>
        <li>Usare il Servizio solo per scopi leciti</li>
        <li>Non violare la proprietà intellettuale altrui</li>
        <li>Non pubblicare contenuti offensivi, illegali o inappropriati</li>
        <li>Non tentare di compromettere la sicurezza del sistema</li>
        <li>Non compiere attività fraudolente</li>
      </ul>
      <p>
        Un contenuto pubblicato tramite Orvetta che viola queste regole si può segnalare dalla pagina{' '}
        <Link to="/segnala">Segnala un contenuto</Link>, aperta a chiunque anche senza account.
      </p>
    </Section>
    <Section title="8. Contenuti dell'Utente, segnalazioni e moderazione">
      <p>
        I contenuti che carichi restano tuoi. Ci concedi una licenza limitata a quanto serve per fornire il
        Servizio e rispondi di averne i diritti.
      </p>
      <p>
        <strong>Moderazione.</strong> Ciò che i locali pubblicano (menu, pagine del sito, eventi, foto) va
        online subito, senza controllo preventivo. Dopo una segnalazione interveniamo{' '}
        <strong>entro 7 giorni</strong>: rimuoviamo il contenuto, oppure chiudiamo la segnalazione spiegando
        che non c'è più o che non è pubblicato tramite Orvetta. Nessun sistema automatico decide una
        rimozione: decide una persona.
      </p>
      <p>
        <strong>Segnalazioni.</strong> Si inviano dalla pagina <Link to="/segnala">Segnala un contenuto</Link>
        , aperta a chiunque anche senza account. Chi segnala riceve un codice con cui seguire lo stato della
        segnalazione e, quando è chiusa, leggerne la motivazione.
      </p>
      <p>
        Se rimuoviamo un tuo contenuto o limitiamo il tuo uso del Servizio, ti scriviamo i fatti, la regola
        applicata, se ha deciso una persona o una regola automatica e come contestare. Puoi rispondere a quel
        messaggio.
      </p>
    </Section>
    <Section title="9. Dominio personalizzato">
      <p>
        Un dominio registrato per conto del locale è <strong>intestato al locale</strong>: Orvetta si limita a
        registrarlo e configurarlo. Quando il rapporto finisce, per qualsiasi motivo, il dominio resta del
        locale e su richiesta consegniamo il codice di autorizzazione per trasferirlo a un altro registrar.
      </p>
    </Section>
    <Section title="10. Proprietà Intellettuale">
      <p>
        La piattaforma, il suo logo, il design e le funzionalità sono protetti dalle leggi sul diritto
        d'autore e sulla proprietà intellettuale. Il software non può essere copiato, modificato o distribuito
        senza autorizzazione.
      </p>
    </Section>
  </>
);

/**
 * Each exclusion that rests on a duty stated elsewhere names its section: 5 for AI content, 6 for
 * allergens, 4.1 for fiscal documents and direct payments, 4.2 for VAT rates and charges. These
 * are typed numbers, not links, so nothing signals a stale one when the earlier sections are
 * reordered. If section 4 were split and VAT moved to 5, for example, the items citing 4.2, 5 and
 * 6 would all need new numbers. When a duty of the venue is added to the earlier terms, check
 * whether this list should mention it.
 */
export const Liability = () => (
  <Section title="11. Limitazione di Responsabilità">
    <p>Il Servizio è fornito senza alcuna garanzia. Orvetta non risponde di:</p>
    <ul>
      <li>Perdita di dati o interruzioni del Servizio</li>
      <li>Danni indiretti o consequenziali</li>
      <li>Problemi tecnici o errori del software</li>
      <li>Contenuti generati dagli utenti</li>
      <li>Errori nei contenuti AI che il ristoratore pubblica (sezione 5)</li>
      <li>Informazioni su allergeni e prodotti inserite o non aggiornate dal ristoratore (sezione 6)</li>
      <li>
        Documenti fiscali che il ristoratore non emette, o emette in modo errato, ai clienti (sezione 4.1)
      </li>
      <li>Aliquote IVA e voci addebitate configurate dal ristoratore (sezione 4.2)</li>
      <li>Pagamenti che i clienti fanno direttamente al ristorante (sezione 4.1)</li>
    </ul>
  </Section>
);

/**
 * Notice periods come from two sources here. Sections 12 and 13 spell out thirty days, while
 * section 15 prints LEGAL_NOTICE_DAYS: set that constant to 20 and section 15 reads "almeno 20
 * giorni prima", with the other two still saying thirty. Section 15 also describes the panel's
 * acceptance gate: a venue that accepted an earlier version works on until the date the new one
 * applies, but someone who never accepted, or withdrew, is stopped at first access and can only
 * leave. Keep the id on section 15 stable, since links may rely on it.
 */
export const ChangesAndEnding = () => (
  <>
    <Section title="12. Modifiche al Servizio">
      <p>
        Il Servizio può cambiare nel tempo. Una modifica che toglie o riduce in modo significativo qualcosa
        che è in uso viene annunciata <strong>almeno trenta giorni prima</strong>, salvo che serva a
        rispettare un obbligo di legge o a fermare un danno in corso.
      </p>
    </Section>
    <Section title="13. Sospensione e cessazione del servizio">
      <p>
        Per cessare il Servizio verso un utente diamo un{' '}
        <strong>preavviso scritto e motivato di trenta giorni</strong>, durante i quali il Servizio resta
        attivo e i dati si possono portare via. Interveniamo subito, senza preavviso, solo in tre casi:
      </p>
      <ul>
        <li>È in corso un danno ad altri utenti, a terzi o al sistema</li>
        <li>Lo impongono l'ordine di un'autorità, un provvedimento o una legge</li>
        <li>Sono state rese dichiarazioni false su identità, ragione sociale o partita IVA</li>
      </ul>
      <p>
        Ogni limitazione, sospensione o cessazione è accompagnata per iscritto dai fatti e dal motivo. Puoi
        cancellare l'account in qualsiasi momento. I contenuti caricati restano tuoi e un dominio
        personalizzato resta intestato a te (sezione 9).
      </p>
    </Section>
    <Section title="14. Legge Applicabile">
      <p>
        Questi termini sono regolati dalla legge italiana. Per ogni controversia sono competenti in via
        esclusiva i tribunali italiani.
      </p>
    </Section>
    <Section title="15. Modifiche ai Termini" id="modifiche-ai-termini">
      <p>
        Possiamo aggiornare questi termini e l’informativa sulla privacy. In tal caso cambia la data in cima
        alla pagina e ti chiediamo di leggere e accettare espressamente la nuova versione:{' '}
        <strong>continuare a usare il Servizio non vale come accettazione</strong>.
      </p>
      <p>
        Avvisiamo i locali per email <strong>almeno {LEGAL_NOTICE_DAYS} giorni prima</strong> che la nuova
        versione si applichi, indicando da quale data. Fino ad allora il pannello funziona come prima, alle
        condizioni già accettate, anche per il personale, e mostra un avviso dal quale leggere e accettare la
        nuova versione in ogni momento. Da quella data, al primo accesso, per continuare a usare il pannello
        occorre accettarla.
      </p>
      <p>
        Il locale che non intende accettare può recedere prima di quella data, scrivendo ai contatti della
        sezione 17 o chiedendo la cancellazione dell'account dalla pagina Profilo del pannello.
      </p>
      <p>
        A chi entra nel pannello senza aver mai accettato una versione (o dopo aver revocato il consenso),
        oppure come consulente, l'accettazione è chiesta al primo accesso. Fino ad allora il pannello non si
        può usare; resta sempre possibile uscire.
      </p>
    </Section>
  </>
);

/**
 * The ordering described must match the queries of all three public searches, and the text
 * promises that a new rule appears here before it is applied, so edit this section first. With
 * "Vicino a me" on, two venues both 300 metres away are sorted by name, and if the names match
 * too, by internal identifier. Without it, name comes first and the identifier settles ties. That
 * last key matters for paging: two venues with equal names could otherwise swap places between
 * requests, so that one shows up on two pages and the other on none. Section 16.2 cites 4.1 and 17
 * by number.
 */
export const PublicSearch = () => (
  <Section title="16. Ricerca pubblica: criterio di ordinamento e controparte contrattuale">
    <h3>16.1 Come sono ordinati i risultati di ricerca</h3>
    <p>
      Le tre ricerche pubbliche (ristoranti, hotel e stabilimenti balneari) ordinano i risultati con una sola
      regola:
    </p>
    <ul>
      <li>
        Con «Vicino a me» attivo, <strong>per distanza</strong> dal punto scelto, dal più vicino; a parità,
        per nome e poi per un identificativo tecnico interno
      </li>
      <li>
        Altrimenti <strong>in ordine alfabetico</strong> per nome; a parità, per l'identificativo interno, che
        tiene stabile l'ordine così che pagine consecutive non ripetano né saltino un locale
      </li>
    </ul>
    <p>
      <strong>Nessun altro fattore conta</strong>: né pagamenti, né la classifica dei locali, né altri criteri
      commerciali. Se la regola dovesse cambiare, lo scriveremo qui prima di applicarla.
    </p>
    <h3>16.2 Con chi contratti quando prenoti o ordini dalla ricerca pubblica</h3>
    <p>
      La prenotazione di un tavolo, di una camera o di un ombrellone, o un ordine, presso un locale trovato
      nella ricerca pubblica è <strong>un contratto con il locale, non con Orvetta</strong>. Orvetta è un
      intermediario tecnologico: fornisce la ricerca, la scheda del locale, il modulo di prenotazione o
      d'ordine e, dove previsto, l'elaborazione del pagamento.
    </p>
    <p>
      Un pagamento online va su un conto intestato al locale, che emette il documento fiscale (sezione 4.1).
      Se qualcosa va storto il primo interlocutore è il locale; restano a disposizione i contatti della
      sezione 17.
    </p>
  </Section>
);
