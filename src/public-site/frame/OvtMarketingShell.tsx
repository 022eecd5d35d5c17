/*
 * Puts the navigation bar and footer around a page's content and applies the landing theme. The
 * device class is read once and handed to both, so they change layout together. The theme's
 * colours go to `useThemeVars` along with a ref to the root element, so styles inside the frame
 * can share them.
 */
import { useRef, type ReactNode } from 'react';
import { LANDING_THEME, type LandingTheme } from '../../ui/ovtTheme';
import { SkipLink } from '../../ui/page/SkipLink';
import { useThemeVars } from '../../ui/useThemeVars';
import { MarketingFooter } from './MarketingFooter';
import { MarketingNavBar } from './MarketingNavBar';
import { useDeviceClass } from './useDeviceClass';
import '../../styles/public-site/frame.css';

/**
 * Appends two hexadecimal digits to each colour as its opacity, so the accents must be six-digit
 * hex colours. "#112233" becomes "#11223325" in a dark theme, about 15% opaque, and "#11223333" in
 * a light one, exactly 20%.
 */
function landingHeroBackground({ accent, accent2, dark }: LandingTheme): string {
  return [
    `radial-gradient(60% 40% at 80% 0%, ${accent}${dark ? '25' : '33'}, transparent 60%)`,
    `radial-gradient(50% 40% at 0% 30%, ${accent2}${dark ? '18' : '22'}, transparent 60%)`,
  ].join(', ');
}

const landingThemeVars = (theme: LandingTheme) => ({
  'ovt-accent': theme.accent,
  'ovt-accent2': theme.accent2,
  'ovt-hero-bg': landingHeroBackground(theme),
  'ovt-title-gradient': `linear-gradient(110deg, ${theme.accent} 0%, ${theme.accent2} 100%)`,
});

/**
 * A page's own class is added to these and doesn't replace them.
 */
const CONTENT_CLASSES = 'ovt-landing__content ovt-marketing-shell-content events-public-page';

interface OvtMarketingShellProps {
  children: ReactNode;
  /** An additional class for the page's content. */
  pageClassName?: string;
}

/** The frame of the platform's public pages. Each page puts it around its content. It contains the `<main>` element. */
export function OvtMarketingShell({ children, pageClassName }: OvtMarketingShellProps) {
  const device = useDeviceClass();
  const root = useRef<HTMLDivElement>(null);
  useThemeVars(root, landingThemeVars(LANDING_THEME));
  // Sets both the class and `data-dark`. React writes the attribute even when the value is false,
  // so a selector has to compare its value, not just its presence.
  const { dark } = LANDING_THEME;

  return (
    <div
      ref={root}
      className={`ovt-landing ${dark ? 'dark' : 'light'}`}
      data-device={device}
      data-dark={dark}
    >
      <SkipLink />
      <MarketingNavBar device={device} />
      <main className="ovt-landing__main">
        <div className="ovt-landing__bg" aria-hidden="true" />
        <div className={pageClassName ? `${CONTENT_CLASSES} ${pageClassName}` : CONTENT_CLASSES}>
          {children}
        </div>
      </main>
      <MarketingFooter device={device} />
    </div>
  );
}
