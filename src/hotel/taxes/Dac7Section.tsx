/*
 * Shows a hotel what is held for the yearly DAC7 report and lets a business save its registration
 * number. Two hooks use the same dac7Query: useRecordForm supplies the record and the editable
 * number, useTodayQuery the figures of the year. Submitting sends the number through
 * saveRegistrationNumber, with markSaved as the callback behind the success message. YearSummary
 * words the figures and leaves out those that are missing.
 */
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { SaveRow } from '../../venue/VenueForm';
import { FieldGroup } from '../FieldGroup';
import { dac7Query, saveRegistrationNumber } from './taxApi';
import { formatTaxAmount, MAX_REGISTRATION_NUMBER_LENGTH, type HotelDac7Data } from './taxModel';

export function Dac7Section() {
  const [isSaved, markSaved] = useTimedFlag(3_000);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: dac7Query,
    // A missing number becomes an empty string for the text field. saveRegistrationNumber reverses
    // this: it trims the text and sends null if nothing is left, so null survives an untouched
    // form.
    toForm: ({ businessRegistrationNumber }) => ({ number: businessRegistrationNumber ?? '' }),
    save: ({ number }) => saveRegistrationNumber(number),
    failed: 'Errore salvataggio',
    inPlace: true,
  });
  // After midnight, more stays may have missed their check-out.
  const figures = useTodayQuery(dac7Query).data;
  // The identity data comes from `read`, the summary from `figures`, so the summary is simply
  // absent while there are no figures. If both numbers exist, only the VAT number is shown, and an
  // empty string counts as missing, just like null. The field and its save button appear only for
  // the subject type IMPRESA; for others the section is read-only.
  return (
    <Form className="card form-section" onSubmit={() => save(markSaved)}>
      <h2>Dati per la comunicazione annuale da piattaforma (DAC7)</h2>
      <p className="notice notice--muted">
        Chi gestisce una piattaforma di prenotazione come la nostra comunica ogni anno alcuni dati sulle
        strutture ricettive prenotate tramite la piattaforma — anagrafica, partita IVA o codice fiscale,
        indirizzo, soggiorni, notti locate e corrispettivo. Qui vedi cosa abbiamo già di te e completi quello
        che manca.
      </p>
      <AsyncView query={read} what="i dati DAC7" failed="Errore caricamento dati DAC7">
        {(data) => (
          <>
            <FieldGroup label="Partita IVA / codice fiscale">
              <p>
                {(data.vatNumber && `P.IVA ${data.vatNumber}`) || (data.taxCode && `CF ${data.taxCode}`) || (
                  <>
                    Non ancora compilati. Si inseriscono nella <Link to="/admin/profile">pagina Profilo</Link>
                    , non qui: sono dati del locale, non del solo modulo hotel.
                  </>
                )}
              </p>
            </FieldGroup>
            <FieldGroup label="Indirizzo">
              <p>
                {data.address || (
                  <>
                    Non ancora compilato. Si inserisce nella <Link to="/admin/profile">pagina Profilo</Link>.
                  </>
                )}
              </p>
            </FieldGroup>
            {data.taxSubjectType === 'IMPRESA' && (
              <>
                <TextField
                  label="Numero di registrazione impresa"
                  placeholder="Es. numero REA"
                  hint="Il numero con cui la tua impresa è iscritta al registro delle imprese."
                  maxLength={MAX_REGISTRATION_NUMBER_LENGTH}
                  disabled={busy}
                  value={form?.number ?? ''}
                  onChange={(number) => change({ number })}
                />
                <SaveRow
                  label={busy ? 'Salvataggio…' : 'Salva'}
                  disabled={busy}
                  error={error}
                  saved={isSaved && !error && 'Dati salvati.'}
                />
              </>
            )}
            {figures && <YearSummary data={figures} />}
          </>
        )}
      </AsyncView>
    </Form>
  );
}

/**
 * Tests the type instead of truthiness, so that 0 still counts as a known figure. TypeScript
 * infers a type guard from this expression, and countOf needs it to return a number. An explicit
 * boolean return type would lose the guard.
 */
const isNumber = (value: unknown) => typeof value === 'number';
/**
 * A missing count becomes 0, which hides its paragraph in YearSummary, because these paragraphs
 * require a count above 0.
 */
const countOf = (value: unknown) => (isNumber(value) ? value : 0);

/**
 * Only 1 takes the singular, so 0 gets the plural. This is markup because the number is bold;
 * inside template strings, pluralize is used instead.
 */
const Count = ({ count, one, many }: { count: number; one: string; many: string }) => (
  <>
    <strong>{count}</strong> {count === 1 ? one : many}
  </>
);

/**
 * Treats missing figures in two ways. For rentalsCount and platformFeesCents, zero is information:
 * fees of 0 are printed as an amount, while missing fees drop the paragraph. For the counts of
 * unknown, excluded and open stays, zero and missing both mean that there is nothing to tell.
 */
function YearSummary({ data }: { data: HotelDac7Data }) {
  // The nights and the amount of unknown origin are checked separately, since either may be
  // missing. With 2 stays, 5 nights and no amount, the sentence begins "A parte, 2 soggiorni (5
  // notti) registrati quando". If there is an amount, it brings its own commas.
  const {
    rentalsCount,
    platformFeesCents,
    unknownOriginNightsRented: unknownNights,
    unknownOriginGrossConsiderationCents: unknownCents,
  } = data;
  const unknown = countOf(data.unknownOriginRentalsCount);
  const excluded = countOf(data.excludedRentalsCount);
  const open = countOf(data.openStaysCount);
  // Ends in "non" on purpose: the verb follows in the singular "entra" or the plural "entrano",
  // and "nel conteggio" closes both sentences. A change of wording must fit both forms.
  const closeThem = "registra il check-out, l'annullo o il mancato arrivo, perché fino ad allora non";
  // The year in the label comes from the record, not from the browser's clock, so it belongs to
  // the figures below it.
  return (
    <FieldGroup label={`${data.year}: notti locate e corrispettivo`}>
      <p>
        <Count count={data.nightsRented} one="notte locata" many="notti locate" />
        {isNumber(rentalsCount) && (
          <>
            {' '}
            in <Count count={rentalsCount} one="locazione" many="locazioni" />
          </>
        )}
        , per un corrispettivo di <strong>{formatTaxAmount(data.grossConsiderationCents)}</strong> (tassa di
        soggiorno esclusa).
      </p>
      {isNumber(platformFeesCents) && (
        <p>
          Commissioni trattenute dalla piattaforma: <strong>{formatTaxAmount(platformFeesCents)}</strong>.
        </p>
      )}
      {unknown > 0 && (
        <p>
          A parte, <Count count={unknown} one="soggiorno" many="soggiorni" />
          {isNumber(unknownNights) && ` (${pluralize(unknownNights, 'notte', 'notti')})`}
          {isNumber(unknownCents) && `, ${formatTaxAmount(unknownCents)},`}{' '}
          {unknown === 1 ? 'registrato' : 'registrati'} quando le prenotazioni dal sito e quelle inserite
          dalla reception non erano ancora distinte: si valutano a parte.
        </p>
      )}
      {excluded > 0 && (
        <p>
          <Count
            count={excluded}
            one="soggiorno non conteggiato: inserito dalla reception o arrivato"
            many="soggiorni non conteggiati: inseriti dalla reception o arrivati"
          />{' '}
          da altri portali.
        </p>
      )}
      {open > 0 && (
        <p>
          <Count
            count={open}
            one={`soggiorno con la partenza già passata non risulta chiuso: ${closeThem} entra`}
            many={`soggiorni con la partenza già passata non risultano chiusi: ${closeThem} entrano`}
          />{' '}
          nel conteggio.
        </p>
      )}
      <p className="help">
        Calcolato sui soggiorni conclusi nell'anno e prenotati dal modulo di prenotazione del tuo sito: sono
        quelli che si comunicano. I soggiorni che inserisci dalla reception e quelli arrivati da altri portali
        non entrano (per questi ultimi provvede il portale). Le commissioni si contano per data di incasso, e
        solo sui soggiorni pagati online. È il numero della comunicazione annuale: non è una dichiarazione già
        inviata a nessuno.
      </p>
    </FieldGroup>
  );
}
