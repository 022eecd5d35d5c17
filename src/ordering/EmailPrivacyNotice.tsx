import { informativaLocale, platformUrl } from '../core/page/platformAddresses';
import { ExternalLink } from '../ui/ExternalLink';

interface EmailPrivacyNoticeProps {
  restaurantName?: string;
  restaurantSlug?: string;
}

/** Shown below every field in which guests enter an email address for a receipt. Says who stores it, and what for. */
export function EmailPrivacyNotice({ restaurantName, restaurantSlug }: EmailPrivacyNoticeProps) {
  const own = informativaLocale(restaurantSlug);
  return (
    <p className="xs soft">
      <strong>{restaurantName?.trim() || 'Il locale'}</strong> è il titolare del trattamento di questo
      indirizzo: lo usa per mandarti la ricevuta e per gestire il conto — comprese le eventuali quote rimaste
      non saldate — per il tempo necessario a chiuderlo e a quanto richiede la conservazione fiscale; se il
      conto resta scoperto può servirsene anche per richiederne il pagamento.{' '}
      <ExternalLink href={own ?? platformUrl('/privacy')}>
        {own ? 'Leggi l’informativa privacy del locale' : 'Leggi l’informativa privacy estesa'}
      </ExternalLink>
      .
    </p>
  );
}
