import '../../styles/menu/allergens.css';
import {
  allergenChipLabel,
  allergenIconUrl,
  euAllergenByCode,
  readAllergenCodes,
  type EuAllergenCode,
} from './allergens';
import { useAllergenName } from './allergenNames';

interface AllergenIconProps {
  code: EuAllergenCode;
  /** In pixels. */
  size?: number;
  /** Tooltip and alternative text, by default the allergen's name. Empty if the name is next to the icon. */
  title?: string;
  showLabel?: boolean;
}

/** An allergen's icon above its name, or the icon alone. */
export function AllergenIcon({ code, size = 40, title, showLabel = true }: AllergenIconProps) {
  const nameOf = useAllergenName();
  const allergen = euAllergenByCode.get(code);
  if (!allergen) return null;
  const label = nameOf(allergen);
  const name = title ?? label;
  const picture = {
    className: 'allergen-icon',
    src: allergenIconUrl(allergen.file),
    width: size,
    height: size,
    loading: 'lazy',
  } as const;

  if (!showLabel) return <img {...picture} alt={name} title={name || undefined} />;
  return (
    <span className="allergen-chip" role="img" aria-label={name} title={name}>
      <img {...picture} alt="" />
      <span className="allergen-chip__label">
        {label === allergen.displayLabel ? allergenChipLabel(allergen) : label}
      </span>
    </span>
  );
}

interface AllergenIconsRowProps {
  codes: readonly string[] | null | undefined;
  size?: number;
}

/** The allergens of a dish, always in the same order. */
export function AllergenIconsRow({ codes, size = 36 }: AllergenIconsRowProps) {
  const known = readAllergenCodes(codes);
  if (known.length === 0) return null;
  return (
    <div className="allergen-row" role="group" aria-label="Icone allergeni">
      {known.map((code) => (
        <AllergenIcon key={code} code={code} size={size} />
      ))}
    </div>
  );
}
