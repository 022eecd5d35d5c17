/*
 * Edits the settings of the booking page in three sections that are saved together.
 * `useReservationSettings` holds the values being edited, and each section's fields report changes
 * back to it. The list of sections is built once per render and given to both the header and the
 * editor. Payment in advance depends on more than its own switch: card payments and the other
 * missing steps decide what can be edited.
 */
import { BookingModeFields } from '../../reservations/settings/BookingModeFields';
import { MissingPageNote } from '../../reservations/settings/MissingPageNote';
import { PrepaySwitch, TableDepositFields } from '../../reservations/settings/PrepayFields';
import type { ReservationConfig } from '../../reservations/settings/reservationConfig';
import {
  RESERVATION_SECTION_META,
  prepaySummary,
  reservationSectionSummary,
} from '../../reservations/settings/reservationSections';
import {
  useReservationSettings,
  type ReadReservationSettings,
  type ReservationSettings,
} from '../../reservations/settings/useReservationSettings';
import { isExternalSiteHref } from '../../site/siteLinks';
import { AsyncView } from '../../ui/reading/AsyncView';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileHeroFields } from '../site/MobileHeroFields';
import { MobileSectionEditor, useEditorHeader } from '../site/MobileSectionEditor';

interface SheetProps {
  read: ReadReservationSettings;
  settings: ReservationSettings;
}

/** Edits the website's booking page on the phone: its hero, its button, and payment in advance. */
export default function MobileSiteReservationsScreen() {
  const settings = useReservationSettings({
    withPage: true,
    failed: 'Non è stato possibile salvare la pagina.',
    describe: mobileErrorMessage,
  });
  // Takes the title and summary from the shared definitions. The payment section doesn't use it,
  // because its summary also depends on `collectsOnline`.
  const section = (name: 'hero' | 'mode', { config, hero }: ReadReservationSettings) => ({
    title: RESERVATION_SECTION_META[name].title,
    summary: reservationSectionSummary(name, config, hero),
  });
  const { data: read } = settings.read;
  // Empty until the settings have been read, as the fields need them. The header hook below runs
  // on every render and so needs a list even then.
  const sections = read
    ? [
        {
          ...section('hero', read),
          owns: ['hero'],
          fields: <HeroSheet read={read} settings={settings} />,
        },
        {
          ...section('mode', read),
          owns: ['mode', 'whatsapp', 'bookingCta'],
          fields: <ModeSheet read={read} settings={settings} />,
        },
        {
          title: 'Pagamento anticipato',
          owns: ['prepay', 'allowOnsite'],
          summary: prepayLine(read.config, settings.collectsOnline),
          fields: <PrepaySheet read={read} settings={settings} />,
        },
      ]
    : [];
  useEditorHeader('Pagina prenotazioni', sections, settings);
  // The child ignores its argument: `sections` was already built from the same data above.
  return (
    <AsyncView query={settings.read} what="la pagina prenotazioni">
      {() => (
        <MobileSectionEditor
          previewUrl={settings.previewUrl}
          saveLabel="Salva pagina"
          saving={settings}
          sections={sections}
        />
      )}
    </AsyncView>
  );
}

/**
 * Sums up payment in advance in one line. When deposits can't be collected online, it says so
 * whatever the configuration holds.
 */
function prepayLine(config: ReservationConfig, collectsOnline: boolean): string {
  if (!collectsOnline) return 'Caparra non disponibile · mancano i prerequisiti';
  // Needs an explicit false for payment on site. With `prepayEnabled` true and
  // `allowOnsitePayment` false the line ends in ' · tutto online'; if `allowOnsitePayment` is
  // undefined, nothing is added.
  const isAllOnline = config.prepayEnabled === true && config.allowOnsitePayment === false;
  return prepaySummary(config) + (isAllOnline ? ' · tutto online' : '');
}

/**
 * Shows a note above the hero fields when the page doesn't exist; the fields can be edited either
 * way.
 */
const HeroSheet = ({ read, settings }: SheetProps) => (
  <>
    {!settings.hasPage && <MissingPageNote />}
    <MobileHeroFields content={read.hero} onChange={settings.changeHero} />
  </>
);

/**
 * The warning follows the link as it is being edited, so it appears before anything is saved.
 */
const ModeSheet = ({ read: { config }, settings }: SheetProps) => (
  <>
    <BookingModeFields
      config={config}
      onConfigChange={settings.changeConfig}
      numberError={settings.problem}
    />
    {isExternalSiteHref(config.bookingCtaHref) && (
      <p className="notice notice--danger">
        ⚠️ Con un indirizzo esterno la pagina di prenotazione sparisce dal sito: le prenotazioni arrivano solo
        dove porta questo link.
      </p>
    )}
  </>
);

/**
 * Works with two separate conditions. The switch needs card payments; the deposit fields need
 * `collectsOnline` and the switch turned on. With cards and collection available but the switch
 * off, the fields are locked and a help line points to the switch.
 */
function PrepaySheet({ read: { config, venue }, settings }: SheetProps) {
  const { collectsOnline, missingSteps, changeConfig } = settings;
  // Compares with true, so a value that is missing counts as off. The same holds for `isOn` below.
  const cardsAreOn = venue.stripeConnectPaymentsEnabled === true;
  const isOn = config.prepayEnabled === true;
  // The names of the missing steps are joined with ' e ', so steps A and B read 'manca A e B'.
  return (
    <>
      {!cardsAreOn && (
        <p className="notice notice--danger">
          Richiede pagamenti Stripe attivi — si configurano dal gestionale, in «Cassa».
        </p>
      )}
      <PrepaySwitch config={config} onChange={changeConfig} disabled={!cardsAreOn} />
      {!collectsOnline && (
        <p className="notice notice--danger">
          Per chiedere una caparra manca {missingSteps.map(({ label }) => label).join(' e ')}. Si configura
          dal gestionale, in «Cassa».
        </p>
      )}
      {collectsOnline && !isOn && (
        <p className="help">
          La caparra viaggia sul pagamento anticipato: accendilo qui sopra per poterla chiedere.
        </p>
      )}
      <TableDepositFields config={config} onChange={changeConfig} editable={collectsOnline && isOn} brief />
    </>
  );
}
