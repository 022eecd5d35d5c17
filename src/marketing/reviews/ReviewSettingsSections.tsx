/*
 * Edits the venue's review settings in two cards, one for reviews in the menu and one for the
 * Google link with its printable QR code. Both cards change the same form, so either button saves
 * everything. A save goes through `saveLink`, which places a refusal next to the link field and
 * passes the failure on to the form. A successful save also gives the QR part a new key, which
 * discards the picture drawn for the earlier link. The QR code is fetched from the server and
 * needs a link that was saved first.
 */
import { useState } from 'react';
import { errorStatus, serverMessage } from '../../core/http/errors';
import { HTTP_URL_PATTERN } from '../../core/text/webAddress';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { CheckField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useObjectUrl } from '../../ui/images/useObjectUrl';
import { useAction } from '../../ui/writing/useAction';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import {
  fetchGoogleReviewQr,
  reviewSettingsQuery,
  saveReviewSettings,
  type ReviewSettings,
} from './reviewsApi';

/**
 * The answers that are shown next to the link field. With any other status, such as 500, the field
 * stays without an error and only the general message of the form applies.
 */
const ABOUT_THE_LINK = [400, 409, 422];

/** Two sections of one record. The save button of each one saves both. */
export function ReviewSettingsSections() {
  // The link is the only field that can show an error here.
  const { errors, refuse, reset } = useFieldErrors({ link: false });
  /** Increases with each save, to remove the QR code, which may contain the previous link. */
  const [saves, setSaves] = useState(0);
  /** Shows errors next to the link, because the server can't refuse anything else here. */
  async function saveLink(settings: ReviewSettings): Promise<ReviewSettings> {
    // Removes the refusal of the previous attempt, which would otherwise stay visible while the
    // new one runs.
    reset();
    try {
      const saved = await saveReviewSettings(settings);
      // Counted only after the server has accepted the settings, so a failed save leaves a QR code
      // that was already drawn.
      setSaves(saves + 1);
      return saved;
    } catch (failure) {
      // A failure without a status, such as a lost connection, counts as 0 and is never blamed on
      // the link.
      if (ABOUT_THE_LINK.includes(errorStatus(failure) ?? 0))
        refuse({ link: serverMessage(failure, "Questo link non va bene: copialo da Google così com'è.") });
      // Thrown again so that the form treats the save as failed. If it were swallowed, `saveLink`
      // would return undefined as if that were the saved record.
      throw failure;
    }
  }
  const { read, form, change, save, busy } = useRecordForm({
    query: reviewSettingsQuery,
    // The form edits the record in its stored shape, so `saveLink` can send it without converting
    // it back.
    toForm: (settings) => settings,
    save: saveLink,
    failed: 'Impossibile salvare le impostazioni. Riprova.',
    done: 'Impostazioni salvate.',
  });
  // Both buttons share `busy`, so while one save runs neither can start another.
  const saveButton = (label: string) => (
    <div className="cluster">
      <button type="button" className="button button--line" disabled={busy} onClick={() => void save()}>
        {busy ? 'Salvataggio…' : label}
      </button>
    </div>
  );

  // The view gets the form in place of the read data, so the fields show what the user has edited.
  // Turning reviews off turns their texts off too: `false && true` is stored as false. Turning
  // reviews on again gives `true && false`, so texts stay off until they are ticked again.
  return (
    <AsyncView query={{ ...read, data: form }} what="le impostazioni">
      {(settings) => (
        <>
          <section className="card form-section">
            <h2>Impostazioni recensioni</h2>
            <CheckField
              label={
                <>
                  <strong>Abilita recensioni</strong> dal menu con QR tavolo (stelle e, se attivo, testo)
                </>
              }
              checked={settings.reviewsEnabled}
              onChange={(reviewsEnabled) =>
                change({ reviewsEnabled, reviewsTextEnabled: reviewsEnabled && settings.reviewsTextEnabled })
              }
            />
            <CheckField
              label={
                <>
                  <strong>Consenti testo</strong> oltre al voto a stelle.
                </>
              }
              disabled={!settings.reviewsEnabled}
              checked={settings.reviewsTextEnabled}
              onChange={(reviewsTextEnabled) => change({ reviewsTextEnabled })}
            />
            {saveButton('Salva impostazioni')}
          </section>
          <section className="card form-section">
            <h2>Recensioni Google</h2>
            <GoogleLink
              settings={settings}
              error={errors.link}
              onChange={(fields) => {
                // The error was about the previous values, so any change in this part removes it.
                // The QR code stays while the user types, because its key uses the stored link and
                // not the edited one.
                reset();
                change(fields);
              }}
            />
            {saveButton('Salva impostazioni Google')}
            <GoogleQr
              key={`${saves} ${read.data?.googleReviewUrl}`}
              hasLink={settings.googleReviewUrl.trim() !== ''}
            />
          </section>
        </>
      )}
    </AsyncView>
  );
}

/**
 * The fields for the Google link and for the button that guests see. It holds no state: each
 * change goes up as the changed fields only, and the caller merges them into the form.
 */
function GoogleLink({
  settings,
  error,
  onChange,
}: {
  settings: ReviewSettings;
  error: string | undefined;
  onChange: (fields: Partial<ReviewSettings>) => void;
}) {
  // Trimmed for the checks and the link to try out, while the field keeps exactly what was typed.
  // A link of only spaces counts as missing and disables the checkbox. The link to try appears
  // only once the text matches the pattern for web addresses, not while it is half typed.
  const link = settings.googleReviewUrl.trim();
  return (
    <>
      <p className="help">
        Mostra ai clienti, appena finiscono di ordinare o pagare dal tavolo, un bottone{' '}
        <strong>«Lascia una recensione su Google»</strong>. Toccandolo dal telefono si apre direttamente la
        finestra recensione di Google Maps — niente email, sul posto.
      </p>
      <TextField
        type="url"
        label="Link recensioni Google del tuo locale"
        placeholder="https://g.page/r/…/review"
        error={error}
        value={settings.googleReviewUrl}
        onChange={(googleReviewUrl) => onChange({ googleReviewUrl })}
      />
      <p className="help">
        Lo trovi nella tua scheda Google Business → <strong>«Ottieni più recensioni»</strong>: copia il link
        che ti dà Google (formato <code>https://g.page/r/…/review</code> oppure{' '}
        <code>https://search.google.com/local/writereview?placeid=…</code>).{' '}
        <ExternalLink href="https://business.google.com">Apri Google Business →</ExternalLink>
      </p>
      {HTTP_URL_PATTERN.test(link) && (
        <p className="small">
          <ExternalLink href={link}>↗ Prova il link</ExternalLink>
        </p>
      )}
      <CheckField
        label={
          <>
            <strong>Mostra il bottone</strong> «Lascia una recensione su Google» ai clienti a fine ordine /
            pagamento.
          </>
        }
        disabled={!link}
        checked={settings.googleReviewPromptEnabled}
        onChange={(googleReviewPromptEnabled) => onChange({ googleReviewPromptEnabled })}
      />
    </>
  );
}

const NO_QR = 'Salva prima un link recensioni Google valido, poi genera il QR.';

/**
 * Fetches the QR code on request and shows it with a download link. The picture lives in this
 * component's state, so the caller can discard it by changing the `key`. `hasLink` only says that
 * the field isn't blank: the link may still be unsaved, which is why the failure message asks to
 * save first.
 */
function GoogleQr({ hasLink }: { hasLink: boolean }) {
  const [picture, setPicture] = useState<Blob>();
  // One address serves both the image and the download, so the saved file is the picture on
  // screen.
  const url = useObjectUrl(picture);
  const drawing = useAction(fetchGoogleReviewQr, {
    failed: NO_QR,
    // Ignores the failure it describes, so the user reads the advice about the link whatever went
    // wrong.
    describe: () => NO_QR,
    onDone: setPicture,
  });
  // A picture that is already shown stays until a new one arrives, so the button then offers to
  // draw it again.
  const label = url ? 'Rigenera QR' : 'Genera QR';
  return (
    <>
      <h3>QR / cartello da stampare</h3>
      <p className="help">
        Stampa questo QR e mettilo sul tavolo o alla cassa: chi lo inquadra apre la pagina recensione di
        Google. Salva prima il link qui sopra.
      </p>
      <div className="cluster">
        <button
          type="button"
          className="button button--line"
          disabled={!hasLink || drawing.busy}
          onClick={() => void drawing.run()}
        >
          {drawing.busy ? 'Generazione…' : label}
        </button>
        {url && (
          <>
            <img src={url} width={180} height={180} alt="QR recensioni Google" />
            <a className="button button--quiet" href={url} download="qr-recensioni-google.png">
              ⬇ Scarica QR
            </a>
          </>
        )}
      </div>
    </>
  );
}
