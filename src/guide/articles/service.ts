import { article, lead, preview, settings, steps, text, tip, where } from '../articleMarkup';
import { RESTAURANT_ONLY_CATEGORIES, type GuideArticle } from '../guideModel';
import { beforePayments } from '../conditionalTexts';
import {
  alert,
  badge,
  button,
  dialog,
  entry,
  field,
  filters,
  grid,
  miniTable,
  note,
  pageHead,
  panel,
  row,
  sequence,
  tabs,
} from '../mockups';

/** Articles on tables and orders. */
export const serviceArticles: readonly GuideArticle[] = [
  article(
    'tavoli',
    {
      describes: ['src/service/tables'],
      title: 'Tavoli e QR code',
      subtitle: 'Ordinare dal tavolo, e quali tavoli si prenotano.',
      categories: RESTAURANT_ONLY_CATEGORIES,
    },
    [
      lead(
        "**Crei i tavoli, e ognuno ha il suo QR code.** L'ospite lo inquadra con il telefono, vede il menu e ordina da solo. Ogni ordine si conferma con un PIN, che dici tu agli ospiti.",
      ),
      where('Locale → Tavoli', 'Altro → Locale → Tavoli'),
      steps('Come si fa', [
        'Aggiungi i tavoli: a ognuno il suo numero e i suoi posti.',
        'Apri «Tavoli attivi»: da «Azioni», sulla scheda di ogni tavolo, premi «Scarica QR». Stampalo e mettilo sul tavolo.',
        "Crea il PIN in [PIN Tavoli](/admin/table-pin) e dillo al personale: l'ospite lo scrive per confermare l'ordine. Senza PIN dal tavolo non si ordina.",
      ]),
      settings({
        name: 'tavoli',
        screen: 'tavoli',
        overview: preview('intestazione pagina', [
          pageHead({
            eyebrow: 'Gestione sala',
            title: 'Tavoli',
            badge: '8 attivi · 10 totali',
            actions: [button('✨ Genera con AI', 'ai')],
          }),
        ]),
        lead: 'Crea i tavoli a mano o in blocco, scarica i QR code da stampare, controlla prenotazioni e stato.',
        blocks: [
          {
            id: 'ai',
            title: 'Genera tavoli con AI',
            short: 'Genera con AI',
            lead: "Crea più tavoli in una volta, con i numeri che seguono l'ultimo che hai.",
            preview: preview('genera tavoli', [
              dialog('Genera tavoli con AI', [
                note('Hai tavoli fino al 5: i nuovi saranno 6, 7 e così via.'),
                grid(
                  field('Quanti tavoli', '10'),
                  field('Capienza predefinita (posti)', '4'),
                  field('Istruzioni (opzionale)', 'Metà da 2 posti, due da 6', { wide: true }),
                ),
                row(button('Genera e crea'), button('Annulla', 'secondary')),
              ]),
            ]),
            explain: [
              '**Quanti tavoli**: da 1 a 40 alla volta.',
              "**Capienza predefinita**: da 1 a 50 posti. L'AI può cambiarla, se le istruzioni lo dicono.",
              '**Istruzioni**: come distribuire i posti, a parole tue.',
            ],
          },
          {
            id: 'add',
            title: 'Aggiungi tavolo',
            lead: 'Il modulo per un tavolo solo.',
            preview: preview('aggiungi tavolo', [
              grid(
                field('Numero tavolo', '11'),
                field('Capienza (posti)', '4'),
                field('Evento (opzionale)', 'Sala abituale', { kind: 'select' }),
                field('Sala (opzionale)', 'Terrazza', { kind: 'select' }),
              ),
              row(button('Aggiungi')),
            ]),
            explain: [
              '**Numero tavolo**: come lo chiami in sala e come si legge sugli ordini.',
              '**Capienza**: i posti a sedere. Senza, il tavolo non si prenota online.',
              "**Evento**: lega il tavolo a un evento, altrimenti «Sala abituale». Il menù dell'evento lo vede chi prenota dalla sua pagina: dal QR del tavolo si ordina dai menù attivi in quel momento.",
              '**Sala**: raggruppa i tavoli per zona.',
            ],
            after: [text('Te ne servono tanti uguali? «Crea tavoli in massa» ne fa fino a 200.')],
          },
          {
            id: 'attivi',
            title: 'Tavoli attivi e disattivati',
            short: 'Tavoli attivi',
            lead: 'Due riquadri che si aprono: quelli in uso, e quelli messi da parte ma non cancellati.',
            preview: preview('tavoli attivi e disattivati', [
              panel({ title: 'Tavoli attivi', subtitle: '8 tavoli · T1, T2, T3, T4…', badge: '8', body: [] }),
              panel({ title: 'Tavoli disattivati', subtitle: '2 tavoli · T9, T10', badge: '2' }),
            ]),
          },
          {
            id: 'card',
            title: 'La scheda di un tavolo',
            short: 'Card tavolo',
            lead: 'Posti, stato del servizio, sala e azioni.',
            preview: preview('scheda di un tavolo', [
              entry({
                name: 'Tavolo 5',
                chips: ['4 posti', 'In corso di servizio', 'Terrazza', 'Attivo'],
                footer: [
                  button('Scarica QR', 'small'),
                  button('Rigenera QR', 'small'),
                  button('No prenot.', 'small'),
                  button('Disattiva', 'small'),
                ],
              }),
            ]),
            explain: [
              '**Posti**: se mancano, la pagina ti avvisa e il tavolo non si prenota.',
              '**Stato**: segue gli ordini (in attesa, in preparazione, pronto, in servizio, libero).',
              '**Sala ed evento**: si vedono quando li hai assegnati.',
              "**Scarica QR**: un'immagine da stampare per quel tavolo.",
              '**Rigenera QR**: il vecchio codice smette di funzionare. Serve se è finito in mani sbagliate.',
              '**Prenotazioni**: accende o spegne la prenotazione di quel tavolo.',
              "**Attiva o disattiva**: un tavolo disattivato resta nell'elenco ma non si usa.",
              '**Elimina**: lo toglie per sempre.',
            ],
          },
          {
            id: 'cronologia',
            title: 'Cronologia ordini',
            lead: 'Gli ultimi 80 movimenti, aggiornati da soli.',
            preview: preview('cronologia ordini', [
              panel({
                title: 'Cronologia ordini',
                subtitle: '42 movimenti recenti',
                badge: '42',
                body: [
                  miniTable(
                    ['Ora', 'Tavolo', 'Ordine', 'Stato', 'Totale'],
                    [
                      ['20:41', '5', '#1284', 'In corso di servizio', '48,00 €'],
                      ['20:15', '2', '#1279', 'Tavolo libero', '36,50 €'],
                    ],
                  ),
                ],
              }),
            ]),
          },
        ],
        footer: [tip('Il PIN per ordinare dal tavolo ha una pagina sua: [🔐 PIN Tavoli](/admin/table-pin).')],
      }),
    ],
  ),

  article(
    'ordini',
    {
      describes: [
        'src/service/orders',
        'src/service/manual-order',
        'src/service/kiosk',
        'src/service/takeaway',
      ],
      title: 'Ordini dal tavolo',
      subtitle: 'Dalla cucina alla sala, in tempo reale.',
      categories: RESTAURANT_ONLY_CATEGORIES,
      variant: 'categories',
    },
    [
      lead(
        '**Qui arrivano gli ordini, appena partono dal tavolo.** Li accetti e li segui fino alla consegna; la pagina si aggiorna da sola.' +
          beforePayments(
            ' ⚠ Asporto e kiosk per ora non ne portano: hanno bisogno del pagamento online, in arrivo.',
          ),
      ),
      where('Sala e cassa → Ordini', '«Cucina» e «Sala», nella barra in basso'),
      steps(
        'Come si fa',
        [
          'Un nuovo ordine compare al suo tavolo, e un avviso in alto dice quanti aspettano.',
          "Accettalo: lo sanno l'ospite e la cucina.",
          'Portalo avanti man mano con il suo pulsante: «Accetta», «Pronto», «Servito». Con «← Indietro» correggi.',
          "Chi ordina a voce? Crea tu l'ordine con «+ Nuovo ordine manuale».",
        ],
        [
          'In «Cucina» ogni ordine è un biglietto, il più vecchio in alto.',
          'Il pulsante grande lo porta avanti: «ACCETTA», «PRONTO», «SERVITO». «Annulla» torna indietro di un passo.',
          'Chi ordina a voce? In «Sala» tocca il tavolo e premi «Comanda».',
          'A fine pasto tocca il tavolo e premi «Libera tavolo».',
        ],
      ),
      settings({
        name: 'ord',
        screen: 'ordini',
        overview: preview('intestazione pagina', [
          pageHead({
            eyebrow: 'Gestione ordini',
            title: 'Ordini',
            actions: [button('+ Nuovo ordine manuale')],
          }),
        ]),
        lead: "L'elenco per tavolo, le portate, il ritiro, la coda del kiosk e la giornata.",
        blocks: [
          {
            id: 'viste',
            title: 'Le viste',
            short: 'Viste',
            lead: 'Gli stessi ordini, guardati da chi lavora in posti diversi.',
            preview: preview('viste', [
              tabs(['Lista ordini', 'Portate per tavolo', 'Ritiro asporto', 'Kiosk (3)', 'Storico di oggi']),
            ]),
            explain: [
              '**Lista ordini**: un riquadro per tavolo con i suoi ordini e «Libera tavolo». Si può guardare anche come tabella.',
              '**Portate per tavolo**: per cucina e sala, con lo stato di ogni portata e ciò che è già arrivato al tavolo.',
              '**Ritiro asporto**: gli ordini da portare via, in ordine di orario.',
              '**Kiosk**: gli ordini col numero, con «Consegnato» e «Azzera monitor».',
              '**Storico di oggi**: tutti gli ordini del giorno per tavolo, anche quelli già liberati, con il totale.',
            ],
          },
          {
            id: 'filtri',
            title: 'I filtri',
            short: 'Filtri',
            lead: 'Per stato, per giorno, per evento, per tavolo.',
            preview: preview('filtri', [
              alert('1 ordine aspetta di essere accettato. **Vedi tutti →**'),
              filters(['Tutti', 'In attesa di accettazione', 'Ordine in preparazione', 'Pronto da servire']),
              row(
                button('📅 Solo oggi', 'small'),
                button('📌 Solo da evento', 'small'),
                button('Tavolo 5 ▾', 'small'),
              ),
              note('4 ordini · 132,50 €'),
            ]),
          },
          {
            id: 'stati',
            title: 'Gli stati di un ordine',
            short: 'Stati workflow',
            lead: "Un ordine va avanti un passo alla volta. Il tavolo non si libera mai da solo, neanche con l'all you can eat.",
            preview: preview('stati di un ordine', [
              sequence([
                "**In attesa di accettazione**: accetta l'ordine",
                '**Ordine in preparazione**: la cucina lavora',
                '**Pronto da servire**: da portare in sala',
                '**In corso di servizio**: gli ospiti sono a tavola e possono ordinare ancora',
                '**Tavolo libero**: quando premi «Libera tavolo»',
              ]),
            ]),
            after: [
              text(
                'Gli ordini da asporto non si mescolano ai tavoli: stanno in «Ritiro asporto», per orario. Quelli senza orario («prima possibile») sono in cima, perché sono i più urgenti. Nome e telefono di chi ritira stanno in «Asporto → Ordini in ritiro». Un ordine che non puoi preparare si rifiuta con «Elimina», dopo aver chiamato chi lo ritira.',
              ),
            ],
          },
          {
            id: 'card',
            title: 'La scheda di un ordine',
            short: 'Card ordine',
            lead: 'I piatti, il totale, la stampa per la cucina.',
            preview: preview('scheda di un ordine', [
              entry({
                name: 'Ordine #1284 · Tavolo 5',
                value: '48,00 €',
                chips: ['Ordine in preparazione', 'AYCE'],
                lines: ['2× Spaghetti alle vongole · 1× Insalata di mare'],
                footer: [
                  button('Pronto'),
                  button('← Indietro', 'secondary'),
                  button('Stampa', 'small'),
                  button('Elimina', 'danger'),
                ],
              }),
            ]),
            explainLabel: 'Ordine manuale',
            explain: [
              "**+ Nuovo ordine manuale**: scegli il tavolo, di' quante persone sono se fai pagare il coperto, cerca i piatti, riempi il carrello e invia. Comodo per gli ordini presi su carta.",
            ],
          },
          {
            id: 'ai',
            title: 'Analisi ordini con AI',
            short: 'Analisi AI',
            lead: 'Andamento dei piatti, conteggi e incassi di un periodo, anche in CSV.',
            preview: preview('analisi con AI', [
              panel({
                title: 'Analisi ordini con AI',
                subtitle: 'Trend piatti, conteggi e incassi su periodo personalizzato',
              }),
            ]),
            explain: [
              '**Da e a**: facoltativi. Senza, valgono gli ultimi 30 giorni.',
              "**Domanda**: per esempio i piatti più ordinati o l'incasso totale.",
              '**Includi CSV**: quantità e incasso per piatto.',
              '**Salva in Gestione Documenti**: serve il permesso «Assistente AI e documenti».',
            ],
          },
          {
            id: 'kiosk',
            title: 'La coda del kiosk',
            short: 'Kiosk',
            lead: 'I numeri da chiamare. Se elimini un ordine, si annulla anche il suo scontrino.',
            preview: preview('ordine del kiosk', [
              entry({
                name: '42',
                lines: ['1× Piadina crudo e squacquerone · 1× Acqua'],
                footer: [button('Consegnato'), button('Elimina', 'danger'), badge('Pagato', 'paid')],
              }),
            ]),
          },
        ],
      }),
    ],
  ),
];
