/*
 * Describes, in Italian, how a restaurant customer will ask for an electronic invoice while
 * paying, and exports the object that landingPage returns. A notice placed ahead of the sections
 * says that issuing is not active yet, which sets how the later descriptions should be read. After
 * it come the benefits, three steps from bill to transmitted invoice, the limits and the
 * questions. The module only holds copy and passes it on in one call at load time, with the
 * imported QUESTIONS value as the sole entry of the structured data graph.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

export default landingPage({
  path: '/fatturazione-elettronica-ristorante',
  describes: ['src/cassa/fiscal'],
  hero: {
    eyebrow: 'Fatturazione elettronica',
    title: 'Fattura elettronica al ristorante, chiesta al banco e trasmessa da lì',
    lead: "Chi mangia per lavoro chiede la fattura mentre paga. Partita IVA e codice destinatario si raccolgono in cassa, e il documento parte dal gestionale per il Sistema di Interscambio, legato all'incasso da cui nasce. Funzionerà così: l'emissione dal pannello è in arrivo e oggi non è attiva.",
    ctaLabel: 'Guarda il resto della piattaforma',
    trustline: 'Documento commerciale e fattura non si sovrappongono mai',
  },
  brief:
    "Fattura e documento commerciale sono alternativi: per ogni incasso se ne emette uno solo, scelto quando si paga. Per la fattura servono partita IVA, ragione sociale e codice destinatario o PEC. Il Sistema di Interscambio può scartarla per un errore formale. L'emissione dal pannello di Orvetta è in arrivo.",
  notice: {
    title: "Prima di leggere: l'emissione non è ancora attiva",
    text: [
      "L'incasso online e il documento fiscale che lo segue sono **in arrivo**: oggi non si possono accendere e non c'è una data. Chi già emette le sue fatture continua a farlo come prima.",
    ],
  },
  sections: [
    {
      id: 'fatt-cosa',
      title: 'Cosa cambia rispetto al blocchetto e al portale',
      cards: [
        {
          emoji: '🧑\u200D💼',
          title: 'La fattura per chi la chiede, mentre paga',
          desc: 'I dati si prendono al banco, con il cliente davanti. Niente biglietti da visita da ricopiare la sera.',
        },
        {
          emoji: '📨',
          title: 'Parte dal gestionale',
          desc: 'Il documento andrà al Sistema di Interscambio da qui, senza un file da caricare a mano su un portale.',
        },
        {
          emoji: '🔗',
          title: 'Legata al suo incasso',
          desc: 'Da ogni fattura si risale al conto da cui nasce, e dal conto alla fattura.',
        },
        {
          emoji: '🔁',
          title: 'Uno scarto non resta sepolto',
          desc: "Se il Sistema di Interscambio la rifiuta, l'invio riprova da solo. Se non basta, il documento compare fra quelli da sistemare, con il motivo accanto.",
        },
        {
          emoji: '📥',
          title: 'La copia di cortesia',
          desc: 'Chi ha chiesto la fattura riceve per email un PDF che si legge.',
        },
        {
          emoji: '🏨',
          title: 'Anche per soggiorni e spiaggia',
          desc: "Vale allo stesso modo per una camera d'hotel e per il noleggio di un ombrellone.",
        },
      ],
    },
    {
      id: 'fatt-passi',
      title: 'Dal conto alla fattura trasmessa',
      sub: 'Tutto al banco, mentre il cliente è ancora lì.',
      steps: [
        {
          n: '01',
          title: 'Il cliente la chiede con il conto',
          desc: 'Si sceglie la fattura al posto del documento commerciale: mai tutti e due per lo stesso incasso.',
        },
        {
          n: '02',
          title: "Si raccolgono i dati dell'azienda",
          desc: 'Partita IVA, codice destinatario o PEC, ragione sociale, indirizzo. Chi paga dal telefono li scrive da sé.',
        },
        {
          n: '03',
          title: 'Parte, e uno scarto si vede',
          desc: 'Trasmessa, accettata o da sistemare: lo stato resta accanto al documento.',
        },
      ],
    },
    {
      id: 'fatt-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '📚',
          title: 'Non tiene i registri IVA',
          desc: 'Quelli restano al commercialista, che riceve i dati già ordinati.',
        },
        {
          emoji: '📥',
          title: 'Non scarica le fatture dei fornitori',
          desc: 'Si archiviano caricandole: un file, una spesa.',
        },
        {
          emoji: '🧾',
          title: 'Non trasforma uno scontrino già emesso',
          desc: 'La scelta fra i due documenti si fa quando si paga.',
        },
        {
          emoji: '🌍',
          title: "Non gestisce le fatture verso l'estero",
          desc: 'Per quelle serve lo strumento del tuo commercialista.',
        },
      ],
    },
    {
      id: 'fatt-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Mi servirà ancora il commercialista o un intermediario?',
          a: 'Il commercialista sì: aliquote, registri e dichiarazioni restano suoi. Per la trasmissione non dovrai caricare file su un altro portale.',
        },
        {
          q: "Che differenza c'è con lo scontrino elettronico?",
          a: "Lo scontrino, cioè il documento commerciale, prova l'acquisto di chiunque. La fattura è intestata a un'azienda o a una persona e passa dal Sistema di Interscambio. ⚠️ Oggi nessuno dei due parte dal pannello.",
        },
        {
          q: 'E se il cliente la chiede il giorno dopo?',
          a: "Conviene chiederla mentre si paga. Dopo, entro il tempo che il locale stabilisce, la fattura richiamerà lo scontrino già emesso, che resta com'è. Passato quel tempo, come procedere lo dice il tuo commercialista.",
        },
        {
          q: "I dati dell'azienda si ricordano?",
          a: 'No, si scrivono ogni volta: dal telefono li scrive il cliente, in cassa chi incassa.',
        },
        {
          q: 'Ci trovo anche le fatture dei fornitori?',
          a: 'Non arrivano da sole. Le carichi fra spese e documenti, dove restano accanto alle altre uscite.',
        },
      ],
    },
  ],
  closing: {
    title: 'Intanto il resto del locale è già digitale',
    text: "Quando l'emissione elettronica sarà attiva, lo scriveremo qui.",
  },
  related:
    "La fattura nasce in [cassa](/cassa-ristorante), e il suo documento gemello è lo [scontrino elettronico](/scontrino-elettronico-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
