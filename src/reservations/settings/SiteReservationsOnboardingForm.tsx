/*
 * Draws the form fields for the slots, the hero and the booking mode, with no state of its own. A
 * table maps each section to an icon and a component, and the form renders the requested ones,
 * passing its props on unchanged. Each edit produces a complete new configuration or hero, with
 * typed minutes already brought within their limits, and goes up through a callback. The parent
 * has to feed that value back in for the fields to show it.
 */
import { isExternalSiteHref } from '../../site/siteLinks';
import { ColorField } from '../../ui/fields/ColorField';
import { TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { BookingModeFields, type ConfigProps } from './BookingModeFields';
import {
  occupancyMinutes,
  resolveReservationMode,
  toOccupancyMinutes,
  toSlotMinutes,
} from './reservationConfig';
import {
  DEFAULT_RESERVATIONS_HERO,
  RESERVATION_SECTIONS,
  RESERVATION_SECTION_META,
  type ReservationSection,
  type ReservationsHero,
} from './reservationSections';
import '../../styles/ui/notices.css';
import '../../styles/reservations/booking-settings.css';

interface HeroProps {
  hero: ReservationsHero;
  onHeroChange: (hero: ReservationsHero) => void;
}

/**
 * The optional fields get their defaults in the form itself. The section components receive the
 * raw props, where an omitted field is still undefined.
 */
interface FormProps extends ConfigProps, HeroProps {
  disabled?: boolean;
  visibleSections?: readonly ReservationSection[];
  wrapInCards?: boolean;
  showSectionTitles?: boolean;
}

/**
 * Needs an entry for each section in `RESERVATION_SECTIONS`, or the destructuring in the form
 * throws. The components are used here before their place in the file, which works because
 * function declarations are hoisted. As `const` arrow functions they would throw when the module
 * loads.
 */
const SECTIONS = {
  slots: { icon: '⏱ ', Fields: SlotFields },
  hero: { icon: '🖼 ', Fields: HeroFields },
  mode: { icon: '', Fields: ModeFields },
};

/** The fields of the booking settings. The parent component holds their values and saves them. */
export function SiteReservationsOnboardingForm(props: FormProps) {
  const {
    disabled,
    visibleSections = RESERVATION_SECTIONS,
    wrapInCards = true,
    showSectionTitles = true,
  } = props;
  // Filters the full list instead of mapping `visibleSections`, so the order on screen is fixed
  // and a section named twice appears once. An empty list renders nothing.
  return RESERVATION_SECTIONS.filter((section) => visibleSections.includes(section)).map((section) => {
    // The capital letter in `Fields` is needed: JSX would take a lowercase name for an HTML tag.
    const { icon, Fields } = SECTIONS[section];
    return (
      <fieldset
        key={section}
        className={wrapInCards ? 'card form-section' : 'form-section booking-settings__bare'}
        disabled={disabled}
      >
        {showSectionTitles && <h3>{icon + RESERVATION_SECTION_META[section].title}</h3>}
        <Fields {...props} />
      </fieldset>
    );
  });
}

/**
 * Both numbers are corrected as they are reported. A slot of 7 becomes 15, and an empty one 30. An
 * occupancy of 44 becomes 30 and 45 becomes 60, while 10 rounds to 0 and so falls back to 120. The
 * help text is tested with `!== false` because an omitted `showSectionTitles` arrives as undefined
 * and has to count as true.
 */
function SlotFields({ config, onConfigChange, showSectionTitles }: FormProps) {
  return (
    <>
      {showSectionTitles !== false && (
        <p className="help">
          Stessi campi di <b>Prenotazioni tavoli</b> nel menu laterale: durata slot (predefinita ogni
          mezz'ora) e durata occupazione tavolo dopo la prenotazione (predefinita a passi di mezz'ora).
        </p>
      )}
      <div className="form-grid">
        <NumberField
          label="Durata slot (minuti)"
          hint="Intervallo tra un orario prenotabile e l'altro (predefinito 30 min = ogni mezz'ora)."
          value={config.slotDurationMinutes}
          onChange={(typed) => onConfigChange({ ...config, slotDurationMinutes: toSlotMinutes(typed) })}
        />
        <NumberField
          label="Occupazione tavolo dopo la prenotazione (minuti)"
          hint="Passi da 30 minuti (mezz'ora). Esempio: 120 = due ore dopo l'orario scelto il tavolo torna disponibile per altre prenotazioni."
          value={occupancyMinutes(config)}
          onChange={(typed) =>
            onConfigChange({ ...config, reservationOccupancyMinutes: toOccupancyMinutes(typed) })
          }
        />
      </div>
    </>
  );
}

function HeroFields({ hero, onHeroChange }: HeroProps) {
  // Given a field name, returns the change handler for that field. It copies the whole hero, so
  // the other fields, including ones this form doesn't know, survive an edit. Two handlers called
  // in the same render would both start from the same `hero`.
  const set = (name: keyof ReservationsHero) => (value: string) => onHeroChange({ ...hero, [name]: value });
  return (
    <>
      <div className="form-grid">
        <TextField label="Titolo" value={hero.heroTitle} onChange={set('heroTitle')} />
        <TextField label="Sottotitolo" value={hero.heroSubtitle} onChange={set('heroSubtitle')} />
      </div>
      <div className="form-grid">
        <ImageUploadField
          label="Immagine di sfondo"
          value={hero.heroImageUrl}
          onChange={set('heroImageUrl')}
        />
        <ColorField
          label="Colore sfondo (senza immagine)"
          standBy={DEFAULT_RESERVATIONS_HERO.heroBgColor}
          value={hero.heroBgColor}
          onChange={set('heroBgColor')}
        />
      </div>
    </>
  );
}

/**
 * Adds the notes about hiding the page to the shared mode fields.
 */
function ModeFields(props: ConfigProps) {
  const { config } = props;
  const leadsAway = isExternalSiteHref(config.bookingCtaHref);
  // A disabled page takes priority, so its note shows even with an external link. With the page
  // enabled, an external link gives the other note, and otherwise the value is `false`, which
  // React renders as nothing.
  const hiddenNote = config.pageEnabled
    ? leadsAway &&
      "Con il link personalizzato qui sotto la pagina resta comunque nascosta: le prenotazioni arrivano all'indirizzo esterno."
    : 'Quando disattivata, la pagina prenotazioni viene nascosta dal sito pubblico.';
  // The last two notes have different conditions. An internal link such as `/camere` is a custom
  // link too, so it gets the line about the shared address. That line shows even while the address
  // is still empty, since any text, even an empty one, makes the mode `CUSTOM_LINK`.
  return (
    <>
      <BookingModeFields
        {...props}
        hiddenNote={hiddenNote}
        linkExample={
          <>
            {' '}
            (es. <code>/camere</code>)
          </>
        }
      />
      {leadsAway && (
        <div className="notice notice--warning">
          <p>
            ⚠️ Con un indirizzo esterno la tua pagina di prenotazione <b>sparisce dal sito</b> e smette di
            raccogliere prenotazioni: le riceverai solo dove porta questo link. Scegli un'altra modalità per
            rimetterla online.
          </p>
        </div>
      )}
      {resolveReservationMode(config) === 'CUSTOM_LINK' && (
        <p className="help">
          È lo stesso indirizzo di <b>🎨 Tema → «Pulsante Prenota»</b>: cambiandolo qui cambia anche lì.
        </p>
      )}
    </>
  );
}
