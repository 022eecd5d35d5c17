/*
 * Draws the heart that adds a venue to the favourites or removes it, and the note about the
 * outcome. These components keep no state: the "preferiti" object passed in tells what is known,
 * active or in progress, and receives the tap.
 */
import { CUSTOMER_ICONS } from '../../ui/customerIcons';
import { LineIcon } from '../../ui/LineIcon';
import { ErrorNote, SuccessNote } from '../portalNotes';
import type { EsitoPreferito, Preferiti } from './usePreferiti';
import '../../styles/customer/kit.css';

export const HeartIcon = ({ pieno }: { pieno: boolean }) => (
  <span className={pieno ? 'bk-heart bk-heart--full' : 'bk-heart'}>
    <LineIcon path={CUSTOMER_ICONS.heart} size={22} />
  </span>
);

interface FavoriteButtonProps {
  nome: string;
  attivo: boolean;
  inCorso: boolean;
  onToggle: () => void;
  variante?: 'icona' | 'testo';
}

/**
 * While a change is in progress the button is marked with "aria-disabled" only. Unlike "disabled",
 * this keeps the focus on it and still lets clicks reach "onToggle".
 */
export function FavoriteButton({ nome, attivo, inCorso, onToggle, variante }: FavoriteButtonProps) {
  // The text names what a tap will do, not the present state. The icon variant has it only in the
  // label, together with the venue's name.
  const text = attivo ? 'Togli dai preferiti' : 'Aggiungi ai preferiti';
  return (
    <button
      type="button"
      className={variante === 'testo' ? 'button button--line bk-favorite' : 'bk-favorite bk-favorite--icon'}
      aria-label={`${text}: ${nome}`}
      aria-disabled={inCorso || undefined}
      onClick={onToggle}
    >
      <HeartIcon pieno={attivo} />
      {variante === 'testo' && text}
    </button>
  );
}

export const FavoritePlaceholder = () => <span className="bk-favorite--icon" aria-hidden="true" />;

interface PlaceHeartProps extends Pick<FavoriteButtonProps, 'nome' | 'variante'> {
  slug: string;
  preferiti: Preferiti;
}

/** A venue's heart. Until the favourites are known, it only reserves the space. */
export function PlaceHeart({ slug, nome, variante, preferiti }: PlaceHeartProps) {
  if (!preferiti.pronto) return <FavoritePlaceholder />;
  return (
    <FavoriteButton
      nome={nome}
      variante={variante}
      attivo={preferiti.eInPreferiti(slug)}
      inCorso={preferiti.inCorso(slug)}
      onToggle={() => preferiti.alterna(slug, nome)}
    />
  );
}

/**
 * Anything but an error uses the success note, including a missing outcome, which leaves the note
 * without text.
 */
export function FavoriteOutcome({ esito }: { esito: EsitoPreferito | null | undefined }) {
  const Note = esito?.tipo === 'errore' ? ErrorNote : SuccessNote;
  return <Note>{esito?.testo}</Note>;
}
