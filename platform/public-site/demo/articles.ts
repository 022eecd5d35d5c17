/** The blog's articles, newest first. "## " starts a heading, "- " a list item. Titles are in the metadata. */
export const ARTICLES: { slug: string; section: string; text: string }[] = [
  {
    slug: 'menu-digitale-per-ristoranti-guida-completa',
    section: 'Menu digitale',
    text: `Un menu digitale è il menu del tuo locale pubblicato come pagina web. Il cliente inquadra un QR code sul tavolo e lo legge dal telefono, senza installare nulla.
## Che cosa deve contenere
- Piatti e prezzi, divisi in categorie che si leggono a colpo d'occhio.
- Gli allergeni di ogni piatto: sono obbligatori, non un extra.
- Una foto dove aiuta a scegliere. Meglio dieci foto buone che cinquanta mediocri.
- Le lingue dei tuoi ospiti, non tutte quelle disponibili.
## Come crearlo in un pomeriggio
Fotografa la carta che usi oggi e lascia che l'AI ne ricavi piatti e prezzi. Controlla ogni voce: il riconoscimento legge solo ciò che è scritto, quindi gli allergeni che mancano sulla carta li aggiungi tu.
Poi stampa un codice per ogni tavolo e provalo con il telefono di un amico, di sera, con la luce della sala.
## Quando aggiornarlo
Appena cambia qualcosa. Un piatto finito si spegne con un tocco, un prezzo nuovo vale dal momento in cui lo salvi. È la differenza più grande rispetto alla carta: niente adesivi, niente ristampe.`,
  },
  {
    slug: 'come-far-ordinare-i-clienti-dal-tavolo-con-qr-code',
    section: 'Ordini al tavolo',
    text: `Il cliente è seduto, ha deciso e cerca il cameriere con lo sguardo. L'ordine dal tavolo serve a quel momento: invia da solo, e la comanda arriva in cucina.
## Prima di partire
- Numera i tavoli come li chiama il tuo personale.
- Stampa un codice per tavolo: così ogni ordine nasce con il posto giusto.
- Decidi se l'ordine va accettato in sala prima di arrivare ai fornelli.
## La prima sera
Comincia con pochi tavoli, magari quelli all'aperto. Il cameriere passa comunque, saluta e spiega in una frase: «Potete ordinare da qui, o da me». Chi preferisce parlare con una persona deve poterlo fare.
## Che cosa guardare dopo una settimana
Quanti tavoli hanno ordinato da soli, quali piatti hanno scelto e quante volte il personale ha dovuto correggere. Se correggete sempre la stessa cosa, di solito è una descrizione poco chiara.`,
  },
  {
    slug: 'come-aumentare-gli-ordini-nel-tuo-ristorante',
    section: 'Marketing',
    text: `Aumentare gli ordini non vuol dire spingere di più. Vuol dire togliere ciò che frena chi vorrebbe ordinare ancora.
## Accorcia le attese
Un secondo giro di bevande si perde in tre minuti di attesa. Un ordine dal telefono, o una comanda scritta al tavolo, li recupera.
## Fai vedere i piatti giusti
Metti in cima alla categoria i piatti che vendi bene e che rendono. Una foto e due righe che dicono come è fatto valgono più di un aggettivo.
## Chiedi una cosa sola in più
Un contorno accanto al secondo, un calice accanto alla tagliata. Una proposta pertinente si accetta; cinque proposte si ignorano.
## Misura
Guarda lo scontrino medio prima e dopo, sullo stesso giorno della settimana. Cambia una cosa alla volta, o non saprai quale ha funzionato.`,
  },
  {
    slug: 'sito-web-per-ristoranti-come-crearlo-gratis',
    section: 'Sito web',
    text: `Chi cerca un ristorante vuole sapere tre cose: che cosa si mangia, quando è aperto e come si prenota. Il sito del locale deve rispondere a tutte e tre prima che serva scorrere.
## Le pagine che servono
- La home, con una foto vera della sala o di un piatto.
- Il menu, lo stesso che il cliente trova al tavolo.
- I contatti, con orari, mappa e telefono.
- Chi siamo, se hai qualcosa da raccontare.
## Senza agenzia
In Orvetta il sito è compreso: parte dai dati del locale, l'AI propone i testi e tu li correggi. Il menu non si copia, perché è quello che già usi.
## Gli errori più comuni
Orari vecchi, un menu in PDF che sul telefono non si legge e un modulo di contatto che nessuno controlla. Se non hai tempo per altro, tieni aggiornati gli orari.`,
  },
  {
    slug: 'prenotazioni-online-per-ristoranti',
    section: 'Prenotazioni',
    text: `Il telefono squilla quando la sala è piena: è il momento peggiore per prendere una prenotazione. Online si prenota a qualsiasi ora, e i coperti li decidi tu.
## Imposta turni e coperti
Parti dai turni che fai già. I coperti di ogni fascia sono i posti dei tavoli che rendi prenotabili: lasciane fuori qualcuno per chi passa.
## Conferma in fretta
Una richiesta senza risposta è un cliente che prenota altrove. Se vuoi controllare ogni richiesta, guardale almeno due volte al giorno.
## Chi non si presenta
Un promemoria il giorno prima aiuta più di una penale. Per i gruppi grandi, una caparra chiara fin dall'inizio evita discussioni.`,
  },
  {
    slug: 'allergeni-menu-ristorante-normativa-europea',
    section: 'Norme',
    text: `Il Regolamento (UE) 1169/2011 chiede a ogni locale di dire quali dei quattordici allergeni contiene ogni piatto. Vale per il ristorante come per il bar.
## I quattordici
Glutine, crostacei, uova, pesce, arachidi, soia, latte, frutta a guscio, sedano, senape, sesamo, anidride solforosa e solfiti, lupini, molluschi.
## Come indicarli
L'informazione deve essere scritta e facile da trovare. Un menu digitale la mette accanto al piatto e permette a chi è allergico di nascondere ciò che non può mangiare.
## Chi ne risponde
Il locale. L'AI può proporre gli allergeni partendo dagli ingredienti, ma la verifica è di chi conosce la ricetta e i fornitori. Se cambia un ingrediente, controlla il piatto lo stesso giorno.`,
  },
  {
    slug: 'gestionale-hotel-piccolo-digitale',
    section: 'Hotel',
    text: `In un piccolo hotel la stessa persona accoglie gli ospiti, risponde al telefono e controlla le camere. Un gestionale serve se le toglie passaggi, non se ne aggiunge.
## Da dove cominciare
- Camere e tariffe, come le vendi oggi.
- Arrivi e partenze: chi entra, chi esce, chi resta.
- Il conto della camera, con gli extra addebitati quando si consumano.
## La reception e i piani
Quando una camera cambia stato lo vedono tutti. Chi pulisce non deve telefonare, chi accoglie non deve salire a controllare.
## Le prenotazioni dirette
Un ospite che prenota dal tuo sito non paga commissioni a nessuno. Metti il collegamento dove lo cerca: nella home e nella firma delle email.`,
  },
  {
    slug: 'tassa-di-soggiorno-calcolo-rendicontazione',
    section: 'Hotel',
    text: `La tassa di soggiorno la decide il comune: tariffa, notti da contare ed esenzioni cambiano da un posto all'altro. La base è il D.Lgs. 23/2011.
## Che cosa ti serve sapere
- La tariffa a persona e a notte per la tua categoria.
- Dopo quante notti consecutive non si paga più.
- Chi è esente: di solito i bambini, spesso altri casi.
## Tenerla separata
Non è un tuo ricavo: la incassi per conto del comune. Nel conto sta su una riga a parte.
## La dichiarazione
Alla fine del periodo servono ospiti, notti ed esenzioni. Se li registri a ogni arrivo, il file è pronto; se li ricostruisci a fine mese, sbagli.`,
  },
  {
    slug: 'check-in-online-hotel-vantaggi',
    section: 'Hotel',
    text: `Alle quattro del pomeriggio arrivano tutti insieme. Il check-in digitale non toglie l'accoglienza: toglie la coda.
## Come funziona
I dati dell'ospite si raccolgono una volta e restano nel soggiorno. All'arrivo si controlla il documento, si consegna la chiave e si parla del resto.
## Che cosa ci guadagna il personale
Meno trascrizioni, meno errori nei nomi e la camera giusta già assegnata. Il tempo che resta va a chi ha una domanda.`,
  },
  {
    slug: 'housekeeping-digitale-excel-kanban',
    section: 'Hotel',
    text: `Il foglio delle pulizie è vecchio già alle dieci: un ospite parte prima, un altro resta. Una board condivisa si aggiorna mentre si lavora.
## Quattro colonne
Da pulire, in pulizia, pulita, ispezionata. Chi sposta la camera informa tutti gli altri senza una telefonata.
## Che cosa cambia
La reception sa quali camere può assegnare. La governante vede dove serve una mano. E alla sera si sa quali camere mancano ancora.`,
  },
  {
    slug: 'come-importare-menu-da-foto-con-ai',
    section: 'Menu digitale',
    text: `Ricopiare sessanta piatti a mano porta via una serata. Da una foto ci vogliono pochi minuti, più il tempo di controllare.
## Fai una buona foto
- Una pagina per foto, presa dall'alto.
- Luce uniforme, senza il riflesso della plastica.
- Prezzi interi: se il bordo li taglia, l'AI non li indovina.
## Controlla prima di pubblicare
Guarda i prezzi con la virgola, i piatti su due righe e le categorie. Gli allergeni che sulla carta non ci sono vanno aggiunti da te.`,
  },
  {
    slug: 'migrazione-menu-da-foto-csv-carta',
    section: 'Menu digitale',
    text: `Il menu che hai già si porta in Orvetta in tre modi. Scegli in base a dove sta oggi.
## Da una foto o da un PDF
Va bene per una carta stampata. L'AI legge categorie, piatti e prezzi.
## Da un foglio di calcolo
Se hai un elenco in CSV o Excel, è la strada più precisa: una riga per piatto, con categoria e prezzo.
## A mano
Per un menu corto che cambia spesso. Con dieci piatti fai prima a scriverli.`,
  },
  {
    slug: 'menu-digitale-multilingua-per-turisti',
    section: 'Menu digitale',
    text: `Un turista che non capisce il menu ordina la margherita. Tradurlo serve a lui e al tuo scontrino medio.
## Quali lingue
Tre riviste bene valgono più di dieci mai lette. Inglese, tedesco e francese coprono gran parte dei visitatori; guarda da dove arrivano i tuoi.
## Che cosa non tradurre
I nomi dei piatti tipici. «Cappelletti» resta cappelletti: a spiegare è la descrizione.
## Gli allergeni
Sono la parte che non può essere sbagliata. Usa i nomi ufficiali delle quattordici categorie in ogni lingua.`,
  },
  {
    slug: 'gestione-ricette-ristorante-costi-e-margini',
    section: 'Gestione',
    text: `Il prezzo di un piatto si decide spesso guardando il vicino. Il costo, invece, sta nella tua ricetta.
## Dalla ricetta al costo
Scrivi le quantità di ogni ingrediente e il prezzo a cui lo compri. La somma è il costo delle materie prime; il resto del prezzo paga tutto il resto.
## Leggere il margine
Un piatto che vende molto e rende poco non è da togliere: spesso basta una porzione più precisa o un fornitore diverso.
## Tenerlo vivo
Quando cambia il prezzo di un ingrediente, il costo del piatto cambia con lui. Controlla i dieci piatti che vendi di più, una volta al mese.`,
  },
  {
    slug: 'gestione-staff-ristorante-ruoli-e-permessi',
    section: 'Gestione',
    text: `Una password che conoscono tutti non protegge niente e non dice chi ha fatto che cosa. Un accesso a testa risolve entrambe le cose.
## Parti dai mestieri
Sala, cucina, cassa, responsabile. Per ognuno scrivi che cosa deve poter fare, poi assegna le persone.
## Incassi e statistiche
Chi porta i piatti non ha bisogno di vederli. Meglio un permesso in più dato dopo che uno tolto tardi.
## Quando qualcuno se ne va
Revoca l'accesso lo stesso giorno: vale su tutti i dispositivi.`,
  },
  {
    slug: 'statistiche-ristorante-come-sapere-cosa-vende',
    section: 'Gestione',
    text: `I numeri rispondono a una domanda per volta. Quella da cui partire è semplice: che cosa vendo, e quando?
## Tre numeri ogni lunedì
- I cinque piatti più ordinati e i cinque meno.
- Lo scontrino medio per fascia oraria.
- I coperti, confrontati con la stessa settimana di un mese fa.
## Dal numero alla decisione
Un piatto fermo da un mese si toglie o si riscrive. Un'ora vuota può chiudere prima, o avere una proposta sua.`,
  },
  {
    slug: 'scontrino-medio-fatturato-ristorante-export-csv',
    section: 'Gestione',
    text: `Lo scontrino medio è l'incasso diviso per il numero di conti. Da solo dice poco; accanto ai coperti dice molto.
## Leggerlo bene
Se sale lo scontrino ma scendono i coperti, il fatturato può restare fermo. Guarda sempre i due insieme.
## Per il commercialista
Esporta il periodo in CSV e invialo così com'è. Il file riporta ciò che hai registrato: la contabilità fiscale resta la sua.`,
  },
  {
    slug: 'cassa-digitale-e-scontrino-elettronico-ristorante',
    section: 'Cassa',
    text: `La cassa digitale tiene i conti dei tavoli; il documento commerciale è l'obbligo verso il fisco. Sono due cose diverse, anche quando le fa lo stesso schermo.
## Oggi
In Orvetta chiudi i conti e leggi il riepilogo della giornata. L'emissione elettronica del documento è in arrivo: intanto continui con il tuo registratore telematico.
## Che cosa preparare
Partita IVA, ragione sociale e indirizzo corretti nel profilo del locale. Quando l'emissione aprirà, saranno i primi dati richiesti.`,
  },
  {
    slug: 'eventi-e-serate-speciali-ristorante',
    section: 'Marketing',
    text: `Una serata speciale riempie un martedì. Funziona se chi la cerca trova data, menu e prezzo in un solo posto.
## Un'idea, non tre
Un produttore, un ingrediente, una regione. Il menu fisso aiuta la cucina e fa capire subito quanto si spende.
## Farla conoscere
Pubblica la pagina almeno due settimane prima e metti il collegamento nei messaggi ai clienti abituali. Un post scorre via, una pagina resta.`,
  },
  {
    slug: 'print-studio-grafica-stampa-per-ristoranti',
    section: 'Stampa',
    text: `La carta sul tavolo e il menu sul telefono devono dire la stessa cosa. Se la grafica nasce dal menu, non possono litigare.
## Che cosa puoi creare
Menu, tovagliette, sottobicchieri ed espositori da tavolo, con il tuo logo e il QR code.
## Prima di mandare in tipografia
Stampa una prova in casa e leggila alla distanza di chi siede. Controlla i margini: la tipografia ti dice quanti millimetri le servono.`,
  },
  {
    slug: 'forum-community-ristoratori',
    section: 'Community',
    text: `Chi gestisce un locale ha domande che solo un collega capisce. Il forum serve a farle.
## Come usarlo bene
Racconta il caso con i numeri: quanti coperti, che tipo di locale, che cosa hai già provato. Una domanda precisa riceve una risposta utile.
## Che cosa trovi
Menu, sala, fornitori, marketing. La community è giovane: ogni esperienza raccontata vale per chi arriva dopo.`,
  },
  {
    slug: 'come-registrare-e-configurare-il-tuo-locale',
    section: 'Primi passi',
    text: `Per cominciare bastano email, password, partita IVA e il nome del locale. Il resto si fa un po' alla volta, anche in giorni diversi.
## L'ordine che consigliamo
- Il menu, da una foto o da un foglio.
- Gli orari di apertura: li usano sito, prenotazioni e asporto.
- I tavoli e i loro codici.
- Il personale, con un accesso a testa.
## Prima di aprire
Ordina qualcosa dal tuo tavolo, come farebbe un cliente, e segui la comanda fino in cucina.`,
  },
  {
    slug: 'guida-alla-dashboard-del-tuo-locale',
    section: 'Primi passi',
    text: `La dashboard è la prima schermata dopo l'accesso. Dice che cosa ti aspetta oggi.
## Che cosa guardare
Incasso e ordini di oggi, quelli che aspettano di essere accettati, i tavoli occupati e le prenotazioni. Un punto nel menu indica una cosa nuova.
## Dal telefono
Nell'app del personale la sala è la prima schermata; incasso, ordini, tavoli e coperti di oggi sono sotto «Altro».`,
  },
];
