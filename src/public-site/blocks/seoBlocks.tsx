import { useRef, type ReactNode } from 'react';
import { formatItalianLongDateLower } from '../../core/text/calendarNames';
import { Link } from '../../ui/Link';
import { LANDING_THEME } from '../../ui/ovtTheme';
import { useThemeVars } from '../../ui/useThemeVars';
import { OvtMarketingShell } from '../frame/OvtMarketingShell';
import { CTA_PRIMARY, REGISTER_PATH } from '../frame/siteNavigation';
import type { FaqItem } from '../platformFaqs';
import { ROUTE_META } from '../seo/routeMeta';
import '../../styles/public-site/blocks.css';

/** The building blocks of the platform's landing pages. */

export const SeoPublicPage = ({ children }: { children: ReactNode }) => (
  <OvtMarketingShell pageClassName="seo-public-page">{children}</OvtMarketingShell>
);

export function SectionEyebrow({ color, children }: { color?: string; children: ReactNode }) {
  const label = useRef<HTMLParagraphElement>(null);
  useThemeVars(label, color ? { 'ovt-eyebrow-color': color } : {});
  return (
    <p ref={label} className="ovt-section-eyebrow">
      <span className="ovt-section-eyebrow__line" aria-hidden="true" />
      {children}
    </p>
  );
}

interface CallToAction {
  ctaLabel?: string;
  ctaTo?: string;
}

const CallButton = ({ ctaLabel = CTA_PRIMARY, ctaTo = REGISTER_PATH }: CallToAction) => (
  <Link className="button button--main seo-pub-btn" to={ctaTo}>
    {ctaLabel}
  </Link>
);

interface HeroProps extends CallToAction {
  eyebrow?: string;
  title: ReactNode;
  lead: ReactNode;
  trustline?: ReactNode;
}

export const SeoHero = ({ eyebrow, title, lead, trustline, ...call }: HeroProps) => (
  <header className="seo-pub-hero">
    {eyebrow && <SectionEyebrow color={LANDING_THEME.accent2}>{eyebrow}</SectionEyebrow>}
    <h1>{title}</h1>
    <p className="seo-pub-hero__lead">{lead}</p>
    <div className="seo-pub-hero__actions">
      <CallButton {...call} />
      {trustline && <p className="seo-pub-trust">{trustline}</p>}
    </div>
  </header>
);

export interface ProductPictures {
  /** Describes the pictures to screen readers. */
  alt: string;
  /** For wide screens, 1280 × 800 px. */
  desk?: string;
  /** 390 × 780 px. Phones show only this one, and wide screens show it over a corner of the other. */
  phone?: string;
}

/** Pictures of the product. A picture that is hidden on this screen isn't loaded. */
export const SeoPictures = ({ alt, desk, phone }: ProductPictures) => (
  // Label the figure and not the pictures, because one of them may be hidden.
  <figure className="seo-pub-pictures" role="img" aria-label={alt}>
    {desk && (
      <img className="seo-pub-pictures__desk" src={desk} alt="" width={1280} height={800} loading="lazy" />
    )}
    {phone && (
      <img className="seo-pub-pictures__phone" src={phone} alt="" width={390} height={780} loading="lazy" />
    )}
  </figure>
);

export const SeoBrief = ({ children }: { children: ReactNode }) => (
  <aside className="seo-pub-brief" aria-label="In breve">
    <p className="seo-pub-brief__label">In breve</p>
    <p className="seo-pub-brief__text">{children}</p>
  </aside>
);

/** Returns "27 agosto 2026", or an empty text if the day isn't formatted as YYYY-MM-DD. */
export function formatLastUpdatedDate(day: string): string {
  const long = /^\d{4}-\d{2}-\d{2}$/.test(day) ? formatItalianLongDateLower(day) : day;
  return long === day ? '' : long;
}

export function SeoLastUpdated({ path }: { path: string }) {
  const day = ROUTE_META[path]?.lastUpdated ?? '';
  const date = formatLastUpdatedDate(day);
  if (!date) return null;
  return (
    <p className="seo-pub-updated">
      Aggiornata il <time dateTime={day}>{date}</time>. Le regole cambiano: se stai leggendo molto dopo questa
      data, verifica che sia ancora quella in vigore.
    </p>
  );
}

interface SectionProps {
  /** The anchor for links to the section. */
  id: string;
  title?: ReactNode;
  sub?: ReactNode;
  /** Aligns the title to the left, and lets the section's questions use the full width. */
  titleLeft?: boolean;
  children?: ReactNode;
}

export const SeoSection = ({ id, title, sub, titleLeft, children }: SectionProps) => (
  <section className="seo-pub-section" {...(title ? { 'aria-labelledby': id } : { id })}>
    {title && (
      <h2 id={id} className={`seo-pub-section__title${titleLeft ? ' seo-pub-section__title--left' : ''}`}>
        {title}
      </h2>
    )}
    {sub && <p className="seo-pub-section__sub">{sub}</p>}
    {children}
  </section>
);

export interface CardItem {
  emoji: string;
  title: string;
  desc: ReactNode;
}

export const SeoCardGrid = ({ items }: { items: readonly CardItem[] }) => (
  <div
    className={`seo-pub-cards${items.length % 3 === 0 ? ' seo-pub-cards--thirds' : ''}`}
    data-count={items.length}
  >
    {items.map(({ emoji, title, desc }) => (
      <article key={title} className="seo-pub-card">
        <span className="seo-pub-card__emoji" aria-hidden="true">
          {emoji}
        </span>
        <h3>{title}</h3>
        <p>{desc}</p>
      </article>
    ))}
  </div>
);

export interface StepItem {
  /** The text of the badge: "01" stays "01". */
  n: string;
  title: string;
  desc: ReactNode;
}

export const SeoSteps = ({ items }: { items: readonly StepItem[] }) => (
  <div className="seo-pub-steps" data-count={items.length}>
    {items.map(({ n, title, desc }) => (
      <article key={n} className="seo-pub-step">
        <span className="seo-pub-step__badge num">{n}</span>
        <h3>{title}</h3>
        <p>{desc}</p>
      </article>
    ))}
  </div>
);

export interface SeoTableData {
  caption: string;
  columns: readonly string[];
  /** The first cell of each row is the row's header. */
  rows: readonly (readonly string[])[];
}

export const SeoTable = ({ caption, columns, rows }: SeoTableData) => (
  // The table scrolls sideways, so it must be reachable by keyboard.
  // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
  <div className="seo-pub-table-scroll" role="region" aria-label={caption} tabIndex={0}>
    <table className="seo-pub-table">
      <caption>{caption}</caption>
      <thead>
        <tr>
          {columns.map((column) => (
            <th key={column} scope="col">
              {column}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map(([name = '', ...cells]) => (
          <tr key={name}>
            <th scope="row">{name}</th>
            {cells.map((cell, index) => (
              // On phones, cells are stacked, each below the name of its column.
              <td key={columns[index + 1] ?? index} data-column={columns[index + 1]}>
                {cell}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);

export const SeoOpenQuestion = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <aside className="seo-pub-open-question">
    <h3>{title}</h3>
    {children}
  </aside>
);

export const SeoFaq = ({ items }: { items: readonly FaqItem[] }) => (
  <div className="seo-pub-faq">
    {items.map(({ q, a }) => (
      <div key={q} className="seo-pub-faq-item">
        <h3>{q}</h3>
        <p>{a}</p>
      </div>
    ))}
  </div>
);

/** Only one per page, because the heading has a fixed ID. */
export const SeoFinalCta = ({
  title,
  text,
  ...call
}: { title: ReactNode; text?: ReactNode } & CallToAction) => (
  <section className="seo-pub-cta" aria-labelledby="seo-pub-final-cta">
    <h2 id="seo-pub-final-cta">{title}</h2>
    {text && <p>{text}</p>}
    <CallButton {...call} />
  </section>
);
