/*
 * Shows a consultant's stored tax and payment data as an editable form, with a warning above it
 * for what is still missing. useRecordForm provides both the read and the form's value: AsyncView
 * waits for the read, and the form is drawn once its value exists. The warning comes from the
 * stored record and not from the form, so it doesn't react to typing. The monthly statements stand
 * outside AsyncView and don't wait for this read.
 */
import { usePageTitle } from '../../core/page/pageTitle';
import { asArray } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { CommissionPeriods } from './CommissionPeriods';
import { consultantFiscalDataQuery, saveConsultantFiscalData } from './consultantApi';
import { FiscalDataForm } from './FiscalDataForm';
import '../../styles/ui/notices.css';

/** Lets consultants enter the data that is needed to pay them, and lists their monthly statements. */
export default function ConsultantFiscalDataPage() {
  usePageTitle('Dati fiscali e prospetti');
  // The whole object is spread into FiscalDataForm, which takes its handlers and its busy and
  // error state from it. The form is passed again by name because the check before it narrows its
  // type.
  const record = useRecordForm({
    query: consultantFiscalDataQuery,
    // The stored record already has the shape that the form edits. The form's value therefore also
    // carries fields without an input, such as the list of missing data.
    toForm: (stored) => stored,
    save: saveConsultantFiscalData,
    failed: 'Non è stato possibile salvare i dati fiscali.',
    done: 'Dati fiscali aggiornati',
    inPlace: true,
    // The statements also show which data is missing.
    refresh: [['consultant', 'commission-periods']],
  });
  return (
    <div className="consultant-page fills-in-order">
      <AdminPageHeader title="Dati fiscali e prospetti" marginBottom={20} />
      <p className="notice">
        <span>
          <span aria-hidden="true">ℹ️</span> Questi dati servono a <strong>riceverti la fattura</strong> e a
          pagarti: senza, un mese può chiudersi ma il bonifico non parte. Il regime fiscale e la base della
          ritenuta li <strong>dichiari tu</strong>, non li decidiamo noi.
        </span>
      </p>
      <AsyncView
        query={record.read}
        loading="Caricamento..."
        failed="Errore nel caricamento dei dati fiscali."
      >
        {(stored) => (
          <>
            <MissingNotice missing={asArray<string>(stored.missing)} />
            {record.form && <FiscalDataForm {...record} form={record.form} />}
          </>
        )}
      </AsyncView>
      <CommissionPeriods />
    </div>
  );
}

/**
 * Draws nothing for an empty list, because React doesn't render false. The caller passes the
 * stored value through asArray, since join needs an array.
 */
const MissingNotice = ({ missing }: { missing: string[] }) =>
  missing.length > 0 && (
    <p className="notice notice--danger" role="status">
      <span>
        Perché possiamo pagarti manca ancora: <strong>{missing.join(', ')}</strong>.
      </span>
    </p>
  );
