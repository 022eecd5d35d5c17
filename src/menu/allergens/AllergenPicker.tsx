/*
 * Both exported pickers wrap the same AllergenPicker, which draws the icons and the "none"
 * checkbox; they differ in their texts and in what withdrawing does. Nothing is stored here: every
 * tap reports a complete new declaration through onChange, and the parent must pass it back as
 * props before the icons change. The status text is handed down as children, since its wording
 * depends on what is being declared.
 */
import { useId, type ReactNode } from 'react';
import { toggled } from '../../core/text/values';
import '../../styles/menu/dishes.css';
import { CheckField } from '../../ui/fields/Field';
import { AllergenIcon } from './AllergenIcon';
import { EU_ALLERGEN_CODES, euAllergens, type EuAllergenCode } from './allergens';

/**
 * Which of the 14 allergens something contains. Guests with an allergy rely on the difference between "none" and "not
 * declared": without a declaration, the codes are only a guess.
 */

interface Declaration {
  codes: readonly EuAllergenCode[];
  /**
   * Decides how an empty list reads: true means none of the 14, false means that nobody has said
   * anything yet.
   */
  declared: boolean;
}

interface PickerProps extends Declaration {
  /**
   * Codes and flag arrive together and belong together. Keeping only the codes would turn a
   * declaration back into a guess.
   */
  onChange: (declaration: { codes: EuAllergenCode[]; declared: boolean }) => void;
}

/** For a dish. When the declaration is withdrawn, the icons stay on as a guess that can be confirmed again. */
export function DishAllergenPicker({ codes, declared, onChange }: PickerProps) {
  // Changes only the flag and leaves the icons alone; withdrawing and confirming both go through
  // here. The codes are copied because the prop is read-only, while onChange takes a mutable
  // array.
  const change = (nowDeclared: boolean) => onChange({ codes: [...codes], declared: nowDeclared });
  return (
    <AllergenPicker
      label="Allergeni dichiarati"
      hint="Accendi solo gli allergeni effettivamente contenuti nella ricetta (non quelli assenti). È questa la dichiarazione che il menu usa per filtrare: la nota qui sotto non conta."
      iconSize={44}
      codes={codes}
      declared={declared}
      onChange={onChange}
    >
      {declared ? (
        <>
          <p>
            ✅{' '}
            {codes.length === 0
              ? 'Dichiarato: questo piatto non contiene nessuno dei 14 allergeni.'
              : `Allergeni dichiarati dal locale (${codes.length}).`}
          </p>
          <WithdrawButton onClick={() => change(false)} />
        </>
      ) : (
        <>
          <p>
            <Undeclared />.{' '}
            {codes.length === 0
              ? 'Nessuno ha ancora compilato questo campo.'
              : 'Le icone accese sono dedotte dal testo qui sotto, non confermate da nessuno.'}{' '}
            Finché resta così il piatto non viene mai nascosto dal filtro allergeni del cliente, ma nemmeno
            presentato come sicuro: finisce fra i «non dichiarati».
          </p>
          {codes.length > 0 && (
            <button type="button" className="button button--line" onClick={() => change(true)}>
              Confermo: sono questi
            </button>
          )}
        </>
      )}
    </AllergenPicker>
  );
}

/** For an option that adds ingredients. Withdrawing the declaration also turns off the icons. */
export function OptionAllergenPicker({ codes, declared, onChange }: PickerProps) {
  // There is no confirm button here, because withdrawing leaves no codes to confirm. To declare
  // again, staff tap an icon or tick "none".
  return (
    <AllergenPicker
      label="Allergeni che l’opzione aggiunge"
      hint="Segna anche quelli presenti solo in tracce: «può contenere tracce di» vale «contiene»."
      iconSize={32}
      codes={codes}
      declared={declared}
      onChange={onChange}
    >
      {declared ? (
        <>
          <p>
            ✅{' '}
            {codes.length === 0
              ? 'Dichiarato: questa opzione non aggiunge nessuno dei 14 allergeni.'
              : `Allergeni dichiarati (${codes.length}).`}{' '}
            Se cambi il nome dell'opzione, la dichiarazione decade e va confermata di nuovo.
          </p>
          <WithdrawButton onClick={() => onChange({ codes: [], declared: false })} />
        </>
      ) : (
        <p>
          <Undeclared />. Al cliente che usa il filtro allergeni l’opzione non viene mai presentata come
          sicura, e un piatto che si può ordinare solo passando da lei esce con «chiedi al personale».
        </p>
      )}
    </AllergenPicker>
  );
}

const Undeclared = () => (
  <>
    ⚠️ Allergeni <b>non dichiarati</b>
  </>
);

const WithdrawButton = ({ onClick }: { onClick: () => void }) => (
  <button type="button" className="button button--quiet" onClick={onClick}>
    Ritira la dichiarazione
  </button>
);

interface AllergenPickerProps extends PickerProps {
  label: string;
  hint: string;
  iconSize: number;
  /** Describes the state of the declaration. */
  children: ReactNode;
}

/**
 * The "none" checkbox is ticked only when the declaration is made and the list is empty. It is
 * disabled while any icon is on, so that one click can't wipe the chosen allergens. Unticking it
 * reports an empty, undeclared list, which is the "nobody has said anything" state.
 */
function AllergenPicker(props: AllergenPickerProps) {
  const { label, hint, iconSize, codes, declared, onChange, children } = props;
  // Ties the label and the hint to this group, and keeps them apart from those of another picker
  // on the same page.
  const id = useId();

  // Any tap declares, even on a guess, so the other lit icons are declared along with it. Turning
  // off the last one gives an empty declared list, meaning "none". Filtering the fixed list
  // restores its order: with LATTE on, tapping GLUTINE reports GLUTINE, LATTE.
  function toggle(code: EuAllergenCode): void {
    const now = toggled(codes, code);
    onChange({ codes: EU_ALLERGEN_CODES.filter((known) => now.includes(known)), declared: true });
  }

  // The icons get an empty title because the name stands beside them; otherwise screen readers
  // would hear it twice. aria-pressed tells them which icons are on.
  return (
    <div
      className={`field allergen-picker${declared ? ' allergen-picker--declared' : ''}`}
      role="group"
      aria-labelledby={id}
      aria-describedby={`${id}-hint`}
    >
      <span id={id} className="field__label">
        {label}
      </span>
      <p id={`${id}-hint`} className="field__hint">
        {hint}
      </p>
      <div className="allergen-picker__choices">
        {euAllergens.map(({ code, displayLabel }) => (
          <button
            key={code}
            type="button"
            className="allergen-picker__choice"
            title={displayLabel}
            aria-pressed={codes.includes(code)}
            onClick={() => toggle(code)}
          >
            <AllergenIcon code={code} size={iconSize} showLabel={false} title="" />
            {displayLabel}
          </button>
        ))}
      </div>
      <CheckField
        label="Nessuno dei 14 allergeni — lo dichiaro io"
        title={codes.length > 0 ? 'Spegni tutte le icone per poter dichiarare «nessuno dei 14»' : undefined}
        checked={declared && codes.length === 0}
        disabled={codes.length > 0}
        onChange={(checked) => onChange({ codes: [], declared: checked })}
      />
      <div className="allergen-picker__status" role="status">
        {children}
      </div>
    </div>
  );
}
