/*
 * Builds the guide articles on the menu side, from dish options to importing an existing menu, as
 * one readonly array computed at module load. Some wording is taken from the feature code instead
 * of being retyped: the option texts come from the option editor's exports and the import limits
 * from the import module, so the guide follows when those change. The PDF limit is stored in bytes
 * and divided by 2 ** 20 for display, so 10,485,760 would read as 10 MB, and a value that is not a
 * whole multiple would show decimals. In `pinned` blocks, marks and explanations pair up by order.
 */
import { MAX_PAGES_PER_ANALYSIS, MAX_PDF_BYTES } from '../../menu/import/menuPages';
import * as dishModifierForm from '../../menu/modifiers/dishModifierForm';
import {
  article,
  details,
  heading,
  lead,
  list,
  PIN,
  pinned,
  preview,
  steps,
  table,
  text,
  tip,
  warn,
  where,
} from '../articleMarkup';
import { WITH_MENU_CATEGORIES, type GuideArticle } from '../guideModel';
import { atDesk, beforePayments } from '../conditionalTexts';
import { badge, button, card, check, entry, field, form, grid, panel, row, rows } from '../mockups';

/**
 * These two texts are picked by name because they have fixed places: one is the paragraph under
 * the heading on where options are chosen, the other sits inside the warning about mandatory
 * groups. The namespace import lets the next constant find every other `MODIFIER_REACH_` export by
 * prefix, so a new one appears in the guide without an edit here, and one renamed off the prefix
 * drops out silently. Exclusion compares values, so an export repeating either text is skipped
 * too. Sorting by export name fixes the order, non-strings are discarded, and an empty result
 * omits the list altogether.
 */
const { MODIFIER_REACH_OFFERED, MODIFIER_REACH_REQUIRED } = dishModifierForm;

/** The remaining texts of the option editor on where guests can choose an option. */
const OTHER_MODIFIER_REACH_TEXTS = Object.entries(dishModifierForm)
  .filter(([name]) => name.startsWith('MODIFIER_REACH_'))
  .filter(([, value]) => value !== MODIFIER_REACH_OFFERED && value !== MODIFIER_REACH_REQUIRED)
  .toSorted(([one], [other]) => (one < other ? -1 : 1))
  .flatMap(([, value]) => (typeof value === 'string' ? value : []));

/** Articles on dish options, VAT, menus, reviews, recipes and the menu import. */
export const menuArticles: readonly GuideArticle[] = [
  article(
    'opzioni-piatti',
    {
      describes: ['src/menu/modifiers'],
      title: 'Opzioni dei piatti',
      subtitle: 'Aggiunte, varianti e ingredienti da togliere, con il loro prezzo.',
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        '**Le opzioni sono le scelte che si fanno su un piatto**: mozzarella in più a +2,00 €, la cottura della tagliata, la pizza senza cipolla. Stanno in gruppi («Cottura», «Aggiunte», «Da togliere»): un gruppo si crea una volta e si collega a quanti piatti vuoi, così un prezzo cambiato in un posto vale per tutti.',
      ),
      where(
        "Menu → Listino → «Opzioni dei piatti», sopra l'elenco",
        'Solo dal computer: Menu → Listino → «Opzioni dei piatti»',
      ),
      steps('Come si fa', [
        'Premi «+ Nuovo gruppo»: il pannello si apre da solo.',
        'Parti da «Una scelta obbligatoria» (cottura, impasto, misura) o da «Aggiunte facoltative», scrivi il nome e premi «Crea il gruppo».',
        "Nel gruppo premi «+ Aggiungi opzione»: scegli se aggiunge o toglie qualcosa, scrivi nome e supplemento (0 se non costa niente) e premi «Aggiungi l'opzione».",
        "Premi «Scegli i piatti», spunta quelli giusti (una spunta prende anche un'intera categoria) e salva: il pulsante dice quante modifiche stai per fare.",
      ]),
      pinned(
        'opzioni dei piatti',
        [
          panel({
            title: 'Opzioni dei piatti',
            subtitle: 'Aggiunte, varianti e ingredienti da togliere, con il loro prezzo',
            badge: '2',
            body: [
              entry({
                name: 'Cottura',
                chips: [`${PIN}Obbligatorio`],
                lines: [`${PIN}Si deve scegliere 1 opzione.`, 'Al sangue', 'Ben cotta'],
              }),
              entry({
                name: 'Aggiunte',
                lines: ['Facoltativo: si può scegliere quello che si vuole.'],
                footer: [button('Spegni', 'small')],
              }),
              rows([
                {
                  name: 'Mozzarella',
                  detail: `${PIN}+2,00 €`,
                  actions: [button(`${PIN}Segna esaurita`, 'small')],
                },
                { name: '**Senza** cipolla' },
              ]),
              row(button(`${PIN}Piatti collegati: 12 ▾`, 'outline')),
            ],
          }),
        ],
        [
          "Finché non si sceglie, il piatto non entra nell'ordine. Prima di rendere obbligatorio un gruppo leggi qui sotto dove si scelgono le opzioni.",
          'È la regola per chi ordina. Se la frase suona strana, il gruppo è impostato male.',
          "Il supplemento si somma al prezzo per ogni pezzo: due pizze con l'aggiunta la pagano due volte. Con il segno meno è uno sconto, per esempio per la porzione piccola.",
          "Toglie l'opzione dalle scelte finché non premi «Di nuovo disponibile». Gruppo e piatti restano come sono.",
          'Per ogni piatto puoi lasciare «Come il gruppo» o scegliere «Obbligatorio su questo piatto» o «Facoltativo su questo piatto».',
        ],
      ),
      heading('Dove si scelgono le opzioni'),
      text(MODIFIER_REACH_OFFERED),
      warn(
        `**Pensaci prima di rendere obbligatorio un gruppo.** ${MODIFIER_REACH_REQUIRED} Se il piatto deve restare ordinabile anche lì, rendi il gruppo facoltativo: per tutti, o solo per quel piatto con «Facoltativo su questo piatto».`,
      ),
      ...(OTHER_MODIFIER_REACH_TEXTS.length > 0 ? [list(OTHER_MODIFIER_REACH_TEXTS)] : []),
      tip(
        "«Spegni» mette da parte un gruppo per una stagione: resta nel pannello con opzioni e piatti, ma non si vede e non chiede nulla. «Riaccendi» lo riporta com'era. «Elimina» funziona solo se non è collegato a nessun piatto.",
      ),
      warn(
        "**Allergeni.** Ogni opzione che aggiunge un ingrediente li dichiara in «Allergeni che l’opzione aggiunge»: accendi quelli che porta (anche in tracce), oppure dichiara che non ne ha nessuno dei 14. Così il filtro degli ospiti non propone un piatto che si può ordinare solo con un'opzione esclusa, e mostra le altre come non selezionabili, con il motivo. Finché un'opzione non è dichiarata, accanto al piatto si legge «Allergeni delle opzioni non dichiarati».",
      ),
      details('Vuoi sapere proprio tutto?', [
        list([
          '**Scelte minime e massime**: con minimo 0 il gruppo è facoltativo, da 1 in su è obbligatorio. Massimo vuoto vuol dire senza limite.',
          "**Incluse nel prezzo**: quante opzioni scelte sono gratis. Sono sempre le più care, così il prezzo non dipende dall'ordine in cui si sceglie. Uno sconto non diventa mai gratis.",
          '**Stessa opzione fino a**: quante volte si può prendere la stessa. Vuoto vuol dire una.',
          "**Cosa legge la cucina**: il nome dell'opzione, o «SENZA» e l'ingrediente. Lo vedi in anteprima sotto il nome.",
          "**Ordini già presi**: tengono il nome e il prezzo di allora, anche se poi cambi o elimini l'opzione.",
          '**Quando un piatto non si può ordinare**: se un gruppo obbligatorio non ha più opzioni disponibili. Il pannello te lo dice; basta renderne disponibile una.',
          "**App dello staff**: il listino del telefono non mostra questo pannello, che si usa dal browser. Nell'app le opzioni si scelgono prendendo la comanda.",
        ]),
      ]),
    ],
  ),

  article(
    'aliquote-iva',
    {
      describes: ['src/menu/dishes/vatRates.ts'],
      title: 'Aliquote IVA dei piatti',
      subtitle: 'Al tavolo e da asporto: cosa scegliere e perché.',
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        "**Ogni piatto chiede due cose: l'aliquota al tavolo, e che cos'è quando si porta via.** Al tavolo vendi un servizio, quasi sempre al 10%. Da asporto vendi merce, e l'aliquota dipende dal prodotto: bibite e vino salgono, il pane comune scende.",
      ),
      where('Menu → Listino → modifica un piatto', 'Solo dal computer: Menu → Listino → modifica un piatto'),
      steps('Come si fa', [
        'Apri il piatto nel listino.',
        'In «Aliquota IVA» scegli quella del tavolo. Nessuno la indovina dal nome: senza, il piatto non si salva.',
        "In «Classe merceologica (per l'asporto)» scegli che cos'è il piatto: l'aliquota da asporto viene dalla tabella qui sotto.",
        'Salva. Se non fai asporto, lascia vuota la classe.',
      ]),
      pinned(
        'i due campi',
        [
          form('✏️ Modifica voce', [
            field(`${PIN}Aliquota IVA *`, '10%', { kind: 'select' }),
            field(`${PIN}Classe merceologica (per l'asporto)`, 'Bibita gassata o aromatizzata', {
              kind: 'select',
            }),
          ]),
        ],
        [
          "L'aliquota al tavolo. Vale anche al banco e sotto l'ombrellone: è sempre servizio.",
          "Che cos'è quando il cliente se lo porta via: da qui dipende l'aliquota da asporto.",
        ],
      ),
      beforePayments(
        tip(
          "Per ora l'aliquota non stampa nulla: l'emissione del documento fiscale è in arrivo. Metterla adesso ti evita di riprendere in mano ogni piatto quando aprirà.",
        ),
      ),
      heading('La tabella'),
      text("Il segno ⚠️ indica dove l'asporto ha un'aliquota diversa dal tavolo."),
      table(
        ["Che cos'è", 'Al tavolo', 'Da asporto', 'Da sapere'],
        [
          [
            'Piatto cucinato qui',
            '10%',
            '10%',
            'Primi, secondi, contorni, pizza, panini farciti: ciò che prepari tu.',
          ],
          [
            'Pane comune',
            '10%',
            '4% ⚠️',
            'Scende. Solo pane, cracker, fette e pasta secca senza zuccheri aggiunti, uova o formaggio.',
          ],
          [
            'Pasticceria e dolci da forno',
            '10%',
            '10%',
            'Cornetti, torte e biscotti non sono pane comune, anche se stanno nella stessa vetrina.',
          ],
          ['Gelato', '10%', '10%', 'Anche semifreddo e granita.'],
          [
            'Acqua in bottiglia',
            '10%',
            '10%',
            'Solo naturale o frizzante, non aromatizzata né dolcificata. Molte tabelle dicono 22%: chiedi al commercialista.',
          ],
          [
            'Bibita gassata o aromatizzata',
            '10%',
            '22% ⚠️',
            'Sale: cole, aranciate, tè freddi, energy drink, acque aromatizzate.',
          ],
          ['Succo di frutta o ortaggi', '10%', '22% ⚠️', 'Sale.'],
          [
            'Birra',
            '10%',
            '10%',
            "L'unico alcolico che resta al 10% anche da asporto. Molte tabelle dicono altro: verifica con il commercialista.",
          ],
          [
            'Vino e affini',
            '10%',
            '22% ⚠️',
            'Sale. La bottiglia aperta al tavolo è servizio, quella chiusa che si porta via no.',
          ],
          ['Superalcolico', '10%', '22% ⚠️', 'Sale. Il cocktail servito al banco resta al 10%.'],
          [
            'Caffè preparato al momento',
            '10%',
            '10% ❓',
            "La riga discussa: nessuna regola nomina con certezza l'espresso da portare via. Qui si applica il 10%; decide il commercialista.",
          ],
          [
            'Caffè o capsule confezionati',
            '10%',
            '22% ⚠️',
            'Sale: grani, macinato, cialde e capsule venduti come merce.',
          ],
          [
            'Latte e latticini',
            '10%',
            '4% ⚠️',
            'Scende: latte fresco, burro e formaggio venduti così come sono.',
          ],
          ['Dolce confezionato', '10%', '10%', 'Caramelle, torrone, cioccolato in confezione semplice.'],
          ['Snack confezionato', '10%', '10%', 'Patatine e snack di cereali in confezione semplice.'],
          [
            'Classe non scelta',
            '—',
            '22% ⚠️',
            "Senza classe l'asporto prende l'aliquota più alta. Pagare un po' di più si corregge; pagare di meno è un debito col fisco.",
          ],
        ],
      ),
      tip(
        'La colonna «Al tavolo» mostra il caso normale. Quella vera è nel campo «Aliquota IVA» del piatto.',
      ),
      details('Perché è così, e chi risponde', [
        list([
          '**Perché tavolo e asporto sono diversi**: al tavolo vendi un servizio, da asporto una merce.',
          "**Si può cambiare l'aliquota da asporto di un piatto?** No: la tabella è una per tutti i locali e la cura la piattaforma. Se il tuo commercialista ne indica un'altra, segnalala: la verifichiamo e, se serve, cambia per tutti.",
          "**Coperto e servizio** seguono il pasto, con l'aliquota del servizio. Da asporto non si fanno pagare.",
          '**La mancia** lasciata liberamente non è incasso del locale e non ha IVA. Una percentuale obbligatoria è servizio.',
          "**Chi risponde** dell'aliquota è il locale: il sistema applica ciò che hai scelto e la tabella. Nei casi dubbi decide il commercialista.",
        ]),
      ]),
    ],
  ),

  article(
    'menu',
    {
      describes: ['src/menu/menus'],
      title: 'Menù e schedulazioni',
      subtitle: 'Pranzo, cena, degustazione: ogni menù alla sua ora.',
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        "**Un menù raccoglie i piatti di un'occasione**: il pranzo, la cena, una degustazione. Lo stesso piatto può stare in più menù. E un menù può comparire da solo, a certe ore o in certi periodi, senza che tu lo accenda.",
      ),
      where('Menu → Menù', 'Altro → Menu → Menù'),
      steps(
        'Come si fa',
        [
          'Premi «+ Nuovo menù» e dagli un nome. Nasce spento.',
          'Aprilo con «Gestisci» e scegli i piatti con «+ Aggiungi Piatti».',
          'Deve comparire solo in certe ore, giorni o date? Più in basso premi «+ Nuova Schedulazione».',
          "Torna all'elenco e premi «Attiva». Se più menù sono attivi insieme, il cliente sceglie sul sito quale guardare.",
        ],
        [
          'Premi «+ Menù»: nasce spento.',
          'Toccalo, scrivi il nome e apri «Gestisci le voci del menù»: lì premi «+ Aggiungi piatti».',
          'Per accenderlo premi «Riattiva menù».',
          'Ore, giorni e date si impostano dal computer.',
        ],
      ),
      warn(
        'Negli orari di un menù attivo gli ospiti ordinano solo da lì: mettici tutto ciò che servi, anche le bevande. Quando nessun menù è in orario, ordinano da tutto il listino.',
      ),
      heading('Quando si vede un menù'),
      list([
        '**Sempre**: lo accendi e lo spegni tu.',
        '**Ogni giorno a una certa ora**: per esempio il pranzo dalle 12 alle 15.',
        '**Solo in certi giorni della settimana**, con i loro orari: per esempio il brunch del fine settimana.',
        "**Da una data all'altra**: per esempio il menù estivo da giugno a settembre.",
      ]),
      tip(
        'Lo stesso menù può avere più regole, e ne basta una valida perché compaia: per esempio ogni giorno a pranzo, e anche il sabato sera.',
      ),
    ],
  ),

  article(
    'recensioni',
    {
      describes: ['src/marketing/reviews'],
      title: 'Richieste recensioni',
      subtitle: "Le stelle dal tavolo e l'invito a scrivere su Google.",
      variant: 'created',
    },
    [
      lead(
        '**Gli ospiti danno le stelle direttamente dal menu del tavolo**, e puoi invitarli a lasciare una recensione pubblica su Google. Più recensioni portano nuovi clienti.',
      ),
      where('Sala e cassa → Recensioni', 'Altro → Locale → Recensioni'),
      steps(
        'Come si attiva',
        [
          'Accendi «Abilita recensioni dal menu con QR tavolo» e, se vuoi, anche il testo. Premi «Salva impostazioni».',
          'Incolla il tuo link di Google, accendi il pulsante che invita a recensire e premi «Salva impostazioni Google».',
          'Con «Genera QR» stampi il QR di Google: mettilo sul tavolo o alla cassa.',
        ],
        [
          'Stelle, commenti e pulsante di Google si accendono dal computer.',
          'Dal telefono leggi le recensioni in «Per piatto», e segnali quelle che non vanno.',
        ],
      ),
      atDesk(
        [
          heading('1 · Le recensioni dal menu del tavolo'),
          preview('recensioni dal menu', [
            card('', [
              check('Abilita recensioni dal menu con QR tavolo'),
              check('Consenti testo oltre al voto a stelle'),
              row(button('Salva impostazioni', 'save')),
            ]),
          ]),
          heading('2 · Le recensioni su Google'),
          pinned(
            'recensioni Google',
            [
              grid(
                field(`${PIN}Link recensioni Google del tuo locale`, 'https://g.page/r/demo2/review', {
                  wide: true,
                }),
                check(`${PIN}Mostra il bottone «Lascia una recensione su Google»`),
              ),
              row(button(`${PIN}Genera QR`, 'outline')),
            ],
            [
              'Lo trovi nel profilo Google Business del locale, alla voce «Ottieni più recensioni».',
              'Compare a chi ha pagato o chiesto il conto dal telefono. Se dal telefono non si paga, a chi ha ordinato.',
              "Un'immagine da stampare: chi la inquadra arriva alla pagina delle recensioni.",
            ],
          ),
        ].join(''),
      ),
      details('Segnalare una recensione, e leggere quelle di un piatto', [
        text(
          'Una recensione non la puoi cancellare. Se è offensiva o falsa, segnalala: la piattaforma la esamina, e fino ad allora resta visibile.',
        ),
        preview('segnalazione', [
          entry({
            name: 'Spaghetti alle vongole · 2★',
            lines: ['«Arrivati freddi.»'],
            footer: [badge('In attesa', 'pending'), button('Ritira segnalazione', 'small')],
          }),
        ]),
        text(
          'Scegli un piatto del listino per leggere tutte le recensioni che ha ricevuto: da lì segnali anche quelle che non vanno.',
        ),
      ]),
    ],
  ),

  article(
    'ricette',
    {
      describes: ['src/backoffice/recipes'],
      title: 'Ricette',
      subtitle: 'Il quaderno della cucina, solo per te e lo staff.',
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        "**Il ricettario è solo per te e per lo staff: gli ospiti non lo vedono mai.** Tiene ingredienti, procedimento e dosi. L'assistente AI può scrivere una ricetta al posto tuo.",
      ),
      where('Menu → Ricette', 'Altro → Menu → Ricette'),
      steps(
        'Come si fa',
        [
          'Premi «+ Nuova Ricetta», oppure «✨ Genera con AI» e descrivi il piatto.',
          'Compila ingredienti, procedimento, tempi e porzioni.',
          "Salva. Una ricetta già scritta si migliora con «✨ Modifica con AI»: prima di salvare vedi l'anteprima.",
        ],
        [
          'Dal telefono cerchi una ricetta e la leggi mentre cucini.',
          "Si scrivono dal computer, a mano o con l'AI.",
        ],
      ),
      heading('La scheda professionale'),
      text(
        'La scheda «Avanzato (Pro)» aggiunge i valori nutrizionali, il costo del piatto, il vino da abbinare, le note HACCP, le tecniche e la conservazione.',
      ),
      warn(
        "L'AI è un aiuto, non un consulente sanitario. Verifica sempre allergeni e note HACCP su fonti ufficiali prima di usarli.",
      ),
    ],
  ),

  article(
    'migrazione',
    {
      describes: ['src/menu/import'],
      title: 'Migrazione da foto, CSV e PDF',
      subtitle: 'Il menu che hai già, senza riscriverlo.',
      categories: WITH_MENU_CATEGORIES,
      variant: 'created',
    },
    [
      lead(
        "**Il menu che hai su carta o in un file non si riscrive.** Fotografalo o carica il PDF, e l'assistente legge piatti e prezzi. Oppure carica un file Excel o CSV.",
      ),
      where('Menu → Migrazione menu', 'Altro → Menu → Migrazione menu'),
      steps(
        'Da foto o PDF',
        [
          `Carica le pagine, al massimo ${MAX_PAGES_PER_ANALYSIS} alla volta: foto, o il PDF del menu fino a ${MAX_PDF_BYTES / 2 ** 20} MB. Ogni pagina del PDF conta come una foto; se ne ha di più, dividilo e importalo in più volte.`,
          "Con più file, mettili in ordine con le frecce. Poi aspetta che l'assistente li legga: bastano pochi secondi, con molte foto qualche minuto.",
          "Controlla l'anteprima, soprattutto nomi e prezzi, e correggi ciò che serve.",
          "Scegli cosa creare e importa. Se vuoi, l'AI propone i dati che mancano (descrizioni, ingredienti, allergeni, prezzi): li rivedi in un'anteprima, e nei piatti arriva solo ciò che salvi. Gli allergeni salvati così restano da dichiarare nel listino, un piatto alla volta.",
        ],
        [
          "Premi «📷 Aggiungi foto» per ogni pagina del menu, nell'ordine in cui vuoi i piatti.",
          "Premi «Analizza» e aspetta che l'assistente legga.",
          "Controlla l'anteprima, soprattutto nomi e prezzi, e scegli cosa importare.",
          'Premi «Importa nel menu».',
        ],
      ),
      steps(
        'Da un file Excel o CSV',
        [
          "Carica il file così com'è: l'esportazione di un altro gestionale o un foglio tuo, con le colonne che vuoi, anche più fogli.",
          "L'AI lo legge e ricostruisce il menu: categorie, nome, descrizione, ingredienti, allergeni, prezzo, materie prime, stato del prodotto, piatti in evidenza e traduzioni. Codici, costi e IVA non le servono.",
          "Controlla le righe dell'anteprima, soprattutto prezzi e allergeni: ogni casella si può correggere.",
          'Scegli cosa creare nel listino e importa.',
        ],
        ['I file si importano dal computer.'],
      ),
      tip("Nel listino non arriva nulla finché non hai rivisto l'anteprima e confermato l'importazione."),
    ],
  ),
];
