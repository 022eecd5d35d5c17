/*
 * Lists the ready-made palettes and saves the tapped one as the site's theme. The saved theme is
 * matched against the presets, and that match decides the subtitle, the active card and whether a
 * tap has to be confirmed first. Saving reads the venue again, restyles its theme and reports the
 * outcome by vibration, with a failure line or a short-lived label on the active card.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { hapticFeedback } from '../../core/native/haptics';
import { parseSiteTheme, restyled, themeFromPreset } from '../../site/theme/siteTheme';
import { saveSiteTheme } from '../../site/theme/themeApi';
import { ThemePresetCard } from '../../site/theme/ThemePresetCard';
import { presetOf, siteThemePresets, type SiteThemePreset } from '../../site/theme/themePresets';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { useMobileHeader } from '../mobileHeader';
import { hapticOutcome } from '../outcomes';

const APPLIED_FOR_MS = 2000;

/** Changes the look of the website with one tap. */
export default function MobileSiteThemeScreen() {
  const client = useQueryClient();
  const venue = useQuery(freshRestaurantQuery);
  // Empty in two cases: there is no venue data yet, or the saved theme matches no preset. The
  // subtitle tells them apart by testing `venue.data` first, so «Tema personalizzato» isn't shown
  // during loading.
  const current = venue.data && presetOf(parseSiteTheme(venue.data.themeColors));
  const [justApplied, markApplied] = useTimedFlag(APPLIED_FOR_MS);
  useMobileHeader({
    title: 'Tema del sito',
    subtitle: venue.data && (current ? `Tema attuale: ${current.label}` : 'Tema personalizzato'),
  });

  const applying = useAction(
    async ({ theme }: SiteThemePreset) => {
      // Comes before the first network call, so the tap is felt at once and not after the save.
      hapticFeedback('tap');
      // The preset is laid over the saved theme, so the base is fetched at this moment. The copy
      // in `venue.data` may be older, and saving from it could bring back values that were changed
      // elsewhere in the meantime.
      const { themeColors } = await fetchNow(client, freshRestaurantQuery);
      return saveSiteTheme(restyled(parseSiteTheme(themeColors), themeFromPreset(theme)));
    },
    hapticOutcome('Non è stato possibile salvare il tema.', markApplied),
  );
  // A running save takes priority over the confirmation of the previous one: on a second tap
  // within 2000 ms of a success, the label says «salvataggio…» and not «✓ applicato».
  const state = applying.busy ? 'salvataggio…' : justApplied ? '✓ applicato' : 'attivo';
  const confirm = useConfirm();
  // Applies at once when the current theme is a preset, because that one can be picked again from
  // the list. A custom theme isn't in the list and couldn't be brought back that way, so the
  // action is handed to the dialog to run after a yes.
  function choose(preset: SiteThemePreset): void {
    const apply = () => void applying.run(preset);
    if (current) apply();
    else
      confirm(
        {
          title: 'Sostituire il tema personalizzato?',
          text: 'I colori, i caratteri e la barra scelti da desktop vanno persi.',
          confirm: `Applica «${preset.label}»`,
        },
        apply,
      );
  }

  // The active card is found by comparing objects, so `presetOf` has to return the very entry of
  // `siteThemePresets` and not a copy of it. Only that card gets the state label; the others get
  // false. All cards are disabled during a save, so two palettes can't be sent at the same time.
  return (
    <>
      <p className="help">
        Tocca una palette per applicarla subito al sito pubblico. Per navbar, font e colori uno a uno apri
        questa pagina da desktop.
      </p>
      <FailureLine>{applying.error}</FailureLine>
      <AsyncView query={venue} what="il tema">
        {() => (
          <div className="theme-presets theme-presets--small">
            {siteThemePresets.map((preset) => (
              <ThemePresetCard
                key={preset.id}
                preset={preset}
                active={preset === current}
                state={preset === current && state}
                disabled={applying.busy}
                onClick={() => choose(preset)}
              />
            ))}
          </div>
        )}
      </AsyncView>
    </>
  );
}
