/*
 * Shows how many guests were declared exempt from the tourist tax, with an editor that has one
 * number field for each exemption. Only the fields that staff touched are kept in local state; the
 * others follow the stay's current declaration. On saving, both are merged by `declare`, which the
 * write applies to a freshly read declaration.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { useAction } from '../../ui/writing/useAction';
import { chargesQuery } from '../charges/chargesApi';
import { touristTaxQuery } from '../taxes/taxApi';
import { boardKeys } from './staysApi';
import { areExemptionsDeclared, declareExemptions } from './stayWrites';
import { exemptCount, type HotelStay } from './staysModel';

/** Lets the reception declare how many guests are exempt from the tourist tax. Nothing is inferred. */
export function StayExemptions({ stay }: { stay: HotelStay }) {
  // Falls back to an empty list while loading or after a failed read, in which case the component
  // renders nothing.
  const exemptions = useQuery({ ...touristTaxQuery, staleTime: 300_000 }).data?.esenzioni ?? [];
  /** Undefined while the editor is closed. */
  const [typed, setTyped] = useState<Record<number, number | undefined>>();
  const declared = stay.tassaSoggiornoEsenti;
  const { run, busy } = useAction(declareExemptions, {
    isDone: areExemptionsDeclared,
    refresh: [...boardKeys, chargesQuery(stay.id).queryKey],
    done: 'Esenzioni registrate: la tassa dovuta è stata ricalcolata.',
    failed: 'Errore nel salvataggio delle esenzioni.',
    // Runs on success, so a failed save leaves the editor open with what was typed.
    onDone: () => setTyped(undefined),
  });
  // Must stay below the hooks, which React needs to be called in the same order on each render.
  if (exemptions.length === 0) return null;

  // Uses `in` because a cleared field is stored as undefined and must stay empty. With 2 declared,
  // an untouched field shows 2, but a cleared one doesn't jump back to 2.
  const countOf = (id: number, now: typeof declared) =>
    typed && id in typed ? typed[id] : (now?.find(({ esenzioneId }) => esenzioneId === id)?.persone ?? 0);
  // Takes the declaration as an argument so that a colleague's change to an untouched field
  // survives. Cleared and negative counts become 0, and zeros are dropped. If nothing remains, the
  // empty list still counts as a declaration that nobody is exempt.
  const declare = (now: typeof declared) =>
    exemptions
      .map(({ id = 0 }) => ({ esenzioneId: id, persone: Math.max(0, countOf(id, now) ?? 0) }))
      .filter(({ persone }) => persone > 0);
  return (
    <>
      <p className="cluster">
        <span>
          Esenti: <strong>{declared ? `${exemptCount(declared)} su ${stay.adults}` : 'non rilevati'}</strong>
        </span>
        <button
          type="button"
          className="button button--quiet button--small"
          aria-expanded={Boolean(typed)}
          onClick={() => setTyped(typed ? undefined : {})}
        >
          {typed ? 'Chiudi' : 'Dichiara'}
        </button>
      </p>
      {typed && (
        <Form className="stack" onSubmit={() => run(stay, declare)}>
          <p className="soft">Su {pluralize(stay.adults, 'adulto', 'adulti')}:</p>
          {exemptions.map(({ id = 0, etichetta }) => (
            <NumberField
              key={id}
              label={etichetta}
              value={countOf(id, declared)}
              onChange={(count) => setTyped({ ...typed, [id]: count })}
            />
          ))}
          <button type="submit" className="button button--line" disabled={busy}>
            {busy ? 'Salvataggio…' : 'Salva esenzioni'}
          </button>
        </Form>
      )}
    </>
  );
}
