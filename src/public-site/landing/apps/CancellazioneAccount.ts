/*
 * Defines the page that tells account holders how to delete their account, what goes, what is kept
 * and how long it takes. It is a single record passed to landingPage at import, with one derived
 * value, the support link, built first and inserted into the prose after the steps. The text
 * serves two audiences, customers and venue staff, whose routes differ only in where they start.
 * The sections move from the procedure to its consequences and then to questions, so readers learn
 * what is kept before the finer cases.
 */
import { EMAIL_ASSISTENZA } from '../../../core/page/contattaci';
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * Builds an inline link in the same [text](target) form as the other links in the copy, with the
 * address used both as visible text and as mailto target, so the two cannot differ. The subject
 * must stay URL-encoded: %20 is the space, and a mail program shows 'Cancellazione account'. A raw
 * space could break the link. The constant has to stand above the landingPage call, which reads it
 * immediately.
 */
const SUPPORT = `[${EMAIL_ASSISTENZA}](mailto:${EMAIL_ASSISTENZA}?subject=Cancellazione%20account)`;

/**
 * The text makes promises about time, repeated in several places that must agree. The emailed link
 * lasts one hour and works once; opening it, not pressing the button, starts the thirty days. A
 * link opened on 1 March fixes deletion for 31 March, and until then the request can be cancelled.
 * Thirty days appears in the brief, the third step and several answers. Fiscal documents are kept
 * ten years and backups about six months. ctaTo sends the call to action to the customer account
 * page; staff reach theirs through the /admin/account links in the first step and in proseAfter.
 */
export default landingPage({
  path: '/cancellazione-account',
  describes: ['src/customer/account', 'src/venue/account'],
  hero: {
    eyebrow: 'Il tuo account',
    title: 'Come cancellare il tuo account Orvetta',
    lead: "Si chiede in un minuto, dall'app o da questa pagina, senza parlare con nessuno. Qui trovi il percorso esatto, che cosa viene cancellato, che cosa la legge impone di conservare e quanto tempo passa prima che sia definitivo.",
    ctaLabel: 'Vai al tuo account',
    trustline: 'Nessun modulo da compilare, nessuna telefonata',
  },
  ctaTo: '/cliente/account',
  brief:
    'Vale per tutte e due le app: «Orvetta», di chi prenota e ordina, e «Orvetta Admin Panel», di ristoratori e personale. Apri la pagina del tuo account, scegli di cancellarlo e segui il link che arriva per email. Da quel momento la cancellazione è fissata trenta giorni dopo, e fino ad allora puoi annullarla. Alla scadenza spariscono account e dati personali. Restano solo i documenti fiscali che la legge impone di conservare e, per qualche mese, le copie di backup, che scadono da sole.',
  sections: [
    {
      id: 'cancellazione-percorso',
      title: 'Il percorso, in tre passi',
      sub: 'È lo stesso dal telefono e dal sito. Cambia solo il punto di partenza.',
      steps: [
        {
          n: '01',
          title: 'Apri la pagina del tuo account',
          desc: "Se prenoti e ordini: nell'app «Orvetta» apri «Profilo» e poi «Il mio account»; sul sito è la pagina [/cliente/account](/cliente/account). Se lavori in un locale: nell'app «Orvetta Admin Panel» tocca «Altro» in basso e poi «Il mio account», sezione «Zona pericolosa»; sul sito è in fondo al menu, in [/admin/account](/admin/account), nella stessa sezione. La voce c'è per il titolare e per ogni dipendente, qualunque sia il ruolo, e il titolare non può nasconderla.",
        },
        {
          n: '02',
          title: "Chiedi la cancellazione e apri l'email",
          desc: "Il pulsante non cancella nulla: manda al tuo indirizzo un messaggio con un link che vale un'ora. Finché non lo apri non succede niente, quindi una richiesta partita per sbaglio si risolve senza fare nulla.",
        },
        {
          n: '03',
          title: 'Hai trenta giorni per ripensarci',
          desc: "Aperto il link, la cancellazione è fissata e la data ti arriva per email. Fino a quel giorno l'account funziona normalmente e puoi annullare dalla stessa pagina. Alla scadenza account e dati personali vengono cancellati e non si recuperano.",
        },
      ],
      proseAfter: [
        `Non serve reinstallare niente. Dal computer o dal browser del telefono, chi prenota va in [Il mio account](/cliente/account), chi lavora in un locale apre [Il mio account nell’area del locale](/admin/account). Se non riesci più ad accedere, scrivi dall'indirizzo dell'account a ${SUPPORT}.`,
      ],
    },
    {
      id: 'cancellazione-cosa-resta',
      title: 'Che cosa viene cancellato e che cosa no',
      sub: 'Lo diciamo prima: una promessa che si scopre dopo non è una promessa.',
      cards: [
        {
          emoji: '🧾',
          title: 'I documenti fiscali già emessi restano',
          desc: "Scontrini e fatture vanno conservati dieci anni, e nessuna richiesta può cancellarli. È l'unica vera eccezione, e la leggi prima di confermare.",
        },
        {
          emoji: '📒',
          title: 'Dai registri dei locali sparisce il tuo nome',
          desc: 'Una prenotazione o un ordine è anche la contabilità del locale che ti ha servito. Nome, email, telefono e indirizzo di consegna vengono tolti; la registrazione resta al locale, ma non è più legata a una persona.',
        },
        {
          emoji: '💳',
          title: 'Le tessere fedeltà si staccano',
          desc: 'Il saldo punti è un registro del locale e resta lì. Il legame con te viene tolto, e non si riforma nemmeno se ti registri di nuovo con lo stesso indirizzo.',
        },
        {
          emoji: '✉️',
          title: 'Anche ciò che è legato solo alla tua email',
          desc: "Una prenotazione fatta senza accesso, o una tessera aperta dal locale con il tuo indirizzo, non è collegata all'account ma segue la stessa sorte: resta al locale, senza il tuo nome e i tuoi contatti. Il link di conferma prova che la casella è tua, e quella prova vale solo se la cancellazione arriva in fondo. Se la annulli, la conferma non resta registrata da nessuna parte.",
        },
        {
          emoji: '🗑️',
          title: 'Tutto il resto sparisce',
          desc: "L'account, la password, l'accesso con Google, i preferiti, le sessioni aperte, le notifiche del telefono e i recapiti lasciati per un ritiro. Non si recuperano.",
        },
        {
          emoji: '💾',
          title: 'Le copie di backup, per qualche mese',
          desc: 'Ogni notte si fa una copia per ripristinare il servizio dopo un guasto, e le copie vecchie scadono da sole. I dati cancellati possono restarci per circa sei mesi al massimo, poi spariscono anche da lì.',
        },
      ],
    },
    {
      id: 'cancellazione-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: "Ho disinstallato l'app: posso ancora cancellare l'account?",
          a: 'Sì, dal sito: accedi e apri «Il mio account». Non serve reinstallare niente. Se hai dimenticato la password puoi reimpostarla, e la conferma arriva comunque per email.',
        },
        {
          q: "Perché un'email e non una cancellazione immediata?",
          a: "Perché il pulsante da solo non prova chi sta chiedendo. Chi entra con Google non ha una password da confermare, e basterebbe un telefono sbloccato per distruggere l'account di un altro. Il link vale un'ora e una volta sola.",
        },
        {
          q: 'Dopo quanto spariscono i dati?',
          a: "Trenta giorni dopo la conferma: è il tempo per ripensarci. Intanto l'account resta attivo e la richiesta si annulla dalla pagina da cui è partita. Passati i trenta giorni, la cancellazione viene eseguita.",
        },
        {
          q: 'Posso prendere prima i miei dati?',
          a: "Sì, e conviene farlo prima. In «Il mio account» c'è «Scarica i miei dati»: un file con dati anagrafici, prenotazioni, ordini, tessere fedeltà e preferiti. Dopo la cancellazione non resta nulla da esportare.",
        },
        {
          q: 'Sono il titolare di un locale: che cosa succede?',
          a: 'Con il tuo account sparisce anche il locale: ristorante, menu, ordini e personale. Restano solo i documenti fiscali già emessi. Non si può tornare indietro, ed è il motivo dei trenta giorni.',
        },
        {
          q: 'Lavoro in un locale e uso «Orvetta Admin Panel»: che cosa perdo?',
          a: "Il tuo account personale (email, password, sessioni aperte e storico dei consensi) e l'accesso al locale. Locale, menu, ordini e prenotazioni restano al titolare, perché sono suoi. La conferma per email e i trenta giorni sono gli stessi.",
        },
        {
          q: 'Non riesco ad accedere: come faccio?',
          a: "Scrivi all'assistenza dall'indirizzo con cui ti sei registrato. Verifichiamo che la casella sia tua e la richiesta procede allo stesso modo, con gli stessi trenta giorni.",
        },
      ],
    },
  ],
  closing: {
    title: 'Preferisci prima scaricare i tuoi dati?',
    text: 'Nella stessa pagina trovi «Scarica i miei dati»: un file con tutto ciò che conserviamo su di te.',
    ctaLabel: 'Vai al tuo account',
  },
  related:
    'Vedi anche [l’informativa sulla privacy](/privacy), [i termini di servizio](/terms) e [la cookie policy](/cookie-policy).',
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
