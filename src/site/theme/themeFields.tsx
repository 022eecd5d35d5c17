/*
 * Provides the form controls for editing a site theme: a colour row, two dropdowns and a group of
 * buttons. Values come in through props and changes go out through onChange, so the parent has to
 * apply a change before a control shows it. The only state kept here is about presentation: a
 * dropdown remembers a value missing from its list, and the font dropdown remembers whether its
 * list has been wanted yet.
 */
import { useId, useState } from 'react';
import { ColorField } from '../../ui/fields/ColorField';
import { DropdownField } from '../../ui/fields/Field';
import { colorInputValue } from '../siteColors';
import {
  BODY_FONT_GROUPS,
  findSiteFont,
  fontDisplayName,
  isBodySafeFont,
  TITLE_FONT_GROUPS,
  type FontPurpose,
} from './siteFonts';
import {
  amongOptions,
  type SiteTheme,
  type ThemeColorKey,
  type ThemeOption,
  type ThemePatch,
} from './siteTheme';
import { resolveSiteThemeColors } from './themeDisplay';
import '../../styles/site/theme.css';

/** The fields hold no theme of their own. They get one, and report each change as a patch. */
export interface ThemeProps {
  theme: SiteTheme;
  onChange: (patch: ThemePatch) => void;
}

const PLACEHOLDERS: Partial<Record<ThemeColorKey, string>> = {
  ctaSecondaryBorderColor: 'vuoto = come il testo · transparent = nessuna cornice',
  ctaSecondaryBgColor: 'transparent o #rrggbb',
};

export function ThemeColorRow({
  label,
  themeKey,
  theme,
  onChange,
}: ThemeProps & { label: string; themeKey: ThemeColorKey }) {
  // The fallback is the colour the site would show for this field. A primary border colour may be
  // absent even from the resolved theme, so the primary text colour is used for it.
  const fallback =
    resolveSiteThemeColors(theme)[themeKey === 'ctaPrimaryBorderColor' ? 'ctaPrimaryTextColor' : themeKey];
  // The field gets the text as it stands in the theme, not the resolved colour, so that unfinished
  // typing isn't overwritten.
  const value = theme[themeKey] ?? '';
  return (
    <ColorField
      label={label}
      value={value}
      standBy={colorInputValue(value, fallback)}
      placeholder={PLACEHOLDERS[themeKey] ?? fallback}
      clearable={false}
      transparency="full"
      onChange={(color) => onChange({ [themeKey]: color })}
    />
  );
}

interface ChoiceProps {
  label: string;
  value: string | undefined;
  onChange: (value: string) => void;
}

/** Returns an option for a value that isn't in the list. It stays, so that the user can go back to that value. */
function usePresentValue(value: string, isListed: boolean) {
  // For example, 8px isn't among the corner options, so it appears as 'Come adesso'. After the
  // user picks 12px, the state still holds 8px and the option remains.
  const [unlisted, setUnlisted] = useState(isListed ? undefined : value);
  // Setting state while rendering makes React render again at once. The comparison with the
  // current value is what stops this from looping.
  if (!isListed && unlisted !== value) setUnlisted(value);
  return unlisted !== undefined && <option value={unlisted}>Come adesso</option>;
}

export function ThemeSelect({
  options,
  value = '',
  ...field
}: ChoiceProps & { options: readonly ThemeOption[] }) {
  // The hook is called inside the JSX, so it must stay unconditional there. A missing value
  // becomes an empty string; if that isn't listed either, it also gets the extra option.
  return (
    <DropdownField {...field} value={value}>
      {usePresentValue(value, amongOptions(options, value) !== undefined)}
      {options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.label}
        </option>
      ))}
    </DropdownField>
  );
}

export function ThemeFontSelect({
  purpose = 'title',
  hint,
  value = '',
  ...field
}: ChoiceProps & { purpose?: FontPurpose; hint?: string }) {
  // An option in its own font loads that font, so this waits until the user turns to the list.
  const [isWanted, setWanted] = useState(false);
  // Runs on focus as well as on pointer entry, so keyboard users also get the previews. It isn't
  // reset, so the fonts stay applied while the component is mounted.
  const want = () => setWanted(true);
  // An unfit body font leads to a warning in place of the usual hint, but it stays selected and
  // can still be saved from here.
  const isUnfit = purpose === 'body' && !isBodySafeFont(value);
  const note = isUnfit
    ? `${fontDisplayName(value)} è un carattere da titolo: in un testo lungo si legge male.`
    : hint;
  return (
    <DropdownField {...field} hint={note} value={value} onFocus={want} onPointerEnter={want}>
      {usePresentValue(value, findSiteFont(value) !== undefined)}
      {(purpose === 'body' ? BODY_FONT_GROUPS : TITLE_FONT_GROUPS).map(({ id, label, options }) => (
        <optgroup key={id} label={label}>
          {options.map((option) => (
            <option
              key={option.value}
              value={option.value}
              style={isWanted ? { fontFamily: option.value } : undefined}
            >
              {option.label}
            </option>
          ))}
        </optgroup>
      ))}
    </DropdownField>
  );
}

export function ThemeOptionButtons({
  label,
  hint,
  options,
  value,
  onChange,
}: ChoiceProps & { hint?: string; options: readonly ThemeOption[] }) {
  // Ties the visible label to the group for screen readers. If the value matches no option, no
  // button is pressed, since unlike the dropdowns this control adds no option for it.
  const id = useId();
  return (
    <div className="field form-grid__wide" role="group" aria-labelledby={id}>
      <p id={id} className="field__label">
        {label}
      </p>
      {hint && <p className="field__hint">{hint}</p>}
      <div className="cluster site-theme__choices">
        {options.map((option) => (
          <button
            key={option.value}
            type="button"
            className="chip"
            aria-pressed={option.value === value}
            onClick={() => onChange(option.value)}
          >
            {option.label}
          </button>
        ))}
      </div>
    </div>
  );
}
