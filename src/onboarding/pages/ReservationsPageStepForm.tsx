/*
 * Adapts the reservations page to the shared page step. The wizard's form has two parts here, the
 * booking configuration and the page's hero, and both feed the summaries and the section forms.
 */
import {
  RESERVATION_SECTION_META,
  RESERVATION_SECTIONS,
  reservationSectionSummary,
} from '../../reservations/settings/reservationSections';
import { SiteReservationsOnboardingForm } from '../../reservations/settings/SiteReservationsOnboardingForm';
import { SitePageStep } from './SitePageStep';
import type { StepProps } from '../steps/stepProps';

export default function ReservationsPageStepForm({ form, change, wizard }: StepProps<'RESERVATIONS_PAGE'>) {
  // The hero is stored as `content`, like the content of the other pages, and renamed here. Each
  // handler below sends just its own part to `change`, so an edit of the hero does not carry a
  // copy of the configuration.
  const { config, content: hero } = form;
  return (
    <SitePageStep
      step="RESERVATIONS_PAGE"
      wizard={wizard}
      sections={RESERVATION_SECTIONS}
      meta={RESERVATION_SECTION_META}
      summarize={(section) => reservationSectionSummary(section, config, hero)}
    >
      {(section) => (
        <SiteReservationsOnboardingForm
          disabled={wizard.isLoading}
          visibleSections={[section]}
          wrapInCards={false}
          showSectionTitles={false}
          config={config}
          onConfigChange={(config) => change({ config })}
          hero={hero}
          onHeroChange={(content) => change({ content })}
        />
      )}
    </SitePageStep>
  );
}
