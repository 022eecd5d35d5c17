/*
 * Builds the in-app guide's hotel and beach articles as one readonly array, evaluated once when
 * the module loads. Each entry passes an id, its metadata and an ordered list of markup pieces to
 * `article`, so array order is the order of the body. Text that depends on the reader's device or
 * on whether online payment is open goes through `atDesk`, `withPayments` and `beforePayments`,
 * whose results are spliced into strings, which is why leading spaces sit inside the wrapped
 * fragments. Where `steps` gets two lists, the first describes the computer and the second the
 * phone. The stays article links to `#hotel-fiscale`, so that id and the link must change
 * together.
 */
import {
  article,
  details,
  facts,
  heading,
  lead,
  list,
  PIN,
  pinned,
  steps,
  text,
  tip,
  warn,
  where,
} from '../articleMarkup';
import type { GuideArticle } from '../guideModel';
import { atDesk, beforePayments, withPayments } from '../conditionalTexts';
import { check, field, grid } from '../mockups';

/**
 * Shared by the four hotel articles as their `categories` value. `as const` keeps the literal type
 * `'HOTEL'` in a readonly one-element tuple; without it the type would widen to `string[]`, and a
 * category field typed with specific literals would reject it. All four articles point at the same
 * array object, so adding a category here changes them together, while a category for one article
 * alone needs its own array at that article.
 */
const HOTEL = ['HOTEL'] as const;
/**
 * The same pattern for the two umbrella articles. The value is the Italian category key and not an
 * English word like the constant's name, so compare against `'BALNEAZIONE'` when searching for
 * where these articles are selected. In both beach and hotel articles, `pinned` and `PIN` work by
 * position: the tax mock-up carries four `PIN` marks and is followed by four explanations in the
 * same order, so adding, removing or moving a marked field means doing the same to its
 * explanation.
 */
const BEACH = ['BALNEAZIONE'] as const;

/** Articles on rooms, stays, cleaning and tourist tax, and on umbrellas and their bookings. */
export const hotelAndBeachArticles: readonly GuideArticle[] = [
  article(
    'hotel-camere',
    {
      describes: ['src/hotel/rooms', 'src/hotel/room-types', 'src/hotel/age-bands'],
      title: 'Camere e tipologie',
      subtitle: "Le fasce d'età, le tipologie con prezzi e foto, le camere una per una.",
      categories: HOTEL,
    },
    [
      lead(
        "**Prima chi ospiti, poi che tipi di camera hai, infine le camere vere.** Le fasce d'età, le tipologie con prezzi e foto, e ogni camera con il suo numero.",
      ),
      where('Hotel → Camere', 'Altro → Hotel → Camere'),
      steps(
        'Come si fa',
        [
          "In «Fasce d'età» controlla adulti, bambini e le altre: servono a dire in quanti si sta in una camera.",
          'In «Tipologie» premi «+ Nuova tipologia»: nome (per esempio «Doppia vista mare»), quante persone, prezzo a notte, foto e dotazioni.',
          'Il prezzo cambia con la stagione? Aggiungi i periodi dentro la tipologia: in quelle date vale il loro prezzo, altrimenti quello base.',
          'In «Camere» premi «+ Nuova camera»: numero e tipologia. Una per ogni camera.',
        ],
        [
          'In «Tipologie» premi «Nuova tipologia»: nome, quante persone, prezzo, letti e dotazioni.',
          'In «Camere» premi «Nuova camera»: numero e tipologia. Una per ogni camera.',
          "Fasce d'età, periodi e foto si impostano dal computer.",
        ],
      ),
      facts([
        "**Le fasce d'età e i loro limiti** si mettono sulla tipologia: lì dici, per esempio, al massimo 2 adulti e 1 bambino.",
        '**La tipologia** è il modello: prezzi, foto e dotazioni si scrivono una volta e valgono per tutte le sue camere.',
        '**La camera** è quella vera, con il suo numero: la dai agli ospiti e la ritrovi nelle pulizie.',
      ]),
      tip(
        'Foto e dotazioni si vedono anche nella pagina «Le nostre camere» del sito: più sono curate, più arrivano prenotazioni.',
      ),
      details('Come si calcola il prezzo con i periodi', [
        text(
          "Notte per notte: ognuna prende il prezzo del periodo in cui cade o, se non ce n'è uno, quello base. I periodi non si possono sovrapporre.",
        ),
      ]),
    ],
  ),

  article(
    'hotel-soggiorni',
    {
      describes: ['src/hotel/stays', 'src/hotel/charges'],
      title: "Soggiorni: dall'arrivo al check-out",
      subtitle: 'La giornata, il check-in, il conto camera, il check-out e chi non arriva.',
      categories: HOTEL,
    },
    [
      lead(
        `**Chi arriva oggi, chi c'è, chi parte.** Da qui fai check-in e check-out${atDesk(', e segni con un tocco chi non si è presentato')}.`,
      ),
      where('Hotel → Soggiorni', 'Altro → Camere e soggiorni'),
      steps(
        'Di solito va così',
        [
          'Una prenotazione dal sito compare da sola. Per una telefonata premi «+ Nuovo soggiorno»: nome, camera, date e ospiti.',
          "Il giorno dell'arrivo l'ospite è in «Arrivi oggi»: quando arriva, premi «Check-in».",
          'Durante il soggiorno gli extra (minibar, servizi) vanno nel conto camera, con «+ Addebito». La tassa di soggiorno si calcola da sola: al check-out è già nel saldo, non chiederla a parte. Vedi [Tassa di soggiorno, CIN e dati DAC7](#hotel-fiscale).',
          'Alla partenza «Check-out» mostra il saldo, già senza ciò che è stato pagato online, e la camera va da sola in «Da pulire».' +
            beforePayments(
              ' ⚠ Finché il pagamento online è in arrivo, nessuno può aver pagato in anticipo: il saldo è tutto il conto.',
            ),
        ],
        [
          'In «Soggiorni» ogni riquadro è una camera: ambra arriva o parte oggi, rosso è in ritardo.',
          "Toccala quando l'ospite arriva e premi «Check-in».",
          'Gli extra vanno in «Conto camera», con «+ Aggiungi addebito». La tassa di soggiorno si calcola da sola: al check-out è già nel saldo, non chiederla a parte.',
          'Alla partenza tocca la camera: leggi il saldo e premi «Check-out». La camera va da sola tra quelle da pulire.',
          'Un soggiorno nuovo, chi non si presenta e gli annullamenti si fanno dal computer.',
        ],
      ),
      atDesk(
        facts([
          '**«Arrivi oggi», «In casa» e «Partenze oggi»** sono la giornata. Chi arriva nei prossimi giorni è sotto, in «Prenotazioni»; chi è partito è in «Conto camera», sotto «Ospiti partiti», con il conto e la ricevuta.',
          "**«senza check-in»**: l'ospite dovrebbe esserci, ma nessuno ha premuto Check-in. Sistemalo, o al check-out i conti non torneranno.",
          "**Le prenotazioni online da confermare per telefono** restano in evidenza finché non decidi. Il pallino sulla voce «Soggiorni» dice che c'è qualcosa di nuovo.",
        ]),
      ),
      atDesk(
        [
          heading('«Non si è presentato»'),
          text(
            "Dal giorno dell'arrivo, se l'ospite non ha fatto il check-in, trovi questo pulsante in «Prenotazioni», sotto la giornata. Ti chiede conferma. La camera torna subito libera; all'ospite non parte nessuna email, e nessun rimborso: ciò che ha pagato online resta dov'è. Non si torna indietro, e non diventa mai un annullamento.",
          ),
          tip(
            "Chi ha già fatto il check-in si chiude con il Check-out. Prima del giorno dell'arrivo il pulsante non c'è: se un ospite avvisa che non viene, premi «Annulla prenotazione».",
          ),
        ].join(''),
      ),
      details('Chi può fare cosa', [
        text(
          "I soggiorni hanno il loro permesso, il conto camera un altro: li dai da «Team Hotel». Così l'accoglienza e gli addebiti possono essere di persone diverse.",
        ),
      ]),
    ],
  ),

  article(
    'hotel-pulizie',
    {
      describes: ['src/hotel/housekeeping'],
      title: 'Pulizie camere',
      subtitle: 'Da pulire, in pulizia, pulite, ispezionate.',
      categories: HOTEL,
    },
    [
      lead(
        '**Ogni camera è una scheda in una delle quattro colonne.** Spostala, o premi il suo pulsante: lo vedono subito tutti, anche alla reception.',
      ),
      where('Hotel → Pulizie camere', 'Altro → Hotel → Pulizie camere'),
      steps(
        'Come si fa',
        [
          'Le colonne sono «Da pulire», «In pulizia», «Pulite» e «Ispezionate».',
          'Cominci una camera? Trascina la scheda in «In pulizia», o usa il pulsante: la porta avanti di una colonna.',
          "Quando hai finito passala in «Pulite». Se qualcuno controlla, l'ultimo passo è «Ispezionate».",
        ],
        [
          'Rosso è da pulire, ambra in pulizia, grigio pulita, verde ispezionata.',
          'Tocca la camera e premi il pulsante: la porta avanti di un passo, «Inizia pulizia», «Segna pulita», «Ispeziona».',
        ],
      ),
      facts([
        'Al check-out la camera va da sola in «Da pulire».',
        'Lo stato si vede anche in «Camere»: una camera in pulizia non si dà per sbaglio a chi arriva.',
        'Su telefono e tablet si usa con le dita. Se preferisci non trascinare, basta il pulsante.',
      ]),
      tip(
        'Chi fa le pulizie non ha bisogno di tutto il pannello: in «Team Hotel» crea il ruolo «Ai piani», che vede solo questa pagina.',
      ),
    ],
  ),

  article(
    'hotel-fiscale',
    {
      describes: ['src/hotel/taxes'],
      title: 'Tassa di soggiorno, CIN e dati DAC7',
      subtitle:
        "La pagina «Fiscale»: la tassa del comune e il suo file, il codice della struttura, i dati dell'anno.",
      categories: HOTEL,
    },
    [
      lead(
        "**Tre cose in una pagina.** La tassa di soggiorno del comune, calcolata su ogni soggiorno e pronta in un file al mese; il CIN della struttura, che mostriamo al posto tuo; i dati DAC7 per la comunicazione dell'anno.",
      ),
      where('Hotel → Fiscale (solo il titolare)', 'Altro → Hotel → Fiscale hotel (solo il titolare)'),
      steps(
        'Come si fa',
        [
          'In «Configurazione» scrivi quanto chiede il comune a persona e a notte. Se il regolamento li prevede, aggiungi il tetto di notti, chi è esente («Aggiungi esenzione») e in che periodi si paga («Aggiungi periodo»).',
          'Spunta «Abilita tassa di soggiorno» e premi «Salva configurazione»: da lì si calcola da sola.',
          'A fine mese, in «Export CSV mensile», scegli anno e mese e scarica il file per il comune.',
          'Più sotto incolla il CIN e premi «Salva CIN».',
          "Nei dati DAC7 controlla che ci sia tutto. Un'impresa completa il numero di iscrizione e preme «Salva».",
        ],
        [
          "Scrivi quanto chiede il comune a persona e a notte e, se c'è, il tetto di notti.",
          'Accendi «Abilita tassa di soggiorno» e premi «Salva configurazione»: da lì si calcola da sola.',
          'A fine mese scegli anno e mese, e scarica il file per il comune.',
          'Esenzioni, periodi, CIN e dati DAC7 si compilano dal computer.',
        ],
      ),
      pinned(
        'configurazione della tassa',
        [
          grid(
            field(`${PIN}Importo per persona per notte (€)`, '2,50'),
            field(`${PIN}Tetto di notti consecutive`, '7'),
            field(`${PIN}Chi è esente`, 'Minori di 14 anni'),
            field(`${PIN}Periodi di applicazione`, '1 aprile – 30 settembre'),
          ),
          check('Abilita tassa di soggiorno'),
        ],
        [
          'Quello della delibera. Un soggiorno paga: importo × ospiti paganti × notti tassate.',
          "Quante notti di fila si pagano, dall'arrivo. Vuoto vuol dire tutte.",
          "Con le parole del regolamento. Quanti ospiti sono esenti lo dichiari sul soggiorno, con «Dichiara»: l'età non si indovina, e senza dichiarazione pagano tutti.",
          "Giorno e mese di inizio e di fine, compresi. Si ripetono ogni anno, anche a cavallo di Capodanno. Nessun periodo vuol dire tutto l'anno.",
        ],
      ),
      heading('Come si calcola'),
      list([
        "**Da sola**: nasce con il soggiorno, dalla reception o dal sito. Fino al check-in segue la configurazione; poi resta quella del giorno d'arrivo.",
        '**Sugli adulti**: gli ospiti registrati come bambini non contano. Le esenzioni tolgono persone, non notti.',
        '**Al check-out è già nel saldo**: non si aggiunge a mano e non si chiede a parte. Non è incasso tuo, la raccogli per il comune: nella ricevuta PDF del soggiorno, che non è un documento fiscale, sta a parte e senza IVA.',
      ]),
      heading('Il file per il comune'),
      text(
        'Contiene i soggiorni chiusi con il check-out in quel mese: chi è ancora in casa finisce nel mese in cui parte. Per ognuno: date, ospite, camera, adulti, notti, notti tassate, paganti, esenti e importo. Se nessuno ha dichiarato esenti la casella resta vuota, non 0: sono due cose diverse.',
      ),
      heading('Il CIN'),
      text(
        "È il codice che il Ministero del Turismo dà a ogni struttura: va esposto fuori e in ogni annuncio. Incollalo qui una volta: lo mostriamo in fondo a ogni pagina del sito, nella ricerca degli alloggi e nell'app dei clienti. È uno per struttura. Vuoto e salvato, sparisce. Se la sezione hotel non è attiva, lo trovi nel Profilo.",
      ),
      heading('I dati DAC7'),
      text(
        'Ogni anno chi raccoglie prenotazioni online comunica alcuni dati delle strutture: chi sono, quante notti hanno affittato e per quanto. Qui vedi ciò che abbiamo già e completi il resto.',
      ),
      list([
        "**Partita IVA o codice fiscale** e indirizzo stanno nel Profilo: qui si leggono soltanto. Il numero di iscrizione dell'impresa (per esempio il REA) si scrive qui.",
        "**Il riepilogo dell'anno** conta i soggiorni conclusi prenotati dal modulo del sito, senza la tassa. Quelli presi alla reception o da altri portali sono contati a parte.",
        '**Un soggiorno scaduto ma non chiuso** entra solo quando lo chiudi: la pagina dice quanti sono.',
      ]),
      warn(
        "Senza i dati DAC7 il pannello non si apre: all'accesso il titolare trova «Prima di continuare». Dice se ha la Partita IVA o affitta da privato, scrive i dati e preme «Salva e continua». I collaboratori non vedono questa schermata.",
      ),
      details('Vuoi sapere tutto?', [
        list([
          "**Cambia la delibera?** Cambia l'importo e salva. Chi ha prenotato prima paga la tariffa del giorno d'arrivo; chi è già in casa tiene la sua fino alla partenza.",
          '**Spegnere la tassa**: vale per i nuovi soggiorni e i prossimi check-in. Chi è in casa tiene la sua, e i soggiorni chiusi restano nei loro file.',
          '**Chi fa cosa**: la pagina è del titolare. Le esenzioni di un soggiorno le può dichiarare anche chi ha il permesso dei soggiorni, e la ricevuta la scarica chi ha quello del conto camera.',
          "**Nell'app dello staff** «Fiscale hotel» ha solo la tassa: importo, tetto, interruttore e file. Il resto si compila dal browser.",
        ]),
      ]),
    ],
  ),

  article(
    'lido-ombrelloni',
    {
      describes: ['src/beach/umbrellas', 'src/beach/plan'],
      title: 'Ombrelloni e planimetria',
      subtitle: 'File, settori, prezzi e la mappa che vedono anche i clienti.',
      categories: BEACH,
    },
    [
      lead(
        '**Disegna la tua spiaggia.** Le file, i settori, gli ombrelloni con il prezzo al giorno e la mappa: è la stessa su cui i clienti scelgono quando prenotano.',
      ),
      where('Spiaggia → Ombrelloni', 'Altro → Ombrelloni e lido'),
      steps(
        'Come si fa',
        [
          "Apri «Settori e file» e crea le file con «Aggiungi fila». La prima è quella davanti al mare; l'ordine si cambia con le frecce.",
          'La spiaggia è divisa in zone? Aggiungi i settori, per esempio «VIP» e «Famiglie».',
          'Aggiungi gli ombrelloni: numero, fila, settore e prezzo al giorno.',
          'In «Planimetria» scegli come si vede la mappa: «Per file», oppure «Disposizione libera», con ogni ombrellone al suo posto vero.',
        ],
        [
          'File, settori, ombrelloni e planimetria si disegnano dal computer.',
          "Dal telefono tocca un ombrellone: se è libero «Assegna» lo occupa per oggi, se c'è una richiesta la accetti o la rifiuti.",
        ],
      ),
      facts([
        "**La disposizione libera** ha due strisce per orientarsi, «🌊 Mare» e l'ingresso. Puoi dire da che parte sta il mare.",
        '**Salvare è pubblicare**: la mappa dei clienti è la stessa, non serve altro.',
        '**Gli ombrelloni non ancora messi sulla mappa** non spariscono: aspettano sotto, in «Da posizionare», e si possono prenotare.',
      ]),
      tip(
        'Un ombrellone senza prezzo non compare mai a 0 €: semplicemente non mostra il prezzo. Mettili tutti prima di aprire le prenotazioni online.',
      ),
    ],
  ),

  article(
    'lido-prenotazioni',
    {
      describes: ['src/beach/reservations', 'src/beach/settings'],
      title: 'Prenotazioni ombrellone e caparra',
      subtitle: 'Accettare o rifiutare le richieste, e quanto si paga per tenere un ombrellone.',
      categories: BEACH,
    },
    [
      lead(
        `**Ogni richiesta arriva come «Paga sul posto» e aspetta il tuo sì.** ${withPayments('Con una caparra, chi la versa online è confermato da solo.')}${beforePayments('La caparra online è in arrivo: quando aprirà, una prenotazione pagata si confermerà da sola.')}`,
      ),
      where(
        'Spiaggia → Prenotazioni · Spiaggia → Impostazioni prenotazioni',
        'Altro → Spiaggia → Prenotazioni lido',
      ),
      steps(
        'Come si fa',
        [
          'Le richieste nuove stanno in «Da confermare». Il pallino sulla voce di menu ti avvisa.',
          "Rispondi con «✓ Accetta» o «✕ Rifiuta»: chi ha lasciato l'email lo sa subito.",
          "Un cliente non è venuto? Dal giorno stesso premi «🚫 Non presentato»: l'ombrellone torna libero, anche per i giorni che restano. Non partono email né rimborsi, e lo ritrovi in «Non presentati».",
          'In «Impostazioni prenotazioni» apri «Caparra ombrellone» e scrivila, per ombrellone e per giorno: 3 ombrelloni per 2 giorni ne fanno 6.',
        ],
        [
          'Le richieste nuove stanno in «Da confermare».',
          "Rispondi con «Accetta» o «Rifiuta»: chi ha lasciato l'email lo sa subito.",
          'In «Impostazioni prenotazioni lido» metti la caparra, per ombrellone e per giorno.',
          'Chi non si presenta si segna dal computer.',
        ],
      ),
      facts([
        '**Caparra a zero**: niente da pagare prima. Le prenotazioni arrivano come «Paga sul posto» e le confermi tu.',
        `**Caparra sopra lo zero**: si paga per prenotare, e la prenotazione si conferma da sola.${beforePayments(' Oggi conta come zero, qualunque cifra ci sia.')}`,
        '**Se il cliente annulla**, gli torna ciò che ha pagato meno la caparra, che resta a te.',
      ]),
      tip(
        `Per la caparra online servono Stripe e gli scontrini elettronici: fino ad allora il campo è bloccato, e si prenota e si paga in spiaggia.${beforePayments(' Oggi collegare Stripe non lo sblocca: è il pagamento online a essere in arrivo.')}`,
      ),
      details('La caparra e il conto del bar', [
        text(
          "È un anticipo sull'ombrellone, e non si scala mai dagli ordini del bar. Il resto dell'ombrellone lo incassi alla cassa: ricordati della caparra già pagata.",
        ),
      ]),
    ],
  ),
];
