/*
 * Holds the data and rules of the registration form, free of React. The address parameters lead to
 * a business type and a name, from which registerCopy picks the texts and emptyRegisterForm fills
 * in the first values. While the user types, slugWhileTyping cleans the slug. On sending,
 * registerProblems judges the form and toRegistration builds the request.
 */
import type { BusinessType } from '../../venue/businessTypes';
import type { BusinessCategory } from '../../venue/restaurant';

export interface RegisterForm {
  email: string;
  password: string;
  confirmPassword: string;
  restaurantName: string;
  slug: string;
  vatNumber: string;
  termsAccepted: boolean;
  privacyAccepted: boolean;
  marketingConsent: boolean;
  /** The consultant's code, despite the name. */
  consultantName: string;
}

/**
 * The additions are optional, because the form also works without a business type and without a
 * reCAPTCHA token.
 */
export interface Registration extends RegisterForm {
  recaptchaToken?: string;
  businessType?: string;
  businessCategories?: BusinessCategory[];
}

/**
 * Idle covers both a slug that is too short to ask about and a check that got no answer.
 */
export type SlugStatus = 'idle' | 'checking' | 'available' | 'taken';

/**
 * The error messages spell out this number and the one below, so they have to change together.
 * useSlugCheck also asks nothing about slugs shorter than this.
 */
export const MIN_SLUG_LENGTH = 3;
export const MIN_PASSWORD_LENGTH = 8;

/**
 * Looked up by the key of the business type. A key without an entry gets the general heading and
 * no placeholder.
 */
const REGISTER_TYPE_COPY: Record<string, [heading: string, placeholder: string]> = {
  pizzeria: ['Registra la tua pizzeria', 'es. Pizzeria da Mario'],
  bar: ['Registra il tuo bar', 'es. Bar Central'],
  'agriturismo-trattoria': ['Registra la tua trattoria', 'es. Trattoria della Nonna'],
  ristorante: ['Registra il tuo ristorante', 'es. Ristorante Il Giardino'],
  'sushi-ayce': ['Registra il tuo sushi', 'es. Sushi Sakura'],
  pub: ['Registra il tuo pub', 'es. Pub The Anchor'],
  'dark-kitchen': ['Registra la tua dark kitchen', 'es. Cucina Express'],
  catene: ['Registra la tua attività', 'es. Gruppo Ristorazione'],
  'hotel-albergo': ['Registra il tuo hotel', 'es. Hotel Belvedere'],
  hotel: ['Registra il tuo hotel', 'es. Hotel Belvedere'],
  bnb: ['Registra il tuo B&B', 'es. B&B Le Rose'],
  camping: ['Registra il tuo camping', 'es. Camping Pineta'],
  hostel: ['Registra il tuo ostello', 'es. Ostello del Mare'],
  'stabilimento-balneare': ['Registra il tuo stabilimento balneare', 'es. Lido Azzurro'],
};

/**
 * Looked up by category, with 'none' for a form opened without a business type. A category without
 * an entry would leave the form without its name label, since spreading undefined adds nothing.
 */
const REGISTER_CATEGORY_COPY = {
  RISTORAZIONE: {
    nameLabel: 'Nome locale',
    slugExample: 'mio-ristorante',
    note: 'Dopo la verifica dell’email l’assistente ti guida su menu, tavoli e ordini.',
  },
  HOTEL: {
    nameLabel: 'Nome della struttura',
    slugExample: 'mio-hotel',
    note: 'Dopo la verifica dell’email l’assistente ti guida su camere, tariffe e prenotazioni.',
  },
  BALNEAZIONE: {
    nameLabel: 'Nome dello stabilimento',
    slugExample: 'mio-lido',
    note: 'Dopo la verifica dell’email l’assistente ti guida su planimetria, ombrelloni e prenotazioni.',
  },
  none: { nameLabel: 'Nome locale', slugExample: 'il-mio-locale', note: undefined },
};

/** Returns the form's texts for the kind of business that the link names. */
export function registerCopy(type: BusinessType | undefined) {
  const [heading = 'Registrati', placeholder] = REGISTER_TYPE_COPY[type?.key ?? ''] ?? [];
  return { heading, placeholder, ...REGISTER_CATEGORY_COPY[type?.category ?? 'none'] };
}

/** Allows a hyphen at the end, because the next word is still to come. */
export const slugWhileTyping = (typed: string) =>
  typed
    .toLowerCase()
    .replace(/[^a-z0-9-]/g, '')
    .replace(/-+/g, '-')
    .replace(/^-/, '');

/**
 * Removes the last hyphen that slugWhileTyping tolerates: 'Lido-' becomes 'lido-' and then 'lido'.
 */
export const sanitizeSlugInput = (typed: string) => slugWhileTyping(typed).replace(/-$/, '');

/**
 * NFD splits accented letters into a letter and a mark, and the marks are dropped before other
 * characters become hyphens. 'Caffè & Bar!' turns into 'Caffe & Bar!', 'Caffe-Bar-' and finally
 * 'caffe-bar'. If the marks stayed, 'Pèrla' would become 'pe-rla'.
 */
export const slugFromName = (name: string) =>
  sanitizeSlugInput(
    name
      .normalize('NFD')
      .replace(/\p{M}/gu, '')
      .replace(/[^a-z0-9]+/gi, '-'),
  );

export const emptyRegisterForm = (restaurantName: string): RegisterForm => ({
  email: '',
  password: '',
  confirmPassword: '',
  restaurantName,
  slug: slugFromName(restaurantName),
  vatNumber: '',
  termsAccepted: false,
  privacyAccepted: false,
  marketingConsent: false,
  consultantName: '',
});

/**
 * Shared with useRegistration, which shows the same text when the slug turns out to be taken only
 * after sending.
 */
export const SLUG_TAKEN = 'Scegli uno slug disponibile';

/**
 * Each entry is false or a message. The length is measured on the tidied slug, so 'ab-' counts as
 * 2 characters and is refused. Only 'taken' blocks the form; a check that is still running or got
 * no answer doesn't.
 */
export const registerProblems = (form: RegisterForm, slugStatus: SlugStatus) => ({
  confirmPassword: form.password !== form.confirmPassword && 'Le password non coincidono',
  slug:
    sanitizeSlugInput(form.slug).length < MIN_SLUG_LENGTH
      ? 'Lo slug deve essere di almeno 3 caratteri'
      : slugStatus === 'taken' && SLUG_TAKEN,
  termsAccepted: !form.termsAccepted && 'Devi accettare i termini e condizioni',
  privacyAccepted: !form.privacyAccepted && 'Devi accettare la privacy policy',
});

/**
 * The slug is tidied again, as the form may still hold a hyphen at the end. All form fields are
 * spread into the request, so a field added to RegisterForm is sent as well.
 */
export const toRegistration = (
  form: RegisterForm,
  type?: BusinessType,
  recaptchaToken?: string,
): Registration => ({
  ...form,
  slug: sanitizeSlugInput(form.slug),
  recaptchaToken,
  ...(type && { businessType: type.label, businessCategories: [type.category] }),
});

/** Passed to the page after the registration, so that users notice a mistyped email address. */
export interface RegistrationSent {
  /**
   * Every field is optional, because readers fall back to an empty object when the page has no
   * router state.
   */
  email?: string;
  /** Taken from now on, by this very registration. */
  sentSlug?: string;
  /** The address of the form, with the kind of business and the venue's name filled in. */
  again?: string;
}
