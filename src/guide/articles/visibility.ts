import { PLATFORM_HOST } from '../../core/page/platformAddresses';
import { DOCUMENT_MAX_BYTES } from '../../backoffice/documents/documentsModel';
import { SEO_DESCRIPTION_MAX, SEO_TITLE_MAX } from '../../site/seo/searchTexts';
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
  warn,
  where,
} from '../articleMarkup';
import type { GuideArticle } from '../guideModel';
import {
  button,
  card,
  check,
  field,
  figures,
  googleResult,
  grid,
  link,
  note,
  pageHead,
  panel,
  row,
  rows,
  title,
} from '../mockups';

/** Articles on search engines, printed material, documents and the team. */
export const visibilityArticles: readonly GuideArticle[] = [
  article(
    'seo',
    {
      describes: ['src/site/seo'],
      title: 'SEO e visibilità',
      subtitle: 'Google, meta tag e profilo Business.',
      variant: 'categories',
    },
    [
      lead(
        '**Pochi campi, e ti trovano più facilmente**: il titolo, una breve descrizione e il comune. È ciò che legge chi cerca un ristorante in zona.',
      ),
      where('Sito → SEO & Visibilità', 'Altro → Sito → SEO e visibilità'),
      steps(
        'Le cose che contano davvero',
        [
          "Metti l'indirizzo del sito nel campo «Sito web» del tuo profilo Google Business: {{SITE_LINK}}. Se hai un dominio tuo, usa quello.",
          'Scrivi titolo e descrizione in modo naturale: nome del locale, cosa offri, zona.',
          'Usa lo stesso nome, indirizzo e telefono ovunque: Google, sito, social.',
          'Condividi il link del sito sui social e su ciò che stampi: aiuta Google a trovarlo.',
        ],
        [
          'La lista dice cosa è a posto e cosa manca. Ciò che fai altrove lo confermi con «✓ Fatto».',
          "Con «📋 Copia link» prendi l'indirizzo del sito: mettilo nel profilo Google, sui social e su ciò che stampi.",
          'Titolo, descrizione e parole chiave si scrivono dal computer.',
        ],
      ),
      tip(
        'Su Google si compare in giorni o settimane, e la prima posizione non la può garantire nessuno. Con questi campi compilati ti trova chi cerca il tuo nome.',
      ),
      details('Tutti i campi in dettaglio', [
        settings({
          name: 'seo',
          screen: 'SEO',
          overview: preview('intestazione pagina', [
            pageHead({
              eyebrow: 'Sito web',
              title: 'SEO & Visibilità',
              subtitle: `${PLATFORM_HOST}/demo2 · 1.240 visite/mese`,
            }),
            note('Come il tuo sito si presenta a chi cerca.'),
          ]),
          lead: 'Ogni riquadro qui sotto corrisponde a una parte della pagina, dal computer. Sul telefono «SEO e visibilità» è la lista di ciò che è a posto e di ciò che manca.',
          blocks: [
            {
              id: 'link',
              title: 'Il sito pubblico',
              short: 'Link pubblico',
              lead: "L'indirizzo da dare in giro.",
              preview: preview('il tuo sito', [
                card('🌐 Il tuo sito pubblico', [
                  link(`${PLATFORM_HOST}/demo2`),
                  row(button('📋 Copia link', 'outline'), button('↗ Apri sito', 'outline')),
                ]),
              ]),
              explain: [
                "**L'indirizzo** non cambia: quello della piattaforma, o il tuo dominio.",
                '**Copia link**: per il profilo Google, Instagram o un QR code.',
                '**Apri sito**: lo mostra in una nuova scheda.',
              ],
            },
            {
              id: 'ai',
              title: "Bozza SEO con l'AI",
              short: 'Bozza AI',
              lead: `Scrive un titolo fino a ${SEO_TITLE_MAX} caratteri, una descrizione fino a ${SEO_DESCRIPTION_MAX} e le parole chiave.`,
              preview: preview('bozza SEO', [
                card('✨ AI — bozza SEO', [
                  note('La città nei testi è quella del comune scelto più sotto.'),
                  check('Titolo SEO'),
                  check('Meta description'),
                  check('Parole chiave'),
                  field("Messaggio per l'AI", 'Pizzeria a Rimini, tono allegro, forno a legna', {
                    kind: 'textarea',
                  }),
                  row(button('✨ Genera bozza SEO', 'ai')),
                  title('Anteprima Google'),
                  googleResult(
                    `${PLATFORM_HOST}/demo2`,
                    'Demo2 — Pizzeria a Rimini',
                    'Pizza nel forno a legna e birre artigianali, a due passi dal mare.',
                  ),
                ]),
              ]),
              explain: [
                '**Le spunte**: cosa può aggiornare. Ne serve almeno una.',
                '**Il messaggio**: tipo di locale, città, tono, cosa mettere in risalto.',
                '**Il dialogo**: la prima richiesta scrive, le altre correggono. «Svuota dialogo» ricomincia.',
                '**Anteprima Google**: come comparirai. Cambia mentre scrivi.',
              ],
            },
            {
              id: 'campi',
              title: 'I campi SEO',
              short: 'Campi',
              lead: 'Ciò che leggono i motori di ricerca. «Rendi trovabile il locale» decide se compare nella ricerca di Orvetta: lo trovi qui e nel Profilo.',
              preview: preview('campi SEO', [
                grid(
                  field('Titolo SEO', 'Demo2 — Pizzeria a Rimini', { hint: '25/60' }),
                  field('Meta description', 'Pizza nel forno a legna…', { hint: '98/160' }),
                  field('Parole chiave', 'pizzeria, forno a legna, Rimini'),
                  field('Comune', 'Rimini (RN)', { kind: 'select' }),
                  field('Città (dal comune impostato qui sopra)', 'Rimini', { isPlaceholder: true }),
                ),
                check('Rendi trovabile il locale (ricerca interna e Google)'),
                check('Escludi il sito dai motori di ricerca (Google)', false),
                row(button('Salva impostazioni SEO', 'save')),
              ]),
              explain: [
                `**Titolo SEO**: al massimo ${SEO_TITLE_MAX} caratteri.`,
                `**Meta description**: al massimo ${SEO_DESCRIPTION_MAX}.`,
                '**Parole chiave**: separate da virgole.',
                '**Comune**: si salva appena lo scegli. È lo stesso del Profilo.',
                '**Città**: viene dal comune, ed è quella usata nei testi.',
                '**Anteprima quando condividi il link**: immagine, titolo e testo della scheda che compare su WhatsApp e sui social. Se li lasci vuoti, valgono i campi qui sopra.',
                '**Escludi il sito**: di solito è spento. Acceso, il locale sparisce da Google in giorni o settimane.',
              ],
            },
            {
              id: 'indicizzazione',
              title: 'Indicizzazione e visite',
              short: 'Indicizzazione',
              lead: 'Chiedere a Google di indicizzare il sito, e vedere quante visite riceve.',
              preview: preview('indicizzazione e visite', [
                card('🔍 Indicizzazione Google', [
                  note("Incolla l'indirizzo del sito in Google Search Console e chiedi l'indicizzazione."),
                  link('Richiedi indicizzazione su Google →'),
                ]),
                figures([{ label: 'Visite al tuo sito', value: '1.240', detail: "nell'ultimo mese" }]),
              ]),
              explain: [
                "**Search Console**: uno strumento di Google per dimostrare che il sito è tuo e chiederne l'indicizzazione. Facoltativo.",
                "**Visite**: quelle dell'ultimo mese al sito pubblico.",
              ],
            },
          ],
          footer: [
            heading('Cosa fare, in ordine'),
            list([
              "Crea o aggiorna il profilo Google Business, con l'indirizzo del sito.",
              'Compila titolo, descrizione e comune in modo naturale.',
              'Stesso nome, indirizzo e telefono su Google, sito e social.',
              'Condividi il link su social, QR code e materiale stampato.',
              "Se vuoi, usa Search Console per seguire l'indicizzazione.",
            ]),
            tip('Ci vogliono giorni o settimane: è normale.'),
          ],
        }),
      ]),
    ],
  ),

  article(
    'print-studio',
    {
      describes: ['src/print'],
      title: 'Grafica stampa',
      subtitle: 'Tovagliette, tovaglie, sottobicchieri, espositori e fogli menu, anche pieghevoli.',
    },
    [
      lead(
        "**Fai tu la grafica da stampare**: tovagliette, fogli menu, sottobicchieri, espositori da tavolo. Tu la descrivi in chat, l'assistente AI la disegna. Alla fine hai un file pronto per la tipografia.",
      ),
      where(
        'In fondo al menu, «Grafica stampa», accanto a «Configurazione guidata»',
        'Altro → Strumenti → Grafica stampa',
      ),
      steps(
        'Come si fa',
        [
          'Apri la sezione del prodotto e premi il suo pulsante, per esempio «+ Nuova tovaglietta» o «+ Nuovo menu». Scegli il formato, poi «Crea e apri chat».',
          "Per il foglio menu scegli anche com'è fatto: foglio singolo (A4 o A3, verticale o orizzontale), volantino (A5, A6, formato busta), a colonna (stretto e alto, come le carte dei vini), ripiegato a 2, 3 o 4 ante, oppure stampato sulla tovaglietta.",
          'Scegli colori, effetti, logo e, se vuoi, il QR code di un tavolo. Con «Includi menù» ci va anche il menu che hai già.',
          "Scrivi nella chat cosa vuoi e premi «Genera». Con «Raffina ultima» correggi l'immagine che hai.",
          "Rileggi prezzi e allergeni, perché i testi li disegna l'AI. Poi premi «Scarica immagine» e manda il file in stampa.",
        ],
        [
          'Nel gruppo del prodotto premi «+ Nuovo» e scegli il formato.',
          "Scrivi nella chat cosa vuoi e premi «Genera». Con «Raffina ultima» correggi l'immagine che hai.",
          "Rileggi prezzi e allergeni, perché i testi li disegna l'AI.",
        ],
      ),
      warn(
        "**Per un menu con i prezzi usa «Fogli da comporre».** Lì il listino entra com'è e nessuno lo ridisegna: l'AI può sbagliare una cifra, e te ne accorgi dopo averne stampati cento.",
      ),
      tip(
        '**Menu pieghevoli**: la misura che scegli è quella del foglio aperto. Il disegno è steso, con le ante divise dalle pieghe e nessuna scritta che le attraversa: è il file che vuole la tipografia, ed è lei a piegarlo.',
      ),
    ],
  ),

  article(
    'csv',
    {
      describes: ['src/backoffice/documents'],
      title: 'Gestione Documenti',
      subtitle: "L'archivio dei file del locale.",
      variant: 'created',
    },
    [
      lead(
        "**Qui tieni i documenti del locale**: listini dei fornitori, contratti, report. Vanno bene CSV, Excel, PDF, Word e testo, e ogni file torna identico a come l'hai caricato.",
      ),
      lead("L'assistente AI li legge: puoi chiedergli un prezzo del fornitore senza aprire il file."),
      where('Impostazioni → Gestione Documenti', 'Altro → Strumenti → Gestione Documenti'),
      steps(
        'Come si fa',
        [
          `Apri «Documenti salvati» e premi «+ Nuovo»; poi, in «Carica da file», scegli il documento (fino a ${DOCUMENT_MAX_BYTES / 2 ** 20} MB).`,
          "Un PDF, un Word o un Excel si archivia subito: lo trovi nell'elenco e lo riprendi con «Scarica originale».",
          "Un CSV o un testo si apre nell'editor: lo correggi e lo guardi come tabella, prima di salvare.",
          'Puoi anche scrivere un documento da zero: un nome, il contenuto, salva.',
        ],
        ['Dal telefono cerchi un documento, lo apri e lo leggi.', 'Si caricano e si scrivono dal computer.'],
      ),
      tip(
        "Il contenuto di PDF, Word ed Excel non si modifica qui: si rinominano, si scaricano e si eliminano. Per cambiarli, lavora sul computer e ricaricali. Ciò che vedi è il testo letto dal file, che serve all'assistente.",
      ),
      tip(
        "Un PDF fatto con lo scanner è la foto di un foglio: non contiene testo. Resta archiviato, ma l'assistente non sa cosa dice, e la pagina te lo segnala.",
      ),
      tip(
        "Perché l'assistente usi i documenti serve il permesso «Assistente AI e documenti», che si dà dalla pagina del Team.",
      ),
    ],
  ),

  article(
    'team',
    { describes: ['src/venue/team'], title: 'Team e ruoli', subtitle: 'Chi lavora con te, e cosa può fare.' },
    [
      lead(
        '**Aggiungi i collaboratori e decidi cosa può fare ognuno.** Il cameriere vede gli ordini ma non tocca i prezzi; il cuoco vede solo la cucina.',
      ),
      where('Locale → Team e ruoli', 'Altro → Locale → Team e ruoli'),
      steps(
        'Come si aggiunge un collaboratore',
        [
          'Prima serve il ruolo: in «Ruoli standard» lo crei con un tocco, in «Nuovo o modifica ruolo» spunti i permessi, area per area.',
          'Premi «Invita un collaboratore», scrivi la sua email e scegli il ruolo.',
          "Riceve un'email con un link, sceglie la password ed entra con i permessi che gli hai dato.",
        ],
        [
          'Prima serve il ruolo: in «Ruoli standard» premi «Crea», oppure «+ Nuovo ruolo» e scegli i permessi.',
          'Premi «Invita», scrivi la sua email e scegli il ruolo.',
          "Riceve un'email con un link, sceglie la password ed entra con i permessi che gli hai dato.",
        ],
      ),
      settings({
        name: 'team',
        screen: 'team',
        overview: preview('intestazione pagina', [
          pageHead({
            eyebrow: 'Gestione accessi',
            title: 'Team e ruoli',
            subtitle: 'Ruoli con permessi precisi, e inviti allo staff',
            actions: [button('Invita un collaboratore')],
          }),
        ]),
        lead: 'Ogni permesso apre una parte precisa del menu. Il profilo del locale lo possono leggere tutti; per salvare le impostazioni serve un permesso a parte.',
        blocks: [
          {
            id: 'membri',
            title: 'Membri del team',
            short: 'Membri',
            lead: 'I collaboratori invitati: ruolo, sospensione, eliminazione.',
            preview: preview('membri del team', [
              panel({
                title: 'Membri del team',
                subtitle: "Sospendi l'accesso senza eliminare l'account",
                badge: '3',
                body: [
                  rows([
                    {
                      name: 'sala@demo2.example',
                      detail: 'Sala',
                      actions: [check('Account attivo'), button('Elimina account', 'danger')],
                    },
                    {
                      name: 'cucina@demo2.example',
                      detail: 'Cucina',
                      actions: [check('Account attivo', false)],
                      isOff: true,
                    },
                  ]),
                ],
              }),
            ]),
            explain: [
              "**Account attivo**: spento, non entra più. L'account resta, e si riaccende.",
              '**Ruolo**: cambialo quando vuoi.',
              "**Elimina account**: perde subito l'accesso; account e dati vengono cancellati dopo 30 giorni, e gli scriviamo un'email. Fino ad allora trovi «Annulla cancellazione», ma l'accesso va riacceso a parte. Serve il permesso di eliminare gli account; il titolare può sempre.",
              "**Chi ha preso le comande**: per quanti mesi ogni ordine ricorda chi l'ha preso (6, all'inizio). Dopo, l'ordine resta intero, senza il nome. Lo decide solo il titolare, e i collaboratori rileggono l'avviso.",
              '**Informativa ai collaboratori**: il testo che ognuno legge al primo accesso. Il titolare può aggiungere il suo, e se lo cambia tutti lo rileggono.',
            ],
          },
          {
            id: 'ruolo-editor',
            title: 'Nuovo ruolo, o da modificare',
            short: 'Nuovo ruolo',
            lead: 'Un nome e una lista di permessi, divisi per area.',
            preview: preview('nuovo ruolo', [
              panel({
                title: 'Nuovo o modifica ruolo',
                subtitle: 'Concedi solo ciò che serve',
                badge: '12',
                body: [
                  field('Nome ruolo', 'Sala'),
                  title('Menu e listino'),
                  check('Categorie', false),
                  check('Listino e menu'),
                  title('Sala e ordini'),
                  check('Tavoli e sale'),
                  check('Vedere gli ordini'),
                  check('Prenotazioni'),
                  row(button('Crea ruolo')),
                ],
              }),
            ]),
            explainLabel: 'Gruppi permessi principali',
            explain: [
              '**Panoramica**: dashboard e statistiche.',
              '**Menu e listino**: categorie, sottocategorie, piatti, ricette.',
              '**Sala e ordini**: tavoli e QR code, ordini, prenotazioni.',
              '**Sito pubblico**: tema, home, chi siamo, menu del sito, contatti, eventi, grafica da stampare.',
              '**Amministrazione**: salvare le impostazioni del locale, eliminare gli account.',
              '**Strumenti**: assistente AI e documenti, guida.',
            ],
            after: [
              text(
                'Per cambiare un ruolo che hai già premi «Modifica» tra i ruoli salvati: si apre con i suoi permessi.',
              ),
            ],
          },
          {
            id: 'ruoli',
            title: 'Ruoli salvati',
            short: 'Ruoli',
            lead: 'I tuoi ruoli, con ciò che permettono.',
            preview: preview('ruoli salvati', [
              panel({ title: 'Ruoli salvati', subtitle: '3 ruoli personalizzati', badge: '3' }),
            ]),
            explain: [
              '**Nome e numero di permessi**: un riassunto.',
              '**Permessi**: uno per uno, a parole.',
              '**Modifica**: lo riapre qui sopra.',
              '**Elimina**: nessuno lo potrà più usare.',
            ],
          },
          {
            id: 'invito',
            title: 'Invitare un collaboratore',
            short: 'Invito',
            lead: "Un'email con un link che vale 72 ore. Serve almeno un ruolo.",
            preview: preview('invito', [
              card('Invita un collaboratore', [
                grid(field('Email', 'nuovo@demo2.example'), field('Ruolo', 'Sala', { kind: 'select' })),
                row(button('Invia invito')),
              ]),
            ]),
            explain: [
              '**Email**: dove arriva il link.',
              '**Ruolo**: i permessi del primo accesso. Si cambia dopo.',
              "**Invia invito**: si accende quando c'è almeno un ruolo.",
            ],
          },
        ],
        footer: [
          tip(
            'Il profilo del locale lo leggono tutti. Per salvare nome, logo, SEO, all you can eat e impostazioni serve «Impostazioni del locale»; assistente AI e documenti hanno lo stesso permesso, «Assistente AI e documenti».',
          ),
        ],
      }),
    ],
  ),
];
