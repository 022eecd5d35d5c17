import { informativaLocale } from '../core/page/platformAddresses';
import { ExternalLink } from '../ui/ExternalLink';

interface InformativaLocaleNotaProps {
  restaurantSlug: string | undefined;
  className?: string;
  /** The purpose for which the venue uses the data. */
  finalita?: string;
}

/** Shown below the forms that guests fill in: says that the venue receives their data, and why. */
export function InformativaLocaleNota(props: InformativaLocaleNotaProps) {
  const { restaurantSlug, className = 'xs soft', finalita = 'la prenotazione' } = props;
  const address = informativaLocale(restaurantSlug);
  return (
    <p className={className}>
      I dati che inserisci li riceve il locale, che li usa per gestire {finalita}.
      {address && (
        <>
          {' '}
          <ExternalLink href={address}>Leggi l’informativa privacy del locale</ExternalLink>.
        </>
      )}
    </p>
  );
}
