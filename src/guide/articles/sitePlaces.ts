/*
 * Builds Italian help articles as plain data: nested markup calls produce the text, and mockup
 * calls draw the sample panels beside it. The exported array is evaluated once, when the module
 * loads, and calls showcase for the rooms and beach entries, so that helper must stay defined
 * above the array. The bookings and contacts articles add a settings reference whose blocks pair a
 * preview with explanations, while the others end in a short list. In steps and where, the first
 * argument group describes the computer layout and the second the phone, so a changed label
 * usually needs editing in both. Sentences about payments still to come go through beforePayments,
 * apart from the permanent text.
 */
import { article, details, lead, list, preview, settings, steps, tip, warn, where } from '../articleMarkup';
import {
  RESTAURANT_ONLY_CATEGORIES,
  WITH_MENU_CATEGORIES,
  type DescribedFeatures,
  type GuideArticle,
} from '../guideModel';
import { beforePayments } from '../conditionalTexts';
import { button, check, color, field, grid, note, picture, radio, row, sequence } from '../mockups';
import { aiPanel, closedPanel, editorHead, openPanel } from './sitePages';

/**
 * Holds the wording that differs between the two pages; showcase splices it into fixed sentences,
 * so punctuation matters. The photo, intro and services texts follow a bold label and a colon, and
 * bring their own full stop. The step text gets its stop from the template: "del lido" ends as
 * "configurazione guidata del lido." The path has no leading slash, since "camere" is printed as
 * "/camere" after the site link. The save and declared labels come without guillemets, which the
 * template adds. isServicesOn only picks "già acceso" or "facoltativo" in the preview, so it must
 * agree with what services says.
 */
interface Showcase {
  describes: DescribedFeatures;
  title: string;
  subtitle: string;
  category: 'HOTEL' | 'BALNEAZIONE';
  entry: string;
  lead: string;
  declared: string;
  photo: string;
  intro: string;
  services: string;
  save: string;
  isServicesOn: boolean;
  path: string;
  step: string;
  elsewhere: string;
}

/** Creates an article on the site's rooms or beach page. Both have the same four blocks. */
const showcase = (id: string, page: Showcase): GuideArticle =>
  article(
    id,
    { describes: page.describes, title: page.title, subtitle: page.subtitle, categories: [page.category] },
    [
      lead(page.lead),
      where(`Sito → ${page.entry}`, `Altro → Sito → ${page.entry}`),
      tip(
        `La voce di menu compare solo se nel [Profilo](#profilo) hai scelto «${page.declared}». Non la vedi? Comincia da lì.`,
      ),
      steps(
        'Come si fa',
        [
          `**Hero**: ${page.photo}`,
          `**Introduzione**: ${page.intro}`,
          `**Informazioni e servizi**: ${page.services}`,
          "**Chiusura**: immagine, invito finale e due pulsanti, all'inizio «Prenota ora» e «Contattaci».",
          `Premi «${page.save}» e controlla con «Anteprima sito →».`,
        ],
        [
          'Tocca una sezione e cambia i testi. Con «Mostra sezione» la accendi o la spegni.',
          `Premi «${page.save}» e controlla con «Anteprima sito».`,
          "Immagini, colori e testi scritti dall'AI si fanno dal computer.",
        ],
      ),
      preview('i 4 blocchi della pagina', [
        sequence([
          '**Hero — Sezione principale**: titolo, sottotitolo, immagine, colore',
          '**Introduzione**: titolo e testo, si può nascondere',
          `**Informazioni e servizi**: ${page.isServicesOn ? 'già acceso' : 'facoltativo'}`,
          '**Chiusura (parallax)**: immagine, invito, due pulsanti',
        ]),
      ]),
      tip(
        "Il pannello «AI» in alto scrive i testi dei blocchi che scegli, partendo da ciò che gli racconti; l'hero c'è sempre. Ogni sezione ha anche «Rielabora con AI». Le immagini le carichi tu.",
      ),
      details('Vuoi sapere tutto?', [
        list([
          `**Dove finisce**: su {{SITE_LINK}}**/${page.path}**, tra le pagine del sito.`,
          '**Blocchi facoltativi**: Introduzione, Informazioni e Chiusura si accendono e si spengono.',
          "**I due pulsanti finali**: testo e destinazione si cambiano. All'inizio portano a Prenotazioni e Contatti.",
          `**Pagina mancante?** Nasce con la configurazione guidata ${page.step}. Se l'editor dice che non c'è, ripeti quel passo.`,
          page.elsewhere,
        ]),
      ]),
    ],
  );

/** Articles on the site's pages for bookings, contacts, rooms and beach, and on the menu's languages. */
export const sitePlaceArticles: readonly GuideArticle[] = [
  article(
    'sito-reservations-page',
    {
      describes: ['src/reservations/settings'],
      title: 'Pagina prenotazioni',
      subtitle: 'Hero, modalità booking e visibilità',
      categories: RESTAURANT_ONLY_CATEGORIES,
    },
    [
      lead(
        '**Decidi come si prenota dal tuo sito**: con il modulo o con WhatsApp. Le richieste che arrivano si gestiscono in [Prenotazioni tavoli](#prenotazioni).' +
          beforePayments(' La caparra online è in arrivo: per ora i suoi campi si vedono ma sono bloccati.'),
      ),
      where('Sito → Pagina prenotazioni', 'Altro → Sito → Pagina prenotazioni'),
      steps(
        'Come si fa',
        [
          'Accendi «Mostra pagina prenotazioni sul sito».',
          'Scegli il modo: il modulo del sito o WhatsApp.',
          `Se vuoi, lo sconto per chi paga subito o una caparra.${beforePayments(' ⚠ Si possono solo guardare, finché il pagamento anticipato è in arrivo.')}`,
          'Premi «Salva pagina».',
        ],
        [
          'Apri «Modalità di prenotazione» e accendi «Mostra pagina prenotazioni sul sito».',
          'Scegli il modo: il modulo del sito, WhatsApp o un tuo link.',
          'Premi «Salva pagina».',
        ],
      ),
      details('Tutte le opzioni nel dettaglio', [
        settings({
          name: 'res',
          screen: 'pagina prenotazioni',
          overview: editorHead(
            'Pagina prenotazioni',
            'Hero, visibilità sul sito, WhatsApp o pagina di prenotazione',
            'Salva pagina',
          ),
          lead: 'Turni, durata degli slot e occupazione dei tavoli non sono qui: stanno in «Prenotazioni tavoli».',
          blocks: [
            {
              id: 'ai',
              title: 'AI — hero pagina prenotazioni',
              short: 'AI hero',
              lead: "Scrive titolo e sottotitolo e sceglie il colore di sfondo. L'immagine mai.",
              preview: preview("AI dell'hero", [
                note('Descrivi il locale in due parole.'),
                row(button('✨ Genera bozza hero', 'ai')),
              ]),
            },
            {
              id: 'hero',
              title: 'Hero pagina prenotazioni',
              short: 'Hero',
              lead: "L'apertura della pagina dove gli ospiti prenotano.",
              preview: openPanel('Hero pagina prenotazioni', 'Prenota un tavolo', [
                grid(
                  field('Titolo', 'Prenota un tavolo'),
                  field('Sottotitolo', 'Ti aspettiamo'),
                  picture('Immagine di sfondo', ['Carica immagine']),
                  color('Colore sfondo (senza immagine)', '#1a1a1a'),
                ),
              ]),
            },
            {
              id: 'mode',
              title: 'Modalità di prenotazione',
              short: 'Modalità',
              lead: 'Se la pagina si vede, e come si prenota.',
              preview: openPanel('Modalità di prenotazione', 'Pagina di prenotazione', [
                check('Mostra pagina prenotazioni sul sito'),
                radio('Disabilitato'),
                radio('WhatsApp'),
                radio('Pagina di prenotazione', true),
                radio('Link personalizzato'),
              ]),
              explain: [
                '**Mostra pagina**: spento, spariscono dal sito la voce di menu e la pagina.',
                '**Disabilitato**: non si prenota online. La pagina può restare, senza modulo.',
                '**WhatsApp**: il pulsante apre una chat. Scrivi il numero con il prefisso (+39…).',
                '**Pagina di prenotazione**: il modulo con calendario e orari. I turni sono quelli di apertura, in [Impostazioni](/admin/settings) → «Orari di lavoro».',
                "**Link personalizzato**: dove porta «Prenota»: un portale esterno (`https://…`), un numero (`tel:…`), un'email (`mailto:…`) o una pagina del sito (`/camere`). Con un indirizzo esterno la tua pagina di prenotazione esce dal sito. È lo stesso indirizzo di «Tema → Pulsante Prenota».",
              ],
            },
            {
              id: 'prepay',
              title: 'Pagamento anticipato',
              lead: `Uno sconto per chi paga subito, o una caparra: servono Stripe e lo scontrino elettronico.${beforePayments(' ⚠ In arrivo: oggi i campi non si cambiano.')}`,
              preview: closedPanel('💳 Pagamento anticipato e caparra', 'Disattivato · nessuna caparra'),
              explain: [
                `**Abilita il pagamento anticipato della prenotazione**: vuole la cassa con Stripe e lo scontrino elettronico.${beforePayments(' ⚠ Oggi configurarla non basta: il pagamento online è ancora chiuso.')}`,
                '**Sconto %**: da 0 a 50.',
                "**Caparra per coperto (€)**: una cifra fissa per ogni persona. Con 0 c'è solo lo sconto.",
              ],
            },
          ],
          footer: [
            tip(
              "Orari ogni mezz'ora, occupazione dei tavoli e richieste stanno in [Prenotazioni tavoli](#prenotazioni).",
            ),
          ],
        }),
      ]),
    ],
  ),

  article(
    'sito-contacts-page',
    {
      describes: ['src/site/contacts', 'src/site/maps'],
      title: 'Contatti',
      subtitle: 'Testo, mappa e chiusura',
    },
    [
      lead(
        '**Quando siete aperti, come si arriva, dove siete sulla mappa.** È la pagina che i clienti cercano prima di partire.',
      ),
      where('Sito → Contatti', 'Altro → Sito → Contatti'),
      steps(
        'Come si fa',
        [
          'Scegli cosa mostrare: pulsanti rapidi, recapiti, orari, mappa, social, modulo di contatto.',
          'Recapiti, orari e posizione arrivano dal Profilo e dalle Impostazioni: si cambiano là, e qui si aggiornano da soli.',
          'Controlla che la mappa mostri il posto giusto.',
          'Premi «Salva contatti».',
        ],
        [
          'Tocca una sezione e scegli cosa mostrare: azioni rapide, recapiti, orari, mappa, social.',
          'Recapiti, orari e posizione arrivano dal Profilo e dalle Impostazioni: qui non si riscrivono.',
          'Premi «Salva contatti».',
        ],
      ),
      details('Tutte le opzioni nel dettaglio', [
        settings({
          name: 'contacts',
          screen: 'contatti',
          overview: editorHead(
            'Contatti',
            'Hero, recapiti, orari, mappa, social e chiusura',
            'Salva contatti',
          ),
          lead: 'I campi sono quelli del passo «Contatti» della configurazione guidata. Apri un riquadro per modificarlo.',
          blocks: [
            {
              id: 'ai',
              title: 'AI — bozza Contatti',
              short: 'AI',
              lead: "L'hero c'è sempre, testo e chiusura a scelta. La mappa non la tocca.",
              preview: aiPanel('Scegli cosa scrivere.', [
                'Hero (sempre incluso)',
                'Testo introduttivo',
                'Chiusura',
              ]),
              after: [
                warn(
                  "Avete cambiato sede? Sposta il segnaposto nel Profilo, e aggiorna a mano il codice di Google se l'avevi incollato.",
                ),
              ],
            },
            {
              id: 'hero',
              title: 'Hero',
              lead: 'Titolo, sottotitolo, immagine e colore di sfondo.',
              preview: openPanel('Hero', 'Contatti', [
                grid(
                  field('Titolo', 'Contatti'),
                  field('Sottotitolo', 'Siamo qui per te'),
                  picture('Immagine di sfondo', ['Carica immagine']),
                  color('Colore sfondo hero', '#1a1a1a'),
                ),
              ]),
            },
            {
              id: 'intro',
              title: 'Testo introduttivo',
              lead: "Una presentazione o una nota di benvenuto, sotto l'hero. Gli orari hanno una sezione loro.",
              preview: openPanel('Testo introduttivo', "Siamo aperti tutto l'anno…", [
                check('Mostra sezione'),
                field('Testo', "Siamo aperti tutto l'anno, a due passi dal mare.", {
                  kind: 'textarea',
                  action: '✨ Rielabora con AI',
                }),
              ]),
            },
            {
              id: 'map',
              title: 'Mappa incorporata',
              short: 'Mappa',
              lead: 'La mappa arriva da sola dal segnaposto del Profilo. Se preferisci quella di Google, incolla il suo codice.',
              preview: closedPanel('Mappa incorporata', 'Mappa dal pin del Profilo'),
              explain: [
                "**Mostra la mappa del pin**: accesa all'inizio. È centrata sul segnaposto di «Profilo → Posizione sulla mappa»; senza segnaposto non c'è mappa.",
                '**Mostra il collegamento «Indicazioni stradali»**: il link «Apri in Google Maps» sotto la mappa, o al suo posto.',
                '**Usa la mappa di Google**: su Google Maps premi «Condividi», poi «Incorpora una mappa» e «Copia HTML», e incolla qui. Un link di condivisione va bene, ma diventa il pulsante «Apri in Google Maps».',
                "**Cosa vede il cliente**: l'indirizzo e «Mostra la mappa». La mappa si carica quando lo preme, o da sola se ha accettato i cookie. Il link a Google Maps resta comunque.",
              ],
              after: [
                warn("L'AI non cambia mai la mappa. Un codice di Google incollato si aggiorna a mano."),
              ],
            },
            {
              id: 'closing',
              title: 'Chiusura',
              lead: "L'invito finale, con titolo, testo e due pulsanti.",
              preview: closedPanel('Chiusura', 'Vieni a trovarci'),
              explain: [
                '**Mostra sezione**: la accende e la spegne.',
                '**Immagine e overlay**: lo sfondo e il velo scuro.',
                '**Titolo e testo**: con «Rielabora con AI» sul testo.',
                '**Pulsanti**: un testo e una pagina del sito (prenotazioni, menu…).',
              ],
            },
          ],
          footer: [
            tip(
              'Salva con «Salva contatti». Dopo un cambio di indirizzo controlla sempre la mappa con «Anteprima sito →».',
            ),
          ],
        }),
      ]),
    ],
  ),

  showcase('sito-rooms-page', {
    describes: ['src/site/pages/SiteRoomsPage.tsx'],
    title: 'Le nostre camere (hotel)',
    subtitle: 'La pagina vetrina delle camere: hero, introduzione, servizi e invito a prenotare',
    category: 'HOTEL',
    entry: 'Le nostre camere',
    lead: "**La vetrina della tua ospitalità.** Una grande immagine, un testo di presentazione, i servizi compresi e l'invito a prenotare.",
    declared: 'Hotel',
    photo: "titolo, sottotitolo e l'immagine principale, o un colore di sfondo.",
    intro: 'gli spazi e le comodità delle camere.',
    services: 'se vuoi, accendilo: servizi compresi, orari del check-in, come si prenota.',
    save: 'Salva camere',
    isServicesOn: false,
    path: 'camere',
    step: "dell'hotel",
    elsewhere:
      '**Il lavoro di ogni giorno**: camere, soggiorni e prezzi stanno nella sezione HOTEL del menu.',
  }),

  showcase('sito-beach-page', {
    describes: ['src/site/pages/SiteBeachPage.tsx'],
    title: 'Balneazione (lido)',
    subtitle: 'La pagina vetrina dello stabilimento: hero, spiaggia, servizi e invito a prenotare',
    category: 'BALNEAZIONE',
    entry: 'Balneazione',
    lead: "**La vetrina della tua spiaggia.** Gli spazi, ombrelloni, lettini e bar, e l'invito a prenotare o a chiamare.",
    declared: 'Balneazione',
    photo: 'la foto più bella della spiaggia, con titolo e sottotitolo.',
    intro: "gli spazi e l'atmosfera dello stabilimento.",
    services: 'è già acceso: controlla ombrelloni, lettini, servizio in spiaggia, come si prenota.',
    save: 'Salva balneazione',
    isServicesOn: true,
    path: 'balneazione',
    step: 'del lido',
    elsewhere:
      "**Prenotare l'ombrellone online**: questa è la vetrina. Mappa degli ombrelloni, prenotazioni e ordini in spiaggia si accendono nella sezione SPIAGGIA del menu.",
  }),

  article(
    'sito-lingue',
    {
      describes: ['src/site/languages'],
      title: 'Lingue del menu',
      subtitle: 'Lingua predefinita, lingue extra sul sito e traduzione automatica con AI',
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        "**Chi viene da fuori legge il menu nella sua lingua.** Scegli la lingua di partenza e quelle in più; se vuoi, l'AI traduce tutto in una volta.",
      ),
      where('Sito → Lingue del menu', 'Altro → Sito → Lingue del menu'),
      steps(
        'Come si fa',
        [
          'Scegli la lingua predefinita: è quella in cui scrivi nel pannello.',
          'Spunta le altre lingue del menu pubblico.',
          "Premi «Traduci menu nelle lingue selezionate»: l'AI traduce categorie, sottocategorie e piatti, senza toccare le traduzioni che hai già.",
          'Controlla e ritocca: ogni voce del [Listino](#listino) e ogni [categoria](#categorie) ha i campi per le lingue attive.',
        ],
        [
          'Scegli la lingua predefinita: è quella in cui scrivi nel pannello.',
          'Cerca e accendi le altre lingue del menu pubblico.',
          'Premi «🌍 Traduci con AI», poi «Traduci ora»: traduce categorie, sottocategorie e piatti, senza toccare le traduzioni che hai già.',
        ],
      ),
      tip(
        'In cima al menu del tavolo compare la scelta della lingua. La traduzione si usa subito, ma i nomi che non si traducono (propri, in dialetto) meritano uno sguardo.',
      ),
      details('Vuoi sapere tutto?', [
        list([
          "**Dove si vedono**: nel menu che si apre dal QR del tavolo o dell'ombrellone. Il pannello resta nella lingua predefinita.",
          "**A mano**: senza l'AI, le traduzioni si scrivono voce per voce nel Listino e nelle Categorie.",
        ]),
      ]),
    ],
  ),
];
