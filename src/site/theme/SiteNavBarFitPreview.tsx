/*
 * Shows how the edited bar would look on a screen of a chosen width. layOutSiteNav splits the
 * config into two sides, the highlighted button and the width below which the menu sign replaces
 * the links. That width and the chosen one determine both the drawing and the sentence below it,
 * so the two agree. The bar is laid out at its full pixel width and then zoomed to the room
 * available.
 */
import { useEffect, useRef, useState, type CSSProperties, type PropsWithChildren } from 'react';
import { DropdownField } from '../../ui/fields/Field';
import { SiteBar, SiteBarLink, type SiteLook } from './SiteBar';
import {
  isSiteNavCollapsed,
  layOutSiteNav,
  NAV_PHONE_WIDTH,
  NAV_SPACING_GAP,
  type SiteNavConfig,
  type SiteNavItem,
} from './siteNav';
import { resolveSiteThemeColors } from './themeDisplay';

const NAV_PREVIEW_WIDTHS = [
  [1920, 'Monitor grande'],
  [1440, 'Portatile'],
  [1280, 'Portatile piccolo'],
  [1024, 'Tablet orizzontale'],
  [768, 'Tablet verticale'],
  [390, 'Telefono'],
] as const;

/**
 * Puts the result into words. An undefined collapseWidth means that no screen is wide enough, so
 * it is handled first and no number is named. Otherwise the number is the limit: with 1100, a
 * collapsed bar at 1024 px is said to be in line from 1100 px up.
 */
function verdict(width: number, collapseWidth: number | undefined): string {
  if (collapseWidth === undefined)
    return 'Le voci sono troppe o troppo lunghe per stare in linea: il menu ☰ compare a ogni larghezza.';
  return isSiteNavCollapsed(width, collapseWidth)
    ? `A ${width} px le voci non entrano: il sito mostra il menu ☰. Restano in linea da ${collapseWidth} px in su.`
    : `A ${width} px le voci stanno tutte in linea. Sotto i ${collapseWidth} px il sito passa al menu ☰.`;
}

export function SiteNavBarFitPreview({
  config,
  socialIcons,
  ...look
}: SiteLook & { config: SiteNavConfig; socialIcons: number }) {
  // Has to be one of the listed widths, or the dropdown would have no matching option.
  const [width, setWidth] = useState(1440);
  const { left, right, cta, collapseWidth } = layOutSiteNav(config, socialIcons);
  const collapsed = isSiteNavCollapsed(width, collapseWidth);
  const colors = resolveSiteThemeColors(look.theme);

  // Renders one side. The first link on the left counts as the active one, or the first on the
  // right if the left is empty. Items are compared by identity, which works because the lists
  // passed in are left and right themselves. The highlighted button follows the links of its own
  // side.
  const links = (items: SiteNavItem[], side: string) => (
    <>
      {items.map((item) => (
        <SiteBarLink key={item.pageId} active={item === (left[0] ?? right[0])}>
          {item.title}
        </SiteBarLink>
      ))}
      {cta && config.ctaSide === side && (
        <span
          className="site-bar__link"
          style={{ backgroundColor: colors.ctaPrimaryBgColor, color: colors.ctaPrimaryTextColor }}
        >
          {cta}
        </span>
      )}
    </>
  );

  // A collapsed bar hides both sides, so the ☰ sign is passed as a child. The social placeholders
  // appear only above NAV_PHONE_WIDTH, whether or not the bar is collapsed.
  return (
    <>
      <div className="form-grid">
        <DropdownField
          label="Anteprima su schermo"
          value={width}
          onChange={(chosen) => setWidth(Number(chosen))}
        >
          {NAV_PREVIEW_WIDTHS.map(([pixels, screen]) => (
            <option key={pixels} value={pixels}>
              {screen} · {pixels} px
            </option>
          ))}
        </DropdownField>
      </div>
      <ScaledDown width={width}>
        <SiteBar
          {...look}
          left={links(left, 'LEFT')}
          right={links(right, 'RIGHT')}
          collapsed={collapsed}
          style={{ '--site-gap': `${NAV_SPACING_GAP[config.spacing]}px` } as CSSProperties}
        >
          {width > NAV_PHONE_WIDTH &&
            Array.from({ length: socialIcons }, (_, icon) => (
              <span key={icon} className="site-bar__placeholder" />
            ))}
          {collapsed && <SiteBarLink>☰</SiteBarLink>}
        </SiteBar>
      </ScaledDown>
      <p className="small" role="status">
        {verdict(width, collapseWidth)}
      </p>
      <p className="help">
        L'anteprima usa i colori, il carattere e la posizione dei pulsanti del tema, ed è in scala: quello che
        vedi è la barra a quella larghezza di schermo. Non mostra la fotografia di copertina (sul sito la
        barra vi è sovrapposta) e la larghezza a cui compare il ☰ è la stessa stima — prudente — che usa il
        sito, non una misura del tuo schermo.
      </p>
    </>
  );
}

/** Renders its children at the given width, and scales them down to fit. */
function ScaledDown({ width, children }: PropsWithChildren<{ width: number }>) {
  const frame = useRef<HTMLDivElement>(null);
  // 0 means not measured yet, and the zoom is then 1. With 720 px of room, a 1440 px bar is zoomed
  // to 0.5, while a 390 px one stays at 1 because the zoom is capped.
  const [room, setRoom] = useState(0);
  // The observer also reports once when observing starts, which gives the first measurement. It
  // watches the outer frame, as the inner element has a fixed width. Disconnecting on unmount ends
  // the updates.
  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => setRoom(entry?.contentRect.width ?? 0));
    if (frame.current) observer.observe(frame.current);
    return () => observer.disconnect();
  }, []);
  return (
    <div
      ref={frame}
      className="site-bar-fit"
      role="group"
      aria-label="Anteprima della barra di navigazione del sito"
    >
      <div style={{ width, zoom: room ? Math.min(1, room / width) : 1 }}>{children}</div>
    </div>
  );
}
