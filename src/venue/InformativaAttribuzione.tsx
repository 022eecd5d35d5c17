/*
 * Shows a notice until the signed-in member of staff confirms it, and renders nothing while there
 * is no notice to show. On mount the notice is read from the server and reduced to the fields that
 * the screen needs. Confirming posts the version that was displayed. If the server answers with a
 * conflict, the notice is read again and shown with a remark that the text has changed, so that
 * nobody confirms words they haven't seen.
 */
import { useEffect, useState } from 'react';
import { apiClient, readAnswer } from '../core/http/apiClient';
import { errorStatus } from '../core/http/errors';
import { pluralize } from '../core/text/values';
import '../styles/ui/notices.css';

/** Tells staff that their actions are recorded under their name, until they confirm that they have read it. */

interface AttributionNotice {
  mesi: number;
  testoDelLocale: string;
  /**
   * Sent back on confirmation to say which text was read. Null if the server gave none.
   */
  versione: string | null;
  /** True if the text changed before it was confirmed. */
  changed: boolean;
}

const PATH = '/api/restaurant/rbac/me/attribution-notice';

/**
 * Returns undefined if there is nothing to show. An empty answer is treated as an object without
 * fields, so it gives undefined too.
 */
export function readAttributionNotice(answer: unknown): AttributionNotice | undefined {
  const { daMostrare, mesiDiAttribuzione, testoDelLocale, versione } = (answer ?? {}) as Record<
    string,
    unknown
  >;
  // Only a literal true shows the notice: a missing field or the string "true" doesn't.
  if (daMostrare !== true) return undefined;
  return {
    mesi: Number(mesiDiAttribuzione),
    testoDelLocale: typeof testoDelLocale === 'string' ? testoDelLocale.trim() : '',
    versione: typeof versione === 'string' ? versione : null,
    changed: false,
  };
}

const fetchNotice = async () => readAttributionNotice(await readAnswer(PATH));

export function InformativaAttribuzione() {
  const [notice, setNotice] = useState<AttributionNotice>();
  const [busy, setBusy] = useState(false);

  useEffect(() => {
    // Set on unmount, so that an answer that comes later is dropped. A failed read leaves the
    // notice hidden.
    let gone = false;
    fetchNotice()
      .then((read) => gone || setNotice(read))
      .catch(() => undefined);
    return () => {
      gone = true;
    };
  }, []);

  async function acknowledge(): Promise<void> {
    setBusy(true);
    try {
      await apiClient.post(`${PATH}/ack`, { versione: notice?.versione ?? null });
      setNotice(undefined);
    } catch (error) {
      // A 409 means that the displayed version can't be confirmed. After other errors the notice
      // stays as it is and the button works again.
      if (errorStatus(error) === 409) {
        // If this read fails, the old notice stays on the screen. If it succeeds but finds nothing
        // to show, `renewed` is undefined and the notice disappears.
        const renewed = await fetchNotice().catch(() => notice);
        setNotice(renewed && { ...renewed, changed: true });
      }
    } finally {
      setBusy(false);
    }
  }

  if (!notice) return null;
  return (
    <div className="notice notice--tall" role="note">
      <div className="notice__text">
        {notice.changed && (
          <p>
            <strong>Il testo è appena cambiato:</strong> rileggilo prima di confermare.
          </p>
        )}
        <AttributionNoticeText mesi={notice.mesi} testoDelLocale={notice.testoDelLocale} />
      </div>
      <button type="button" className="button button--line" disabled={busy} onClick={acknowledge}>
        {busy ? 'Un attimo…' : 'Ho letto'}
      </button>
    </div>
  );
}

/**
 * The wording alone, without the button or any request. The venue's own addition is left out if it
 * is missing or blank.
 */
export function AttributionNoticeText({
  mesi,
  testoDelLocale = '',
}: {
  mesi: number;
  testoDelLocale?: string;
}) {
  return (
    <>
      <p>
        <strong>Le azioni che fai qui portano il tuo nome.</strong> Quando prendi una comanda o cambi qualcosa
        nel pannello, il sistema registra che sei stato tu: serve al locale per ricostruire chi ha fatto cosa.
        Il collegamento fra quelle azioni e il tuo nome{' '}
        <strong>si cancella da solo dopo {pluralize(mesi, 'mese', 'mesi')}</strong> — resta il fatto, non chi
        l'ha fatto. Il tuo indirizzo email non compare in nessuna schermata di sala.
      </p>
      {testoDelLocale.trim() && (
        <div className="notice__quote">
          <strong>Aggiunto dal tuo locale</strong>
          <p>{testoDelLocale.trim()}</p>
        </div>
      )}
    </>
  );
}
