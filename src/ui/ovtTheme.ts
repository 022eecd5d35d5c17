export const BRAND_PALETTE = {
  lime: '#A6E22E',
  teal: '#19A689',
  success: '#2E7D5B',
  warning: '#C77B2A',
  danger: '#C13E3E',
} as const;

export interface LandingTheme {
  accent: string;
  accent2: string;
  dark: boolean;
}

/** The public site is always light, whatever the visitor's colour scheme. */
export const LANDING_THEME: Readonly<LandingTheme> = {
  accent: BRAND_PALETTE.lime,
  accent2: BRAND_PALETTE.teal,
  dark: false,
};
