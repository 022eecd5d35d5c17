/*
 * Pins how stored or proposed themes are completed, compared and restyled, and how colours, font
 * lists and the bar's width are worked out. The tests call the functions directly, without
 * rendering. Several expectations are exact counts or ids, so adding a preset or a font means
 * updating them here.
 */
import { expect, test } from 'vitest';
import { colorInputValue, normalizeHexColor, resolveColor } from '../siteColors';
import { BODY_FONT_GROUPS } from './siteFonts';
import { estimateSiteNavWidth, siteNavCollapseWidth } from './siteNav';
import {
  DEFAULT_SITE_THEME,
  isSiteThemeComplete,
  normalizeSiteTheme,
  parseSiteTheme,
  siteThemesEqual,
  restyled,
  themeFromPreset,
} from './siteTheme';
import { resolveCta, resolveSiteThemeColors } from './themeDisplay';
import { defaultColorSwatches, presetOf, siteThemePresets } from './themePresets';

// The second row gives a dark title on black the body's light colour. In the fourth, the size is
// trimmed but " above" isn't recognised and becomes `below`. In the last, the text 'false' is no
// boolean, so the name stays visible.
test.each([
  [
    { primaryColor: '#0f3ab0', secondaryColor: '#f5a500', fontFamily: 'Lato, sans-serif' },
    {
      primaryColor: '#0f3ab0',
      navButtonInactiveColor: '#0f3ab0',
      navButtonHoverColor: '#f5a500',
      logoNameFontFamily: 'Lato, sans-serif',
    },
  ],
  [
    { sectionBackgroundColor: '#000', welcomeTitleColor: '#333', welcomeBodyColor: '#f8fafc' },
    { welcomeTitleColor: '#f8fafc', welcomeBodyColor: '#f8fafc' },
  ],
  [{ sectionBackgroundColor: 'rgba(0,0,0,0.5)' }, { welcomeTitleColor: '#1a1a1a' }],
  [
    { navButtonBorderRadius: '12px', logoNameFontSize: ' 1rem ', logoNamePosition: ' above' },
    { ctaButtonBorderRadius: '12px', logoNameFontSize: '1rem', logoNamePosition: 'below' },
  ],
  [
    { welcomeBodyFontFamily: 'Geist', logoNameVisible: 'false', logoNameColor: 7 },
    { navButtonFontFamily: 'Geist', logoNameVisible: true, logoNameColor: '#ffffff' },
  ],
])('completes the stored theme %o', (stored, whole) => {
  expect(normalizeSiteTheme(stored)).toMatchObject(whole);
});

test('each of the 26 presets is complete, and is still recognised after it was saved', () => {
  // Goes through JSON as a saved theme would, so a match can't rest on object identity.
  const saved = siteThemePresets.map(({ theme }) => parseSiteTheme(JSON.stringify(themeFromPreset(theme))));
  expect(saved.map((theme) => presetOf(theme)?.id)).toEqual(siteThemePresets.map(({ id }) => id));
  expect(saved.filter(isSiteThemeComplete)).toHaveLength(26);
  // Text that isn't JSON yields a theme that matches a preset instead of throwing.
  expect(presetOf(parseSiteTheme('{non è json'))?.id).toBe('arancio-classico');
});

test('lists and numbers are removed where a button needs a text', () => {
  const proposal = { ctaPrimaryFontFamily: ['Lato'], ctaPrimaryHref: 7, ctaSecondaryText: 'Menu' };
  const theme = normalizeSiteTheme(proposal);
  expect(theme).toMatchObject({ ctaSecondaryText: 'Menu' });
  // The key itself must be gone; a key holding undefined would still fail this.
  expect(theme).not.toHaveProperty('ctaPrimaryFontFamily');
  expect(theme).not.toHaveProperty('ctaPrimaryHref');
});

test.each([
  [{ navBarColor: '#E86000', ctaPrimaryText: 'Vieni' }, true],
  [{ logoNameColor: '#fff' }, false],
  [{ navButtonVertical: 'above' }, false],
])('the default theme with %o counts as the same theme: %s', (change, same) => {
  expect(siteThemesEqual(DEFAULT_SITE_THEME, { ...DEFAULT_SITE_THEME, ...change })).toBe(same);
});

test('typed texts can only end up as values in a style', () => {
  // Pasted into a style sheet, this text would end one rule and begin another. The word `display`
  // in the output would show that it got through.
  const attack = 'red}body{display:none';
  const theme = {
    logoNameColor: attack,
    welcomeBodyFontFamily: attack,
    ctaPrimaryBorderColor: attack,
    ctaPrimaryFontSize: attack,
  };
  const { logoNameColor, welcomeTitleFontFamily } = resolveSiteThemeColors(theme);
  expect(
    JSON.stringify([logoNameColor, welcomeTitleFontFamily, resolveCta(theme, 'ctaPrimary').style]),
  ).not.toContain('display');
});

// The calls in the table run while the tests are collected. In `rgb(300, 4, 20)` the 300 is capped
// at 255, giving ff, 04 and 14.
test.each([
  [resolveColor('#fff', '#000000'), '#ffffff'],
  [resolveColor('rgba(0,0,0,0.5)', 'rgba(0,0,0,0.55)'), '#000000'],
  [colorInputValue('transparent', 'transparent'), '#ffffff'],
  [normalizeHexColor('\u200b#ABC', ''), '#aabbcc'],
  [normalizeHexColor('rgb(300, 4, 20)', ''), '#ff0414'],
  [normalizeHexColor('red', 'no'), 'no'],
])('parses colour %#', (read, expected) => {
  expect(read).toBe(expected);
});

test('readable fonts come first for body texts, and colour suggestions begin with the theme', () => {
  expect(BODY_FONT_GROUPS.map(({ options }) => options.length)).toEqual([5, 8, 3, 1, 32]);
  expect(defaultColorSwatches(DEFAULT_SITE_THEME).slice(3, 7)).toEqual([
    '#cc5200',
    '#fff5ee',
    '#1a1a1a',
    '#7a2e1f',
  ]);
});

// Five links and a button need 430 + 5 × 130 + 4 × 6 + 136 = 1240, so 1280 is the next breakpoint.
// Eleven links need exactly 1920, which still fits, and the blank label adds nothing. Twelve need
// 2056, beyond the last breakpoint.
test.each([
  [0, undefined, 640],
  [5, 'Prenota', 1280],
  [11, ' ', 1920],
  [12, undefined, undefined],
])('the width in px from which %i links and the button %o fit on one line is %s', (links, button, width) => {
  expect(siteNavCollapseWidth(estimateSiteNavWidth(Array(links).fill('Voce'), 'NORMAL', button, false))).toBe(
    width,
  );
});

test('a new look keeps the texts, links and visibility of the buttons', () => {
  const own = { ctaPrimaryText: 'Ordina', ctaPrimaryHref: '/asporto', ctaSecondaryVisible: false };
  const theme = normalizeSiteTheme({ ...own, ctaPrimaryTextColor: '#123456', ctaPrimaryFontSize: '1.2rem' });
  const look = normalizeSiteTheme({ ctaPrimaryTextColor: '#abcdef', ctaPrimaryText: 'Prenota' });
  // The colour comes from the new look, but "Ordina" wins over its "Prenota".
  expect(restyled(theme, look)).toEqual({ ...look, ...own });
  // Without a text of its own, the theme takes the look's "Prenota".
  expect(restyled(normalizeSiteTheme({}), look)).toEqual(look);
});
