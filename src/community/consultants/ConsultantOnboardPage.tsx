/*
 * Lets a consultant register a venue through a form, and confirms it afterwards. The typed text is
 * held by useSessionState, useAction supplies the busy and error state, and the request goes
 * through sendOnce together with a rule for recognising the new venue in the consultant's list. On
 * success the form is emptied first, then the page remembers the visit on which this happened.
 * Comparing that visit with the current one decides between form and confirmation.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useLocation } from 'react-router';
import { PLATFORM_HOST } from '../../core/page/platformAddresses';
import { usePageTitle } from '../../core/page/pageTitle';
import { Link } from '../../ui/Link';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useLeaveQuestion } from '../../ui/forms/useLeaveQuestion';
import { useSessionState } from '../../ui/forms/useSessionState';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { consultantRestaurantsQuery, onboardConsultantRestaurant } from './consultantApi';
import { slugFromTyping, type ConsultantOnboardRequest, type ConsultantRestaurant } from './consultantModel';

/**
 * This is the starting value and also what success and Annulla return to. Each field is a string,
 * so optional fields left blank are handed on as empty strings, and the check for unsaved text can
 * treat all values alike.
 */
const EMPTY: ConsultantOnboardRequest = {
  restaurantName: '',
  slug: '',
  vatNumber: '',
  ownerEmail: '',
  ownerFirstName: '',
  phone: '',
  address: '',
};

/** Registers a venue on behalf of its owner, who gets an email with a link to choose a password. */
export default function ConsultantOnboardPage() {
  usePageTitle('Registra nuovo locale');
  // React Router gives each navigation a new key, even one to the address already shown, while
  // this component stays mounted. If a venue was registered on key a, the next click in the menu
  // brings key b, doneOn no longer matches and the form returns. A plain boolean would stay true
  // and keep the confirmation in place.
  const { key: visit } = useLocation();
  const [doneOn, setDoneOn] = useState<string>();
  return (
    <div className="consultant-page consultant-page--narrow fills-in-order">
      <AdminPageHeader title="Registra nuovo locale" marginBottom={20} />
      {/* Clicking «Registra locale» in the menu again starts a new form. */}
      {doneOn === visit ? <Registered /> : <OnboardForm onDone={() => setDoneOn(visit)} />}
    </div>
  );
}

const Registered = () => (
  <div className="notice notice--success" role="status">
    <p>
      <strong>Locale registrato!</strong>
      <br />
      L'email con il link di accesso è stata inviata al proprietario. Potrà impostare la propria password e
      accedere al pannello admin.
    </p>
    <Link className="button button--line" to="/consulente/ristoranti">
      ← Torna ai locali
    </Link>
  </div>
);

/**
 * The star is hidden from screen readers, which learn the same from the field's required
 * attribute. A field that uses this label needs that attribute too.
 */
const required = (label: string) => (
  <>
    {label}{' '}
    <span className="consultant-form__star" aria-hidden="true">
      *
    </span>
  </>
);

function OnboardForm({ onDone }: { onDone: () => void }) {
  const [form, setForm] = useSessionState('consultant.onboard', EMPTY);
  // One filled field is enough to count as unsaved. Only when all seven are blank is there nothing
  // to lose, so returning to EMPTY also ends the question.
  useLeaveQuestion(Object.values(form).some(Boolean));
  // After a lost answer, the new venue is searched for in this list, so load it beforehand.
  useQuery(consultantRestaurantsQuery);
  const sendOnce = useSendOnce();
  // Describes how to find this venue in the list if the outcome of the request is unclear. The
  // slug identifies it because it forms the public address, whereas two venues may share a name.
  // The comparison is exact, so it relies on the slug having been normalised while it was typed.
  const isRegistered = {
    list: consultantRestaurantsQuery,
    key: form.slug,
    matches: ({ slug }: ConsultantRestaurant) => slug === form.slug,
  };
  // A new venue affects the list as well as the account's totals, so the refresh names the bare
  // consultant key and not a longer one below it.
  const registering = useAction(() => sendOnce(() => onboardConsultantRestaurant(form), isRegistered), {
    failed: 'Errore durante la registrazione.',
    ifUnconfirmed: unknownWhether('il locale è stato registrato', '«I miei locali»'),
    refresh: [['consultant']],
    inPlace: true,
    onDone() {
      // This comes before onDone, which replaces the form with the confirmation. Text left here
      // could turn up again in the next form.
      setForm(() => EMPTY);
      onDone();
    },
  });

  // Builds the value and handler for one field, to be spread into a TextField. The name must be a
  // key of the request, so a misspelt one fails the type check.
  const field = (name: keyof ConsultantOnboardRequest) => ({
    value: form[name],
    onChange(typed: string) {
      // Typing in whichever field removes the last failure, because that message covers the whole
      // request.
      registering.clearError();
      // Starting from the updater's argument keeps two changes made before the next render from
      // overwriting each other. The slug is normalised at once, so the field, the address preview
      // below it and the request all hold the same text. The other fields keep what was typed.
      setForm((now) => ({ ...now, [name]: name === 'slug' ? slugFromTyping(typed) : typed }));
    },
  });

  // Annulla empties the form when it is clicked, so cancelling leaves no half-filled form behind.
  // The submit button is disabled while a registration is running.
  return (
    <Form className="card" onSubmit={registering.run}>
      <FailureLine>{registering.error}</FailureLine>
      <TextField
        label={required('Nome locale')}
        required
        placeholder="Es. Trattoria da Mario"
        {...field('restaurantName')}
      />
      <div>
        <TextField
          label={required('Slug URL')}
          required
          autoCapitalize="none"
          spellCheck={false}
          placeholder="trattoria-da-mario"
          hint="Solo lettere minuscole, numeri e trattini. Sarà l'URL pubblico del locale."
          {...field('slug')}
        />
        {form.slug && (
          <p className="consultant-form__address">
            {PLATFORM_HOST}/{form.slug}
          </p>
        )}
      </div>
      <TextField
        label={required('Partita IVA')}
        required
        placeholder="IT12345678901"
        {...field('vatNumber')}
      />
      <TextField
        label={required('Email proprietario')}
        type="email"
        required
        placeholder="mario@trattoria.example"
        hint="Il proprietario riceverà un link per impostare la propria password."
        {...field('ownerEmail')}
      />
      <TextField label="Nome proprietario" placeholder="Mario" {...field('ownerFirstName')} />
      <TextField label="Telefono" type="tel" placeholder="+39 02 1234567" {...field('phone')} />
      <TextField label="Indirizzo" placeholder="Via Roma 1, Milano" {...field('address')} />
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={registering.busy}>
          {registering.busy ? 'Registrazione in corso...' : 'Registra locale'}
        </button>
        <Link
          className="button button--plain"
          to="/consulente/ristoranti"
          onClick={() => setForm(() => EMPTY)}
        >
          Annulla
        </Link>
      </div>
    </Form>
  );
}
