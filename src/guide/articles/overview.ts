import { PLATFORM_HOST } from '../../core/page/platformAddresses';
import { MAX_BUSINESS_TYPES } from '../../venue/businessTypes';
import {
  article,
  details,
  heading,
  lead,
  list,
  PIN,
  pinned,
  preview,
  steps,
  text,
  tip,
  where,
} from '../articleMarkup';
import type { GuideArticle } from '../guideModel';
import { beforePayments, onPhone, withPayments } from '../conditionalTexts';
import {
  button,
  card,
  field,
  figures,
  grid,
  link,
  liveTiles,
  note,
  picture,
  pills,
  qrCode,
  row,
  shortcuts,
} from '../mockups';

/** Articles for a first look around: dashboard, statistics, guided setup and profile. */
export const overviewArticles: readonly GuideArticle[] = [
  article(
    'dashboard',
    {
      describes: ['src/admin/dashboard'],
      title: 'Panoramica del locale',
      subtitle: 'I numeri del giorno e la strada più corta verso ogni sezione.',
    },
    [
      lead(
        "**È la prima schermata che vedi quando entri.** Ti dice a colpo d'occhio come va il locale oggi e ti porta con un tocco dove serve. Qui non c'è nulla da impostare: è solo il punto di partenza.",
      ),
      where(
        "Si apre da sola dopo l'accesso · poi «Dashboard» nel menu a sinistra",
        'Altro → Cruscotto → Dashboard',
      ),
      onPhone(
        tip(
          'Dal telefono vedi incasso, ordini, tavoli occupati e coperti di oggi. Il resto di questa guida racconta la pagina sul computer.',
        ),
      ),
      heading('Le due cose che userai ogni giorno'),
      text(
        '1 · **«Stato del locale»**: riquadri che si aggiornano da soli e raccontano cosa succede in questo momento.',
      ),
      pinned(
        'Stato del locale',
        [
          liveTiles('Stato del locale', [
            { value: '2', label: `${PIN}Tavoli occupati` },
            { value: '3', label: `${PIN}Ordini in attesa`, needsAttention: true },
            { value: '7', label: `${PIN}Prenotazioni oggi` },
          ]),
        ],
        [
          'Quanti tavoli hanno ospiti seduti adesso.',
          'Ordini appena arrivati che nessuno ha ancora accettato. Quando il riquadro è acceso in giallo, guarda qui per primo.',
          'Quante prenotazioni aspetti per oggi.',
        ],
      ),
      text(
        '2 · **Le azioni rapide**, subito sotto: le scorciatoie verso i posti più usati, senza cercare nel menu.',
      ),
      pinned(
        'azioni rapide',
        [
          shortcuts([
            `${PIN}🍽️ Piatti`,
            [`${PIN}📋 Ordini`, '2'],
            [`${PIN}📅 Prenotazioni tavoli`, '1'],
            `${PIN}🌐 Sito web`,
            'Statistiche',
            'Impostazioni',
          ]),
        ],
        [
          'Aggiungi o cambia i piatti del menu.',
          'Guarda gli ordini nuovi: il numero dice quanti aspettano.',
          'Conferma le prenotazioni dei tavoli.',
          'Apri e modifica il sito.',
        ],
      ),
      tip(
        'In cima alla pagina può comparire un avviso colorato, per esempio quello che invita a riprendere la configurazione. È normale: si chiude con la ✕ o si segue dal suo link, e non blocca nulla.',
      ),
      details("Vuoi sapere tutto quello che c'è in questa pagina?", [
        heading('Gli avvisi in alto'),
        list([
          '**Configurazione guidata non completata**: un riquadro azzurro ti invita a ripartire da dove eri rimasto. Puoi ignorarlo, oppure premere «Riprendi».',
          '**Le comunicazioni di Orvetta**: novità e avvisi della piattaforma. Ognuna si chiude con la sua ✕.',
        ]),
        preview('configurazione da riprendere', [
          card('', [
            note(
              "La configurazione guidata non è completata: tornando nella chat riparti dall'ultimo passo salvato.",
            ),
            row(button('Ignora', 'secondary'), link('Riprendi →')),
          ]),
        ]),
        heading("I consigli dell'assistente AI"),
        text(
          "Suggerimenti fatti per il tuo locale. Per la prima settimana l'assistente osserva, poi comincia a proporti cose pratiche da fare. Li puoi aggiornare, e ognuno ti porta alla pagina giusta.",
        ),
        preview('consigli attivi', [
          card('🤖 Consigli per il tuo locale', [
            row(button('Aggiorna consigli', 'outline')),
            note('**Pochi piatti con la foto.** Con le immagini gli ospiti ordinano di più.'),
            link('Vai a Sito web → Menu →'),
          ]),
        ]),
        heading('La lista «Fatti trovare su Google»'),
        text(
          "Sotto i consigli c'è la lista di ciò che rende visibile il locale. Le voci che il pannello può controllare (il titolo per Google con la città, la ricerca interna, la ragione sociale, i social, la Home del sito) si spuntano da sole appena correggi il dato. Quelle che si fanno altrove (la scheda su Google, le recensioni, le mappe e gli elenchi) le confermi tu con «✓ Fatto»: dopo un mese tornano, e ti chiedono di ricontrollare.",
        ),
        tip(
          'La voce più importante è il profilo Google Business: metti il link del sito nei campi «Sito web» e «Link del menu». È ciò che più ti fa comparire quando ti cercano.',
        ),
        heading('I numeri di riepilogo'),
        text(
          'Più in basso trovi i totali del locale: ordini, incasso, prenotazioni, visite al sito, tavoli e voci di menu. Tocca un riquadro per aprire la sua pagina.',
        ),
        preview('numeri riepilogo', [
          figures([
            { label: 'Ordini totali', value: '128', detail: '2 in attesa' },
            { label: 'Fatturato totale', value: '€4.820,50' },
            { label: 'Prenotazioni', value: '34', detail: '1 in attesa' },
            { label: 'Visite al sito', value: '1.240', detail: "nell'ultimo mese" },
          ]),
        ]),
        heading('La scheda del locale e il QR code del sito'),
        text(
          'In fondo ci sono il nome del locale, il link al sito pubblico e il QR code da stampare per gli ospiti. Scegli quale pagina apre (Home, Menu, Contatti e così via), poi scaricalo o stampalo.',
        ),
        preview('card locale e QR', [
          card('demo2', [link(`${PLATFORM_HOST}/demo2 ↗`)]),
          qrCode('QR Code ristorante', [
            note('Porta al sito pubblico: puoi scegliere la pagina che apre.'),
            field('Pagina', 'Homepage', { kind: 'select' }),
            row(button('⬇ Scarica QR', 'small'), button('🔍 Visualizza / Stampa', 'secondary')),
          ]),
        ]),
      ]),
    ],
  ),

  article(
    'statistiche',
    {
      describes: ['src/backoffice/statistics'],
      title: 'Statistiche',
      subtitle: 'Grafici, andamenti ed esportazione dei dati.',
      variant: 'categories',
    },
    [
      text(
        'La pagina «Statistiche» ([`/admin/statistics`](/admin/statistics)) entra nei dati del locale più a fondo della Dashboard.',
      ),
      onPhone(
        tip(
          'Dal telefono vedi i totali del periodo e i piatti più venduti. Grafici ed esportazione sono sul computer.',
        ),
      ),
      heading('Cosa ci trovi'),
      list([
        "L'andamento giorno per giorno di ordini e incassi.",
        'I piatti più ordinati nel periodo che scegli.',
        'Quanti ordini sono stati accettati, aspettano o sono stati incassati.',
        withPayments('Gli incassi con carta (Stripe): lordo, commissioni, netto stimato e mance.'),
        beforePayments(
          "Il dettaglio dei pagamenti Stripe (lordo, commissioni, netto) e le mance: comparirà quando il pagamento online dell'ospite, ora in arrivo, sarà attivo. Gli incassi registrati a mano sono già nei numeri qui sopra.",
        ),
      ]),
      heading('Esportazione'),
      text(
        '«Esporta ordini CSV» e «Esporta prenotazioni CSV» scaricano i dati del periodo, per analizzarli altrove o darli al commercialista.',
      ),
    ],
  ),

  article(
    'onboarding',
    {
      describes: ['src/onboarding'],
      title: 'Configurazione guidata',
      subtitle: 'I primi passi, uno alla volta.',
      variant: 'created',
    },
    [
      lead(
        "**Ti prende per mano la prima volta.** Un passo alla volta imposti l'essenziale: alla fine sito, menu e tavoli sono pronti.",
      ),
      where(
        'Parte da sola al primo accesso · poi «Configurazione guidata»',
        'Altro → Strumenti → Configurazione guidata',
      ),
      steps('Cosa ti fa impostare, in ordine', [
        `I dati del locale: cosa gestisci (Ristorazione, Hotel, Balneazione, anche più di una), fino a ${MAX_BUSINESS_TYPES} tipi di attività (pizzeria, bar, B&B e così via), nome e indirizzo. Da qui in poi vedi solo i passi che ti riguardano.`,
        'Le strutture: tavoli con il loro QR code, camere, ombrelloni.',
        'Il menu: le prime categorie e i primi piatti.',
        "L'aspetto e le pagine del sito: Home, Chi siamo, Contatti, Menu.",
        'Impostazioni, ruoli dello staff, pagamenti, notifiche e dominio.',
      ]),
      tip(
        'Non devi finire tutto in una volta: esci e riprendi quando vuoi, ciò che salvi resta. Dopo, le stesse cose si cambiano dalle pagine normali (Sito web, Impostazioni e così via): sono gli stessi moduli, solo messi in fila.',
      ),
    ],
  ),

  article(
    'profilo',
    {
      describes: ['src/venue/profile'],
      title: 'Profilo ristorante',
      subtitle: 'Nome, logo, contatti, cosa gestisci e i dati fiscali.',
    },
    [
      lead(
        '**Qui il locale dice chi è.** Compilalo una volta con calma: è ciò che gli ospiti vedono sul sito, e ciò che ti aiuta a farti trovare su Google.',
      ),
      where('«Profilo», nel menu a sinistra', 'Altro → Cruscotto → Profilo del locale'),
      steps(
        'Come si fa',
        [
          'Scrivi il nome del locale e una breve descrizione: che cucina fai, cosa lo rende speciale.',
          `Scegli cosa gestisci (Ristorazione, Hotel, Balneazione, anche più di una) e fino a ${MAX_BUSINESS_TYPES} tipi di attività (pizzeria, pub, B&B e così via).`,
          'Inserisci indirizzo, comune, CAP e telefono: servono anche alle mappe.',
          "Metti il segnaposto sulla mappa: «Centra su indirizzo» la porta vicino, poi trascina il segnaposto sull'ingresso. Senza posizione il locale non esce nelle ricerche «vicino a me», e la pagina Contatti del sito resta senza mappa.",
          `Aggiungi l'«Email attività», l'indirizzo pubblico del locale, e la «Partita IVA», che serve allo scontrino elettronico${beforePayments(', in arrivo')}.`,
          'Carica il logo dal computer.',
          'Premi «Salva profilo». Puoi cambiare tutto quando vuoi.',
        ],
        [
          'Scrivi il nome del locale e scegli cosa gestisci.',
          "Aggiungi la descrizione: con «✨ Rielabora con AI» l'assistente la corregge o la scrive.",
          'Compila contatti e dati fiscali, e i tuoi social.',
          'Premi «Salva profilo».',
          'Tipi di attività, logo, foto e posizione sulla mappa si impostano dal computer.',
        ],
      ),
      heading('I campi principali'),
      pinned(
        'campi principali',
        [
          grid(
            field(`${PIN}Nome`, 'demo2', { wide: true }),
            pills(`${PIN}Cosa gestisci`, ['Ristorazione', 'Hotel', 'Balneazione'], ['Ristorazione']),
            pills(
              `${PIN}Tipi di attività (fino a 5)`,
              ['Pizzeria', 'Pub e birreria', 'Bar e caffetteria'],
              ['Pizzeria', 'Pub e birreria'],
            ),
            field(`${PIN}Descrizione`, 'Pizza nel forno a legna e birre artigianali, a due passi dal mare.', {
              kind: 'textarea',
              action: '✨ Rielabora con AI',
              wide: true,
            }),
            field('CAP', '47921'),
            field(`${PIN}Email attività`, 'info@demo2.example'),
            field('Telefono', '0541 000000'),
            field(`${PIN}Partita IVA`, '12345678901'),
          ),
        ],
        [
          'Il nome del locale, come lo devono vedere gli ospiti.',
          "Gli ambiti che gestisci: ne puoi accendere più d'uno, ma almeno uno resta sempre acceso. Da qui dipendono le pagine del sito: con Hotel compare «Le nostre camere».",
          `I tipi di attività, fino a ${MAX_BUSINESS_TYPES}: guidano l'assistente AI e i suggerimenti del menu. Il primo che scegli decide la struttura del menu che ti viene proposta.`,
          "La descrizione. Con «✨ Rielabora con AI» l'assistente la corregge o la scrive.",
          "L'indirizzo pubblico del locale, con cui ti scrivono gli ospiti. È un campo a sé: può essere uguale a quello con cui accedi.",
          `11 cifre: serve per emettere lo scontrino${beforePayments(', in arrivo')}.`,
        ],
      ),
      heading('Il logo'),
      preview('logo', [
        picture(
          'Logo',
          ['📁 Carica logo', '🖼️ DB'],
          "Carica un'immagine dal computer o scegline una già usata: resta salvata.",
        ),
      ]),
      tip(
        'Non sai cosa scrivere? Lascia vuota la descrizione e premi «✨ Rielabora con AI»: hai subito un primo testo da cui partire.',
      ),
      details('Cosa non si può cambiare qui', [
        list([
          "L'indirizzo del sito ({{SLUG_LINK}}) si fissa alla registrazione e non si modifica. Se te ne serve un altro, chiedilo alla piattaforma.",
        ]),
        text(
          'Un collaboratore vede il profilo ma non riesce a salvarlo? Gli manca il permesso «Impostazioni del locale»: lo concede il titolare dalla pagina «Team».',
        ),
      ]),
    ],
  ),
];
