/*
 * Explains in Italian what an electronic receipt consists of and who answers for it, then exports
 * the page through landingPage. The text first warns that issuing is not active, then separates
 * the customer's document from the transmission of takings, follows a payment through both, and
 * divides the duties among restaurant, platform and fiscal channel. Authorisation, questions and a
 * disclaimer complete it. The softwareApplication call runs while the page object is being put
 * together, so its record is ready when landingPage is called. The module has no state and does
 * its work once, on load.
 */
import { landingPage } from '../LandingPage';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Two statements run through the page and must not drift apart: an issued document is voided or
 * returned, not deleted, and the restaurateur remains the fiscal subject. Each appears in the
 * brief, the duties table and the answers, so rewording one place means checking the others. The
 * table has two columns, and each row is a task followed by who does it, matched by position. All
 * five featureList entries carry "(in arrivo)", in line with the notice. Some table cells use the
 * curly apostrophe, which fits inside single quotes unescaped; a straight one there would end the
 * string. The final section has no title.
 */
export default landingPage({
  path: '/scontrino-elettronico-ristorante',
  describes: ['src/cassa/fiscal', 'src/cassa/receipts'],
  hero: {
    eyebrow: 'Scontrino elettronico',
    title: 'Lo scontrino elettronico del ristorante, spiegato per intero',
    lead: "Che cosa esce davvero quando un cliente paga, chi firma che cosa davanti al fisco e perché un documento emesso non si cancella mai. L'emissione dal pannello è in arrivo e oggi non è attiva: lo diciamo prima di spiegare il resto.",
    ctaLabel: 'Guarda il resto della piattaforma',
    trustline: 'Menu, ordini al tavolo, prenotazioni e sito: quelli funzionano già',
  },
  brief:
    "Nella ristorazione lo scontrino elettronico è due cose distinte: il documento commerciale, che prova l'acquisto e va al cliente, e la trasmissione dei corrispettivi all'Agenzia delle Entrate, dove sta il valore fiscale. L'obbligo di certificare gli incassi resta del ristoratore, che autorizza nel proprio cassetto fiscale chi trasmette per lui. Un documento emesso non si cancella: si fa un annullo o un reso, e tutte e due le righe restano. L'emissione dal pannello è in arrivo.",
  notice: {
    title: "Prima di leggere: l'emissione non è ancora attiva",
    text: [
      "Il documento commerciale emesso dal pannello a ogni pagamento è **in arrivo**. Oggi non si può attivare e non c'è una data: quando ci sarà, la scriveremo qui.",
      "Il resto della pagina vale lo stesso, perché descrive come funziona l'obbligo. Chi ha un registratore telematico continua a usarlo. Menu digitale, ordini dal tavolo, prenotazioni e sito del locale funzionano già e non dipendono dalla parte fiscale.",
    ],
  },
  sections: [
    {
      id: 'se-cosa-esce',
      title: 'Che cosa esce, esattamente',
      prose: [
        "Un pagamento elettronico produce due cose diverse. La prima è il **documento commerciale**, la prova d'acquisto del cliente, con data, importo, aliquote IVA e dati del locale. La seconda è la **trasmissione dei corrispettivi** all'Agenzia delle Entrate, che si fa per conto del locale e non riguarda il cliente.",
        "Il registratore fisico le fa tutte e due dentro una scatola sul banco. Un programma le fa a partire dal conto che ha già, con le stesse righe, le stesse aliquote e lo stesso totale: niente da ribattere, niente da arrotondare a mano. Finché quella strada non apre, il banco resta com'è.",
      ],
    },
    {
      id: 'se-flusso',
      title: 'Dal pagamento alla trasmissione, quando sarà attivo',
      steps: [
        {
          n: '1',
          title: 'Il cliente paga',
          desc: 'È il pagamento che fa partire tutto. Il documento non si emette né prima né a comando, con un registratore come con un programma.',
        },
        {
          n: '2',
          title: 'Il documento si forma',
          desc: 'Dalle righe del conto, con le loro aliquote. Se il cliente ha chiesto la fattura si fa quella: per un pagamento esce un documento commerciale o una fattura, mai tutti e due.',
        },
        {
          n: '3',
          title: 'Parte la trasmissione',
          desc: "Il documento va all'Agenzia delle Entrate per conto del locale, attraverso il canale fiscale autorizzato. Un invio fallito si ripete e il suo stato resta visibile: non deve mai perdersi in silenzio.",
        },
        {
          n: '4',
          title: 'Il cliente riceve la ricevuta',
          desc: "Per email, all'indirizzo lasciato quando ha pagato. Nel pannello la riga conserva stato, numero e ora; da lì si annulla o si fa un reso, mai si cancella.",
        },
      ],
    },
    {
      id: 'se-chi-fa-cosa',
      title: 'Chi fa che cosa',
      prose: [
        "È ciò che conta in un controllo: **il ristoratore è il soggetto fiscale, la piattaforma è lo strumento.** Quando l'emissione sarà attiva, il sistema potrà certificare solo i pagamenti che passano da lui: gli incassi raccolti fuori dal pannello hanno bisogno di un altro strumento.",
      ],
      table: {
        caption: 'Ripartizione dei compiti fra il locale, la piattaforma e il fornitore fiscale',
        columns: ['Compito', 'Chi lo fa'],
        rows: [
          ['Obbligo di certificare i corrispettivi', 'Il ristoratore, sempre'],
          ['Conferire l’incarico nel cassetto fiscale', 'Il ristoratore, con SPID o credenziali AdE'],
          ['Formare il documento dalle righe del conto', 'Orvetta'],
          ['Trasmettere all’Agenzia delle Entrate', 'Il canale fiscale autorizzato, per conto del locale'],
          [
            'Conservare i documenti emessi',
            'Il ristoratore: la conservazione non è compresa nel servizio, e dal pannello un documento emesso non si può cancellare',
          ],
          ['Decidere aliquote e imponibili dei piatti', 'Il ristoratore, insieme al suo commercialista'],
        ],
      },
    },
    {
      id: 'se-attivazione',
      title: "L'autorizzazione: il passaggio che nessuno ti racconta",
      prose: [
        "Attivare tutto con la sola partita IVA, in generale, non è possibile. Chi trasmette i corrispettivi per conto di un locale deve essere autorizzato dal locale stesso, nel suo cassetto fiscale presso l'Agenzia delle Entrate, con SPID o con le credenziali dell'Agenzia.",
        'Richiede pochi minuti e si fa una volta sola, ma deve farlo il titolare, o chi ha una delega al suo cassetto. Nessun fornitore può farlo al posto suo. Lo diciamo prima della firma, perché è qui che si fermano le attivazioni promesse come immediate.',
      ],
    },
    {
      id: 'se-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Che differenza c’è fra scontrino fiscale e documento commerciale?',
          a: "Il vecchio scontrino fiscale è stato sostituito dal documento commerciale, la prova d'acquisto del cliente, che per lui non ha valore fiscale. Il valore fiscale sta nella trasmissione dei corrispettivi, che è separata. Quando si dice «scontrino elettronico» si intendono tutti e due.",
        },
        {
          q: 'Posso attivarlo oggi?',
          a: "No. Chi ha un registratore telematico continua a usarlo. Quando aprirà serviranno i dati fiscali del locale nel pannello e un'autorizzazione nel suo cassetto fiscale.",
        },
        {
          q: 'Chi risponde davanti al fisco?',
          a: "Il ristoratore. La piattaforma è lo strumento: per questo l'autorizzazione la dà il locale e non chi fornisce il programma.",
        },
        {
          q: 'Se sbaglio un incasso posso cancellare lo scontrino?',
          a: 'No: un documento emesso non si cancella, perché conservarlo è obbligatorio. Annullo e reso sono due operazioni diverse, e tutte e due lasciano traccia.',
        },
        {
          q: 'Il cliente riceverà qualcosa?',
          a: 'Sì, la ricevuta per email se lascia un indirizzo quando paga. Con il conto alla romana la riceve ciascuno per la sua quota. Senza indirizzo il documento si emette e si trasmette lo stesso: semplicemente non parte nessuna email.',
        },
        {
          q: 'E se un cliente vuole la fattura?',
          a: "Anche la fattura elettronica è in arrivo. Se la chiede mentre paga, esce al posto del documento commerciale e l'operazione è esclusa dai corrispettivi. Se la chiede dopo, entro il tempo che il locale stabilisce, la fattura richiama lo scontrino già emesso senza annullarlo. Servono partita IVA o codice fiscale e l'indirizzo completo di CAP e comune, altrimenti il Sistema di Interscambio la scarta.",
        },
      ],
    },
    {
      id: 'se-avvertenza',
      prose: [
        'Questa pagina descrive il nostro sistema e il quadro generale delle regole sui corrispettivi telematici. **Non è consulenza fiscale**: aliquote, regime e obblighi del tuo locale li stabilisce il tuo commercialista.',
      ],
    },
  ],
  related:
    "Come si incassa lo spiega [la cassa per ristorante](/cassa-ristorante). Il confronto con l'apparecchio è in [emettere senza registratore di cassa](/senza-registratore-di-cassa), l'obbligo del 2026 in [il collegamento POS e registratore telematico](/collegamento-pos-registratore-telematico), e il resto del locale in [il gestionale ristorante](/gestionale-ristorante).",
  closing: {
    title: 'Intanto il resto del locale è già digitale',
    text: "Quando l'emissione elettronica sarà attiva lo annunceremo su questa pagina. Menu con QR, ordini dal tavolo, prenotazioni e sito vetrina funzionano oggi.",
  },
  structuredData: {
    record: softwareApplication({
      name: 'Orvetta — Scontrino elettronico',
      description:
        "Come funziona il documento commerciale elettronico nella ristorazione: che cosa esce a ogni pagamento, chi risponde davanti al fisco e perché un documento emesso non si cancella. L'emissione dal pannello è in arrivo e non è ancora attiva.",
      featureList: [
        'Documento commerciale elettronico emesso al pagamento (in arrivo)',
        'Trasmissione dei corrispettivi (in arrivo)',
        'Ricevuta via email al cliente (in arrivo)',
        'Annullo e reso tracciati (in arrivo)',
        'Fattura elettronica su richiesta (in arrivo)',
      ],
    }),
  },
});
