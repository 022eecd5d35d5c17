/*
 * Renders the credit line for the region, province and municipality data, linking to the published
 * code tables and to the licence deed. It keeps no state; a caller may replace the paragraph's
 * class, and `geo-credit` applies when it gives none.
 */
import { ExternalLink } from '../ExternalLink';
import '../../styles/ui/geography.css';

const ISTAT_CODES = 'https://www.istat.it/classificazione/codici-dei-comuni-delle-province-e-delle-regioni/';
const LICENCE_DEED = 'https://creativecommons.org/licenses/by/4.0/deed.it';

/** The licence of the geography data requires this credit below every search that uses it. */
export function FonteDatiIstat({ className = 'geo-credit' }: { className?: string }) {
  return (
    <p className={className}>
      Regioni, province e comuni: elaborazione su dati <ExternalLink href={ISTAT_CODES}>ISTAT</ExternalLink>{' '}
      («Codici dei comuni, delle province e delle regioni»), licenza{' '}
      <ExternalLink href={LICENCE_DEED}>CC BY 4.0</ExternalLink>. Abbiamo ripreso codici e nomi e li abbiamo
      riorganizzati per la ricerca.
    </p>
  );
}
