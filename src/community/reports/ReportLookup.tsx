/*
 * Looks up a report by its code and shows how far it has got. Submitting clears the earlier
 * result, then runs the lookup through useAction, which stores the answer in state or leaves an
 * error to show. The State component below turns that answer into text.
 */
import { useState } from 'react';
import { errorStatus, serverMessage } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';
import { Section } from '../../public-site/legal/LegalPage';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useAction } from '../../ui/writing/useAction';
import {
  fetchContentReport,
  reportFollowUpDate,
  reportStatusLabel,
  type ContentReportState,
} from './contentReports';

/** Only says that the report doesn't exist if the server has answered so. */
const describeFailure = (error: unknown, unknownCode: string) =>
  serverMessage(error, errorStatus(error) === 404 ? unknownCode : erroreDiRete(error, 'la segnalazione'));

export function ReportLookup() {
  // Holds the code as typed. fetchContentReport trims and encodes it, so " SG-12 " is looked up as
  // "SG-12".
  const [code, setCode] = useState('');
  const [state, setState] = useState<ContentReportState>();
  const lookup = useAction(() => fetchContentReport(code), {
    failed: 'Nessuna segnalazione con questo codice.',
    ifUnconfirmed: false,
    describe: describeFailure,
    inPlace: true,
    onDone: setState,
  });
  const look = () => {
    // Without this, a failed second lookup would show its error above the first report's status,
    // as if both belonged to the same code.
    setState(undefined);
    return lookup.run();
  };
  return (
    <Section title="Hai già un codice?">
      <Form className="report-lookup" onSubmit={look}>
        <TextField
          label="Codice della segnalazione"
          required
          placeholder="SG-…"
          autoComplete="off"
          value={code}
          onChange={setCode}
        />
        <button type="submit" className="button button--line" disabled={lookup.busy}>
          Vedi a che punto è
        </button>
      </Form>
      {lookup.error && (
        <p className="notice notice--danger" role="alert">
          {lookup.error}
        </p>
      )}
      {state && <State state={state} />}
    </Section>
  );
}

function State({ state }: { state: ContentReportState }) {
  const { status, createdAt, chiusaIl, motivazione, baseDellaDecisione, haDeciso } = state;
  // A closed report gets no deadline. For an open one the date is seven days after createdAt, so
  // 19 September gives "26 settembre". A missing or invalid createdAt gives an empty text, which
  // is falsy, so the sentence is left out.
  const followUp = !chiusaIl && reportFollowUpDate(createdAt);
  // The basis, who decided and the invitation to write back all depend on motivazione: without it,
  // none of them is shown, even if the answer holds a basis.
  return (
    <div className="report-state" role="status">
      <p>
        <strong>{reportStatusLabel(status)}</strong>
      </p>
      {followUp && <p>Le diamo seguito entro il {followUp}.</p>}
      {motivazione && (
        <>
          <p>
            <strong>Perché:</strong> {motivazione}
          </p>
          {baseDellaDecisione && (
            <p>
              <strong>Base della decisione:</strong> {baseDellaDecisione}
            </p>
          )}
          <p>
            <strong>Ha deciso:</strong> {haDeciso === 'AUTOMATICA' ? 'una regola automatica' : 'una persona'}
          </p>
          <p>Se non sei d'accordo puoi riscriverci da questa pagina citando il codice.</p>
        </>
      )}
    </div>
  );
}
