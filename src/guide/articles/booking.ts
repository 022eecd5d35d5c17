import { SITE_FONT_PAIRS, SITE_FONTS } from '../../site/theme/siteFonts';
import { article, details, lead, list, preview, settings, steps, text, tip, where } from '../articleMarkup';
import { RESTAURANT_ONLY_CATEGORIES, type GuideArticle } from '../guideModel';
import { atDesk, beforePayments } from '../conditionalTexts';
import {
  alert,
  badge,
  button,
  card,
  dialog,
  entry,
  field,
  filters,
  grid,
  link,
  note,
  pageHead,
  pills,
  row,
} from '../mockups';

/** Articles on reservations and the site's theme. */
export const bookingArticles: readonly GuideArticle[] = [
  article(
    'prenotazioni',
    {
      describes: ['src/reservations/list', 'src/reservations/settings/BookingTimesDialog.tsx'],
      title: 'Prenotazioni tavoli',
      subtitle: 'Lista richieste, conferme e turni',
      categories: RESTAURANT_ONLY_CATEGORIES,
    },
    [
      lead(
        '**Le richieste degli ospiti arrivano qui: le confermi o le rifiuti.** Chi telefona lo aggiungi tu.',
      ),
      where('Sala e cassa → Prenotazioni tavoli', '«Prenot.», nella barra in basso'),
      steps(
        'Come si fa',
        [
          "Una richiesta arriva «In attesa». Si conferma da sola quando l'ospite apre il link che ha ricevuto per email.",
          "Puoi rispondere prima tu: «✓ Conferma», e l'ospite riceve la conferma; oppure «✗ Annulla».",
          'Qualcuno telefona? Premi «+ Nuova prenotazione» e scrivila tu: nasce già confermata.',
        ],
        [
          'Vedi le prenotazioni di oggi, la prima in alto.',
          "A una richiesta rispondi con «Conferma» o «Rifiuta»: l'ospite lo sa subito.",
          'Quando arriva, premi «Segna arrivato».',
          'Qualcuno telefona? Premi «+ Nuova prenotazione».',
        ],
      ),
      tip(
        `Come si presenta la prenotazione sul sito, o se al suo posto c'è WhatsApp, si decide nella [pagina Prenotazioni del sito](#sito-reservations-page). Qui gestisci ciò che arriva.${beforePayments(' ⚠️ Il pagamento anticipato è in arrivo: oggi agli ospiti non viene chiesto.')}`,
      ),
      settings({
        name: 'pren',
        screen: 'prenotazioni',
        overview: preview('intestazione pagina', [
          pageHead({
            eyebrow: 'Servizio in sala',
            title: 'Prenotazioni tavoli',
            actions: [button('Disponibilità e turni', 'secondary'), button('+ Nuova prenotazione')],
          }),
        ]),
        lead: "L'elenco si aggiorna ogni minuto. Finché qualcuno aspetta una risposta, un avviso te lo ricorda.",
        blocks: [
          {
            id: 'lista',
            title: "L'elenco e i filtri",
            short: 'Lista',
            lead: "Le prenotazioni giorno per giorno, con l'ora per prima.",
            preview: preview('elenco e filtri', [
              alert('2 prenotazioni aspettano la conferma. **Vedi tutte →**'),
              filters(['Prenotazioni', 'Da eventi']),
              filters(['Tutte', 'In attesa', 'Confermata', 'Al tavolo', 'Non presentato', 'Annullata']),
              field('Filtra per data', '27/12/2026'),
            ]),
            explain: [
              '**Provenienza**: le prenotazioni normali, o quelle fatte dalla pagina di un evento.',
              '**Stato**: per vedere solo quelle che ti servono.',
              '**Giorno**: facoltativo. «Rimuovi filtri» li toglie tutti.',
            ],
          },
          {
            id: 'card',
            title: 'Una prenotazione',
            short: 'Scheda',
            lead: 'Chi viene, quando, in quanti, e cosa puoi fare.',
            preview: preview('una prenotazione', [
              entry({
                name: '20:30 · Giulia Rossi',
                value: '4 coperti',
                chips: ['Tavolo 5'],
                lines: ['Menu indicato online: 2× Antipasto di mare'],
                footer: [
                  badge('In attesa', 'pending'),
                  badge('Pagata 40,00 €', 'paid'),
                  button('✓ Conferma'),
                  button('✗ Annulla', 'secondary'),
                  button('Elimina', 'danger'),
                ],
              }),
            ]),
            explain: [
              "**Conferma**: c'è finché la prenotazione è in attesa. Dopo, il giorno stesso, segni «È arrivato» o «Non presentato».",
              '**Annulla**: se era già pagata, prima ti avvisa di rimborso e scontrino.',
              '**Rimborsa cliente** e **Rimborsa e annulla**: per chi ha pagato in anticipo. Il primo lascia a te la caparra. Per restituire anche quella scegli il secondo: chiede il motivo, emette il documento di rettifica e insieme restituisce i soldi.',
              "**Menu indicato online**: i piatti che l'ospite ha scelto prenotando.",
              '**Elimina**: la toglie per sempre.',
            ],
          },
          {
            id: 'turni',
            title: 'Disponibilità e turni',
            short: 'Turni',
            lead: 'Si apre dal pulsante in alto.',
            preview: preview('disponibilità e turni', [
              dialog('Disponibilità e turni', [
                note('Slot ogni 30 min · tavolo occupato 120 min'),
                grid(
                  field('Durata slot (minuti)', '30'),
                  field('Occupazione tavolo dopo la prenotazione (minuti)', '120'),
                ),
                row(button('Salva turni')),
              ]),
            ]),
            explain: [
              "**Durata slot**: ogni quanto si può prenotare. Di solito ogni mezz'ora.",
              "**Occupazione tavolo**: per quanto resta impegnato dopo l'ora scelta, a passi di 30 minuti. 120 vuol dire due ore.",
              '**Giorni e ore** in cui si prenota: sono quelli di apertura, in [Impostazioni](/admin/settings) → «Orari di lavoro».',
              '**Salva turni**: da lì in poi valgono per chi prenota.',
            ],
            after: [
              text(
                'Un tavolo senza capienza non compare tra quelli prenotabili: i posti si scrivono nei [Tavoli](#tavoli).',
              ),
            ],
          },
          {
            id: 'sito',
            title: 'La pagina Prenotazioni del sito',
            short: 'Sito',
            lead: 'Aspetto, visibilità, WhatsApp o modulo, pagamento anticipato: non sono qui.',
            preview: preview('dove si trova', [
              card('', [
                link('Pagina prenotazioni sul sito →'),
                note('In fondo a «Disponibilità e turni». Porta a `/admin/site/reservations`.'),
              ]),
            ]),
          },
        ],
        footer: [
          tip(
            'Ogni tavolo si rende prenotabile dai [Tavoli](/admin/tables). Sconto e pagamento anticipato si impostano nella [pagina Prenotazioni del sito](/admin/site/reservations).',
          ),
        ],
      }),
    ],
  ),

  article(
    'sito-tema',
    {
      describes: ['src/site/theme'],
      title: 'Sito web — Tema',
      subtitle: `Colori, ${SITE_FONTS.length} caratteri e anteprima live`,
    },
    [
      lead(
        "**L'aspetto del sito sono i suoi colori e il carattere dei testi.** Impostalo per primo, così tutte le pagine hanno lo stesso stile. L'anteprima segue subito ogni scelta.",
      ),
      where('Sito → Tema', 'Altro → Sito → Tema del sito'),
      steps(
        'Come si fa',
        [
          'Parti da un tema pronto: con un tocco applica colori e caratteri.',
          'Scegli «Carattere di tutto il sito» e premi «Applica a tutto il sito»: vale per la barra, il nome accanto al logo, i titoli e i testi. Quasi sempre è ciò che vuoi.',
          'Per ritoccare apri «Navbar» e «Sezione Benvenuti»: lì ci sono i colori (principale, secondario, sfondo, testo) e i caratteri uno per uno.',
          "Guarda l'anteprima, quella grande o quella dentro il pannello.",
          'Premi «Salva tema» per pubblicare.',
        ],
        [
          'Tocca una palette: il sito la prende subito.',
          'Barra, caratteri e colori uno per uno si scelgono dal computer.',
        ],
      ),
      atDesk(
        [
          preview('carattere di tutto il sito', [
            card('Carattere di tutto il sito', [
              field('Carattere', 'Playfair Display · Eleganti', { kind: 'select' }),
              row(button('Applica a tutto il sito', 'outline')),
              note('Fatto: Playfair Display è ora il carattere di barra, logo, titoli e testo.'),
            ]),
          ]),
          tip(
            `I caratteri sono ${SITE_FONTS.length}, già divisi per stile: non serve conoscerne i nomi. Apri il gruppo che somiglia al tuo locale; dove il dispositivo lo permette, ogni nome è scritto con il suo carattere.`,
          ),
          preview('i gruppi', [
            pills('', [
              'Eleganti',
              'Moderni',
              'Corsivi',
              'Display e street',
              'Giovanili',
              'Retrò e vacanza',
              'Font di sistema',
            ]),
            note('Ogni gruppo dice quali locali lo scelgono di solito.'),
          ]),
          tip(
            `In «Sezione Benvenuti», sopra i due caratteri, «Abbinamenti pronti per tipo di locale» offre ${SITE_FONT_PAIRS.length} coppie che stanno bene insieme: trattoria, pizzeria, hotel, lido, pub, gelateria, cerimonie e altri. ⚠️ Sono proposte: il sito cambia solo se ne tocchi una e salvi. Un tocco imposta il carattere dei titoli e quello dei testi, non i colori.`,
          ),
        ].join(''),
      ),
      details('Vuoi sapere tutto?', [
        list([
          '**Titoli e testi sono due scelte.** «Font dei titoli del sito» vale per i titoli di pagine, sezioni e schede e per le categorie del menu; «Font del testo del sito» per tutto il resto.',
          '**La barra e il nome accanto al logo** hanno un campo loro in «Navbar». «Carattere di tutto il sito» lo riempie insieme agli altri.',
          '**I pannelli si aprono e si chiudono.** Dopo «Applica a tutto il sito» non serve aprirne nessuno: la riga sotto il pulsante conferma cosa è cambiato.',
          '**Nomi e prezzi dei piatti** non seguono il carattere dei titoli: hanno le loro impostazioni nella [pagina Menu del sito](#sito-menu-page).',
          '**Sul sito non cambia nulla** finché non scegli e salvi.',
          "**L'anteprima usa i caratteri veri.** Per l'ultimo controllo apri il sito, meglio anche dal telefono.",
        ]),
      ]),
      tip(
        "L'assistente AI può proporti i colori adatti al locale, e [«Crea e modifica il sito con AI»](/admin/site/ai-builder) scrive le pagine del sito, una dopo l'altra.",
      ),
    ],
  ),
];
