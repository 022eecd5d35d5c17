/*
 * Renders the main digital menu page as its own React component instead of a `landingPage` record,
 * because it mixes fixed copy with the live list of open features. Constants at module level are
 * built once on load: page metadata, plain lists, and a choice of shared questions. On render the
 * component passes the metadata to `usePageMeta`, then lays out the sections in reading order.
 * `OPEN_FEATURES` feeds both the structured data and the feature cards, so those two follow the
 * same source, while the lists of venues, services, reasons and limits are maintained by hand.
 */
import { usePageMeta } from '../../../core/page/pageMeta';
import { Link } from '../../../ui/Link';
import { LANDING_THEME } from '../../../ui/ovtTheme';
import { OvtIcon } from '../../../ui/OvtIcon';
import { InlineText } from '../../blocks/InlineText';
import {
  SectionEyebrow,
  SeoBrief,
  SeoFaq,
  SeoFinalCta,
  SeoPublicPage,
  SeoSection,
  SeoSteps,
} from '../../blocks/seoBlocks';
import { REGISTER_PATH } from '../../frame/siteNavigation';
import { LANDING_COPY } from '../../landingCopy';
import type { LandingFeature } from '../../landingFeatures';
import { getPageMeta } from '../../seo/routeMeta';
import { softwareApplication } from '../../seo/structuredData';
import { dropComingSoonSentences, FEATURE_PAGE_LINKS, OPEN_FEATURES } from '../openFeatures';

const META = {
  ...getPageMeta('/menu-digitale'),
  jsonLd: {
    '@context': 'https://schema.org',
    ...softwareApplication({
      name: 'Orvetta — Menu digitale per ristoranti e locali',
      description:
        'Menu digitale con importazione AI da foto, QR code, ordini dal tavolo, sito vetrina, prenotazioni, Print Studio, eventi, allergeni e assistente AI.',
      featureList: OPEN_FEATURES.map(({ title }) => title),
    }),
  },
};

/**
 * Each string is both the visible chip and its React key, so two equal entries would clash. They
 * are printed as they are, without `InlineText`, so bold marks would show up as asterisks.
 */
const VENUES = [
  'Ristoranti e trattorie',
  'Osterie e bistrot',
  'Pizzerie con servizio al tavolo',
  'Pub e birrerie',
  'Bar, cocktail bar ed enoteche',
  'Paninoteche e hamburgerie',
  'Sushi, poké e fusion',
  'Gastronomie e tavole calde',
  'Gelaterie e pasticcerie',
  'Agriturismi e hotel',
  'Stabilimenti balneari',
];

/**
 * Written by hand and independent of `OPEN_FEATURES`: opening or closing a feature leaves this
 * list as it was, so it has to be edited separately. Entries are plain text and serve as React
 * keys, which is why they must differ.
 */
const SERVICES = [
  'Menu con categorie e sottocategorie',
  'Importazione AI da foto e PDF',
  'QR code e ordini dal tavolo',
  'All you can eat (AYCE)',
  'Sito vetrina con SEO e pagine dal server',
  'Print Studio con grafica AI per la stampa',
  'Prenotazioni online',
  'Eventi e menu per gruppi',
  'Forum dei ristoratori',
  'Allergeni UE e menu multilingua con AI',
  'Ricette e food cost',
  'Ruoli e permessi dello staff',
  'Statistiche e piatti più venduti',
  'Assistente AI e configurazione guidata',
  'Recensioni dei piatti',
  'GDPR, cookie e consensi',
  'Visite del sito',
];

/**
 * These strings pass through `InlineText`, so the double asterisks are markup, here around the
 * short label that opens each reason. Array order is display order.
 */
const REASONS = [
  '**Stampa.** Un prezzo cambia e non ristampi nulla.',
  '**Igiene e chiarezza.** Ognuno legge sul suo telefono, con foto e allergeni.',
  '**Upselling.** Un dolce con la sua foto si vende da solo.',
  '**Tempo del personale.** Meno domande sul menu, più attenzione al tavolo.',
  '**Zero commissioni.** Sugli ordini digitali non tratteniamo nulla.',
];

/**
 * Says openly what is still to come, whereas the feature cards run their text through
 * `dropComingSoonSentences`. Nothing here is tied to the feature list: when payment or the totem
 * opens, these sentences must be changed by hand.
 */
const LIMITS = [
  'Il **pagamento dal telefono** e lo **scontrino elettronico** sono in arrivo: fino ad allora il conto si chiude in cassa con gli strumenti del locale, e il totale del tavolo resta nel pannello.',
  'Anche il **totem self-service** è in arrivo: incassa, quindi apre insieme al pagamento online.',
];

/**
 * Shared questions, picked below by position, so reordering them in `LANDING_COPY` changes what
 * this page shows.
 */
const { faqs } = LANDING_COPY;
/**
 * Takes shared entries 0, 2, 3 and 5, adds one question of its own, then entry 6 if it exists;
 * entries 1 and 4 are left out. `?? []` makes a missing index vanish, since `flatMap` flattens the
 * empty array to nothing. With seven shared entries the result has 4 + 1 + 1 = 6 questions; with
 * five, index 5 and the slice give nothing, leaving 3 + 1 = 4. Inserting a question at the top of
 * the shared list shifts the whole choice without an error.
 */
const QUESTIONS = [
  ...[0, 2, 3, 5].flatMap((index) => faqs[index] ?? []),
  {
    q: 'Va bene solo per i ristoranti classici?',
    a: 'No: bar, pub, pizzerie, birrerie, enoteche, osterie, sushi, gastronomie e qualsiasi locale con un menu, dal servizio al tavolo alla consumazione al banco.',
  },
  ...faqs.slice(6, 7),
];

/**
 * The main page about the digital menu: what it is, who it is for, and what it includes. Describes 'src/menu',
 * 'src/ordering/table' and, through `LANDING_FEATURES`, the whole product in a sentence per feature.
 */
export default function MenuDigitaleRistorante() {
  // A hook, so it must stay at the top level of the component and run on every render, before the
  // return.
  usePageMeta(META);
  // The features are filtered once per group, so group order comes from `featureGroups` and card
  // order from `OPEN_FEATURES`. A feature whose `group` matches no listed `id` gets no card,
  // though its title still reaches the structured data; a group with no open features still prints
  // its label. Steps are remapped from `body` to `desc`, the name `SeoSteps` is given here. The
  // platform block is a hand-written section, so its `aria-labelledby` must keep matching the `id`
  // of its heading.
  return (
    <SeoPublicPage>
      <header className="seo-pub-hero">
        <SectionEyebrow color={LANDING_THEME.accent2}>Menu digitale</SectionEyebrow>
        <h1>Il menu digitale è molto più di un PDF sul tavolo</h1>
        <p className="seo-pub-hero__lead">
          <InlineText text="Per **bar**, **pub**, **pizzerie** e **ristoranti**: lo crei e lo aggiorni in pochi secondi, gli ospiti lo leggono dal telefono con un QR code. Nello stesso pannello trovi **sito vetrina**, **ordini dal tavolo**, **prenotazioni**, **Print Studio**, **eventi**, **allergeni con AI** e **assistente AI**." />
        </p>
        <div className="seo-pub-hero__actions">
          <Link className="button button--main seo-pub-btn" to={REGISTER_PATH}>
            {LANDING_COPY.ctaPrimary}
          </Link>
          <p className="seo-pub-trust">{LANDING_COPY.trustline}</p>
        </div>
      </header>
      <SeoBrief>
        Un menu digitale è il menu del locale pubblicato come pagina web, che si apre da un QR code stampato
        sul tavolo e si legge senza installare nulla. A differenza della carta si aggiorna piatto per piatto
        (prezzi, disponibilità, allergeni, traduzioni) senza ristampare, e dallo stesso QR parte anche
        l'ordine.
      </SeoBrief>

      <SeoSection
        id="seo-venues-title"
        title="Per quali locali è fatto"
        sub="Non solo ristoranti: va bene ovunque ci sia un menu, al tavolo o al banco."
      >
        <ul className="seo-pub-chips">
          {VENUES.map((venue) => (
            <li key={venue} className="seo-pub-chip">
              {venue}
            </li>
          ))}
        </ul>
      </SeoSection>

      <SeoSection
        id="seo-features-title"
        title="Che cosa comprende il menu digitale"
        sub="Molte offerte si fermano a un PDF o a una pagina ferma. Qui menu, presenza online e lavoro di sala stanno in un pannello solo."
      >
        {LANDING_COPY.featureGroups.map(({ id, label }) => (
          <div key={id} className="seo-pub-feature-group">
            <p className="seo-pub-group-label">{label}</p>
            <div className="seo-pub-features">
              {OPEN_FEATURES.filter(({ group }) => group === id).map((feature) => (
                <Feature key={feature.title} {...feature} />
              ))}
            </div>
          </div>
        ))}
      </SeoSection>

      <section className="seo-pub-section" aria-labelledby="seo-platform-title">
        <div className="seo-pub-platform">
          <p className="seo-pub-platform__kicker">Un solo pannello</p>
          <h2 id="seo-platform-title">Menu, sala, sito e prenotazioni nello stesso gestionale</h2>
          <p>
            Non è un generatore di menu. È una piattaforma in cui tutto, dal catalogo dei piatti alla cassa,
            dal sito pubblico al forum, usa la stessa infrastruttura: nessuna integrazione esterna da
            configurare.
          </p>
          <ul className="seo-pub-services">
            {SERVICES.map((service) => (
              <li key={service}>{service}</li>
            ))}
          </ul>
        </div>
      </section>

      <SeoSection
        id="seo-steps-title"
        title={LANDING_COPY.stepsSectionTitle}
        sub="Un percorso guidato con l'AI, dalla registrazione al menu online e ai QR sui tavoli."
      >
        <SeoSteps items={LANDING_COPY.steps.map(({ n, title, body }) => ({ n, title, desc: body }))} />
      </SeoSection>

      <SeoSection id="seo-why-title" title="Perché nel 2026 un menu digitale conviene ancora">
        <TextList texts={REASONS} />
      </SeoSection>

      <SeoSection id="seo-faq-title" title={LANDING_COPY.faqTitle} titleLeft>
        <SeoFaq items={QUESTIONS} />
      </SeoSection>

      <SeoSection id="seo-limiti-title" title="Che cosa oggi non fa" titleLeft>
        <TextList texts={LIMITS} />
      </SeoSection>

      <p className="seo-pub-related">
        <InlineText text="Il menu digitale è una parte del [gestionale per ristoranti](/gestionale-ristorante), insieme a [prenotazioni](/prenotazioni-ristorante), [comande digitali](/comande-digitali) e [QR code](/qr-code-ristorante). Passo per passo c'è la [guida completa al menu digitale](/blog/menu-digitale-per-ristoranti-guida-completa), che vale anche per bar e pub." />
      </p>
      <SeoFinalCta title="Metti online oggi il menu digitale del tuo locale" />
    </SeoPublicPage>
  );
}

/**
 * One feature card. The caller spreads the whole feature into it, but just the icon, title and
 * body are used.
 */
function Feature({ icon, title, body }: LandingFeature) {
  // The visible title doubles as the lookup key. If a title is reworded in one place and not in
  // the other, the lookup gives `undefined` and the card loses its link without an error.
  const to = FEATURE_PAGE_LINKS[title];
  // The link sits inside the paragraph, and the explicit `{' '}` keeps it from sticking to the
  // last sentence, because JSX drops the line break between them. Every link shows the same words,
  // so `aria-label` adds the title to tell them apart for screen readers. The icon is hidden from
  // them because the heading beside it already names the feature.
  return (
    <article className="seo-pub-feature">
      <div className="seo-pub-feature__head">
        <span className="seo-pub-feature__icon" aria-hidden="true">
          <OvtIcon name={icon} size={18} />
        </span>
        <h3>{title}</h3>
      </div>
      <p>
        {dropComingSoonSentences(body)}
        {to && (
          <>
            {' '}
            <Link to={to} aria-label={`Scopri di più: ${title}`}>
              Scopri di più →
            </Link>
          </>
        )}
      </p>
    </article>
  );
}

/**
 * Shared by the reasons and the limits, whose strings carry inline marks. The full text is the
 * key, so entries in one list must be distinct. Being a `const`, it can't be used while the module
 * is still loading above this point; the page component reaches it later, at render time.
 */
const TextList = ({ texts }: { texts: readonly string[] }) => (
  <ul className="seo-pub-list">
    {texts.map((text) => (
      <li key={text}>
        <InlineText text={text} />
      </li>
    ))}
  </ul>
);
