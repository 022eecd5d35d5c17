/*
 * Lists the presets as cards, marks the one that the current theme matches, and hands the clicked
 * preset's whole theme to `onSelect`.
 */
import type { SiteTheme } from './siteTheme';
import { describePresetLayout } from './themeDisplay';
import { ThemePresetCard } from './ThemePresetCard';
import { presetOf, RECOMMENDED_PRESET_ID, siteThemePresets } from './themePresets';

export function ThemePresetGrid({
  theme,
  onSelect,
}: {
  theme: SiteTheme;
  onSelect: (theme: SiteTheme) => void;
}) {
  // Cards are compared with this by identity, so it must be an element of `siteThemePresets`.
  // Without a match, no card is active.
  const current = presetOf(theme);
  return (
    <div className="theme-presets">
      {siteThemePresets.map((preset) => (
        <ThemePresetCard
          key={preset.id}
          preset={preset}
          active={preset === current}
          state={preset.id === RECOMMENDED_PRESET_ID && 'Consigliato'}
          onClick={() => onSelect(preset.theme)}
        >
          <small>{describePresetLayout(preset.theme)}</small>
          <small>{preset.hint}</small>
        </ThemePresetCard>
      ))}
    </div>
  );
}
