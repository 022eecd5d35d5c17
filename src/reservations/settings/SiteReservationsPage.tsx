/*
 * Puts the booking page's settings into one form with a single save. The settings hook owns the
 * values and the save state: the panels inside the `AsyncView` get the loaded data and report
 * edits to the hook, and submitting the form calls the hook's `save`. The save bar stays outside
 * the `AsyncView`, so it is there before the data is, with its button disabled.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { HeroAiPanel, PrepayPanel } from './BookingPagePanels';
import { HiddenPageNote } from './HiddenPageNote';
import { MissingPageNote } from './MissingPageNote';
import {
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

/** Edits the site's booking page: its hero, its button, and advance payments. */
export default function SiteReservationsPage() {
  // `withPage` asks for the hero's page along with the configuration. The venue may still have
  // none, which `hasPage` tells.
  const settings = useReservationSettings({
    withPage: true,
    failed: 'Errore durante il salvataggio.',
    savedForMs: 3_000,
  });
  // `read` is the query here. Its loaded data is called `page` below, and that is what the panels
  // take as their own `read` prop.
  const { read, previewUrl, busy, isSaved } = settings;
  // Shown when no save is running. The saved mark replaces the normal label for as long as
  // `isSaved` holds.
  const resting = isSaved ? '✓ Salvato' : 'Salva pagina';
  // The save button has no click handler. It is of type `submit`, so saving goes through the
  // form's `onSubmit`, and moving the button out of the form would disconnect it. It also waits
  // for `read.data`, because a save replaces the whole record and needs the loaded values as its
  // base.
  return (
    <AdminPageShell eventsAdmin className="booking-settings">
      <Form className="stack" onSubmit={settings.save}>
        <AdminPageHeader
          eyebrow="Sito web"
          title="Pagina prenotazioni"
          subtitle="Hero, visibilità sul sito e modalità WhatsApp o pagina di booking. Stessi campi del passo Prenotazioni in onboarding."
          marginBottom={20}
        />
        <AsyncView query={read} what="le impostazioni delle prenotazioni">
          {(page) => (
            <>
              {page.config.bookingCtaExternal && <HiddenPageNote />}
              <HeroAiPanel hero={page.hero} onDraft={settings.changeHero} />
              <p className="help">Personalizza hero e modalità di prenotazione visibile sul sito pubblico.</p>
              {SITE_RESERVATION_SECTIONS.map((section, index) => (
                <SectionPanel key={section} section={section} index={index} read={page} settings={settings} />
              ))}
              <PrepayPanel read={page} settings={settings} />
            </>
          )}
        </AsyncView>
        <div className="save-bar">
          <Outcome settings={settings} />
          {previewUrl && (
            <ExternalLink className="button button--quiet" href={previewUrl}>
              Anteprima sito →
            </ExternalLink>
          )}
          <button type="submit" className="button button--main" disabled={busy || !read.data}>
            {busy ? 'Salvataggio…' : resting}
          </button>
        </div>
      </Form>
    </AdminPageShell>
  );
}

/**
 * A save without a page is still a success, but the text then says that the hero was left out.
 * While `isSaved` is true, an error is not shown.
 */
const Outcome = ({ settings: { error, isSaved, hasPage } }: { settings: ReservationSettings }) =>
  isSaved ? (
    <p className="notice notice--success" role="status">
      {hasPage ? 'Pagina prenotazioni salvata con successo.' : "Impostazioni salvate, senza l'hero."}
    </p>
  ) : (
    <FailureLine>{error}</FailureLine>
  );

/**
 * `index` is the position in the list of sections and affects the look alone. `read` is the loaded
 * data, not the query.
 */
interface SectionPanelProps {
  section: ReservationSection;
  index: number;
  read: ReadReservationSettings;
  settings: ReservationSettings;
}

/**
 * Shows one section of the shared form, with its summary in the panel's subtitle. All sections
 * edit the same `config` and `hero`, so they need no save of their own.
 */
function SectionPanel({ section, index, read: { config, hero }, settings }: SectionPanelProps) {
  const { title, fieldCount } = RESERVATION_SECTION_META[section];
  // The first panel starts open and the others closed, with the variant alternating by even and
  // odd index. The missing page is mentioned in the hero section alone, the one that can't be
  // saved without it. Card and title are switched off in the form because this panel already
  // provides them.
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
