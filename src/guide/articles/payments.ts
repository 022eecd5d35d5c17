/*
 * Builds the payment part of the guide as one array, evaluated once when the module loads, so
 * whatever the helpers return at that moment is what the articles hold. Two entries pass their
 * body parts straight to `article`; the three on optional services hand a fixed set of fields to
 * `paymentArticle`. Wording that depends on payments being open goes through `beforePayments` and
 * `withPayments`, often as a pair inside one string: both results are concatenated, so the
 * sentence reads properly only if one of them shows. The receipt article links to
 * `#scontrino-incarico`, which must keep matching that article's id.
 */
import { incaricoGuideHtml } from '../../cassa/fiscal/smartReceiptsIncarico';
import { article, lead, preview, settings, steps, tip, where } from '../articleMarkup';
import { COMING_SOON_TABLE_PAYMENT, comingSoonBox } from '../comingSoon';
import { beforePayments, withPayments } from '../conditionalTexts';
import { WITH_MENU_CATEGORIES, type GuideArticle } from '../guideModel';
import {
  alert,
  badge,
  button,
  card,
  check,
  entry,
  filters,
  note,
  pageHead,
  panel,
  pills,
  row,
  sequence,
  tabs,
} from '../mockups';
import { paymentArticle } from './paymentForm';

/**
 * Shared start of the `where` path in the Stripe, receipt and invoice articles. Each one appends
 * its own step, so the text ends without punctuation: Stripe adds ", passo «Pagamento»" and gets
 * "Sala e cassa → Pagamenti e scontrino digitale → procedura guidata, passo «Pagamento»". The cash
 * desk article spells out the first two levels by itself, so a renamed menu entry has to be
 * changed there too. The step names appended here also appear in that article's six-step list and
 * have to stay in line with it. It must stay above the array, whose initializer reads it while the
 * module loads.
 */
const WIZARD = 'Sala e cassa → Pagamenti e scontrino digitale → procedura guidata';

/** Articles on the cash desk, card payments, receipts and invoices. */
export const paymentArticles: readonly GuideArticle[] = [
  article(
    'cassa',
    {
      describes: ['src/cassa/desk', 'src/cassa/report', 'src/cassa/receipts'],
      title: 'Cassa e pagamenti',
      subtitle: `I conti dei tavoli, il report e gli scontrini${beforePayments(' (pagamento online e scontrino sono in arrivo)')}.`,
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        '**Da qui segui i conti dei tavoli e chiudi la giornata.** Quando un ospite chiede il conto dal telefono, la richiesta arriva qui.',
      ),
      comingSoonBox(COMING_SOON_TABLE_PAYMENT),
      where('Sala e cassa → Pagamenti e scontrino digitale', '«Cassa», nella barra in basso'),
      steps(
        'Come si fa',
        [
          'Arriva la richiesta di un tavolo.',
          'Incassa in contanti o con il tuo POS.',
          `Premi «✓ Segna pagato»${withPayments(", di' chi emette lo scontrino (il tuo registratore di cassa, o Orvetta)")} e conferma: la richiesta si chiude e l'importo entra nel report del giorno.`,
        ],
        [
          'Quando un tavolo chiede il conto, compare in «Da incassare».',
          'Toccalo, incassa in contanti o con il tuo POS e premi «Incassa».',
          `${withPayments("Di' chi emette lo scontrino, il tuo registratore di cassa o Orvetta, e conferma.")}${beforePayments('Conferma con «Incassa».')}`,
          'Lo ritrovi in «Pagati oggi».',
        ],
      ),
      settings({
        name: 'cassa',
        screen: 'cassa',
        overview: preview('intestazione pagina', [
          pageHead({
            eyebrow: 'Gestione cassa',
            title: 'Cassa',
            subtitle: 'Richieste di pagamento e scontrini',
          }),
        ]),
        lead: "L'ospite chiede il conto dal QR del tavolo e la richiesta compare qui: l'elenco si aggiorna da solo ogni 15 secondi.",
        blocks: [
          {
            id: 'tab',
            title: 'Le tre sezioni',
            short: 'Tab',
            lead: 'I pagamenti del giorno, il report degli incassi, la storia degli scontrini. Dal telefono si incassa: report e scontrini si guardano dal computer.',
            preview: preview('sezioni', [tabs(['Pagamenti', '📊 Report', '🧾 Scontrini'])]),
          },
          {
            id: 'setup',
            title: 'La configurazione',
            short: 'Configurazione',
            lead: 'Una procedura in sei passi prepara la cassa.',
            preview: preview('i sei passi', [
              sequence([
                '**Benvenuto**: conto al tavolo, carta online, scontrino per email',
                '**Modalità**: al tavolo, in cassa o a scelta; mancia, coperto, minimo per la carta, conto diviso',
                '**Scontrino**: attivazione e dati di chi emette',
                '**Pagamento**: il conto Stripe',
                "**Anteprima**: come lo vedrà l'ospite",
                '**Fine**: la cassa è pronta',
              ]),
              note(
                `${withPayments('«Configura ora →» la prima volta, poi «Modifica →».')}${beforePayments('In arrivo: per ora si imposta solo il coperto, da Impostazioni → «Pagamenti online».')}`,
              ),
            ]),
          },
          {
            id: 'pagamenti',
            title: 'Le richieste di pagamento',
            short: 'Pagamenti',
            lead: 'Filtrale per stato e per giorno. Ogni scheda dice da dove arriva.',
            preview: preview('una richiesta', [
              alert('● 1 richiesta in attesa'),
              filters(['In attesa', 'Pagati oggi', 'Tutti', '27/12']),
              entry({
                name: 'Tavolo 5 · 21:10',
                value: '48,00 €',
                lines: ['Al tavolo · Paga al tavolo 📱', 'Mancia 2,00 € · in attesa'],
                footer: [button('✓ Segna pagato'), button('✕ Annulla', 'secondary')],
              }),
            ]),
            explain: [
              '**Origine**: al tavolo, da una prenotazione, all you can eat, alla romana, asporto, senza tavolo.',
              '**Metodo**: «Paga al tavolo 📱», «Pagato con carta 💳», «Paga in cassa 🏪». Con «Carta: non ancora pagato» il cliente forse sta pagando: chiediglielo prima di incassare.',
              '**Dei giorni prima**: le richieste ancora aperte stanno in fondo, in un riquadro chiuso.',
              '**Segna pagato**: chiude una richiesta che hai incassato tu.',
              '**Rimborsa**: restituisce un pagamento con carta, ma il suo scontrino resta emesso.',
              "**Rimborsa e annulla**: quando lo scontrino c'è già. Chiede il motivo, emette il documento di rettifica e insieme restituisce l'intera somma. Se il documento non si può emettere, il rimborso non parte.",
            ],
          },
          {
            id: 'report',
            title: 'Il report',
            short: 'Report',
            lead: 'Gli incassi del periodo che scegli.',
            preview: preview('report', [
              panel({ title: '📊 Report', subtitle: 'Totali per giorno, settimana e mese' }),
            ]),
          },
          {
            id: 'scontrini',
            title: 'Gli scontrini',
            short: 'Scontrini',
            lead: 'La storia delle emissioni: riuscite, da riprovare, annullate.',
            preview: preview('scontrini', [
              panel({ title: '🧾 Scontrini', subtitle: 'Emessi, non riusciti e annullati' }),
            ]),
          },
        ],
        footer: [
          tip(
            "La cassa è legata agli ordini dal tavolo: l'ospite chiede il conto dal telefono, e la richiesta arriva qui. Metodo di pagamento e coperto si cambiano dalla procedura guidata.",
          ),
        ],
      }),
    ],
  ),

  paymentArticle('stripe', {
    describes: ['src/cassa/setup'],
    title: 'Pagamenti online con Stripe',
    subtitle: `${beforePayments('In arrivo: l')}${withPayments('L')}'ospite paga con la carta dal telefono, e i soldi vanno sul tuo conto.`,
    lead: "**Con Stripe gli ospiti pagano con la carta, direttamente dal telefono.** I soldi arrivano sul tuo conto Stripe, gratuito, senza passaggi in mezzo: per il conto al tavolo, il conto diviso, le prenotazioni pagate in anticipo, il kiosk, l'asporto e gli ordini in spiaggia.",
    comingSoon: COMING_SOON_TABLE_PAYMENT,
    where: `${WIZARD}, passo «Pagamento»`,
    steps: {
      'Come si attiva': [
        'Apri «Pagamenti e scontrino digitale» e avvia la procedura («Configura ora →» la prima volta, poi «Modifica →») fino al passo «Pagamento».',
        'Spunta «Sì, voglio accettare carte» e premi «Connetti il tuo account Stripe».',
        'Su Stripe entra, o crea un conto gratuito, e completa i dati richiesti: quelli del locale e il conto bancario che riceve i soldi.',
        'Tornato qui vedi «Connesso»: lascia acceso «Abilita pagamenti con carta», e hai finito.',
      ],
    },
    preview: preview('passo Pagamento', [
      check('Sì, voglio accettare carte'),
      row(button('🔗 Connetti il tuo account Stripe'), badge('Connesso', 'paid')),
    ]),
    tip: 'Non hai un conto Stripe? Lo crei gratis mentre ti connetti. I pagamenti arrivano direttamente lì, senza passare dalla piattaforma.',
    details: [
      '**Prenotazioni pagate in anticipo**: nello stesso passo puoi permetterle, con uno sconto per chi paga subito o con una caparra per coperto. Un tavolo pagato si conferma da solo.',
      "**Importo minimo**: nel passo «Modalità» c'è «Pagamento online solo sopra». Sotto quella cifra la carta online non compare e si paga alla cassa; 0 la permette sempre.",
      '**Scontrino automatico**: si accende nel passo «Scontrino». Da lì ogni pagamento con carta emette il suo da solo.',
      '**Scollegare Stripe**: si può quando vuoi, con «Scollega account Stripe» nel passo «Pagamento». Si spengono solo i pagamenti con carta, il resto continua.',
    ],
  }),

  paymentArticle('scontrino', {
    describes: ['src/cassa/setup', 'src/cassa/receipts'],
    title: 'Scontrino elettronico',
    subtitle: `${beforePayments('In arrivo: e')}${withPayments('E')}missione automatica, dopo un'autorizzazione da dare una volta sola.`,
    lead: "**Lo scontrino parte da solo a ogni pagamento con carta, e arriva all'ospite per email.** Servono la Partita IVA e un'autorizzazione data una volta sola nel cassetto fiscale: chi emette resti tu. Nessun registratore di cassa da collegare.",
    comingSoon: COMING_SOON_TABLE_PAYMENT,
    where: `${WIZARD}, passo «Scontrino»`,
    steps: {
      'Come si attiva': [
        `Dai l'incarico ad A-Cube nel cassetto fiscale dell'Agenzia delle Entrate: si fa una volta, ed è spiegato in [Autorizza A-Cube (incarico)](#scontrino-incarico).${beforePayments(" 🔴 Non farlo adesso: finché l'emissione è in arrivo autorizzeresti qualcuno a trasmettere per te per un servizio ancora chiuso, e l'incarico dura tre anni.")}`,
        'Nel passo «Scontrino» controlla la Partita IVA: se è nel profilo, la trovi già scritta.',
        "Conferma di aver dato l'incarico e premi «Attiva scontrino elettronico»: la piattaforma registra il punto di emissione.",
        'Da lì in poi ogni pagamento con carta emette il suo scontrino, senza fare altro.',
      ],
    },
    preview: preview('passo Scontrino', [
      badge('Attivo · P. IVA 12345678901', 'paid'),
      check('Emissione scontrino abilitata'),
    ]),
    tip: `Parte da solo per i pagamenti online. Se l'ospite paga in contanti o con il tuo POS, ${withPayments('lo decidi tu quando premi «✓ Segna pagato»: lo batti sul tuo registratore di cassa, o lo emettiamo noi. Mai tutti e due.')}${beforePayments("lo emetti con la tua cassa, come sempre: è ciò che succede in ogni caso finché l'emissione non apre.")}`,
    details: [
      '**Dati fiscali**: per attivare servono la Partita IVA e la ragione sociale del profilo. Se manca qualcosa te lo diciamo.',
      `**In attesa dell’incarico**: senza, lo scontrino resta «in attesa» e non viene emesso.${beforePayments(' ⚠ Un pannello che dice «configurato» parla dei tuoi dati, non di un servizio aperto.')}`,
      "**Abbinare Stripe**: chi emette scontrini e incassa online deve registrare l'abbinamento all'Agenzia delle Entrate, di persona, entro un termine. Se ti riguarda, in Cassa → «Scontrini» leggi come e quando.",
      "**Accendere e spegnere**: «Emissione scontrino abilitata» sospende l'emissione e tiene la configurazione; «Disattiva scontrino» la toglie del tutto.",
      '**Storia e PDF**: in Cassa, «Scontrini» elenca quelli emessi, non riusciti (da riprovare) e annullati. Di ogni scontrino emesso si apre e si scarica il PDF.',
      '**Ogni canale online**: tavolo, conto diviso, all you can eat, kiosk, asporto, ordini in spiaggia.',
      '**Rimborsi**: «Rimborsa e annulla» restituisce i soldi e annulla lo scontrino, insieme. Con «Rimborsa» lo scontrino resta emesso.',
      "**Conto diviso**: uno scontrino per ogni quota, a chi l'ha pagata.",
    ],
  }),

  article(
    'scontrino-incarico',
    {
      describes: ['src/cassa/fiscal/smartReceiptsIncarico.ts'],
      title: 'Autorizza A-Cube (incarico)',
      subtitle: "Un'operazione da fare una volta nel cassetto fiscale: sblocca lo scontrino elettronico.",
    },
    [beforePayments(incaricoGuideHtml()), withPayments(incaricoGuideHtml(true))],
  ),

  paymentArticle('fattura', {
    describes: ['src/cassa/setup', 'src/cassa/fiscal'],
    title: 'Fattura elettronica su richiesta',
    subtitle: `${beforePayments('In arrivo — la')}${withPayments('La')} fattura al posto dello scontrino, per chi ha la Partita IVA.`,
    lead: "**Chi viene per lavoro chiede la fattura elettronica dal telefono, quando paga.** I dati li scrive l'ospite: tu accendi solo l'opzione. La fattura si emette al posto dello scontrino.",
    comingSoon: COMING_SOON_TABLE_PAYMENT,
    where: `${WIZARD}, passo «Scontrino» → «Fattura elettronica (su richiesta del cliente)»`,
    steps: {
      'Come si attiva': [
        'Nel passo «Scontrino» accendi «Abilita fattura elettronica su richiesta».',
        "Al tavolo l'ospite paga con la carta, e sceglie il documento nell'ultima schermata. Al kiosk e sotto l'ombrellone spunta «Ti serve la fattura elettronica?» prima di pagare.",
        'Scrive i suoi dati: ragione sociale, Partita IVA o codice fiscale, indirizzo con CAP e comune, codice SDI o PEC.',
      ],
    },
    preview: preview("cosa vede l'ospite", [
      card('', [
        check('Ti serve la fattura elettronica?'),
        pills('', ['Ragione sociale', 'Partita IVA', 'Codice SDI o PEC']),
      ]),
    ]),
    tip: "Chi chiede la fattura prima di pagare non riceve lo scontrino: è l'una o l'altro. Nella schermata dopo il pagamento si può scegliere anche «Scontrino + fattura»: lo scontrino subito, la fattura in più per email.",
    details: [
      '**Dove funziona**: menu del tavolo, kiosk, ordini in spiaggia, prenotazioni pagate in anticipo. Per un conto incassato da te la scegli quando lo segni pagato.',
      "**Scegliere dopo**: pagato con carta, l'ultima schermata chiede «Come preferisci il documento fiscale?»: scontrino, fattura o entrambi. Chi non sceglie in tempo riceve lo scontrino, così nessuno resta senza documento.",
      '**A chi serve**: pranzi di lavoro e clienti con Partita IVA. Per tutti gli altri resta lo scontrino automatico.',
      '**È indipendente dallo scontrino**: si accende e si spegne quando vuoi, dallo stesso passo.',
    ],
  }),
];
