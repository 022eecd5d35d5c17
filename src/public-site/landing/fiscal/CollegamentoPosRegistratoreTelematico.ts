/*
 * Produces the Italian guide to the duty of linking card terminals with the device that certifies
 * takings, and exports what landingPage makes of it. Unlike a product pitch, most of the content
 * is rules: what changes, three separate penalties, who may register the link, an open question,
 * and what the product does not promise. One local constant supplies a link that two passages
 * share. The structured data is an article record written out inline, with no helper call.
 * Everything is computed once at module load, from the constant first to the page object after it.
 */
import { landingPage } from '../LandingPage';

/**
 * Markdown link reused in two places: the last paragraph of the open question and the closing
 * disclaimer. Both are template literals, because an ordinary quoted string would print the
 * placeholder instead of the link. The constant has to stay above the export, since the page
 * object is built as soon as the module runs and reading a const before its declaration throws.
 * Both sentences put "dall'" or "dell'" directly before it, so the link label must keep starting
 * with a vowel. Other mentions of the agency on the page are plain text and do not follow a change
 * made here.
 */
const AGENZIA = '[Agenzia delle Entrate](https://www.agenziaentrate.gov.it/)';

/**
 * Legal facts are repeated as plain text, so one change touches many strings: the 1,000 to 4,000
 * euro range stands in the lead, the brief, the penalty table and an answer. The table's second
 * row sets a ceiling: 12 missed transmissions in a quarter would come to 1,200 euros at 100 each,
 * but count as 1,000. Its third row gives no figure and refers to the accountant. Whether an
 * intermediary may register the link depends on how receipts are issued, and brief, section and
 * answer must agree on that. ctaTo leads to the page that both button labels describe. The
 * disclaimer section has no title.
 */
export default landingPage({
  path: '/collegamento-pos-registratore-telematico',
  describes: ['src/cassa/fiscal', 'src/cassa/online'],
  hero: {
    eyebrow: 'Adempimento 2026',
    title: 'Collegamento POS e registratore telematico: che cosa dice la norma',
    lead: 'La legge di bilancio 2025 (L. 207/2024) chiede di collegare lo strumento con cui incassi a quello che memorizza e trasmette i corrispettivi. È in vigore dal 1° gennaio 2026 ed è operativa da marzo. Chi non collega rischia da 1.000 a 4.000 euro. Qui trovi che cosa prevede e, con la stessa chiarezza, che cosa Orvetta non risolve.',
    ctaLabel: 'Come funziona il documento commerciale',
    trustline: 'Pagina informativa: non è consulenza fiscale',
  },
  ctaTo: '/scontrino-elettronico-ristorante',
  brief:
    "Dal 1° gennaio 2026 ogni strumento di pagamento elettronico va collegato a quello che certifica gli incassi; la registrazione è operativa da marzo 2026. Chi non lo fa rischia da 1.000 a 4.000 euro e, se ripete la violazione, la sospensione della licenza. Sono compresi i POS virtuali. L'abbinamento lo registra l'esercente nella sua area riservata dell'Agenzia delle Entrate, con SPID, CIE o CNS. Chi emette con la procedura web dell'Agenzia non può delegarlo, nemmeno al commercialista.",
  sections: [
    {
      id: 'cprt-cosa',
      title: 'Che cosa cambia, in tre righe',
      prose: [
        "**Lo strumento che incassa deve essere collegato a quello che certifica l'incasso.** Lo scopo è rendere confrontabili i pagamenti con carta e i corrispettivi trasmessi. Non serve un cavo: il collegamento è un abbinamento registrato sul portale dell'Agenzia.",
        "L'obbligo è entrato **in vigore il 1° gennaio 2026** e la registrazione è **operativa da marzo 2026**. Riguarda i **POS fisici**, cioè i terminali sul banco, e i **POS virtuali**, cioè gli incassi online.",
      ],
    },
    {
      id: 'cprt-sanzioni',
      title: 'Le sanzioni, e perché sono tre cose diverse',
      prose: [
        'Le tre violazioni hanno presupposti diversi e possono capitare da sole: non è detto che si sommino. Chi ha collegato tutto può aver saltato una trasmissione, e chi trasmette tutto può non aver collegato un terminale.',
      ],
      table: {
        caption: 'Le tre violazioni distinte del quadro corrispettivi e pagamenti',
        columns: ['Violazione', 'Riferimento', 'Importo'],
        rows: [
          [
            'Mancato collegamento POS e strumento dei corrispettivi',
            'L. 207/2024',
            'Da 1.000 € a 4.000 €, con possibile sospensione della licenza',
          ],
          [
            'Trasmissione dei corrispettivi omessa',
            'L. 207/2024',
            '100 € per ogni omissione, al massimo 1.000 € a trimestre',
          ],
          [
            'Mancata emissione del documento commerciale',
            'Art. 6 D.Lgs. 471/1997',
            "Una percentuale dell'imposta, con un minimo per violazione: la misura in vigore la conferma il commercialista",
          ],
        ],
      },
      proseAfter: [
        'La sospensione della licenza arriva con la **recidiva**: non alla prima violazione, ma quando si ripetono.',
      ],
    },
    {
      id: 'cprt-solo-tu',
      title: 'Il collegamento lo puoi fare solo tu',
      prose: [
        "**L'abbinamento lo registra l'esercente di persona.** Il contratto con l'operatore di pagamento è intestato a lui, e la registrazione si fa nella _tua_ area riservata.",
        "**Con la procedura web dell'Agenzia non può farlo nemmeno il commercialista.** Chi emette con un registratore telematico può invece affidarsi a un intermediario.",
      ],
      steps: [
        {
          n: '1',
          title: "Entra nell'area riservata",
          desc: "Sul portale dell'Agenzia, con SPID, CIE o CNS.",
        },
        {
          n: '2',
          title: "Apri l'associazione degli strumenti di pagamento",
          desc: 'Quasi tutti compaiono già. Uno che manca si aggiunge a mano, con il numero del contratto.',
        },
        {
          n: '3',
          title: 'Per gli incassi online non serve un numero di terminale',
          desc: 'Un POS virtuale non ha un apparecchio, e quindi nemmeno una matricola.',
        },
        {
          n: '4',
          title: 'Rispetta la finestra',
          desc: 'La registrazione si apre e si chiude in giorni fissi. Le date sono sul portale.',
        },
      ],
      proseAfter: [
        '**Uno strumento virtuale si può collegare a più strumenti di emissione**, anche di punti vendita diversi. Con un POS fisico non si può.',
      ],
    },
    {
      id: 'cprt-domanda',
      title: 'Quello che non sappiamo, e non scriviamo a memoria',
      openQuestion: {
        title: 'Il tuo operatore di pagamento online comparirà fra quelli già proposti?',
        text: [
          "Molti strumenti compaiono già nell'elenco, perché li comunicano gli operatori. Se il tuo manca, si aggiunge a mano con i dati del contratto. **Quei dati non li scriviamo qui**, perché cambiano da operatore a operatore: leggili sul tuo contratto.",
          "C'è un secondo punto aperto: **quale identificativo si abbina** quando a certificare gli incassi è una soluzione software e non un registratore telematico.",
          `Le strade sono due: le guide pubblicate dall'${AGENZIA} e il tuo commercialista. L'elenco che fa fede è quello nella tua area riservata, sotto _Fatture e Corrispettivi_.`,
        ],
      },
    },
    {
      id: 'cprt-cosa-fare',
      title: 'Che cosa puoi fare oggi, senza consulenze',
      prose: [
        "**Elenca i terminali che usi davvero**, compresi quelli virtuali. **Scrivi accanto a ciascuno quale strumento ne certifica gli incassi.** Poi **controlla sul portale dell'Agenzia che cosa risulta a tuo nome**. Con questo elenco, anche la telefonata al commercialista dura la metà.",
      ],
    },
    {
      id: 'cprt-noi',
      title: 'Che cosa fa il nostro sistema, e che cosa non promette',
      prose: [
        "**Oggi Orvetta non incassa con carta e non emette il documento commerciale.** L'incasso online e [l'emissione del documento commerciale elettronico](/scontrino-elettronico-ristorante) sono in arrivo.",
        'Quando apriranno, i ruoli resteranno distinti: il ristoratore è il soggetto fiscale, il software è lo strumento che lo mette in condizione di adempiere.',
        "Orvetta **non** rilascia una dichiarazione di conformità per il collegamento. Per il tuo consulente c'è la pagina sullo [scontrino elettronico](/scontrino-elettronico-ristorante), che dice chi fa che cosa.",
      ],
    },
    {
      id: 'cprt-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Che cosa chiede esattamente la norma?',
          a: "Che ogni strumento di pagamento elettronico sia collegato a quello che memorizza e trasmette i corrispettivi. Il collegamento è una registrazione sul portale dell'Agenzia delle Entrate.",
        },
        {
          q: 'Quali sono le sanzioni?',
          a: "Da 1.000 a 4.000 euro per il mancato collegamento, con possibile sospensione della licenza in caso di recidiva. L'omessa trasmissione dei corrispettivi e la mancata emissione del documento hanno sanzioni proprie.",
        },
        {
          q: "Valgono anche gli incassi online e l'asporto pagato in anticipo?",
          a: 'Sì: la norma comprende i POS virtuali, quindi anche ciò che il cliente paga prima di arrivare.',
        },
        {
          q: 'Può farlo il mio commercialista?',
          a: "Dipende da come emetti. Con la procedura web dell'Agenzia no, lo registri tu. Con un registratore telematico puoi affidarti a un intermediario.",
        },
        {
          q: 'Ho più terminali in locali diversi: li conto uno per uno?',
          a: 'Sì. Ogni POS fisico si abbina allo strumento del punto vendita in cui lavora. Un POS virtuale può invece servire più punti vendita.',
        },
        {
          q: 'Chi mi conferma che sono in regola?',
          a: 'Il tuo commercialista, guardando che cosa risulta nella tua area riservata. Non può farlo un fornitore di software, e nemmeno questa pagina.',
        },
      ],
    },
    {
      id: 'cprt-avvertenza',
      prose: [
        `Questa pagina riassume una norma e può invecchiare. **Non è consulenza fiscale**: per il tuo caso valgono il parere del tuo commercialista e le indicazioni dell'${AGENZIA}.`,
      ],
    },
  ],
  related:
    'Approfondimenti: [emettere senza registratore di cassa](/senza-registratore-di-cassa), [lo scontrino elettronico](/scontrino-elettronico-ristorante), [la cassa per ristorante](/cassa-ristorante) e [il gestionale ristorante](/gestionale-ristorante).',
  closing: {
    title: 'Vuoi vedere come funzionerà, prima di decidere?',
    text: 'Oggi niente di fiscale è acceso: questa parte è in arrivo.',
    ctaLabel: "Come funziona l'emissione",
  },
  structuredData: {
    record: {
      '@type': 'Article',
      headline: 'Collegamento POS e registratore telematico 2026: obbligo, date e sanzioni',
      description:
        'Che cosa prevede la legge di bilancio 2025 (L. 207/2024) sul collegamento tra POS e registratore telematico: da quando vale, chi riguarda, quanto si rischia e che cosa resta da chiarire.',
      inLanguage: 'it-IT',
      isAccessibleForFree: true,
    },
  },
});
