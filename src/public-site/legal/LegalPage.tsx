import type { ReactNode } from 'react';
import { MAILTO_ASSISTENZA_URL } from '../../core/page/contattaci';
import { usePageMeta, type PageMeta } from '../../core/page/pageMeta';
import { formatItalianLongDate } from '../../core/text/calendarNames';
import '../../styles/public-site/legal.css';

interface LegalPageProps {
  title: string;
  /** The date of this version, as YYYY-MM-DD. Missing if the page isn't a legal document. */
  version?: string;
  meta: PageMeta;
  children: ReactNode;
}

/** The frame of a legal document: a single card, without the site's navigation. */
export function LegalPage({ title, version, meta, children }: LegalPageProps) {
  usePageMeta(meta);
  return (
    <main className="legal-page">
      <div className="legal-container">
        <h1>{title}</h1>
        {version && <p className="last-updated">Ultimo aggiornamento: {formatItalianLongDate(version)}</p>}
        {children}
      </div>
    </main>
  );
}

interface Titled {
  title: string;
  /** The anchor for links to this part. */
  id?: string;
  children: ReactNode;
}

/** Include the section's number in the title, because the documents and other pages refer to it. */
export const Section = ({ title, id, children }: Titled) => (
  <section id={id}>
    <h2>{title}</h2>
    {children}
  </section>
);

/** A list item that starts with a bold label. */
export const Item = ({ title, id, children }: Titled) => (
  <li id={id}>
    <strong>{title}</strong> {children}
  </li>
);

export const Bullets = ({ items }: { items: readonly string[] }) => (
  <ul>
    {items.map((item) => (
      <li key={item}>{item}</li>
    ))}
  </ul>
);

const mailAbout = (subject: string) => `${MAILTO_ASSISTENZA_URL}?subject=${encodeURIComponent(subject)}`;

export const MailLink = ({ subject, children }: { subject: string; children: ReactNode }) => (
  <a href={mailAbout(subject)}>{children}</a>
);

export const ContactButton = ({ subject }: { subject: string }) => (
  <p className="legal-contact-cta-wrap">
    <a
      className="button button--main legal-contact-cta"
      href={mailAbout(subject)}
      target="_blank"
      rel="noopener noreferrer"
    >
      Contattaci
    </a>
  </p>
);
