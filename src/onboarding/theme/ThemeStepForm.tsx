/*
 * Edits the site's theme next to a preview that is drawn from the same form state. Presets and AI
 * proposals go through `restyle`, while the field panels merge single changes into the current
 * theme. Each path ends in `change`, so nothing here saves the theme by itself.
 */
import { useState } from 'react';
import { restyled, themeFromPreset, themeLinkProblems, type SiteTheme } from '../../site/theme/siteTheme';
import { SiteThemePreview } from '../../site/theme/SiteThemePreview';
import { proposeSiteTheme } from '../../site/theme/themeApi';
import { ThemeFieldPanels, ThemeSuggestions } from '../../site/theme/ThemeFieldPanels';
import { useThemePanels } from '../../site/theme/useThemePanels';
import { AiProposal } from '../../ui/ai/AiProposal';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useRestaurantMe } from '../../venue/restaurantApi';
import type { StepProps } from '../steps/stepProps';

/** The look of the venue's site, with a live preview. */
export default function ThemeStepForm({ form, change, wizard }: StepProps<'THEME'>) {
  const theme = form.theme;
  const { panel } = useThemePanels();
  // Only controls whether the dialog is mounted. The proposal's state lives in `ai`, outside the
  // dialog, and so outlasts its closing; that is why the button calls `discard` before opening it
  // again.
  const [asksAi, setAsksAi] = useState(false);
  const restyle = (look: SiteTheme) => change({ theme: restyled(theme, look) });
  const ai = useAiProposal({
    ask: proposeSiteTheme,
    failed: 'Errore AI. Riprova tra poco.',
    // An accepted proposal replaces the look in the form, where it can still be edited, then
    // empties the prompt and closes the dialog.
    onProposal(proposed) {
      restyle(proposed);
      ai.setPrompt('');
      setAsksAi(false);
    },
  });
  const venue = wizard.records.WELCOME.form;
  const { data: stored } = useRestaurantMe();
  // The name typed in the first step comes before the stored one, so the preview can show a new
  // name early. `||` is used instead of `??` so that a blank name also falls through to the next
  // choice.
  const look = {
    theme,
    restaurantName: venue?.name.trim() || stored?.name?.trim() || 'Il tuo locale',
    logoUrl: venue?.logoUrl.trim(),
  };

  return (
    <div className="stack">
      <aside className="site-theme__preview" aria-label="Anteprima tema in tempo reale">
        <SiteThemePreview {...look} />
      </aside>
      <fieldset className="stack site-theme__fields" disabled={wizard.isLoading}>
        <ThemeSuggestions theme={theme} onSelect={(preset) => restyle(themeFromPreset(preset))} />
        <ThemeFieldPanels
          look={look}
          onChange={(patch) => change({ theme: { ...theme, ...patch } })}
          linkErrors={themeLinkProblems(theme)}
          panel={panel}
        />
        <AdminCollapsiblePanel {...panel('ai')}>
          <div className="cluster">
            <p className="small">Preferisci una palette generata automaticamente?</p>
            <button
              type="button"
              className="button button--line button--small"
              onClick={() => {
                ai.discard();
                setAsksAi(true);
              }}
            >
              ✨ Proposta AI
            </button>
          </div>
        </AdminCollapsiblePanel>
      </fieldset>
      {asksAi && (
        <AiProposal
          ai={ai}
          title="Proposta tema con AI"
          description="Opzionale: descrivi lo stile desiderato. Puoi modificare i valori nel modulo prima di «Salva e continua»."
          promptOptional
          onClose={() => setAsksAi(false)}
        />
      )}
    </div>
  );
}
