/*
 * Lets the owner set two records about who took an order: how many months the name is kept, and a
 * text added to the collaborators' notice. Each panel reads its record and mounts a form once
 * there is data. Both forms share one hook, which holds the typed text, sends a save or a reset,
 * and puts the answer into the query cache. Everything that reads the same query then sees the new
 * value, such as the notice preview, which uses the retention period.
 */
import { useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useState, type FormEvent } from 'react';
import { counted } from '../../core/text/values';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useAction } from '../../ui/useAction';
import { AttributionNoticeText } from '../InformativaAttribuzione';
import { OutcomeBanner, useBanner } from './banners';
import {
  addendumQuery,
  removeAddendum,
  resetRetention,
  retentionQuery,
  saveAddendum,
  saveRetention,
} from './teamApi';
import type { AttributionNoticeAddendum, AttributionRetention } from './teamModel';

/** The owner's say on the notice for collaborators. A panel whose record can't be read stays hidden. */

const inMonths = (months: number) => counted(months, 'mese', 'mesi');

/**
 * One request together with its success message. The message is built from the record that the
 * request returns, not from what was typed.
 */
interface Write<Stored> {
  call: () => Promise<Stored>;
  done: (stored: Stored) => string;
}

/** One field over a record that is saved, or taken back to how it began. */
function useSetting<Stored>(
  queryKey: QueryKey,
  save: (typed: string) => Write<Stored>,
  clear: Write<Stored>,
  stored: string,
) {
  const client = useQueryClient();
  const banner = useBanner();
  // Undefined means that the field hasn't been edited and follows the stored value. A field
  // emptied by hand is different: its text is kept, because ?? falls back only on null or
  // undefined.
  const [typed, setTyped] = useState<string>();
  const text = typed ?? stored;

  // The order matters: nothing after the call runs if it fails, so the typed text stays for
  // another try and the cache keeps the old record.
  async function write({ call, done }: Write<Stored>): Promise<void> {
    const answer = await call();
    // Replaces the cached record with the answer, so the form's stored value is up to date without
    // another read.
    client.setQueryData(queryKey, answer);
    // Back to following the stored value. Otherwise, after a reset from 24 months to a default of
    // 12, the field would go on showing the typed 24.
    setTyped(undefined);
    banner.succeed(done(answer));
  }
  // Saving and clearing share write but have their own failure messages. The busy flag returned
  // below joins them, so the forms can block both buttons while either is running.
  const saving = useAction(write, { failed: 'Salvataggio non riuscito. Riprova.', onFailed: banner.fail });
  const clearing = useAction(write, { failed: 'Operazione non riuscita. Riprova.', onFailed: banner.fail });

  return {
    text,
    setTyped,
    banner,
    busy: saving.busy || clearing.busy,
    clear: () => banner.track(() => clearing.run(clear)),
    // Takes the check late because the form builds it from this hook's text, after the hook has
    // returned. The browser's own submit is stopped first, so a refused form doesn't reload the
    // page.
    submitIf: (check: () => boolean) => (event: FormEvent) => {
      event.preventDefault();
      // Sends the text on display, so a form submitted without edits sends the stored value again.
      if (check()) void banner.track(() => saving.run(save(text)));
    },
  };
}

export function AttributionRetentionPanel() {
  const { data } = useQuery(retentionQuery);
  // Renders nothing until there is data, so the form below can rely on a complete record from its
  // first render.
  return data && <RetentionForm retention={data} />;
}

function RetentionForm({ retention }: { retention: AttributionRetention }) {
  const { effectiveMonths, defaultMonths, minMonths, maxMonths } = retention;
  // Tells a period picked by the owner from the default. It chooses the wording of the subtitle
  // and shows the button for going back, which would have nothing to undo otherwise.
  const isChosen = typeof retention.months === 'number';
  const setting = useSetting<AttributionRetention>(
    retentionQuery.queryKey,
    (typed) => ({
      // The same conversion as in the check below, so the number sent is the one that was checked.
      call: () => saveRetention(Number(typed)),
      done: (saved) =>
        `Salvato: da stanotte resta scritto per ${inMonths(saved.effectiveMonths)} chi ha preso una comanda.`,
    }),
    {
      call: resetRetention,
      done: (saved) => `Tornato al valore di serie: ${inMonths(saved.effectiveMonths)}.`,
    },
    String(effectiveMonths),
  );
  // Converted from text on every render. "1,2" becomes NaN and fails the integer test, "1.5" fails
  // it too, and " 12 " becomes 12.
  const months = Number(setting.text);
  // Both limits are included: with a range from 1 to 24, the numbers 1 and 24 pass and 25 doesn't.
  // The limits come from the record, as do those in the hint.
  const isAllowed = Number.isInteger(months) && months >= minMonths && months <= maxMonths;
  const { errors, check } = useFieldErrors({
    months: !isAllowed && `Scegli un numero intero da ${minMonths} a ${maxMonths}.`,
  });

  return (
    <AdminCollapsiblePanel
      title="Chi ha preso le comande"
      subtitle={`Resta scritto per ${inMonths(effectiveMonths)} (${isChosen ? 'scelti da te' : 'valore di serie'}), poi la comanda non dice più chi l'ha presa.`}
      count={effectiveMonths}
      countAriaLabel={inMonths(effectiveMonths)}
    >
      <form className="stack team-setting" noValidate onSubmit={setting.submitIf(check)}>
        <p>
          Ogni comanda ricorda chi l’ha presa. Passato questo periodo non lo dice più: resta l’ordine intero,
          con righe, totale e orari, e al posto del nome resta solo il tipo di autore. Più a lungo lo tieni,
          più a lungo puoi ricostruire chi ha servito un tavolo — e più a lungo il gestionale tiene un dato
          sul tuo personale.
        </p>
        <p className="help">
          Se cambi la durata, al prossimo accesso ogni collaboratore rivede l’informativa con il numero nuovo.
        </p>
        <OutcomeBanner banner={setting.banner} />
        {/* A number input would drop the comma, and save "1,2" as 12. */}
        <TextField
          label="Mesi"
          inputMode="numeric"
          autoComplete="off"
          hint={`Da ${minMonths} a ${maxMonths} mesi. Il valore di serie è ${defaultMonths}.`}
          error={errors.months}
          value={setting.text}
          onChange={setting.setTyped}
        />
        <div className="cluster">
          <button type="submit" className="button button--main" disabled={setting.busy}>
            Salva
          </button>
          {isChosen && (
            <button
              type="button"
              className="button button--line"
              disabled={setting.busy}
              onClick={setting.clear}
            >
              Torna al valore di serie ({defaultMonths} mesi)
            </button>
          )}
        </div>
      </form>
    </AdminCollapsiblePanel>
  );
}

export function CollaboratorNoticePanel() {
  const { data } = useQuery(addendumQuery);
  return data && <AddendumForm addendum={data} />;
}

/**
 * Edits the venue's own part of the notice and previews the whole. The preview gets the text from
 * the field, so it follows the typing before anything is saved.
 */
function AddendumForm({ addendum }: { addendum: AttributionNoticeAddendum }) {
  const { maxCaratteri } = addendum;
  // A missing testo still gives a string, so it can be trimmed and compared below.
  const stored = addendum.testo ?? '';
  // The period may just have been changed in the panel above.
  const months = useQuery(retentionQuery).data?.effectiveMonths ?? addendum.mesiDiAttribuzione;
  const setting = useSetting<AttributionNoticeAddendum>(
    addendumQuery.queryKey,
    (typed) => ({
      // Sent as typed, without trimming. Spaces at the ends don't count as a change, though: with
      // "Ciao" stored, "Ciao " leaves the save button disabled.
      call: () => saveAddendum(typed),
      done: () => 'Salvato: al prossimo accesso ogni collaboratore rilegge l’informativa con il tuo testo.',
    }),
    {
      call: removeAddendum,
      done: () => 'Tolto: al prossimo accesso ogni collaboratore rilegge l’informativa senza il tuo testo.',
    },
    stored,
  );
  const { text } = setting;
  // Blank text is refused when a text is stored, so that emptying the field and saving can't stand
  // in for a removal. With "Ciao" stored and only spaces typed, the save button works but the
  // check stops the request and points to the button for removing.
  const { errors, check } = useFieldErrors({
    text: !text.trim() && stored && 'Scrivi il testo da aggiungere; per toglierlo usa «Togli il tuo testo».',
  });

  return (
    <AdminCollapsiblePanel
      title="Informativa ai collaboratori"
      subtitle={
        stored
          ? 'Il testo generato, più quello che hai aggiunto tu.'
          : 'Il testo generato: puoi aggiungere quello che sai solo tu.'
      }
      count={stored ? 1 : 0}
      countAriaLabel={stored ? 'Integrata dal locale' : 'Nessuna integrazione'}
    >
      <form className="stack team-setting" onSubmit={setting.submitIf(check)}>
        <p>
          Ogni collaboratore, al primo accesso, legge questa informativa e conferma di averla letta. La prima
          parte la scriviamo noi e dice quello che il gestionale fa davvero: non si cambia. Qui sotto puoi
          aggiungere quello che sai solo tu — a chi rivolgersi per un dubbio, per cosa usi questi dati, le
          regole del locale.
        </p>
        <p className="help">
          Se aggiungi, cambi o togli il testo, al prossimo accesso ogni collaboratore rivede l’informativa.
          Solo testo: niente formattazione né collegamenti.
        </p>
        <OutcomeBanner banner={setting.banner} />
        <TextAreaField
          label="Il tuo testo"
          rows={4}
          maxLength={maxCaratteri}
          hint={`${text.length} di ${maxCaratteri} caratteri`}
          error={errors.text}
          value={text}
          onChange={setting.setTyped}
        />
        <div className="cluster">
          <button
            type="submit"
            className="button button--main"
            disabled={setting.busy || text.trim() === stored.trim()}
          >
            Salva
          </button>
          {stored && (
            <button
              type="button"
              className="button button--danger"
              disabled={setting.busy}
              onClick={setting.clear}
            >
              Togli il tuo testo
            </button>
          )}
        </div>
        <p className="help">Come la leggerà un collaboratore:</p>
        <div className="notice" role="group" aria-label="Anteprima dell’informativa">
          <AttributionNoticeText mesi={months} testoDelLocale={text} />
        </div>
      </form>
    </AdminCollapsiblePanel>
  );
}
