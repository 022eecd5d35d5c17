/*
 * Renders the reservation settings in two layouts, chosen by `mode`: the site's booking page, or
 * the times beside the staff's list. One call of the settings hook feeds everything: the sections
 * read its loaded data and send edits to its change callbacks, while the buttons and the outcome
 * line follow its save state. The texts and the list of sections come from one of two constants of
 * the same shape, so the shared markup needs few branches.
 */
import type { ReactNode } from 'react';
import { Link } from 'react-router';
import { AsyncView } from '../../ui/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/FailureLine';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { HeroAiPanel, MissingPageNote, PrepayPanel } from './BookingPagePanels';
import { occupancyMinutes, type ReservationConfig } from './reservationConfig';
import {
  MANAGE_RESERVATION_SECTIONS,
  RESERVATION_SECTION_META,
  SITE_RESERVATION_SECTIONS,
  reservationSectionSummary,
  type ReservationSection,
} from './reservationSections';
import { SiteReservationsOnboardingForm } from './SiteReservationsOnboardingForm';
import {
  useReservationSettings,
  type ReadReservationSettings,
  type ReservationSettings,
} from './useReservationSettings';

/**
 * Needs the same keys as `MANAGE`, since the panel reads either one through `texts`. `header` is
 * spread into the page header as props, so its keys must be prop names.
 */
const SITE = {
  header: {
    eyebrow: 'Sito web',
    title: 'Pagina prenotazioni',
    subtitle:
      'Hero, visibilità sul sito e modalità WhatsApp o pagina di booking. Stessi campi del passo Prenotazioni in onboarding.',
  },
  hint: 'Personalizza hero e modalità di prenotazione visibile sul sito pubblico.',
  sections: SITE_RESERVATION_SECTIONS,
  save: 'Salva pagina',
  saved: 'Pagina prenotazioni salvata con successo.',
};

const MANAGE = {
  header: {
    eyebrow: 'Servizio in sala',
    title: 'Prenotazioni tavoli',
    subtitle: 'Elenco richieste, conferme e turni con slot e occupazione tavolo.',
  },
  hint: 'Configura durata slot e occupazione tavolo per le prenotazioni online.',
  sections: MANAGE_RESERVATION_SECTIONS,
  save: 'Salva turni',
  saved: 'Turni e slot salvati con successo.',
};

interface ReservationConfigPanelProps {
  /** The site's booking page, or the times that go with the staff's list of bookings. */
  mode: 'site' | 'manage';
  /** That list. It stands also when the settings can't be read. */
  children?: ReactNode;
}

/**
 * Builds the actions, the outcome and the sections first, then places them according to `mode`.
 * `children` stays outside the `AsyncView`, which is why the list doesn't depend on the settings
 * being read. In site mode `children` isn't rendered.
 */
export function ReservationConfigPanel({ mode, children }: ReservationConfigPanelProps) {
  const isSite = mode === 'site';
  const texts = isSite ? SITE : MANAGE;
  // The hero is edited in site mode alone, so the page is requested just there.
  const settings = useReservationSettings({
    withPage: isSite,
    failed: 'Errore durante il salvataggio.',
    savedForMs: 3_000,
  });
  // This element is placed twice, in the header and below the content. Both copies read the same
  // `settings`, so their labels and disabled states stay equal.
  const actions = <Actions settings={settings} label={texts.save} />;
  // The text without the hero applies to site mode alone. In manage mode no page was asked for, so
  // `hasPage` is not consulted.
  const outcome = (
    <Outcome
      settings={settings}
      saved={isSite && !settings.hasPage ? 'Impostazioni salvate, senza l’hero.' : texts.saved}
    />
  );
  // `read` inside the callback is the loaded data, unlike `settings.read`, which is the query. The
  // child components expect the loaded data.
  const sections = (
    <AsyncView query={settings.read} what="le impostazioni delle prenotazioni">
      {(read) => (
        <>
          {read.config.bookingCtaExternal && <HiddenPageNote />}
          {isSite ? (
            <HeroAiPanel hero={read.hero} onDraft={settings.changeHero} />
          ) : (
            <CurrentTimes config={read.config} />
          )}
          <p className="help">{texts.hint}</p>
          {texts.sections.map((section, index) => (
            <SectionPanel key={section} section={section} index={index} read={read} settings={settings} />
          ))}
          {isSite && <PrepayPanel read={read} settings={settings} />}
        </>
      )}
    </AsyncView>
  );

  // The outcome appears once per mode: above the two columns when managing, or in the save bar on
  // the site page.
  return (
    <AdminPageShell eventsAdmin className="booking-settings">
      <AdminPageHeader {...texts.header} actions={actions} marginBottom={20} />
      {!isSite && outcome}
      {isSite ? (
        sections
      ) : (
        <div className="booking-settings__desk">
          <div className="stack booking-settings__times">{sections}</div>
          <div className="booking-settings__list">{children}</div>
        </div>
      )}
      <div className={isSite ? 'save-bar' : 'cluster'}>
        {isSite && outcome}
        {actions}
      </div>
    </AdminPageShell>
  );
}

/**
 * The button stays disabled until the settings have been read. A save replaces the whole record,
 * so it must start from what the server holds.
 */
function Actions({ settings, label }: { settings: ReservationSettings; label: string }) {
  const { read, previewUrl, busy, isSaved } = settings;
  // Three labels in order of priority: a running save hides this one, then the saved mark hides
  // the normal label.
  const resting = isSaved ? '✓ Salvato' : label;
  return (
    <>
      {previewUrl && (
        <ExternalLink className="button button--quiet" href={previewUrl}>
          Anteprima sito →
        </ExternalLink>
      )}
      <button
        type="button"
        className="button button--main"
        disabled={busy || !read.data}
        onClick={() => void settings.save()}
      >
        {busy ? 'Salvataggio…' : resting}
      </button>
    </>
  );
}

/**
 * Success is tested first, so an error isn't shown while `isSaved` is true.
 */
const Outcome = ({ settings: { error, isSaved }, saved }: { settings: ReservationSettings; saved: string }) =>
  isSaved ? (
    <p className="notice notice--success" role="status">
      {saved}
    </p>
  ) : (
    <FailureLine>{error}</FailureLine>
  );

interface SectionPanelProps {
  section: ReservationSection;
  index: number;
  read: ReadReservationSettings;
  settings: ReservationSettings;
}

/**
 * Wraps one section of the shared form in a collapsible panel. The panel supplies the frame and
 * the title, so the form's own cards and titles are turned off. `index` opens the first panel and
 * alternates the look: 0 and 2 get `categories`, 1 gets `default`.
 */
function SectionPanel({ section, index, read: { config, hero }, settings }: SectionPanelProps) {
  const { title, fieldCount } = RESERVATION_SECTION_META[section];
  return (
    <AdminCollapsiblePanel
      title={title}
      subtitle={reservationSectionSummary(section, config, hero)}
      count={fieldCount}
      countAriaLabel={`${fieldCount} campi in ${title}`}
      variant={index % 2 === 0 ? 'categories' : 'default'}
      defaultOpen={index === 0}
    >
      {section === 'hero' && !settings.hasPage && <MissingPageNote />}
      <SiteReservationsOnboardingForm
        config={config}
        onConfigChange={settings.changeConfig}
        hero={hero}
        onHeroChange={settings.changeHero}
        numberError={settings.problem}
        visibleSections={[section]}
        wrapInCards={false}
        showSectionTitles={false}
      />
    </AdminCollapsiblePanel>
  );
}

const HiddenPageNote = () => (
  <div className="notice notice--warning" role="status">
    <p>
      ⚠️ Questa pagina è <b>nascosta dal sito</b>: il pulsante «Prenota» porta a un indirizzo esterno, quindi
      le prenotazioni arrivano lì e non qui. Per rimetterla online scegli un'altra modalità in{' '}
      <b>«Modalità di prenotazione»</b> qui sotto (o riporta la destinazione su «Come adesso» in{' '}
      <b>Tema → Pulsante Prenota</b>, che è lo stesso indirizzo). Le impostazioni qui sotto restano salvate.
    </p>
  </div>
);

/**
 * `occupancyMinutes` supplies 120 when the field is missing, so a slot of 15 without an occupancy
 * reads "15" and "120" instead of leaving a gap.
 */
const CurrentTimes = ({ config }: { config: ReservationConfig }) => (
  <div className="notice notice--muted">
    <p>
      <b>Turni attuali:</b> slot ogni <b>{config.slotDurationMinutes}</b> min · tavolo occupato{' '}
      <b>{occupancyMinutes(config)}</b> min
    </p>
    <Link to="/admin/site/reservations">Pagina prenotazioni sul sito →</Link>
  </div>
);
