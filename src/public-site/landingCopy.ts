/*
 * Gathers the texts of the public pages into one object, LANDING_COPY. The three steps are written
 * here, while the call-to-action texts, the features with their groups and the FAQs come from
 * their own modules and are passed on unchanged. Everything is put together once, when the module
 * loads.
 */
import { publicRestaurantUrl } from '../core/page/platformAddresses';
import { CTA_PRIMARY, NAV_CTA } from './frame/siteNavigation';
import { LANDING_FEATURE_GROUPS, LANDING_FEATURES } from './landingFeatures';
import { PLATFORM_FAQS } from './platformFaqs';

export interface LandingStep {
  /**
   * Text rather than a number, so that the leading zero of '01' survives.
   */
  n: string;
  title: string;
  body: string;
}

/**
 * The timings add up to the "1–2 ore" promised in `trustline` and `stepsSectionTitle`, so change
 * them together. The sample name «da-mario» must equal the argument of publicRestaurantUrl.
 */
const STEPS: readonly LandingStep[] = [
  {
    n: '01',
    title: "Crea l'account — 5 minuti",
    body: `Bastano email, password, partita IVA e il nome breve del locale, per esempio «da-mario». Apri il link che ti arriva per email ed entri nel pannello, con il tuo indirizzo pubblico già pronto: ${publicRestaurantUrl('da-mario')}`,
  },
  {
    n: '02',
    title: 'Onboarding AI: sito e configurazione',
    body: "9–10 passi guidati per tema, testi, pagine del sito vetrina e impostazioni essenziali. L'AI scrive i testi del sito dalle tue risposte: in circa un'ora è tutto pronto da pubblicare.",
  },
  {
    n: '03',
    title: 'Menu dalla foto, QR e via',
    body: "Fotografa il menu o carica un PDF: l'AI estrae piatti, prezzi e allergeni e traduce nelle lingue che ti servono. Controlli, pubblichi e crei un QR code per ogni tavolo. In due ore al massimo hai finito.",
  },
];

/** The marketing texts that several public pages share. */
export const LANDING_COPY = {
  navCta: NAV_CTA,
  ctaPrimary: CTA_PRIMARY,
  trustline: 'Registrazione in 5 minuti · Operativo in 1–2 ore · Sito vetrina SEO incluso · Multilingua AI',
  featureGroups: LANDING_FEATURE_GROUPS,
  features: LANDING_FEATURES,
  stepsSectionTitle: 'Operativo in 1–2 ore. Davvero.',
  steps: STEPS,
  faqTitle: 'Domande frequenti',
  faqs: PLATFORM_FAQS,
} as const;
