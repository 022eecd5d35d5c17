/*
 * Builds the guide article that walks a venue owner through the settings page, as one nested
 * expression evaluated when the module loads. Mockup helpers produce fragments of fake interface,
 * `open` wraps them as a captioned panel, and each block pairs that panel with its lead and
 * explanations; blocks sit in groups inside `settings`, which sits inside `details`. The
 * conditional text helpers run during the same evaluation, so their results are fixed into the
 * strings at import. The shift limit comes from `MAX_SHIFTS` and follows that constant, while
 * other limits, such as 1 to 99 per dish or 1 to 20 waiting orders, are typed into the text and
 * must be updated by hand.
 */
import { MAX_SHIFTS } from '../../venue/weekSchedule';
import {
  article,
  details,
  heading,
  lead,
  list,
  preview,
  settings,
  steps,
  text,
  tip,
  where,
  type Html,
} from '../articleMarkup';
import type { GuideArticle } from '../guideModel';
import { beforeDelivery, beforePayments, withDelivery, withPayments } from '../conditionalTexts';
import {
  alert,
  button,
  check,
  field,
  figures,
  filters,
  grid,
  info,
  line,
  link,
  note,
  pageHead,
  panel,
  ranking,
  row,
  schedule,
  title,
} from '../mockups';

/**
 * Wraps a single mock panel in a preview and uses `name` twice: as the panel title, and with a
 * suffix as the caption, so 'Orari di lavoro' is captioned 'Orari di lavoro (aperto)'. The name is
 * passed separately from the `title` of the surrounding block, so renaming a card means editing
 * both strings. `badge` is a required argument, so each call has to pass one. As a `const` arrow
 * function it must stay above `settingsArticles`, whose initializer calls it straight away; moved
 * below, the import would throw a ReferenceError.
 */
const open = (name: string, subtitle: string, badge: string, body: readonly Html[]) =>
  preview(`${name} (aperto)`, [panel({ title: name, subtitle, badge, body })]);

/**
 * One fragment shared by the AYCE and the WhatsApp analytics previews, so a changed period shows
 * up in both; the «Periodo» explanations of those two blocks repeat 7, 30 and 90 as plain text and
 * need the same edit. The sample figures under it are typed by hand and agree with each other:
 * 1.020 courses over 131 guests give 7,8 on average, 41 completed out of 64 sessions give 64%, and
 * the 23 abandoned ones split into 15 and 8 by phase. Changing one number means reworking the
 * others. It has to be defined before the array that reads it.
 */
const PERIODS = filters(['7 giorni', '30 giorni', '90 giorni'], 1);

/** Articles on the venue's settings. */
export const settingsArticles: readonly GuideArticle[] = [
  article(
    'impostazioni',
    {
      describes: ['src/venue/settings', 'src/venue/hours'],
      title: 'Impostazioni ristorante',
      subtitle: 'PIN, AYCE, lingue, orari, asporto e kiosk',
    },
    [
      lead(
        "**È il quadro comandi del locale.** C'è molto, ma diviso in schede che si aprono e si chiudono: apri solo quella che ti serve.",
      ),
      where('Impostazioni', 'Altro → Strumenti → Impostazioni'),
      steps(
        'Come muoverti',
        [
          "Trova la scheda nell'elenco.",
          'Aprila con un tocco e cambia ciò che serve.',
          'Salva quella scheda. Le altre restano come sono.',
        ],
        [
          "Dal telefono cambi il prezzo dell'all you can eat, il kiosk, il numero WhatsApp e, dal browser, le notifiche di questo telefono.",
          'Orari, pagamenti, asporto, dominio e il resto si impostano dal computer.',
        ],
      ),
      details('Tutte le schede delle Impostazioni nel dettaglio', [
        settings({
          name: 'impostazioni',
          screen: 'pannello',
          overview: preview('intestazione pagina', [
            pageHead({
              eyebrow: 'Configurazione locale',
              title: 'Impostazioni ristorante',
              subtitle: 'All you can eat, orari, kiosk, dominio e le altre impostazioni di lavoro',
            }),
          ]),
          lead: 'Ogni riquadro corrisponde a una scheda della pagina, con i suoi campi spiegati.',
          groups: [
            {
              title: 'Menu e modalità AYCE',
              blocks: [
                {
                  id: 'ayce',
                  title: 'All You Can Eat (AYCE)',
                  short: 'AYCE',
                  lead: 'Il menù a prezzo fisso. La riga sotto il titolo ti dice se è acceso e quanto costa.',
                  preview: open('All You Can Eat (AYCE)', '€24.90 a persona', 'Attivo', [
                    check('Abilita modalità All You Can Eat'),
                    grid(
                      field('Prezzo fisso a persona (€)', '24,90', { hint: 'Prezzo minimo: €0.01' }),
                      field('Limite globale per voce (opzionale)', 'Es. 3', { isPlaceholder: true }),
                      field('Max ordini in attesa per cliente', '2', { hint: 'Da 1 a 20' }),
                      field('Soglia alert portate per tavolo (F2, opzionale)', 'Es. 30', {
                        isPlaceholder: true,
                      }),
                    ),
                    check('Blocca riordinare (F1)'),
                    row(button('Salva configurazione AYCE', 'small')),
                  ]),
                  explain: [
                    "**Abilita modalità**: accende o spegne l'all you can eat nel menu e negli ordini dal QR.",
                    '**Prezzo fisso a persona**: obbligatorio. È ciò che paga ognuno per mangiare quanto vuole.',
                    '**Limite globale per voce**: da 1 a 99, quante volte la stessa persona può ordinare lo stesso piatto. Vuoto vuol dire senza limite; un piatto può averne uno suo nel listino.',
                    '**Blocca riordinare (F1)**: chi ha già troppi ordini in coda aspetta. Evita gli sprechi e aiuta la cucina.',
                    '**Max ordini in attesa**: da 1 a 20. Si vede solo con F1 acceso.',
                    '**Soglia alert (F2)**: da 1 a 500 portate. Quando un tavolo la supera, in «Ordini» compare un segno.',
                  ],
                  after: [text("Con l'all you can eat acceso compare anche la scheda «Analytics AYCE».")],
                },
                {
                  id: 'ayce-analytics',
                  title: 'Analytics AYCE',
                  lead: "Solo numeri, niente da salvare. C'è finché l'all you can eat è acceso.",
                  preview: open('Analytics AYCE', 'Sessioni, ospiti e piatti più ordinati', '', [
                    PERIODS,
                    figures([
                      { label: 'Sessioni AYCE', value: '48' },
                      { label: 'Ospiti totali', value: '131' },
                      { label: 'Portate totali', value: '1.020' },
                      { label: 'Media portate/ospite', value: '7,8' },
                    ]),
                    info('Il 12% degli ospiti ha superato la soglia di portate.'),
                    title('Top 5 piatti più ordinati in AYCE'),
                    ranking([
                      ['Ravioli al vapore', '140 ordinazioni'],
                      ['Nigiri salmone', '122 ordinazioni'],
                    ]),
                  ]),
                  explain: [
                    '**Periodo**: 7, 30 o 90 giorni.',
                    '**Sessioni**: quante volte un tavolo ha scelto il prezzo fisso.',
                    '**Ospiti e portate**: quanti erano e quanto hanno ordinato, anche in media.',
                    "**Avviso sulla soglia**: compare se hai messo F2 e qualcuno l'ha superata.",
                    '**Top 5**: i piatti più ordinati del periodo.',
                  ],
                },
              ],
            },
            {
              title: 'Pagamenti e canali ordine',
              blocks: [
                {
                  id: 'pagamenti',
                  title: 'Pagamenti online',
                  short: 'Pagamenti',
                  lead: 'Qui non si cambia nulla: la scheda apre la procedura della cassa ([`/admin/cassa/setup`](/admin/cassa/setup)), in 6 passi.',
                  preview: open('Pagamenti online', 'Cliente sceglie', 'Abilitato', [
                    link(
                      `${withPayments('🧭 Apri il wizard di configurazione →')}${beforePayments('🧭 Rivedi la configurazione →')}`,
                    ),
                    note(
                      'Oppure «Disabilitato», «Cameriere porta il terminale al tavolo», «Cliente si reca in cassa».',
                    ),
                  ]),
                  explain: [
                    '**Benvenuto**: come funzionano pagamento, scontrino e Stripe.',
                    '**Modalità pagamento al tavolo**: spento, il cameriere col terminale, la cassa, o sceglie il cliente.',
                    "**Scontrino fiscale**: i dati di chi emette e l'attivazione.",
                    '**Pagamento elettronico**: il collegamento a Stripe e, se vuoi, un importo minimo.',
                    "**Anteprima**: cosa vedrà l'ospite.",
                    `**Fine**: il riassunto. Da qui si possono accendere asporto e kiosk.${beforePayments(' ⚠ Finché il pagamento online è chiuso restano fermi comunque: non manca la configurazione.')}`,
                  ],
                },
                {
                  id: 'asporto',
                  title: 'Asporto e Delivery',
                  short: 'Asporto / Delivery',
                  lead: `Per l'asporto servono pagamenti al tavolo, scontrino elettronico e Stripe: chi porta via paga e se ne va, come al banco.${beforePayments(" ⚠ L'ordine online è comunque in arrivo: oggi la pagina pubblica non ne accetta, e lo dice. La configurazione resta, e riparte da sola.")}`,
                  preview: open('Asporto e Delivery', 'Ritiro al banco', 'Attivo', [
                    alert(
                      'Configura prima «Pagamenti e scontrino digitale» per abilitare asporto e delivery.',
                    ),
                    check('Asporto'),
                    check('Delivery'),
                    grid(
                      field('Slot ogni (minuti, opzionale)', '15'),
                      field('Max ordini per slot (opzionale)', '5'),
                      field('Ordine minimo (€)', '15,00'),
                      field('Costo consegna (€, 0 = gratuita)', '3,50'),
                      field('Raggio consegna (km, opzionale)', '5'),
                      field('Tempo stimato consegna (minuti, opzionale)', '30'),
                    ),
                    title('Costo consegna per fascia di distanza (opzionale)'),
                    line('fino a 3 km', '€3,50'),
                    line('fino a 6 km', '€5,00'),
                    row(button('+ Aggiungi fascia', 'outline'), button('Salva impostazioni', 'small')),
                  ]),
                  explain: [
                    '**Asporto**: si ordina e si ritira al banco.',
                    '**Delivery**: si riceve a casa.',
                    '**Slot ogni**: ogni quanti minuti si può ritirare.',
                    '**Max ordini per slot**: quanti alla volta, per non affollare la cucina.',
                    '**Ordine minimo**: solo per la consegna.',
                    '**Costo consegna**: fisso. Con 0 è gratis.',
                    '**Raggio consegna**: fin dove arrivate.',
                    '**Tempo stimato**: i minuti che legge il cliente.',
                    '**Fasce di distanza**: un costo per ogni fascia, al posto di quello fisso.',
                  ],
                  after: [
                    beforeDelivery(
                      tip(
                        "🛵 La consegna a domicilio è in arrivo: la scheda mostra solo l'asporto, e non c'è ancora una data. Ciò che leggi qui sulla consegna descrive come funzionerà.",
                      ),
                    ),
                  ],
                },
                {
                  id: 'kiosk',
                  title: 'Kiosk — Ordini senza tavolo',
                  short: 'Kiosk',
                  lead: 'Si ordina senza tavolo, con un numero da chiamare.',
                  preview: open('Kiosk — Ordini senza tavolo', 'Coda con numero', 'Abilitato', [
                    alert(
                      `Servono pagamenti al tavolo, scontrino e Stripe, dalla procedura della cassa.${beforePayments(' Il pagamento del cliente è in arrivo.')}`,
                    ),
                    check('Abilita kiosk'),
                    note('Pagina degli ordini: `/r/slug/kiosk` · monitor: `/r/slug/kiosk/monitor`'),
                    row(button('🖥️ Apri Monitor', 'small'), button('🔄 Rigenera QR kiosk', 'outline')),
                  ]),
                  explain: [
                    `**Cosa serve prima**: pagamenti al tavolo, scontrino digitale e Stripe.${beforePayments(" ⚠ L'incasso online non c'è ancora.")}`,
                    '**Abilita kiosk**: si salva appena lo tocchi.',
                    '**Link kiosk**: la pagina degli ordini e quella del monitor.',
                    '**Apri Monitor**: la coda dei numeri, da mostrare su uno schermo.',
                    '**Rigenera QR kiosk**: il vecchio codice non vale più.',
                  ],
                },
              ],
            },
            {
              title: 'Orari e notifiche',
              blocks: [
                {
                  id: 'orari',
                  title: 'Orari di lavoro',
                  short: 'Orari',
                  lead: 'I giorni e i turni in cui siete aperti: da qui nascono gli orari prenotabili.',
                  preview: open('Orari di lavoro', '5 giorni aperti', '5', [
                    schedule([
                      { day: 'Lunedì', shifts: ['12:00–14:30', '19:00–23:00'] },
                      { day: 'Martedì', shifts: [] },
                    ]),
                    row(button('+ turno', 'ghost'), button('Salva orari', 'small')),
                  ]),
                  explain: [
                    '**Il giorno**: spuntato è aperto, altrimenti si legge «Chiuso».',
                    `**Turni**: fino a ${MAX_SHIFTS} al giorno, con l'ora di inizio e di fine.`,
                    '**+ turno** e **×**: ne aggiungono o ne tolgono uno.',
                  ],
                  after: [text('Gli orari servono alle prenotazioni, e decidono quando si può ordinare.')],
                },
                {
                  id: 'push',
                  title: 'Notifiche push ordini',
                  short: 'Push',
                  lead: 'Un avviso sul telefono quando arriva un ordine.',
                  preview: open('Notifiche push ordini', 'Su questo dispositivo', 'Attive', [
                    row(button('Attiva notifiche')),
                    note(
                      'Si accendono dal browser, che chiede il permesso. Su iPhone aggiungi prima il sito alla schermata Home.',
                    ),
                  ]),
                  explain: [
                    '**Stato**: attive, disattivate, o non supportate da questo browser.',
                    '**Attiva o disattiva**: vale per il dispositivo che hai in mano.',
                  ],
                },
              ],
            },
            {
              title: 'Sito, dominio e WhatsApp',
              blocks: [
                {
                  id: 'dominio',
                  title: 'Dominio personalizzato',
                  short: 'Dominio',
                  lead: 'Il sito a un indirizzo tutto tuo.',
                  preview: open('Dominio personalizzato', 'www.demo2.example', '', [
                    field('Dominio personalizzato', 'www.demo2.example', {
                      hint: "Solo il dominio, senza https://. Vuoto vuol dire l'indirizzo della piattaforma.",
                    }),
                    check('Nascondi il footer "Sito creato con Orvetta"'),
                    row(button('Salva dominio', 'small')),
                  ]),
                  explain: [
                    '**Dominio**: solo il nome, senza `https://`.',
                    "**DNS**: il record A deve puntare all'indirizzo che ti dà la piattaforma. Il certificato HTTPS arriva da solo.",
                    '**Di chi è il dominio**: se lo registra la piattaforma per te, è a nome tuo, e resta tuo anche se te ne vai.',
                    '**Nascondi il footer**: toglie la scritta in fondo al sito.',
                  ],
                },
                {
                  id: 'whatsapp',
                  title: 'Controllo locale con WhatsApp',
                  short: 'WhatsApp',
                  lead: 'Comandare il locale da WhatsApp: «disabilita lasagne», «mostra piatti», «aiuto».',
                  preview: open('Controllo del locale con WhatsApp', 'Funzione in sviluppo', '', [
                    alert('La attiverà lo staff della piattaforma, quando il canale sarà pronto.'),
                    field('Tuo numero WhatsApp personale', '+39 333 1234567', {
                      isPlaceholder: true,
                      hint: 'Diverso da quello pubblico del ristorante. Se è vuoto, la funzione è spenta.',
                    }),
                    row(button('Salva numero', 'small'), button('Cancella', 'outline')),
                  ]),
                  explain: [
                    '**Numero personale**: il tuo, non quello del locale.',
                    '**Salva o cancella**: collega o scollega il numero.',
                    '**In sviluppo**: finché non è attiva, i campi sono spenti.',
                  ],
                },
                {
                  id: 'whatsapp-analytics',
                  title: 'Analytics ordini WhatsApp',
                  short: 'Analytics WA',
                  lead: "C'è solo se il locale riceve ordini da WhatsApp.",
                  preview: open('Analytics ordini WhatsApp', 'Sessioni e tasso di completamento', '', [
                    PERIODS,
                    figures([
                      { label: 'Sessioni', value: '64' },
                      { label: 'Ordini completati', value: '41' },
                      { label: 'Abbandoni', value: '23' },
                      { label: 'Completamento', value: '64%' },
                    ]),
                    title('Drop-off per fase'),
                    line('Guardando il menu', '15 abbandoni'),
                    line('In attesa del pagamento', '8 abbandoni'),
                  ]),
                  explain: [
                    '**Periodo**: 7, 30 o 90 giorni.',
                    '**Sessioni**: le chat iniziate.',
                    '**Completati e abbandoni**: come sono finite.',
                    '**Completamento**: quanti ordini sulle chat.',
                    '**Per fase**: dove ci si ferma.',
                  ],
                },
              ],
            },
            {
              title: 'Dati e privacy',
              blocks: [
                {
                  id: 'gdpr',
                  title: 'Esporta i miei dati',
                  short: 'Export GDPR',
                  lead: "Tutti i dati dell'account e del locale in un file: menu, ordini, prenotazioni, hotel, spiaggia, punti. I documenti fiscali stanno nella loro pagina.",
                  preview: open('Esporta i miei dati', "Portabilità dati ai sensi dell'art. 20 GDPR", '', [
                    row(button('Richiedi export dati')),
                    note('Dopo la richiesta compare «Scarica i miei dati».'),
                  ]),
                  explain: [
                    "**Richiedi export dati**: prepara l'archivio.",
                    '**Scarica i miei dati**: salva il file.',
                    "**Limite**: una volta all'ora.",
                  ],
                },
              ],
            },
          ],
          footer: [
            text(
              "Tra le schede c'è anche «Note anonime dai clienti»: un interruttore, che si salva da solo.",
            ),
            heading('Impostazioni correlate (pagine separate)'),
            list([
              '**PIN tavolo**: [`/admin/table-pin`](/admin/table-pin), il codice che conferma gli ordini dal QR. Si può rigenerare.',
              '**Lingue menu**: [`/admin/site/languages`](/admin/site/languages), quella predefinita e quelle in più.',
              '**SEO**: [`/admin/site/seo`](/admin/site/seo), titolo, descrizione, comune e visite: vedi [SEO e visibilità](#seo).',
            ]),
            tip(
              `Asporto e kiosk${withDelivery(', e la consegna,')} si sbloccano solo dopo aver configurato «Pagamenti online».`,
            ),
          ],
        }),
      ]),
    ],
  ),
];
