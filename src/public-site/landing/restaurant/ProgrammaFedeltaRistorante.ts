/*
 * Builds the landing page at /programma-fedelta-ristorante, which presents a points programme kept
 * on the guest's phone in place of a cardboard card. The record given to landingPage has no
 * pictures in its hero, so the module imports only the builder and QUESTIONS. Its copy separates
 * what works today from what is announced: points are added by hand now, and grow by themselves
 * from paid bills when online payment opens. Sections then go from benefits to setup, limits and
 * questions, and the finished page is the default export.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * The announcement of online payment is spread over the hero lead, brief and the second answer, so
 * opening it means editing all three, or the page would contradict itself. Changed thresholds
 * apply from the moment they are saved and take nothing away: a guest who has already earned a
 * reward at 100 points keeps it if the threshold later rises to 150. Consent covers one venue
 * only, and an anonymous QR order stays anonymous; brief, the limits cards and the answers all
 * rest on this. Points expire only where the venue sets an expiry. The programme starts switched
 * off, which is why activation is a step of its own after writing the rewards.
 */
export default landingPage({
  path: '/programma-fedelta-ristorante',
  describes: ['src/marketing/loyalty'],
  hero: {
    eyebrow: 'Fidelizzazione',
    title: 'La raccolta punti che non si dimentica a casa',
    lead: "La tessera di cartone resta nel cassetto, e il timbro dipende da chi è alla cassa. Qui l'ospite si registra una volta e trova il suo saldo sul telefono, nella sua area. Oggi i punti li aggiungi tu sulla sua tessera; quando apre il pagamento online, che è in arrivo, crescono da soli con i conti incassati.",
    ctaLabel: 'Attiva la raccolta punti',
  },
  brief:
    "I punti nascono dai conti incassati nel pannello, e il premio compare quando è maturato. I conti si registrano lì quando apre il pagamento online, che è in arrivo: fino ad allora i punti si aggiungono a mano sulla tessera. Si entra con un consenso esplicito, valido solo per quel locale; chi non vuole ordina come prima. Se cambi le soglie, i saldi già maturati restano. Senza adesione non c'è un profilo, quindi nessuno viene riconosciuto a sua insaputa.",
  sections: [
    {
      id: 'fedelta-cosa',
      title: 'Cosa cambia rispetto alla tessera',
      cards: [
        {
          emoji: '📱',
          title: 'La tessera è il telefono',
          desc: 'Niente cartoncini da stampare, da timbrare e da perdere.',
        },
        {
          emoji: '🧾',
          title: 'I punti vengono dal conto',
          desc: 'Corrispondono a ciò che hai incassato, non alla memoria di chi serve.',
        },
        {
          emoji: '🎁',
          title: 'I premi li scrivi tu',
          desc: 'Soglia per soglia, dal pannello.',
        },
        {
          emoji: '🤝',
          title: 'Chi vuole, entra',
          desc: "Aderire è una scelta dell'ospite. E tu puoi tenere il programma spento: in ogni locale nuovo parte così.",
        },
        {
          emoji: '👋',
          title: "Chi non si vede da due mesi salta all'occhio",
          desc: "Ogni tessera porta la data dell'ultima visita, e il CRM raccoglie gli inattivi in un segmento.",
        },
        {
          emoji: '📜',
          title: 'Un premio usato resta scritto',
          desc: "Nella storia dell'ospite, con data e valore.",
        },
      ],
    },
    {
      id: 'fedelta-passi',
      title: 'Come si fa partire',
      sub: 'È il terzo passo a decidere se il programma vive.',
      steps: [
        {
          n: '01',
          title: 'Scrivi soglie e premi',
          desc: 'Quanti punti per euro e che cosa si vince. Comincia con una soglia vicina e una lontana.',
        },
        {
          n: '02',
          title: 'Accendi la raccolta',
          desc: 'Il programma nasce spento: lo accendi tu, quando soglie e premi sono pronti.',
        },
        {
          n: '03',
          title: 'Fallo proporre a chi è al banco',
          desc: 'Chi ha già la tessera la trovi fra i clienti del programma, con il saldo e i premi.',
        },
      ],
    },
    {
      id: 'fedelta-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '📣',
          title: 'Non manda promozioni da solo',
          desc: 'I messaggi partono dal CRM, con un consenso loro.',
        },
        {
          emoji: '🕵️',
          title: 'Non riconosce chi non ha aderito',
          desc: 'Né dalla carta di pagamento né dal numero di telefono.',
        },
        {
          emoji: '🏠',
          title: 'I punti valgono nel locale che li dà',
          desc: 'Nessun circuito e nessun trasferimento.',
        },
        {
          emoji: '⌛',
          title: 'Non fa scadere i punti di sua iniziativa',
          desc: "Una scadenza c'è solo se la metti tu. Senza, chi torna dopo un anno ritrova il suo saldo.",
        },
      ],
    },
    {
      id: 'fedelta-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: "L'ospite deve scaricare un'app?",
          a: "No: tessera e saldo si leggono nel browser, nell'area cliente. C'è anche un'app, ma non è necessaria.",
        },
        {
          q: 'Si prendono punti anche ordinando dal tavolo?',
          a: "Da soli, quando apre il pagamento online, e se l'ospite ha fatto l'accesso: la pagina del tavolo glielo ricorda. Fino ad allora li aggiungi tu sulla sua tessera. Un ordine anonimo dal QR resta anonimo.",
        },
        {
          q: 'Che cosa succede se cambio le soglie?',
          a: 'Valgono da quando le salvi, e non tolgono nulla di ciò che è già maturato.',
        },
        {
          q: 'Quali dati conserva il locale?',
          a: "Ciò che l'ospite ha dato aderendo, più saldo e movimenti. Il consenso vale per un solo locale. La revoca ferma la raccolta ma non cancella gli scontrini già emessi, che la legge chiede di conservare.",
        },
      ],
    },
  ],
  closing: {
    title: 'Fai tornare chi è già venuto',
    text: 'Tenere un cliente costa meno che trovarne uno nuovo.',
  },
  related:
    "Per scrivere a chi ha dato il consenso c'è il [CRM](/crm-ristorante), per farsi conoscere ci sono le [recensioni](/recensioni-google-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
