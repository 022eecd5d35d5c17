import {
  article,
  details,
  heading,
  lead,
  preview,
  settings,
  steps,
  text,
  tip,
  where,
} from '../articleMarkup';
import { WITH_MENU_CATEGORIES, type GuideArticle } from '../guideModel';
import { beforePayments } from '../conditionalTexts';
import {
  button,
  check,
  color,
  dialog,
  entry,
  field,
  form,
  grid,
  line,
  note,
  pageHead,
  panel,
  picture,
  pills,
  row,
  rows,
  tabs,
  title,
  tree,
} from '../mockups';

/** Articles on the menu's categories and dishes. */
export const catalogueArticles: readonly GuideArticle[] = [
  article(
    'categorie',
    {
      describes: ['src/menu/categories'],
      title: 'Categorie e sottocategorie',
      subtitle: 'Lo scheletro del menu: la prima cosa da fare.',
      categories: WITH_MENU_CATEGORIES,
      variant: 'categories',
    },
    [
      lead(
        '**Le categorie sono lo scheletro del menu.** Ogni piatto va in una categoria; le sottocategorie sono un livello in più, se ti serve (per esempio «Rosse» e «Bianche» dentro «Pizze»). Comincia da qui, poi aggiungi i piatti.',
      ),
      where('Menu → Categorie e Sottocategorie', 'Altro → Menu → Categorie e sottocategorie'),
      steps(
        'Come si fa',
        [
          'Crea le categorie principali, a mano o con «✨ Categorie AI».',
          'Se ti servono, aggiungi le sottocategorie dentro una categoria.',
          "Mettile in ordine con le frecce ↑ ↓: è l'ordine che vede il cliente.",
          'Vai al Listino e metti i piatti nelle categorie.',
        ],
        [
          'Premi «+ Categoria» e scrivi il nome.',
          'Toccala: lì la rinomini, la sposti e le aggiungi le sottocategorie con «+ Sottocategoria».',
          'Sfondi, colori, cucina e traduzioni si scelgono dal computer.',
        ],
      ),
      details('Tutte le opzioni in dettaglio: colori, sfondi, cucina, traduzioni', [
        settings({
          name: 'categorie',
          screen: 'categorie',
          overview: preview('intestazione pagina', [
            pageHead({ eyebrow: 'Struttura menu', title: 'Categorie e sottocategorie' }),
          ]),
          lead: 'Ogni riquadro qui sotto corrisponde a una parte della pagina.',
          blocks: [
            {
              id: 'toolbar',
              title: 'Pulsanti in alto',
              lead: "Le categorie si creano a mano o con l'AI. Per le sottocategorie AI serve almeno una categoria.",
              preview: preview('pulsanti in alto', [
                row(
                  button('+ Aggiungi categoria', 'teal'),
                  button('✨ Categorie AI', 'ai'),
                  button('✨ Sottocategorie AI', 'ai'),
                  button('✨ Modifica categorie AI', 'ai-dark'),
                  button('✨ Modifica sottocategorie AI', 'ai-dark'),
                ),
                note(
                  "Ogni sottocategoria sta sotto la sua categoria. ↑ e ↓ decidono l'ordine pubblico, il nome si salva uscendo dal campo, «Opzioni» apre sfondo, colori e traduzioni.",
                ),
              ]),
              explain: [
                '**+ Aggiungi categoria**: ti chiede il nome e la stazione di cucina; la nuova categoria va in fondo alla lista.',
                "**✨ Categorie AI**: crea le categorie da ciò che scrivi: tipo di locale, quante all'incirca, qualche esempio.",
                "**✨ Modifica categorie AI**: cambia in blocco le categorie che hai, con un'istruzione a parole.",
                '**✨ Sottocategorie AI**: crea le sottocategorie, se vuoi per una sola categoria.',
                '**✨ Modifica sottocategorie AI**: cambia in blocco le sottocategorie che hai.',
              ],
            },
            {
              id: 'panoramica',
              title: 'Panoramica struttura',
              lead: "L'albero di categorie e sottocategorie: tocca una voce per andare alla sua riga.",
              preview: preview('panoramica struttura', [
                panel({
                  title: 'Panoramica struttura',
                  subtitle: '5 categorie, 8 sottocategorie · Antipasti, Primi, Pizze, Dolci…',
                  badge: '13',
                  body: [
                    tree([
                      { name: 'Antipasti', detail: 'nessuna sottocategoria' },
                      { name: 'Pizze', detail: '2 sottocategorie', leaves: ['Rosse', 'Bianche'] },
                      {
                        name: 'Bevande',
                        detail: '3 sottocategorie',
                        leaves: ['Acqua', 'Birre', 'Vini'],
                      },
                    ]),
                    row(
                      button('Espandi tutte le sottocategorie', 'outline'),
                      button('Comprimi tutte', 'outline'),
                    ),
                  ],
                }),
              ]),
              explain: [
                'Il sottotitolo conta categorie e sottocategorie, e nomina le prime quattro.',
                'Ogni voce dice quante sottocategorie contiene. «Off» vuol dire che è disattivata.',
                'Toccando una voce si apre «Modifica struttura» sulla categoria giusta.',
                '«Espandi» e «Comprimi» agiscono sugli elenchi del pannello di modifica.',
              ],
            },
            {
              id: 'modifica',
              title: 'Modifica struttura',
              lead: 'Qui rinomini, riordini, attivi e togli categorie e sottocategorie.',
              preview: preview('modifica struttura', [
                panel({
                  title: 'Modifica struttura',
                  body: [
                    field('', 'Cerca categoria o sottocategoria…', { isPlaceholder: true }),
                    rows([
                      {
                        name: '↑ ↓ Pizze',
                        actions: [
                          button('Attiva', 'small'),
                          button('Opzioni', 'small'),
                          button('Rimuovi', 'danger'),
                        ],
                      },
                    ]),
                    title('Sottocategorie di «Pizze» (2)'),
                    row(button('+ Sottocategoria', 'outline')),
                    rows(
                      ['↑ ↓ Rosse', '↑ ↓ Bianche'].map((name) => ({
                        name,
                        actions: [
                          button('Attiva', 'small'),
                          button('Opzioni', 'small'),
                          button('Rimuovi', 'danger'),
                        ],
                      })),
                    ),
                  ],
                }),
              ]),
              explain: [
                '**Ricerca**: filtra per nome di categoria o sottocategoria.',
                "**↑ ↓**: cambiano l'ordine nel menu pubblico, e si salvano subito.",
                "**Nome**: si scrive lì dov'è, e si salva quando esci dal campo o premi Invio.",
                '**Attiva**: una voce disattivata non compare nel menu pubblico.',
                '**Opzioni**: apre sfondo, colori e traduzioni, e per le categorie anche la stazione di cucina.',
                '**Rimuovi**: toglie una categoria con i suoi piatti, o una sottocategoria. Prima te lo chiede.',
                '**+ Sottocategoria**: aggiunge «Nuova sottocategoria» sotto la sua categoria.',
                '**Da collegare**: compare in fondo quando ci sono sottocategorie rimaste senza categoria.',
              ],
            },
            {
              id: 'opzioni-cat',
              title: 'Opzioni della categoria',
              lead: "L'aspetto nel menu pubblico, la stazione di cucina e il nome nelle altre lingue.",
              preview: preview('opzioni della categoria', [
                grid(
                  picture('Immagine di sfondo (menu pubblico)', ['Carica immagine'], 'Facoltativa.'),
                  color('Colore pannello contenuto', '#f3f4f6'),
                  field('Stazione cucina (KDS)', '— Nessuna stazione —', { kind: 'select' }),
                  field('Traduzioni del nome', 'Starters', {
                    hint: 'Nelle lingue attivate in `/admin/site/languages`.',
                  }),
                ),
                row(button('Salva opzioni categoria')),
              ]),
              explain: [
                '**Immagine di sfondo**: si ritaglia al caricamento e fa da sfondo al pulsante della categoria.',
                '**Colore pannello contenuto**: lo sfondo dei piatti mentre la categoria è aperta.',
                '**Stazione cucina**: manda gli ordini della categoria a «Cucina calda», «Cucina fredda», «Bar» o «Dessert».',
                '**Traduzioni del nome**: nelle altre lingue del menu, a mano o con «🤖 Traduci tutte con AI».',
              ],
            },
            {
              id: 'opzioni-sub',
              title: 'Opzioni della sottocategoria',
              lead: 'Un testo sotto il pulsante, i colori, lo sfondo e le traduzioni.',
              preview: preview('opzioni della sottocategoria', [
                grid(
                  field('Prefazione (menu pubblico)', 'Testo facoltativo sotto il pulsante', {
                    kind: 'textarea',
                    isPlaceholder: true,
                    wide: true,
                  }),
                  color('Sfondo prefazione', '#fff3cd'),
                  color('Colore testo prefazione', '#1a1a1a'),
                  picture('Immagine di sfondo (menu pubblico)', ['Carica immagine']),
                  color('Colore pannello piatti', '#f3f4f6'),
                  field('Traduzioni del nome', 'Red pizzas', {
                    hint: 'Nome e prefazione per ogni lingua attiva.',
                  }),
                ),
                row(button('Salva opzioni sottocategoria')),
              ]),
              explain: [
                '**Prefazione**: un testo che gli ospiti leggono sotto il pulsante della sottocategoria.',
                "**Sfondo e colore del testo**: l'aspetto di quel riquadro.",
                '**Immagine di sfondo**: sta dietro al pulsante.',
                "**Colore pannello piatti**: lo sfondo dell'elenco dei piatti.",
                '**Traduzioni**: nome e prefazione nelle lingue che hai attivato.',
              ],
            },
          ],
          footer: [
            heading('E dopo le categorie?'),
            text(
              'Nel [Listino](#listino) dai a ogni piatto la sua categoria e, se serve, la sottocategoria. Le sottocategorie sono facoltative: un menu può avere solo categorie.',
            ),
          ],
        }),
      ]),
    ],
  ),

  article(
    'listino',
    {
      describes: ['src/menu/dishes'],
      title: 'Listino (voci menu)',
      subtitle: 'I piatti: nome, prezzo, foto e allergeni.',
      categories: WITH_MENU_CATEGORIES,
      variant: 'categories',
    },
    [
      lead(
        '**Il listino è il cuore del menu.** Ogni piatto ha nome, prezzo, foto e allergeni. Prima serve almeno una categoria: vedi «Categorie e sottocategorie».',
      ),
      where('Menu → Listino', 'Altro → Menu → Listino'),
      steps(
        'Come si aggiunge un piatto',
        [
          'Premi «+ Nuova voce», oppure «✨ Crea con AI» e descrivi il piatto.',
          "Scrivi nome e prezzo e scegli l'[aliquota IVA](#aliquote-iva): senza questi tre dati il piatto non si salva.",
          'Scegli la categoria; se vuoi aggiungi foto, descrizione e allergeni.',
          'Salva e passa al prossimo. Le schede si trascinano per metterle in ordine.',
        ],
        [
          'I piatti nuovi si aggiungono dal computer, o da «Costruisci con AI».',
          'Dal telefono tocca un piatto per cambiare nome, prezzo e categoria, o per scattargli una foto.',
          'Premi «Salva modifiche». Descrizione, ingredienti e allergeni si scrivono dal computer.',
        ],
      ),
      details('Tutti i campi e le opzioni in dettaglio', [
        settings({
          name: 'listino',
          screen: 'listino',
          overview: preview('intestazione pagina', [
            pageHead({ eyebrow: 'Listino piatti', title: 'Voci menu' }),
          ]),
          lead: 'Ogni riquadro qui sotto corrisponde a una parte della pagina «Voci menu».',
          blocks: [
            {
              id: 'toolbar',
              title: 'Pulsanti e filtri',
              lead: 'In alto trovi le azioni veloci: nuova voce, AI, filtri per categoria e sottocategoria.',
              preview: preview('pulsanti e filtri', [
                row(
                  button('✨ Crea con AI', 'ai'),
                  button('✨ Modifica con AI', 'ai-dark'),
                  button('+ Nuova voce'),
                ),
                tabs(['Tutti (24)', 'Antipasti (5)', 'Primi (6)', 'Pizze (8)', 'Dolci (5)']),
                tabs(['Tutte (8)', 'Rosse (5)', 'Bianche (3)']),
              ]),
              explain: [
                '**✨ Crea con AI**: da una categoria e da una descrizione nascono una o più voci.',
                "**✨ Modifica con AI**: cambia tutti i campi di una voce con un'istruzione a parole.",
                '**+ Nuova voce**: apre il modulo da compilare a mano.',
                "**Categorie**: filtrano l'elenco. Tocca di nuovo quella accesa per tornare a «Tutti».",
                '**Sottocategorie**: compaiono quando la categoria scelta ne ha di attive.',
              ],
              after: [
                text(
                  'Con «Tutti» le voci stanno in un riquadro per categoria, che si apre e si chiude. Con una categoria scelta sono un solo elenco, che si riordina trascinando.',
                ),
              ],
            },
            {
              id: 'card',
              title: 'La scheda di un piatto',
              lead: 'Mostra il contenuto, la disponibilità e le azioni veloci.',
              preview: preview('scheda di un piatto', [
                entry({
                  name: '⠿ Spaghetti alle vongole',
                  value: '€12,50',
                  hasPicture: true,
                  chips: ['In evidenza', 'Primi', 'Pesce'],
                  lines: [
                    'Vongole veraci, aglio, prezzemolo.',
                    'Allergeni: glutine, molluschi',
                    'Max per tavolo: 2',
                  ],
                  footer: [
                    check('Disponibile'),
                    button('Modifica', 'small'),
                    button('Disattiva', 'small'),
                    button('Elimina', 'danger'),
                  ],
                }),
              ]),
              explain: [
                "**⠿**: trascina la voce dentro la sua categoria. È l'ordine del menu pubblico.",
                '**Immagine**: la foto del piatto, o un segnaposto.',
                "**Nome e prezzo**: se c'è, il badge del prodotto (per esempio «Congelato») sta accanto al prezzo.",
                '**Etichette**: «In evidenza», «Kiosk», categoria e sottocategoria.',
                '**Testi**: descrizione, ingredienti e allergeni in breve.',
                "**Limiti**: quante porzioni per tavolo, anche per l'all you can eat, se li hai messi.",
                "**Disponibile**: spento vuol dire finito per ora. La voce resta nell'elenco ma non si può ordinare.",
                '**Modifica, Attiva o Disattiva, Elimina**: il modulo completo, la presenza nel menu pubblico, la cancellazione.',
              ],
              after: [text('Una voce disattivata porta il segno «INATTIVO» e si legge in grigio.')],
            },
            {
              id: 'form',
              title: 'Il modulo di una voce',
              lead: 'Si apre in cima alla pagina quando aggiungi o modifichi.',
              preview: preview('modulo di una voce', [
                form(
                  '✏️ Modifica voce',
                  [
                    field('Nome *', 'Spaghetti alle vongole'),
                    field('Prezzo (€) *', '12,50'),
                    field('Aliquota IVA *', '10%', { kind: 'select' }),
                    field('Badge prodotto (menu pubblico)', 'Nessuno', { kind: 'select' }),
                    field('Categoria', 'Primi', { kind: 'select' }),
                    field('Sottocategoria', 'Pesce', { kind: 'select' }),
                    field('Ordine di visualizzazione', '0'),
                    field('Max per tavolo', 'Illimitato', { isPlaceholder: true }),
                    field('Max per tavolo (AYCE)', 'Usa default ristorante', { isPlaceholder: true }),
                    field('Descrizione', 'Vongole veraci, aglio, prezzemolo.', {
                      kind: 'textarea',
                      wide: true,
                    }),
                    field('Ingredienti', '', { kind: 'textarea', wide: true }),
                    pills(
                      'Allergeni dichiarati',
                      ['Glutine', 'Molluschi', 'Latte', 'Uova'],
                      ['Glutine', 'Molluschi'],
                    ),
                    field('Informazioni su materie prime', 'Provenienza, lotto, riferimenti di legge', {
                      isPlaceholder: true,
                      wide: true,
                    }),
                    picture('Immagine', ['📁 Carica', '🖼️ DB']),
                    check('Disponibile'),
                    check('In evidenza', false),
                    check('Visualizza prezzo sul menu'),
                    check('Mostra materie prime sul menu'),
                    check('Mostra allergeni sul menu (oltre che nei dettagli)', false),
                    check('Disponibile al kiosk (ordini senza tavolo)', false),
                  ],
                  [button('Annulla', 'secondary'), button('Aggiorna')],
                ),
              ]),
              explain: [
                '**Nome e prezzo**: obbligatori. Il prezzo accetta la virgola e il punto.',
                `**Aliquota IVA**: finisce sullo scontrino elettronico${beforePayments(', in arrivo')}. Nessuno la indovina: la scegli tu.`,
                "**Badge prodotto**: come è conservato o preparato (Fresco, Congelato, Da scaldare, Da cuocere). ⚠️ Non è un'etichetta per diete: «vegano» e «senza glutine» non ci sono.",
                '**Categoria e sottocategoria**: la seconda dipende dalla prima.',
                '**Ordine di visualizzazione**: un numero per ordinare. In pratica conta il trascinamento delle schede.',
                '**Max per tavolo**: vuoto vuol dire senza limite.',
                '**Max per tavolo (AYCE)**: da 1 a 99; per questo piatto vale al posto del limite del locale.',
                '**Descrizione, ingredienti, allergeni, materie prime**: i testi si formattano, gli allergeni si scelgono tra i 14 di legge. Se non ce ne sono, dichiaralo.',
                '**Immagine**: dal computer, o con «🖼️ DB» tra quelle già usate.',
                '**Spunte**: si può ordinare, è in evidenza, cosa si vede nel menu, si vende al kiosk.',
              ],
              after: [
                text(
                  'Si salva con «Aggiungi voce» o «Aggiorna». Per attivare o disattivare una voce usa la sua scheda, non il modulo.',
                ),
              ],
            },
            {
              id: 'traduzioni',
              title: 'Traduzioni',
              lead: 'Se hai aggiunto altre lingue in [`/admin/site/languages`](/admin/site/languages), ogni voce ha i campi per tradurla.',
              preview: preview('traduzioni', [
                title('Traduzioni del nome'),
                line('🇬🇧 Inglese', 'Spaghetti with clams'),
                line('🇩🇪 Tedesco', '—'),
                title('Traduzioni della descrizione'),
                note('Con lo stesso formato, per ogni lingua attiva.'),
                note(
                  "Lo stesso vale per ingredienti, allergeni e materie prime. Senza altre lingue trovi l'invito ad aprire «Sito web → Lingue del menu».",
                ),
              ]),
              explain: [
                '**Nome**: in ogni lingua del menu.',
                '**Descrizione**: il testo che invoglia, nel menu pubblico.',
                '**Ingredienti, allergeni, materie prime**: gli stessi campi, per ogni lingua.',
                '**✨ Modifica con AI** aggiorna anche le traduzioni, se glielo chiedi.',
              ],
            },
            {
              id: 'ai',
              title: "Creare e modificare con l'AI",
              lead: 'Due finestre per scrivere o cambiare le voci più in fretta.',
              preview: preview('crea voci con AI', [
                dialog('✨ Crea voci con AI', [
                  grid(
                    field('Categoria', 'Primi', { kind: 'select' }),
                    field('Sottocategoria', '— Nessuna —', { kind: 'select' }),
                    field('Richiesta', 'Tre primi di pesce tra 12 e 16 €, tono elegante', {
                      kind: 'textarea',
                      wide: true,
                    }),
                  ),
                  row(button('Genera anteprima', 'ai')),
                  note('Prima vedi le voci proposte, poi le salvi tutte insieme.'),
                ]),
              ]),
              explain: [
                '**✨ Crea con AI**: scegli la categoria, descrivi uno o più piatti, e confermi le schede che ti propone.',
                '**✨ Modifica con AI**: scegli una voce e scrivi cosa cambiare, per esempio «aggiungi il glutine e alza il prezzo di 1 €». Aggiorna tutti i campi.',
              ],
            },
          ],
          footer: [
            tip(
              'Crea prima almeno una categoria: vedi [Categorie e sottocategorie](#categorie). Hai già il menu su una foto, un PDF o un CSV? Usa la [Migrazione menu](#migrazione).',
            ),
          ],
        }),
      ]),
    ],
  ),
];
