/*
 * Builds guide articles as plain data while the module loads: every entry is a call to
 * paymentArticle, which sets the page order, so an entry supplies only texts and mockups. The keys
 * of each steps object become headings in the order they are written, because Object.entries keeps
 * insertion order for such keys; a key like '1' would jump to the front. An entry without a
 * preview gets an empty string in that slot. Wording that depends on online payments goes through
 * beforePayments or withPayments, either as a whole list item or inside a template string, where
 * the separating space sits inside the argument so that it belongs to the conditional text.
 */
import { preview } from '../articleMarkup';
import {
  COMING_SOON_AYCE,
  COMING_SOON_KIOSK,
  COMING_SOON_ROMANA,
  COMING_SOON_TABLE_PAYMENT,
  COMING_SOON_WIZARD,
} from '../comingSoon';
import { RESTAURANT_ONLY_CATEGORIES, type GuideArticle } from '../guideModel';
import { entry, pills, radio } from '../mockups';
import { beforePayments, withPayments } from '../conditionalTexts';
import { paymentArticle } from './paymentForm';

/**
 * Shared by the articles 'romana' and 'pagamento-tavolo', whose settings sit in the same step of
 * the setup, so a renamed menu entry is changed once for both. paymentArticle passes the value to
 * where() twice, first as it stands and then after 'Dal computer: ', so it has to read as a bare
 * path without an opening phrase or a closing full stop. The step name «Modalità» is also typed
 * out in the instructions of both articles and in the step list and the '2 Modalità' pill of
 * 'pagamenti-wizard'; those copies don't follow this constant and need the same edit.
 */
const MODE_STEP = 'Sala e cassa → Pagamenti e scontrino digitale → procedura guidata, passo «Modalità»';

/** Articles on splitting the bill, the payment setup, paying at the table, all you can eat, and the kiosk. */
export const paymentModeArticles: readonly GuideArticle[] = [
  paymentArticle('romana', {
    describes: ['src/cassa/setup', 'src/ordering/bill'],
    title: 'Pagamento alla romana',
    subtitle: 'Il conto del tavolo in parti uguali: ognuno paga la sua.',
    categories: RESTAURANT_ONLY_CATEGORIES,
    lead: '**Il conto si divide in parti uguali, e ognuno vede la sua sul telefono.** Niente calcoli alla cassa, niente soldi da ridarsi dopo: ciascuno salda la propria parte, con la carta o alla cassa.',
    comingSoon: COMING_SOON_ROMANA,
    where: MODE_STEP,
    steps: {
      'Come si attiva': [
        'Nel passo «Modalità» accendi «Abilita pagamento alla romana».',
        'Da lì in poi chi inquadra il QR del tavolo può scegliere «Menu Normale (pagamento alla romana)».',
      ],
      'Cosa vede il cliente': [
        'Il primo che inquadra il QR dice quanti sono al tavolo: gli altri trovano la divisione già fatta.',
        'Ognuno ordina dal proprio telefono.',
        'In «Il tuo conto alla romana» legge la sua quota, cioè il totale diviso per le persone. Se il tavolo ordina ancora, cresce.',
        'Sceglie quante quote pagare, anche quella di un altro, e salda con la carta o chiede il conto al personale.',
      ],
    },
    preview: preview('una quota in cassa', [
      entry({
        name: 'Tavolo 5 · 21:10',
        value: '19,50 €',
        lines: ['🍷 Alla romana · 1 quota · quota 2/4'],
      }),
    ]),
    tip: 'In cassa ogni quota arriva come una richiesta a sé, con il segno «🍷 Alla romana» e a che punto è il tavolo: «quota 2/4» è la seconda di quattro. Il tavolo è saldato quando lo sono tutte.',
    details: [
      "**Parti uguali**: il totale diviso per le persone dette all'inizio. Nessuno deve ricostruire chi ha preso cosa.",
      "**Lo scontrino**: ogni quota pagata ha il suo, per email a chi ha lasciato l'indirizzo.",
      `**Con la carta**: serve il collegamento a Stripe, vedi «Pagamenti online con Stripe»; senza, la quota si salda alla cassa.${beforePayments(' ⚠ Oggi non dipende da te: il pagamento online è ancora chiuso, e collegare Stripe non cambierebbe nulla.')}`,
      "**Accanto alle altre modalità**: entrando nel menu si può sempre scegliere il menu normale, o l'all you can eat se è attivo. La romana è una scelta in più, non un obbligo.",
    ],
  }),

  paymentArticle('pagamenti-wizard', {
    describes: ['src/cassa/setup'],
    title: 'La procedura guidata dei pagamenti',
    subtitle: `Sei passi per accendere conto al tavolo, carta online e scontrino${beforePayments(' (in arrivo)')}`,
    lead: '**Tutto ciò che riguarda gli incassi si configura in un posto solo, in sei passi.** Da qui accendi il pulsante «Chiedi il conto», la carta (Stripe), lo scontrino elettronico, la fattura su richiesta e il conto diviso: una cosa sola, o tutte insieme.',
    comingSoon: COMING_SOON_WIZARD,
    where: 'Sala e cassa → Pagamenti e scontrino digitale → «Configura ora» (la prima volta) o «Modifica»',
    steps: {
      'I sei passi, uno per uno': [
        '**Benvenuto**: cosa stai per accendere, cioè il conto dal telefono, la carta online e lo scontrino per email.',
        '**Modalità**: come si chiede il conto (il cameriere col POS, la cassa, o a scelta), più mancia, coperto a persona, minimo per la carta e conto diviso. Vedi «Pagamento al tavolo».',
        '**Scontrino**: basta la Partita IVA; se vuoi, anche la fattura su richiesta. Vedi «Scontrino elettronico» e «Fattura elettronica su richiesta».',
        '**Pagamento**: colleghi Stripe per la carta online e le prenotazioni pagate in anticipo. Vedi «Pagamenti online con Stripe».',
        "**Anteprima**: il riquadro del pagamento, proprio come lo vedrà l'ospite.",
        '**Fine**: il riassunto di ciò che hai acceso.',
      ],
    },
    preview: preview('la barra dei passi', [
      pills(
        '',
        ['1 Benvenuto', '2 Modalità', '3 Scontrino', '4 Pagamento', '5 Anteprima', '6 Fine'],
        ['1 Benvenuto'],
      ),
    ]),
    tip: 'Nulla è definitivo: torni quando vuoi con «Modifica» e cambi una cosa senza rifare il resto. I passi dello scontrino e di Stripe si possono saltare e accendere più avanti.',
    details: [
      `**Un'altra strada**: anche da Impostazioni, pannello «Pagamenti online», con ${withPayments('«Apri il wizard di configurazione».')}${beforePayments('«Rivedi la configurazione».')}`,
      '**Una guida per ogni passo**: qui accanto trovi pagamento al tavolo, Stripe, scontrino, fattura e conto diviso.',
      `**Cosa sblocca**: con pagamenti al tavolo, scontrino e Stripe si possono accendere asporto e kiosk da Impostazioni.${beforePayments(' ⚠ Configurarli non basta finché il pagamento online è chiuso: manca il pagamento, non la configurazione.')}`,
    ],
  }),

  paymentArticle('pagamento-tavolo', {
    describes: ['src/cassa/setup', 'src/cassa/desk', 'src/ordering/bill'],
    title: 'Pagamento al tavolo',
    subtitle: 'Il conto chiesto dal telefono, e tre modi di incassarlo: POS al tavolo, cassa, carta online.',
    categories: RESTAURANT_ONLY_CATEGORIES,
    lead: "**L'ospite chiede il conto dal menu del tavolo, e tu decidi come incassare**: il cameriere porta il POS, l'ospite viene alla cassa o, con Stripe collegato, paga con la carta dal telefono. Ogni richiesta compare subito nella Cassa.",
    comingSoon: COMING_SOON_TABLE_PAYMENT,
    where: MODE_STEP,
    steps: {
      'Come si attiva': [
        'Nel passo «Modalità» accendi «Abilita il pulsante «Chiedi il conto» nel menu digitale».',
        'Scegli come incassi: il cameriere porta il terminale, il cliente va in cassa, o sceglie lui.',
        "Se vuoi, aggiungi la mancia digitale, il coperto a persona e l'importo minimo per la carta online.",
      ],
      'Cosa succede durante il servizio': [
        "Sotto «Vuoi pagare?» l'ospite preme «Richiedi il conto al tavolo» o «Paga in cassa»; se Stripe è attivo, anche «Paga con carta».",
        beforePayments(
          "⚠ Oggi quei pulsanti non si vedono: finché il servizio è in arrivo, il riquadro del pagamento non c'è.",
        ),
        'La richiesta compare in Cassa, con il numero del tavolo e il totale.',
        'Incassi con il POS o in contanti e premi «✓ Segna pagato». Una richiesta pagata online è già chiusa, e il suo scontrino parte da solo.',
      ],
    },
    preview: preview('passo Modalità', [
      radio('📱 Il cameriere porta il terminale al tavolo', true),
      radio('🏪 Il cliente si reca in cassa'),
      radio('🔀 Il cliente sceglie'),
    ]),
    tip: '**Il coperto**: con il primo ordine il menu chiede per quante persone si ordina e aggiunge al conto il coperto per ognuna; a chi ordina dopo chiede se è già contato. Con 0 è spento.',
    details: [
      "**Mancia digitale**: la aggiunge, se vuole, l'ospite che paga con la carta dal telefono.",
      '**Pagamento online solo sopra**: sotto quella cifra la carta online non compare. Gli ordini piccoli si pagano alla cassa con il tuo POS, e lo scontrino lo emetti tu.',
      '**Avvisi**: le richieste si vedono nella Cassa, che si aggiorna da sola ogni 15 secondi.',
    ],
  }),

  paymentArticle('pagamento-ayce', {
    describes: ['src/venue/settings/AyceSettingsSection.tsx', 'src/ordering/bill'],
    title: 'Pagamento All You Can Eat',
    subtitle: 'Un prezzo fisso a persona, che ognuno paga a fine pasto.',
    categories: RESTAURANT_ONLY_CATEGORIES,
    lead: "**Con l'all you can eat ognuno paga un prezzo fisso, qualunque cosa ordini.** Ciascuno entra dal proprio telefono, ordina quanto vuole e alla fine salda la sua quota, con la carta o alla cassa.",
    comingSoon: COMING_SOON_AYCE,
    where: 'Impostazioni → pannello «All You Can Eat (AYCE)»',
    steps: {
      'Come si attiva': [
        'In Impostazioni apri il pannello «All You Can Eat (AYCE)» e accendi «Abilita modalità All You Can Eat».',
        'Scrivi il «Prezzo fisso a persona (€)»: è la quota di ognuno.',
        'Se vuoi, regola i limiti contro gli sprechi: quanto può ordinare ciascuno, e quando essere avvisato.',
      ],
      'Come paga il cliente': [
        'Dal QR del tavolo sceglie «All You Can Eat», con il prezzo scritto accanto.',
        'Ordina dal telefono quante volte vuole, ogni volta con il PIN del tavolo.',
        'Alla fine apre «Vuoi pagare?»: paga con la carta, se Stripe è attivo, o chiede il conto. I piatti ordinati dopo aver pagato sono compresi.',
      ],
    },
    tip: 'In cassa ogni quota arriva come una richiesta a sé, con il numero del tavolo e il prezzo fisso.',
    details: [
      '**Ognuno la sua quota**: chi paga con la carta ha chiuso; alla cassa la richiesta resta aperta finché non la segni pagata.',
      `**Scontrino**: per email a chi ha lasciato l'indirizzo, con lo scontrino elettronico attivo.${beforePayments(" ⚠ Oggi non dipende dalla tua configurazione: l'emissione è ancora chiusa.")}`,
      '**I numeri**: con la formula attiva, in Impostazioni vedi sessioni, ospiti e piatti più ordinati.',
      '**Accanto alle altre modalità**: entrando nel menu si può sempre scegliere il menu normale, o la romana se è attiva.',
    ],
  }),

  paymentArticle('kiosk', {
    describes: ['src/venue/settings/KioskSettingsPanel.tsx', 'src/service/kiosk', 'src/ordering/kiosk'],
    title: 'Kiosk e monitor',
    subtitle: 'Si ordina senza tavolo, si paga con la carta, si ritira col numero.',
    categories: RESTAURANT_ONLY_CATEGORIES,
    lead: "**Il kiosk è la cassa fai da te per chi non ha un tavolo.** L'ospite apre la sua pagina, dal telefono o da uno schermo del locale, ordina, paga con la carta e riceve un numero: quando lo chiami, ritira al banco. È fatto per banchi, food truck e self-service.",
    comingSoon: COMING_SOON_KIOSK,
    where: 'Impostazioni → pannello «Kiosk — Ordini senza tavolo»',
    steps: {
      'Come si attiva': [
        `Servono già attivi i pagamenti al tavolo, lo scontrino elettronico e Stripe: li trovi in queste guide.${beforePayments(' ⚠ Finché il pagamento online è chiuso averli tutti e tre non basta: il kiosk resta fermo.')}`,
        'In Impostazioni apri il pannello «Kiosk — Ordini senza tavolo» e accendi «Abilita kiosk».',
        'Il pannello mostra il link della «Pagina ordine clienti»: aprilo su un tablet al banco, o esponilo dove gli ospiti lo leggono.',
      ],
      'Come paga il cliente': [
        'Apre la pagina e scrive la sua email: lì arriva lo scontrino.',
        'Ordina e paga con la carta dal telefono.',
        beforePayments("⚠ Oggi l'ordine viene rifiutato a questo punto: il kiosk incassa solo con la carta."),
        'Confermato il pagamento, riceve un numero e vede sullo schermo quello che stai servendo.',
        'Quando tocca a lui mostra il telefono e ritira al banco. Lo scontrino arriva per email.',
      ],
    },
    tip: "Nel pannello Kiosk c'è anche il link del monitor: aprilo su uno schermo al banco per mostrare la coda. Conta solo gli ordini già pagati.",
    details: [
      '**Solo con la carta**: il kiosk si paga solo online, per questo servono prima Stripe e lo scontrino elettronico.',
      '**Rigenera QR kiosk**: il QR e il monitor di prima smettono subito di funzionare.',
      '**I piatti del kiosk**: ogni piatto del Listino ha la spunta «Disponibile al kiosk». Decidi tu cosa si può ordinare senza tavolo.',
    ],
  }),
];
