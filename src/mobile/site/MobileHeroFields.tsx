/*
 * Edits a hero's title and subtitle without keeping them, and supplies the hint that the closing
 * section also shows.
 */
import { TextField } from '../../ui/fields/Field';

interface Hero {
  heroTitle: string;
  heroSubtitle: string;
}

export const MobileSiteDesktopHint = () => (
  <p className="notice notice--muted">
    Immagini, colori e bozze con l'AI restano su computer (stessa pagina, sezione «Personalizzazione
    manuale»). Da qui si scrivono i testi.
  </p>
);

export const MobileHeroFields = ({
  content,
  onChange,
}: {
  content: Hero;
  /**
   * Gets just the edited field, such as heroTitle alone, so the caller must merge it into the
   * content.
   */
  onChange: (fields: Partial<Hero>) => void;
}) => (
  <>
    <TextField label="Titolo" value={content.heroTitle} onChange={(heroTitle) => onChange({ heroTitle })} />
    <TextField
      label="Sottotitolo"
      value={content.heroSubtitle}
      onChange={(heroSubtitle) => onChange({ heroSubtitle })}
    />
    <MobileSiteDesktopHint />
  </>
);
