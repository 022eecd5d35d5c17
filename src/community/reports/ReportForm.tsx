/*
 * Collects a report on published content and sends it without needing an account. The fields live
 * in a named draft, each input changes one of them, and submitting passes the whole draft to
 * submitContentReport through useAction. The reference that comes back goes to the parent through
 * onSent, while errors appear above the button.
 */
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';
import { keepDraft } from '../../core/session/drafts';
import { Section } from '../../public-site/legal/LegalPage';
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useDraft } from '../../ui/forms/useDraft';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import {
  REPORT_CATEGORIES,
  REPORT_MESSAGE_MAX,
  submitContentReport,
  type ContentReportRequest,
} from './contentReports';

const DRAFT = 'content-report';
/**
 * Every field starts as an empty text, so the inputs are controlled from the first render. The
 * optional ones may stay empty: submitContentReport trims them and sends undefined for a blank
 * address, email or name.
 */
const EMPTY = { category: '', targetUrl: '', message: '', email: '', name: '' };

/**
 * The report's code is only in the answer, and without the code the report can't be found. So after a lost answer,
 * users decide themselves whether to send it again.
 */
const ANSWER_LOST =
  'La risposta con il codice non è arrivata: forse la segnalazione è già registrata, e in quel caso le diamo seguito. Se la invii di nuovo ricevi un codice, ma potremmo averla due volte.';

export function ReportForm({ onSent }: { onSent: (reference: string) => void }) {
  const [report, change] = useDraft(DRAFT, () => EMPTY);
  // Takes the field's name first and returns the handler for its input: set('email') yields a
  // function that changes only email. The keyof type rejects a name that EMPTY doesn't have.
  const set = (name: keyof typeof EMPTY) => (value: string) => change({ [name]: value });
  // The cast is needed because the draft's category is a plain text and starts as '', which
  // ContentReportRequest doesn't allow. The compiler therefore won't notice an unchosen category;
  // the dropdown's required mark, with '' as the value of "Scegli…", is what asks for one.
  const sending = useAction(() => submitContentReport(report as ContentReportRequest), {
    failed: 'Non siamo riusciti a registrare la segnalazione. Riprova.',
    ifUnconfirmed: ANSWER_LOST,
    inPlace: true,
    onDone(reference) {
      // Comes before onSent, which makes the page put the code in this form's place.
      keepDraft(DRAFT);
      onSent(reference);
    },
  });

  return (
    <Section title="Che cosa hai visto">
      <Form className="report-form" onSubmit={sending.run}>
        <DropdownField
          label="Di che cosa si tratta"
          required
          value={report.category}
          onChange={set('category')}
        >
          <option value="">Scegli…</option>
          <Options of={REPORT_CATEGORIES} />
        </DropdownField>
        <TextField
          label="Dove l'hai visto"
          hint="L'indirizzo della pagina, se ce l'hai. Aiuta a trovare la cosa giusta, ma non è obbligatorio."
          inputMode="url"
          placeholder={`${PLATFORM_BASE_URL}/…`}
          value={report.targetUrl}
          onChange={set('targetUrl')}
        />
        <TextAreaField
          label="Racconta che cosa succede"
          required
          rows={6}
          maxLength={REPORT_MESSAGE_MAX}
          value={report.message}
          onChange={set('message')}
        />
        <TextField
          label="La tua email (facoltativa)"
          type="email"
          autoComplete="email"
          value={report.email}
          onChange={set('email')}
        />
        <TextField
          label="Il tuo nome (facoltativo)"
          autoComplete="name"
          value={report.name}
          onChange={set('name')}
        />
        {sending.error && (
          <p className="notice notice--danger" role="alert">
            {sending.error}
          </p>
        )}
        <button type="submit" className="button button--main" disabled={sending.busy}>
          {sending.busy ? 'Invio…' : 'Invia la segnalazione'}
        </button>
      </Form>
    </Section>
  );
}
