/*
 * Lays out the settings step: an AI button, the PIN section for venues with a restaurant, then
 * languages and search texts. Languages and search texts edit the step's form through `change`,
 * whereas the PIN section gets neither and so works outside that form. The fieldset disables the
 * controls inside it while the wizard is loading.
 */
import { hasRestaurantVertical, settingsScopePhrase } from '../../venue/businessVerticals';
import { OrderPinSection } from './OrderPinSection';
import { PublicLanguagesSection } from './PublicLanguagesSection';
import { SearchTextsSection } from './SearchTextsSection';
import { useSearchTextsAi } from './useSearchTextsAi';
import { SearchTextsAiDialog } from './SearchTextsAiDialog';
import type { StepProps } from '../steps/stepProps';

/** The few settings that a new venue needs immediately: the tables' PIN, languages, and texts for search engines. */
export default function SettingsStep({ form, change, wizard }: StepProps<'SETTINGS_PAGE'>) {
  // Called once here and shared by the section and the dialog, so that `busy` blocks both AI
  // buttons while either request runs.
  const ai = useSearchTextsAi(form, change);
  return (
    <fieldset className="setup-settings" disabled={wizard.isLoading}>
      <div className="setup-settings__head">
        <p className="help">
          Stessi campi principali di <strong>/admin/settings</strong> (
          {settingsScopePhrase(wizard.categories)}).
        </p>
        <button
          type="button"
          className="button button--line button--small"
          disabled={ai.busy}
          onClick={ai.open}
        >
          ✨ Proposta AI (SEO)
        </button>
      </div>
      {hasRestaurantVertical(wizard.categories) && <OrderPinSection />}
      <PublicLanguagesSection form={form} change={change} />
      <SearchTextsSection form={form} change={change} ai={ai} slug={wizard.onboardingPublicSlug} />
      {ai.isOpen && <SearchTextsAiDialog ai={ai} />}
    </fieldset>
  );
}
