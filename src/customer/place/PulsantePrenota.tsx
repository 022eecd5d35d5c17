import { HTTP_URL_PATTERN } from '../../core/text/webAddress';
import { Link } from '../../ui/Link';
import type { VenueBookingLink } from './clientePlace';
import { OutwardLink } from './placeMarks';

interface PulsantePrenotaProps {
  booking: VenueBookingLink | null | undefined;
  slug: string;
  nomeLocale: string;
  className?: string;
  /** Added to the address of the app's own booking page. */
  query?: string;
}

/** Leads to wherever the venue takes bookings. An address that the venue typed itself must be a web address. */
export function PulsantePrenota(props: PulsantePrenotaProps) {
  const { booking, slug, nomeLocale, className = 'button button--main', query = '' } = props;
  if (booking?.kind === 'PAGE')
    return (
      <Link className={className} to={`/cliente/prenota/${encodeURIComponent(slug)}${query}`}>
        Prenota
      </Link>
    );
  if (!booking?.href || !HTTP_URL_PATTERN.test(booking.href)) return null;
  const text = booking.kind === 'WHATSAPP' ? 'Prenota su WhatsApp' : 'Prenota';
  return (
    <OutwardLink className={className} href={booking.href} label={`${text} da ${nomeLocale}`}>
      {text}
    </OutwardLink>
  );
}
