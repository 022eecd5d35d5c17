import { informativaLocale } from '../core/page/platformAddresses';
import { ExternalLink } from '../ui/ExternalLink';

interface InformativaLocaleNotaProps {
  restaurantSlug: string | undefined;
  className?: string;
  /** What the data serves. */
  finalita?: string;
}

/** Stands under the forms in which guests tell a venue about themselves: who receives it, and what for. */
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
