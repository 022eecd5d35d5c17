/*
 * Edits the site's booking button: its text, where it leads and whether the footer shows it. The
 * useSiteRecord hook loads the record, holds the edits and saves them, while the fields here only
 * report partial changes to it. The destination is kept twice, as a mode and as an address. The
 * mode decides which control appears, a list of pages, a free address or neither, and both
 * controls write the same href.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { Options } from '../../ui/fields/Options';
import { SITE_CTA_HREF_MAX_LENGTH } from '../siteLinks';
import { useSiteRecord } from '../useSiteRecord';
import {
  BOOKING_CTA_MODES,
  bookingCtaMode,
  hrefForMode,
  pageSlugIn,
  type SiteBookingCta,
} from './bookingCta';
import { bookingCtaQuery, saveBookingCta } from './themeApi';

/** The form stores the chosen mode, because a half-typed address doesn't tell it. */
const toForm = (cta: SiteBookingCta) => ({ ...cta, mode: bookingCtaMode(cta.href) });

/**
 * The caller's disabled flag and the record's own busy state lock the same fieldset. Its disabled
 * attribute reaches every native control inside, the submit button included, so nothing can be
 * edited or sent again during a save.
 */
export function SiteBookingCtaEditor({ disabled }: { disabled: boolean }) {
  const button = useSiteRecord({ query: bookingCtaQuery, toForm, save: saveBookingCta, inPlace: true });
  // Changes the address alone and leaves the mode as chosen. The address field therefore stays in
  // place while its text is incomplete or empty.
  const setHref = (href: string) => button.change({ href });

  // Choosing a mode sets mode and href in a single change, so the address doesn't linger from the
  // previous mode. hrefForMode gets the record as it was before the change. An empty label is kept
  // as an empty string; labelAutomatica appears only as the placeholder and in the hint. The
  // warning needs both the external mode and a reservationsPageSlug, since without such a page
  // there is nothing to lose.
  return (
    <AsyncView
      query={button.view}
      loading="Caricamento del pulsante…"
      failed="Non è stato possibile leggere il pulsante Prenota."
    >
      {(cta) => (
        <Form onSubmit={button.save}>
          <fieldset className="stack site-theme__fields" disabled={disabled || button.busy}>
            <p className="help">
              È il pulsante «Prenota» che compare nel piede del sito, negli hero delle pagine e nella home.
              Lasciando tutto com'è, resta com'è adesso.
            </p>
            <div className="stack">
              <TextField
                label="Testo del pulsante"
                hint={`Vuoto = «${cta.labelAutomatica}», scelto in base al tipo di attività che hai dichiarato.`}
                maxLength={60}
                placeholder={cta.labelAutomatica}
                value={cta.label}
                onChange={(label) => button.change({ label })}
              />
              <DropdownField
                label="Dove porta"
                value={cta.mode}
                onChange={(mode) =>
                  button.change({
                    mode,
                    href: hrefForMode(cta, mode),
                  })
                }
              >
                <Options of={BOOKING_CTA_MODES} />
              </DropdownField>
              {cta.mode === 'PAGINA' && <PageChoice {...cta} onChange={setHref} />}
              {cta.mode === 'ESTERNO' && (
                <TextField
                  label="Indirizzo"
                  hint="Deve iniziare con «https://», «tel:» o «mailto:»."
                  maxLength={SITE_CTA_HREF_MAX_LENGTH}
                  placeholder="https://… oppure tel:+390000000000"
                  value={cta.href}
                  onChange={setHref}
                />
              )}
            </div>
            {cta.mode === 'ESTERNO' && cta.reservationsPageSlug && (
              <p className="notice notice--warning">
                ⚠️ Con un indirizzo esterno la tua pagina di prenotazione sparisce dal sito e smette di
                raccogliere prenotazioni: le riceverai solo dove porta questo pulsante. Torna a «Come adesso»
                per rimetterla online.
              </p>
            )}
            <CheckField
              label="Mostra il pulsante nel piede del sito"
              hint={
                <>
                  Il piede è in fondo a <strong>ogni</strong> pagina: se raccogli le prenotazioni al telefono
                  o su un altro sito, qui il pulsante si ripete ovunque. Togliendolo resta comunque nella
                  barra e nelle pagine che lo prevedono.
                </>
              }
              checked={cta.footerEnabled}
              onChange={(footerEnabled) => button.change({ footerEnabled })}
            />
            <FailureLine>{button.error}</FailureLine>
            <div className="save-bar">
              <button type="submit" className="button button--main">
                {button.saveLabel('Salva pulsante')}
              </button>
            </div>
          </fieldset>
        </Form>
      )}
    </AsyncView>
  );
}

/**
 * Offers the published pages and copes with an address whose page is no longer among them.
 */
function PageChoice({ href, pages, onChange }: SiteBookingCta & { onChange: (slug: string) => void }) {
  const chosen = pageSlugIn(href);
  // Also true when there are no pages at all. With "eventi" chosen and only "menu" and "contatti"
  // published, the field shows the error and gains an extra option "eventi". Without that option
  // the value would match no entry, and the list could seem to have another page selected.
  const isGone = !pages.some(({ slug }) => slug === chosen);
  return (
    <DropdownField
      label="Pagina"
      error={
        isGone &&
        "La pagina scelta non è più pubblicata: il pulsante porterebbe a un indirizzo che non esiste. Scegline un'altra."
      }
      value={chosen}
      onChange={onChange}
    >
      {isGone && <option value={chosen}>{chosen}</option>}
      {pages.map(({ slug, title }) => (
        <option key={slug} value={slug}>
          Pagina «{title}»
        </option>
      ))}
    </DropdownField>
  );
}
