/*
 * Creates a customer account from a form, with Google as the other way in. The form checks its
 * fields, sends them and passes the email up to the page, which then shows a notice about the
 * mailed link in place of the form. Registering doesn't read the session again here, so the
 * customer goes on to the login, through a link built with the same return path.
 */
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { customerRegister } from '../../core/session/customerAccountApi';
import { conRitornoDopoAccesso, ritornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { useRitornoDopoAccesso } from '../../core/session/useRitornoDopoAccesso';
import { Link } from '../../ui/Link';
import { CheckField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { InformativaPrivacyLink } from '../../venue/privacy/InformativaPrivacyLink';
import { GoogleSection } from './accessoGoogle';
import { BackAfterSignIn } from './afterSignIn';
import { EmailField, NewPasswordFields, NO_PASSWORD, passwordProblems } from './entryFields';
import { EntryForm, PortalEntryCard } from './PortalEntryCard';

export default function CustomerRegisterPage() {
  const ritorno = ritornoDopoAccesso(useSearchParams()[0].get('return'));
  const loginPath = conRitornoDopoAccesso('/cliente/accedi', ritorno);
  // Undefined until a registration has gone through. After that it both selects the notice and
  // supplies the address shown in it.
  const [mailedTo, setMailedTo] = useState<string>();

  const onward = useRitornoDopoAccesso();
  // Tested before the notice, so a customer who turns out to be signed in moves on instead of
  // being told to look for a mail.
  if (onward) return <BackAfterSignIn to={onward} />;
  // This card stands where the form's card stood, so React keeps its state. PortalEntryCard
  // therefore notices the changed title and moves the focus to the heading.
  if (mailedTo)
    return (
      <PortalEntryCard icon="mail" title="Controlla la tua email">
        <p role="status">
          Ti abbiamo inviato un link di verifica all'indirizzo <strong>{mailedTo}</strong>. Clicca sul link
          per attivare il tuo account.
        </p>
        <Link className="button button--main" to={loginPath}>
          Vai al login
        </Link>
      </PortalEntryCard>
    );
  return (
    <PortalEntryCard
      icon="star"
      title="Crea il tuo account"
      subtitle="Inizia a raccogliere punti fedeltà"
      links={
        <>
          <p>
            Hai già un account? <Link to={loginPath}>Accedi</Link>
          </p>
          <InformativaPrivacyLink />
        </>
      }
    >
      <RegistrationForm onRegistered={setMailedTo} />
      <GoogleSection ritorno={ritorno} />
    </PortalEntryCard>
  );
}

/**
 * Holds the fields itself, so typing renders only the form and not the whole page. What was typed
 * is gone once the notice replaces it.
 */
function RegistrationForm({ onRegistered }: { onRegistered: (email: string) => void }) {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  const [passwords, setPasswords] = useState(NO_PASSWORD);
  const [adultDeclared, setAdultDeclared] = useState(false);
  // Worked out from the current fields at each render. Ticking the box turns its entry into false,
  // which is no message. The submit handler calls check() first and sends nothing unless it
  // passes.
  const { errors, check } = useFieldErrors({
    ...passwordProblems(passwords),
    adultDeclared: !adultDeclared && "Per creare l'account devi dichiarare di avere almeno 18 anni.",
  });
  // A lost answer gets its own text here, because the account may already exist by then. Customers
  // should look for the mail before they register a second time.
  const registering = useAction(customerRegister, {
    failed: 'Errore durante la registrazione. Riprova.',
    ifUnconfirmed:
      'Non sappiamo se la registrazione è arrivata. Guarda la tua email: se trovi il link di conferma è fatta, altrimenti riprova.',
    inPlace: true,
    // Takes the address from the data that was sent and not from the field, which may have been
    // edited while the request was running.
    onDone: (_answer, sent) => onRegistered(sent.email),
  });

  return (
    <EntryForm
      submit="Registrati"
      busyText="Registrazione in corso…"
      action={registering}
      onSubmit={() =>
        check() && registering.run({ name, email, password: passwords.password, adultDeclared })
      }
    >
      <TextField
        label="Nome e cognome"
        autoComplete="name"
        placeholder="Mario Rossi"
        required
        value={name}
        onChange={setName}
      />
      <EmailField value={email} onChange={setEmail} />
      <NewPasswordFields label="Password" value={passwords} onChange={setPasswords} errors={errors} />
      <CheckField
        label="Dichiaro di avere almeno 18 anni"
        aria-required
        checked={adultDeclared}
        onChange={setAdultDeclared}
        error={errors.adultDeclared}
      />
    </EntryForm>
  );
}
