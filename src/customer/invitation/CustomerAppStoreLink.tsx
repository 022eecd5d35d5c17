/*
 * Shows a short text and one button that leads to the customers' phone app. The invitation comes
 * from a hook, and its channel decides the button: a link to the Play listing, or a direct
 * download with a note about the permission that the phone will ask for.
 */
import { getApiBaseUrl } from '../../core/http/apiClient';
import { ExternalLink } from '../../ui/ExternalLink';
import { indirizzoInvito, isInvitoPlay, useInvitoAppCliente } from './invitoApp';
import '../../styles/customer/invitation.css';

const TEXTS = {
  landing: {
    title: "C'è anche l'app per chi prenota",
    body: "Per ordinare al tavolo il cliente non installa nulla, e non cambierà: inquadra il QR e ordina dal browser. L'app serve a un'altra cosa — cercare un locale e prenotare tavolo, ombrellone o camera, con le proprie prenotazioni tutte in un posto.",
  },
  congedo: {
    title: "C'è anche l'app, per la prossima volta",
    body: 'Da lì cerchi un locale e prenoti tavolo, ombrellone o camera. Per ordinare non serve: si fa dal QR, come hai fatto adesso.',
  },
};

interface CustomerAppStoreLinkProps {
  /**
   * Besides the texts, the variant sets the CSS class and the heading's id, so the same variant
   * should appear only once on a page.
   */
  variant?: keyof typeof TEXTS;
  /** Title and text replace those of the variant. */
  title?: string;
  /**
   * Only an undefined value falls back to the variant's text. An empty string replaces it.
   */
  body?: string;
}

/** Leads to the phone app for customers, if the platform offers one. */
export function CustomerAppStoreLink({
  variant = 'landing',
  title = TEXTS[variant].title,
  body = TEXTS[variant].body,
}: CustomerAppStoreLinkProps) {
  const invito = useInvitoAppCliente();
  // The invitation is null while it loads, after a failure and when the answer was rejected, so
  // nothing is reserved on the page.
  if (!invito) return null;
  const titleId = `app-cliente-store-${variant}`;
  // A path such as "/downloads/app.apk" would otherwise be resolved against the page's own origin
  // instead of the API's.
  const href = indirizzoInvito(invito, getApiBaseUrl());
  return (
    <section className={`app-invitation app-invitation--${variant}`} aria-labelledby={titleId}>
      <h2 id={titleId}>{title}</h2>
      <p>{body}</p>
      {isInvitoPlay(invito) ? (
        <ExternalLink className="button button--line" href={href}>
          Scarica Orvetta su Google Play <span aria-hidden="true">↗</span>
        </ExternalLink>
      ) : (
        <>
          <a className="button button--line" href={href} download>
            Scarica l'app
          </a>
          <p className="xs soft">Il telefono chiederà di consentire l'installazione da questo sito.</p>
        </>
      )}
    </section>
  );
}
