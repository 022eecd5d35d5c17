/** Titles and descriptions of the blog's hotel guides, for the site map. The articles come from the platform. */
export const HOTEL_GUIDE_ARTICLES = [
  {
    slug: 'gestionale-hotel-piccolo-digitale',
    metaTitle: 'Gestionale hotel: come gestire un piccolo hotel o B&B in digitale',
    metaDescription:
      'Come un gestionale digitale semplifica il lavoro quotidiano di boutique hotel e B&B: dalle camere al check-in, dalla tassa di soggiorno fino alle pulizie ai piani.',
  },
  {
    slug: 'tassa-di-soggiorno-calcolo-rendicontazione',
    metaTitle: 'Tassa di soggiorno hotel: calcolo automatico e CSV per il comune',
    metaDescription:
      'Come calcolare la tassa di soggiorno secondo il D.Lgs. 23/2011, automatizzare il conteggio per persona e per notte e preparare il CSV mensile da inviare al comune.',
  },
  {
    slug: 'check-in-online-hotel-vantaggi',
    metaTitle: 'Check-in online hotel: come funziona e perché conviene',
    metaDescription:
      'Come funziona il check-in online in hotel e perché conviene: accorcia le code alla reception, piace agli ospiti e alleggerisce ogni giorno il lavoro del personale.',
  },
  {
    slug: 'housekeeping-digitale-excel-kanban',
    metaTitle: 'Housekeeping hotel digitale: board kanban per la gestione pulizie camere',
    metaDescription:
      'Dal foglio delle pulizie del mattino a una board kanban (sporca, in pulizia, pulita, ispezionata): che cosa cambia per reception, governanti e qualità del servizio.',
  },
] as const;
