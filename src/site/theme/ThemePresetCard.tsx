/*
 * Draws one preset as a toggle button whose remaining props, such as `onClick`, come from the
 * caller.
 */
import type { ComponentProps } from 'react';
import type { SiteThemePreset } from './themePresets';
import '../../styles/site/theme.css';

/**
 * The order here is the order of the stripes. `as const` keeps the literal names, so they can
 * index `preset.theme`.
 */
const STRIPES = ['navBarColor', 'sectionBackgroundColor', 'welcomeTitleColor', 'ctaPrimaryBgColor'] as const;

/** Shows a preset as four stripes and a name, on desktop and phone. */
export function ThemePresetCard({
  preset,
  active,
  state,
  children,
  ...button
}: ComponentProps<'button'> & { preset: SiteThemePreset; active: boolean; state: string | false }) {
  // The fixed attributes follow the spread, so a caller can't override them. `type="button"` keeps
  // a click from submitting a surrounding form.
  return (
    <button {...button} type="button" className="theme-preset" title={preset.hint} aria-pressed={active}>
      <span className="theme-preset__stripes">
        {STRIPES.map((key) => (
          <span key={key} style={{ backgroundColor: preset.theme[key] }} />
        ))}
      </span>
      <span className="theme-preset__name">
        <strong>{preset.label}</strong>
        {state && <span className="state state--success">{state}</span>}
      </span>
      {children}
    </button>
  );
}
