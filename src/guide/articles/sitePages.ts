/*
 * Builds the guide articles for the public site's home, story and menu pages, and exports the
 * small preview builders they share. Each article follows the same path: introduction, location,
 * two lists of steps, then a `details` section whose `settings` call receives a header from
 * `editorHead` and a list of blocks with their mock panels. The second list of steps covers work
 * from the phone, the first the fuller editing. Save button labels are repeated as plain text in
 * the header, the steps and the footer, so they have to change together. Only the menu article
 * also sets `categories` and `variant`. The builders must precede the array, which calls them
 * while the module loads.
 */
import {
  article,
  details,
  lead,
  preview,
  settings,
  steps,
  text,
  tip,
  where,
  type Html,
} from '../articleMarkup';
import { WITH_MENU_CATEGORIES, type GuideArticle } from '../guideModel';
import {
  button,
  card,
  check,
  color,
  field,
  grid,
  line,
  link,
  note,
  pageHead,
  panel,
  picture,
  row,
  slideshow,
} from '../mockups';

/** A preview of a site editor's header, with the link to the site's preview and the save button. */
export const editorHead = (name: string, subtitle: string, save: string) =>
  preview('intestazione pagina', [
    pageHead({
      eyebrow: 'Sito web',
      title: name,
      subtitle,
      actions: [link('Anteprima sito →'), button(save, 'save')],
    }),
  ]);

/** A preview of the panel where the AI drafts a page's texts. */
export const aiPanel = (hint: string, blocks: readonly string[], message?: string) =>
  preview("bozza con l'AI", [
    card('✨ AI', [
      note(hint),
      ...blocks.map((block) => check(block)),
      ...(message ? [field("Messaggio per l'AI", message, { kind: 'textarea' })] : []),
      row(button('Genera bozza', 'ai')),
    ]),
  ]);

/**
 * Shows a section with its fields visible; the caption is the bare `name`, the same string as the
 * panel title. `subtitle` stands for the status line under the title, which the home article
 * describes as the start of the section's text or a hidden notice, so it should match what `body`
 * shows. In the slideshow block, for example, '3 immagini · fade · 5s' goes with `slideshow(3, 4)`
 * and a duration field of '5 secondi', while the block's lead gives 4 as the maximum. Nothing
 * derives one from the other, so edit them together.
 */
export const openPanel = (name: string, subtitle: string, body: readonly Html[]) =>
  preview(name, [panel({ title: name, subtitle, body })]);
/**
 * Shows the same kind of panel with title and status line alone, leaving `body` out of the object
 * instead of passing an empty list. It suits sections whose fields are already explained
 * elsewhere: blocks B and C of the story page use it because block A, shown open, states that they
 * have the same controls. Where the controls differ, as in the course status box or the visible
 * categories, the block's `explain` list has to describe them, since the picture shows none.
 * Switching a block to `openPanel` requires adding a body as third argument.
 */
export const closedPanel = (name: string, subtitle: string) =>
  preview(name, [panel({ title: name, subtitle })]);

/** Articles on the site's home page, the venue's story, and the menu page. */
export const sitePageArticles: readonly GuideArticle[] = [
  article(
    'sito-home-page',
    {
      describes: ['src/site/pages/SiteHomePage.tsx', 'src/site/editor'],
      title: 'Home',
      subtitle: 'Hero, sezioni editoriali e AI',
    },
    [
      lead(
        '**È la prima cosa che vede chi apre il tuo sito.** In alto una grande immagine, sotto le sezioni con testi e foto: ognuna è un riquadro che apri, compili e chiudi.',
      ),
      where('Sito → Home page', 'Altro → Sito → Home page del sito'),
      steps(
        'Come si fa',
        [
          "Scrivi il titolo grande in alto e scegli l'immagine di copertina.",
          'Apri le sezioni qui sotto e compilale: chi siete, i piatti, una foto. Lascia spente quelle che non ti servono.',
          'Non ti vengono le parole? Apri il riquadro «AI» e premi «Genera bozza», o «✨ Rielabora con AI» accanto a un testo.',
          'Premi «Salva home» per pubblicare.',
        ],
        [
          'Tocca una sezione e cambia i testi. Con «Mostra sezione» la accendi o la spegni.',
          'Premi «Salva home» e controlla con «Anteprima sito».',
          "Immagini, colori e testi scritti dall'AI si fanno dal computer.",
        ],
      ),
      details('Tutte le sezioni in dettaglio', [
        settings({
          name: 'home',
          screen: 'home',
          overview: editorHead(
            'Home del sito',
            'Gli stessi campi della configurazione guidata',
            'Salva home',
          ),
          lead: "Apri un riquadro per cambiare testi, colori e immagini. La riga sotto il titolo ne riassume lo stato: l'inizio del testo, oppure «Sezione nascosta».",
          blocks: [
            {
              id: 'ai',
              title: 'AI — bozza home e dialogo',
              short: 'AI',
              lead: "Scrive o ritocca insieme i testi di più sezioni. L'hero c'è sempre, le immagini le carichi tu.",
              preview: aiPanel(
                'Scegli quali testi rigenerare.',
                [
                  'Hero (sempre incluso)',
                  'Benvenuti',
                  'Introduzione',
                  '3 card dei valori',
                  'Qualità',
                  'Eleganza & atmosfera',
                  'Chiusura',
                ],
                "Trattoria romagnola, tono caldo: parla delle materie prime e dei tavoli all'aperto",
              ),
              explain: [
                "**Le spunte** scelgono quali testi si aggiornano. Quella dell'hero non si toglie.",
                "**Stile dell'AI**: «Automatico», oppure «Guidato» da ciò che scrivi.",
                '**Il dialogo**: il primo messaggio racconta tutto, i successivi chiedono correzioni («più corto», «più elegante»).',
                "**Immagini**: l'AI non le fa. Si caricano sotto ogni sezione.",
                '**Rielabora con AI**: dentro ogni sezione, rifà solo quella.',
              ],
            },
            {
              id: 'hero',
              title: 'Hero — Sezione principale',
              short: 'Hero',
              lead: "L'apertura a tutto schermo, con titolo, sottotitolo e immagine. Si vede sempre.",
              preview: openPanel('Hero — Sezione principale', 'Benvenuti nel nostro ristorante', [
                grid(
                  field('Titolo principale', 'Benvenuti nel nostro ristorante'),
                  field('Sottotitolo', 'Cucina di mare dal 1962'),
                  picture('Immagine di sfondo', ['Carica immagine']),
                  color('Colore sfondo hero', '#1a1a1a'),
                ),
              ]),
              explain: [
                "**Titolo e sottotitolo**: stanno sopra l'immagine.",
                '**Immagine di sfondo**: una foto larga (16:9), con spazio in alto per titolo e pulsanti.',
                "**Colore di sfondo**: vale quando non c'è l'immagine. La tavolozza è quella del tema.",
                "**Pulsanti dell'hero**: testo, destinazione e colori si cambiano in «Tema».",
              ],
            },
            {
              id: 'welcome',
              title: 'Benvenuti',
              lead: "Un testo con un'immagine accanto: la storia e il benvenuto del locale.",
              preview: openPanel('Benvenuti', 'La nostra storia', [
                check('Mostra sezione'),
                grid(
                  field('Titolo', 'La nostra storia'),
                  field('Testo', 'Da tre generazioni…', { kind: 'textarea', action: '✨ Rielabora con AI' }),
                  color('Colore sfondo colonna testo', '#ffffff'),
                  color('Colore testo', '#1a1a1a'),
                  picture('Immagine', ['Carica immagine']),
                ),
              ]),
              explain: [
                '**Mostra sezione**: spenta, il blocco sparisce dalla home.',
                '**Titolo e testo**: «Rielabora con AI» aggiorna solo questa sezione.',
                '**Colori**: lo sfondo del testo e i caratteri.',
                '**Immagine**: verticale o quadrata (3:4), accanto al testo sul computer.',
              ],
            },
            {
              id: 'intro',
              title: 'Introduzione',
              lead: 'Un paragrafo di benvenuto e una frase sulla qualità, senza immagine.',
              preview: openPanel('Introduzione', 'Ti aspettiamo', [
                check('Mostra sezione'),
                grid(
                  field('Testo di benvenuto', 'Ti aspettiamo a pranzo e a cena.', { kind: 'textarea' }),
                  field('Sottotitolo sezione (es. claim qualità)', "Solo pesce dell'Adriatico"),
                  color('Colore testo', '#4b5563'),
                  color('Colore sottotitolo', '#6b7280'),
                ),
              ]),
              explain: [
                '**Testo di benvenuto**: il paragrafo principale.',
                '**Sottotitolo**: una frase breve, sotto.',
                '**Colori**: uno per il testo, uno per il sottotitolo.',
              ],
            },
            {
              id: 'cards',
              title: '3 Card — Valori',
              short: '3 Card',
              lead: 'Tre colonne con i tuoi punti di forza: immagine, titolo, testo.',
              preview: openPanel('3 Card — Valori', 'Cucina autentica · Ingredienti · Accoglienza', [
                check('Mostra sezione'),
                grid(
                  picture('Card 1', ['Carica immagine']),
                  field('Titolo', 'Cucina autentica'),
                  field('Testo', 'Le ricette di casa.'),
                ),
                note('Le card 2 e 3 sono uguali. «Rielabora con AI» le rifà tutte e tre insieme.'),
              ]),
              explain: [
                "**Sono sempre tre**, anche quando le scrive l'AI.",
                '**Immagine**: circa 4:3, con il soggetto al centro: un piatto, un ingrediente, il servizio.',
                '**Titolo e testo**: brevi, da leggere bene sul telefono.',
              ],
            },
            {
              id: 'quality',
              title: 'Qualità',
              lead: "Un'immagine con il testo accanto: la cura e le materie prime.",
              preview: openPanel('Qualità', 'Solo prodotti scelti', [
                check('Mostra sezione'),
                grid(field('Titolo', 'Qualità'), field('Testo', 'Ogni mattina al mercato.')),
                picture('Immagine', ['Carica immagine']),
              ]),
              explain: [
                '**Titolo e testo**: anche con «Rielabora con AI».',
                '**Immagine**: verticale o quadrata, in una colonna stretta accanto al testo.',
              ],
            },
            {
              id: 'elegance',
              title: 'Eleganza & Atmosfera',
              short: 'Eleganza',
              lead: "Un'immagine ferma a tutta larghezza, con il testo che le scorre sopra.",
              preview: openPanel('Eleganza & Atmosfera', 'Una serata da ricordare', [
                check('Mostra sezione'),
                grid(field('Titolo', 'Una serata da ricordare'), field('Testo', 'Luci basse e vista mare.')),
                picture(
                  'Immagine laterale',
                  ['Carica immagine'],
                  'Panorama largo, 16:9 o più: il testo sopra è bianco.',
                ),
              ]),
              explain: [
                '**Immagine**: scegline una senza dettagli minuti.',
                "**Titolo e testo**: si leggono in bianco sopra l'immagine.",
              ],
            },
            {
              id: 'closing',
              title: 'Chiusura',
              lead: "L'invito finale: un'immagine, un velo scuro e fino a due pulsanti.",
              preview: openPanel('Chiusura', 'Vieni a trovarci', [
                check('Mostra sezione'),
                grid(
                  picture('Immagine di sfondo', ['Carica immagine']),
                  field('Overlay', 'rgba(0,0,0,0.5)'),
                  field('Titolo', 'Vieni a trovarci'),
                ),
                line('Prenota un tavolo', 'prenotazioni'),
                line('Scopri il menu', 'menu'),
              ]),
              explain: [
                '**Immagine di sfondo**: 16:9, senza zone molto chiare, così il testo si legge.',
                "**Overlay**: scurisce l'immagine sotto titolo e testo.",
                '**Pulsanti**: ognuno ha un testo e una pagina del sito. Il secondo è facoltativo.',
              ],
            },
          ],
          footer: [
            text(
              '**Salvataggio e anteprima.** Modifica i riquadri e premi «Salva home». «Anteprima sito →» apre la home pubblica in una nuova scheda.',
            ),
            tip(
              'I campi sono quelli del passo «Home» della configurazione guidata. Per partire da zero ci sono anche «Crea e modifica il sito con AI» ([`/admin/site/ai-builder`](/admin/site/ai-builder)) e il [tema del sito](/admin/site/theme).',
            ),
          ],
        }),
      ]),
    ],
  ),

  article(
    'sito-about-page',
    {
      describes: ['src/site/pages/SiteAboutPage.tsx', 'src/site/editor'],
      title: 'Chi siamo',
      subtitle: 'Storia e valori del locale',
    },
    [
      lead(
        '**Racconta chi siete**: la storia, i valori, le persone. Chi vi conosce si fida di più. La pagina è fatta a blocchi, come la home.',
      ),
      where('Sito → Chi siamo', 'Altro → Sito → Chi siamo'),
      steps(
        'Come si fa',
        [
          'Scrivi una breve introduzione: chi siete e da quando.',
          'Compila i tre blocchi con storia, valori e persone, e aggiungi qualche foto.',
          'Non ti vengono le parole? Apri il riquadro «AI» e premi «Genera bozza», o «✨ Rielabora con AI» accanto a un testo.',
          'Premi «Salva chi siamo».',
        ],
        [
          'Tocca una sezione e cambia i testi. Con «Mostra sezione» la accendi o la spegni.',
          'Premi «Salva chi siamo».',
          "Immagini, colori e testi scritti dall'AI si fanno dal computer.",
        ],
      ),
      details('Tutti i blocchi in dettaglio', [
        settings({
          name: 'about',
          screen: 'chi siamo',
          overview: editorHead('Chi siamo', 'Hero, tre blocchi narrativi e chiusura', 'Salva chi siamo'),
          lead: "Ogni riquadro ha testi, disposizione, colori e immagini. L'AI riscrive i testi, non le foto.",
          blocks: [
            {
              id: 'ai',
              title: 'AI — bozza Chi siamo',
              short: 'AI',
              lead: "Un solo dialogo per hero, blocchi e chiusura. L'hero c'è sempre.",
              preview: aiPanel('Scegli cosa rigenerare.', [
                'Hero (sempre incluso)',
                'Blocco A — storia',
                'Blocco B — valori',
                'Blocco C — team',
                'Chiusura',
              ]),
              explain: [
                "**Le spunte**: le sezioni da aggiornare. Quella dell'hero non si toglie.",
                '**Rielabora con AI**: nei blocchi e nella chiusura, rifà solo quella sezione.',
                '**Immagini**: restano quelle che hai caricato.',
              ],
            },
            {
              id: 'hero',
              title: 'Hero — Sezione principale',
              short: 'Hero',
              lead: "L'apertura della pagina: titolo, sottotitolo, immagine, fino a due pulsanti.",
              preview: openPanel('Hero — Sezione principale', 'Chi siamo', [
                grid(
                  field('Titolo', 'Chi siamo'),
                  field('Sottotitolo', 'La nostra storia, la nostra passione'),
                  picture('Immagine di sfondo', ['Carica immagine']),
                  color('Colore sfondo hero', '#1a1a1a'),
                ),
              ]),
            },
            {
              id: 'a',
              title: 'Blocco A — Storia',
              short: 'Storia',
              lead: 'Il primo racconto: su due colonne o a tutta larghezza, con o senza immagine.',
              preview: openPanel('Blocco A — Storia', 'La nostra storia', [
                check('Mostra sezione'),
                grid(field('Titolo', 'La nostra storia'), field('Testo', 'Tutto comincia nel 1962…')),
                check('Mostra immagine'),
                check('Immagine a sinistra', false),
                field('Testo su schermi larghi', 'Due colonne', { kind: 'select' }),
              ]),
              explain: [
                '**Mostra sezione**: spenta, il blocco sparisce dalla pagina.',
                '**Titolo e testo**: con «Rielabora con AI» accanto al testo.',
                '**Colori**: lo sfondo della colonna e i caratteri.',
                '**Immagine**: se mostrarla, e da che parte.',
                '**Disposizione**: due colonne, o testo a tutta larghezza.',
              ],
              after: [text('I blocchi B e C hanno gli stessi comandi.')],
            },
            {
              id: 'b',
              title: 'Blocco B — Valori',
              short: 'Valori',
              lead: 'In cosa credete.',
              preview: closedPanel('Blocco B — Valori', 'I nostri valori'),
            },
            {
              id: 'c',
              title: 'Blocco C — Team',
              short: 'Team',
              lead: 'Le persone del locale.',
              preview: closedPanel('Blocco C — Team', 'Il nostro team'),
            },
            {
              id: 'closing',
              title: 'Chiusura (parallax)',
              short: 'Chiusura',
              lead: "L'invito finale con immagine, velo scuro e due pulsanti, come nella home.",
              preview: openPanel('Chiusura (parallax)', 'Vieni a trovarci', [
                check('Mostra sezione'),
                line('Prenota un tavolo', 'prenotazioni'),
                line('Consulta il menu', 'menu'),
              ]),
            },
          ],
          footer: [
            tip(
              'Tra le pagine del sito deve esserci «Chi siamo», attiva. Ogni modifica si salva con «Salva chi siamo».',
            ),
          ],
        }),
      ]),
    ],
  ),

  article(
    'sito-menu-page',
    {
      describes: ['src/site/menu-page'],
      title: 'Menu (pagina pubblica)',
      subtitle: 'Slideshow, aspetto listino e categorie visibili',
      categories: WITH_MENU_CATEGORIES,
      variant: 'categories',
    },
    [
      lead(
        "**È il menu come lo vedono gli ospiti sul sito.** Qui decidi solo l'aspetto: i piatti si aggiungono nel Listino.",
      ),
      where('Sito → Menu — Slideshow', 'Altro → Sito → Menu — slideshow'),
      steps(
        'Come si fa',
        [
          'Scegli le foto in evidenza: scorrono in cima alla pagina.',
          "Sistema l'aspetto del menu.",
          'Premi «Salva impostazioni».',
          'Quali categorie si vedono sul sito si sceglie dal telefono, nella pagina «Menu — slideshow».',
        ],
        [
          'Apri «Categorie e sottocategorie visibili» e togli la spunta a ciò che non vuoi sul sito.',
          'In «Slideshow immagini» accendi lo slideshow e scegli effetto e durata. Le foto si caricano dal computer.',
          'Premi «Salva impostazioni».',
        ],
      ),
      details('Tutte le impostazioni in dettaglio', [
        settings({
          name: 'menu',
          screen: 'pagina menu',
          overview: editorHead(
            'Menu — Slideshow & Categorie',
            'Slideshow, aspetto del menu pubblico e categorie visibili',
            'Salva impostazioni',
          ),
          lead: "L'aspetto del menu non dipende dal tema del sito: vale solo per questa pagina.",
          blocks: [
            {
              id: 'ai',
              title: 'AI — Menu pagina',
              short: 'AI',
              lead: 'Rifà i testi della chiusura, i colori e le misure del menu, lo stile dello slideshow. Mai le foto.',
              preview: aiPanel('Scegli cosa aggiornare.', [
                'Testi di chiusura',
                'Aspetto del menu',
                'Effetto e durata dello slideshow',
              ]),
              explain: [
                '**Chiusura**: titolo, testo e pulsanti.',
                '**Aspetto**: i colori di categorie e piatti e la misura dei testi.',
                '**Slideshow**: solo effetto e durata. Le immagini restano le tue.',
              ],
            },
            {
              id: 'slideshow',
              title: 'Slideshow immagini',
              short: 'Slideshow',
              lead: 'Fino a 4 foto larghe in cima al menu, con un lento movimento.',
              preview: openPanel('Slideshow immagini', '3 immagini · fade · 5s', [
                check('Abilita slideshow'),
                slideshow(3, 4),
                grid(
                  field('Effetto transizione', 'Dissolvenza + Ken Burns', { kind: 'select' }),
                  field('Durata per immagine', '5 secondi'),
                ),
              ]),
              explain: [
                '**Abilita**: spento, o senza immagini, il menu comincia dalle categorie.',
                '**Immagini**: larghe (16:9 o più) e di buona qualità.',
                '**Effetto**: «Dissolvenza + Ken Burns» o «Scorrimento laterale».',
                '**Durata**: da 2 a 10 secondi per foto.',
              ],
            },
            {
              id: 'appearance',
              title: 'Aspetto menu pubblico',
              short: 'Aspetto',
              lead: 'Tavolozze pronte, colori di categorie, sottocategorie e piatti, misura dei testi.',
              preview: openPanel('Aspetto menu pubblico', 'Colori, font e anteprima lista menu', [
                grid(
                  field('Palette pronte', 'Classica'),
                  color('Categoria', '#1e5035'),
                  color('Prezzo', '#98540f'),
                  field('Dimensione nome piatto', '18 px'),
                ),
              ]),
            },
            {
              id: 'coursebox',
              title: 'Box stato portate (al tavolo)',
              short: 'Portate',
              lead: 'A che punto sono le portate, per chi ha ordinato dal tavolo.',
              preview: closedPanel('Box stato portate (al tavolo)', 'Stato delle portate'),
              explain: [
                '**Titolo del box**: apre il riepilogo delle portate, per esempio «Stato delle portate».',
                "**Etichetta pulsante «Ho finito»**: il testo del pulsante che compare con l'all you can eat.",
                "**Colori**: sfondo e testo dell'intestazione, il pulsante, e uno per ogni stato.",
                '**Dove si vedono**: nella pagina Menu del sito, aperta con il codice del tavolo. La pagina da cui si ordina ha testi e colori suoi.',
              ],
            },
            {
              id: 'categories',
              title: 'Categorie e sottocategorie visibili',
              short: 'Categorie',
              lead: 'Cosa si vede sul sito, senza toccare ciò che è attivo nel listino. Si sceglie dal telefono, nella pagina Menu del sito.',
              preview: closedPanel(
                'Categorie e sottocategorie visibili',
                '8 categorie visibili · tutte le sottocategorie',
              ),
              explain: [
                '**Tutte o alcune**: una spunta per ogni categoria e sottocategoria.',
                '**I piatti** si gestiscono nel [Listino](#listino): qui decidi solo se si vedono.',
              ],
            },
            {
              id: 'closing',
              title: 'Sezione di chiusura',
              short: 'Chiusura',
              lead: "L'invito finale sotto il menu, con immagine e due pulsanti.",
              preview: closedPanel('Sezione di chiusura', 'Ti aspettiamo a tavola'),
            },
          ],
          footer: [
            tip(
              'Piatti e prezzi si aggiungono e si cambiano nel Listino: vedi la [sua guida](#listino). Questa pagina si salva con «Salva impostazioni».',
            ),
          ],
        }),
      ]),
    ],
  ),
];
