/** How to reach the platform's support. Email address and phone number are build settings. */

export const EMAIL_ASSISTENZA: string = import.meta.env.VITE_SUPPORT_EMAIL ?? '';
/** Twelve digits: the country code 39 and a mobile number. */
export const TELEFONO_ASSISTENZA: string = import.meta.env.VITE_SUPPORT_PHONE ?? '';

export const TELEFONO_ASSISTENZA_INTERNAZIONALE = `+${TELEFONO_ASSISTENZA}`;
export const TELEFONO_ASSISTENZA_LEGGIBILE = TELEFONO_ASSISTENZA.replace(/^(..)(...)(...)/, '+$1 $2 $3 ');
export const WHATSAPP_ASSISTENZA_URL = `https://wa.me/${TELEFONO_ASSISTENZA}`;
export const TEL_ASSISTENZA_URL = `tel:${TELEFONO_ASSISTENZA_INTERNAZIONALE}`;
export const MAILTO_ASSISTENZA_URL = `mailto:${EMAIL_ASSISTENZA}`;

export const ORARI_ASSISTENZA = [
  { apre: '09:30', chiude: '12:30' },
  { apre: '14:00', chiude: '17:00' },
] as const;

/** As spelled in schema.org. */
export const GIORNI_ASSISTENZA = [
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
] as const;

export const mailtoAssistenza = (subject: string, body: string) =>
  `${MAILTO_ASSISTENZA_URL}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;

export function corpoEmailAssistenza(lines: string[], venueName?: string | null): string {
  const venue = venueName?.trim();
  return ['Buongiorno,', '', ...lines, ...(venue ? ['', `Locale: ${venue}`] : []), '', 'Grazie.'].join('\n');
}
