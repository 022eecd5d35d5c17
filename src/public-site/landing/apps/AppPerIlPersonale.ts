/*
 * Defines the landing page about the staff app as one plain record, handed to landingPage when the
 * module is imported; the result is the default export. There is no state or logic here: what
 * readers see is decided by the text and by the order of the sections, which runs from benefits to
 * setup steps, limits and questions. Each section carries a single kind of content, either cards,
 * steps or questions. The structured data reuses the shared QUESTIONS entry, so the question texts
 * are written just once, in the last section.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * Several facts are stated more than once and must change together. That the app is still on its
 * way to Google Play and comes from the venue's panel for now is in the trustline, the brief, the
 * first card and the first answer. The pending notifications are in the lead, the brief and two
 * cards. The offline rule must also agree throughout: stock movements and status changes wait in
 * the queue, a payment or a new order never does. Step numbers are handwritten strings, so a step
 * inserted after '01' means renumbering '02' and '03'. Links in related are written inline as
 * [text](/path).
 */
export default landingPage({
  path: '/app-per-il-personale',
  describes: ['src/mobile', 'src/admin/phone-app'],
  hero: {
    eyebrow: 'App del personale',
    title: 'L’app per chi lavora in sala, in cucina e in magazzino',
    lead: 'Il gestionale del locale a un tocco, sul telefono. Ognuno vede solo la sua parte, e in magazzino o ai piani funziona anche senza linea. Si scarica dal pannello del locale; le sue notifiche arriveranno con un aggiornamento.',
    ctaLabel: 'Scarica l’app dal pannello',
    trustline: 'Arriva su Google Play come «Orvetta Admin Panel»; oggi si prende dal pannello',
  },
  brief:
    "È un'applicazione Android in arrivo su Google Play con il nome «Orvetta Admin Panel». Oggi il titolare la scarica dall'area del locale e la passa allo staff. Le notifiche dell'app sono in arrivo: intanto quelle dei nuovi ordini si accendono dal browser, in «Impostazioni». Da un iPhone si lavora nel browser. Senza rete i movimenti di magazzino e i cambi di stato di ordini, prenotazioni e camere restano in coda; un pagamento mai.",
  sections: [
    {
      id: 'app-cosa',
      title: 'Perché installarla invece di usare il browser',
      cards: [
        {
          emoji: '📲',
          title: 'Si scarica dal pannello del locale',
          desc: "Arriva su Google Play; oggi la trovi nell'area del titolare. Senza l'account di un locale non mostra nulla.",
        },
        {
          emoji: '🔔',
          title: "Le notifiche dell'app arrivano con un aggiornamento",
          desc: 'Un nuovo ordine o una camera da rifare faranno vibrare il telefono. Intanto quelle dei nuovi ordini si accendono dal browser.',
        },
        {
          emoji: '👆',
          title: 'Il tocco sulla notifica porta dove serve',
          desc: "Aprirà l'ordine, la camera o la prenotazione di cui parla, non la schermata iniziale.",
        },
        {
          emoji: '📴',
          title: 'In cantina, dove la linea non arriva',
          desc: 'Carichi, scarichi e camere rifatte restano in coda e partono da soli quando torna il segnale.',
        },
        {
          emoji: '🎛️',
          title: 'Ognuno vede la propria superficie',
          desc: "Cucina, sala, banco, magazzino, camere: l'app mostra solo ciò che il profilo permette.",
        },
        {
          emoji: '🔄',
          title: 'Si aggiorna e lo dice',
          desc: "Quando esce una versione nuova, l'app avvisa chi la usa.",
        },
      ],
    },
    {
      id: 'app-passi',
      title: 'Come si mette in mano allo staff',
      sub: 'Dieci minuti la prima volta. La copia dello store si aggiornerà da sola; il file del pannello si aggiorna scaricando la versione nuova.',
      steps: [
        {
          n: '01',
          title: 'Scarica il file dal pannello',
          desc: "È nell'area del locale, sempre nella versione attuale. Non servono un account da sviluppatore né un computer in mezzo.",
        },
        {
          n: '02',
          title: 'Installalo sui telefoni di chi lavora',
          desc: "Lo mandi con un messaggio o lo installi tu. Al primo avvio ognuno entra con le credenziali create dall'invito.",
        },
        {
          n: '03',
          title: 'Accendi le notifiche che servono a quel ruolo',
          desc: 'I nuovi ordini a chi li accetta, e a nessun altro: si accendono su ogni dispositivo. Avvisare tutti di tutto insegna a ignorare gli avvisi.',
        },
      ],
    },
    {
      id: 'app-limiti',
      title: 'Cosa l’app non fa',
      cards: [
        {
          emoji: '🍏',
          title: 'Non è ancora installabile su iPhone',
          desc: 'Chi ha un iPhone lavora nel browser, con tutte le funzioni. Con il sito sulla schermata Home riceve anche le notifiche dei nuovi ordini.',
        },
        {
          emoji: '🧾',
          title: 'Non sostituisce la postazione di cassa',
          desc: 'Si incassa e si chiudono i conti. Configurazione fiscale e riepiloghi restano lavori da schermo grande.',
        },
        {
          emoji: '📶',
          title: 'La coda offline non copre tutto',
          desc: 'Tiene ciò che può aspettare, come un carico o una camera rifatta. Una comanda nuova e un pagamento non vanno mai in coda.',
        },
        {
          emoji: '🗺️',
          title: 'Non traccia dove sta il personale',
          desc: 'Nessuna posizione viene raccolta.',
        },
      ],
    },
    {
      id: 'app-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'È su Play Store o App Store?',
          a: "Arriva su Google Play come «Orvetta Admin Panel»; intanto si scarica dal pannello del locale, dopo l'accesso. Sull'App Store no, perché non c'è una versione per iPhone.",
        },
        {
          q: 'Funziona su iPhone?',
          a: "L'app installabile è per Android. Da un iPhone il browser offre le stesse funzioni.",
        },
        {
          q: 'Serve un telefono aziendale?',
          a: "No: l'accesso è personale e si revoca, quindi nessuno deve restituire un dispositivo.",
        },
        {
          q: 'Consuma molti dati?',
          a: 'Pochi: viaggiano ordini e stati, non immagini pesanti. Anche la coda aiuta, perché evita i tentativi ripetuti dove la linea va e viene.',
        },
        {
          q: "Che differenza c'è con il pannello sul computer?",
          a: 'Il servizio è disegnato per uno schermo piccolo e una mano sola. Configurazione, listino e rapporti restano lavori da scrivania.',
        },
      ],
    },
  ],
  closing: { title: 'Metti il locale nella tasca di chi ci lavora' },
  related:
    "Chi vede che cosa lo decide la [gestione dei ruoli](/gestione-personale-ristorante); la cucina lavora con il [monitor di cucina](/monitor-cucina-kds). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
