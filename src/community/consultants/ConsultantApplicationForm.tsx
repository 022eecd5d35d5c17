/*
 * Leads a visitor through an application to become a consultant. One state value picks which of
 * three views is drawn, and the typed fields live in a draft that is independent of it. Submitting
 * sends the whole draft; success empties it and shows the confirmation, while a failure leaves the
 * form open with the message above its legal notes. An application that the server already has is
 * reported in words of its own.
 */
import { useState } from 'react';
import { errorStatus, WordedError } from '../../core/http/errors';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useDraft } from '../../ui/forms/useDraft';
import { useAction } from '../../ui/writing/useAction';
import { applyAsConsultant } from './consultantApi';
import type { ConsultantApplication } from './consultantModel';

/**
 * Only fills in the sentence below the form. Changing it doesn't change how long anything is kept,
 * so it has to match the real practice.
 */
const APPLICATION_RETENTION_MONTHS = 12;

/**
 * Serves both as the first draft and as the value that clears it after sending, so a new field
 * needs an entry here.
 */
const EMPTY: ConsultantApplication = {
  firstName: '',
  lastName: '',
  email: '',
  phone: '',
  vatNumber: '',
  companyName: '',
};

/**
 * Stands in for the server's conflict error, so that the applicant reads this sentence and not the
 * general failure text.
 */
const IS_KNOWN = new WordedError('Questa email ha già inviato una candidatura.');

/**
 * Replaces a 409 answer with the known-application message and passes other errors on unchanged.
 * The handler has to reject again: returning the error would turn the failure into a success and
 * show the confirmation.
 */
const apply = (application: ConsultantApplication) =>
  applyAsConsultant(application).catch((error) =>
    Promise.reject(errorStatus(error) === 409 ? IS_KNOWN : error),
  );

/** Shows an invitation to apply, then the form, then a confirmation. Closing the form keeps what was typed. */
export function ConsultantApplicationForm() {
  // Kept apart from the view below, which is why going back to the invitation doesn't lose the
  // typed text.
  const [form, change] = useDraft('consultant-application', () => EMPTY);
  // Goes from 'call' to 'form' and back, and to 'sent' after a success. Nothing here leads away
  // from 'sent', but a newly mounted component starts at 'call' again.
  const [shown, setShown] = useState<'call' | 'form' | 'sent'>('call');
  const sending = useAction(() => apply(form), {
    failed: "Errore durante l'invio. Riprova tra qualche istante.",
    // Sending twice does no harm: the server then answers that it already has the application.
    ifUnconfirmed:
      'La risposta non è arrivata. Invia di nuovo: se abbiamo già la tua candidatura, te lo diciamo.',
    inPlace: true,
    // Clears the draft because it outlives the form. Otherwise the next visit would offer the
    // application that was just sent.
    onDone() {
      change(EMPTY);
      setShown('sent');
    },
  });
  // Supplies the props that all six fields share. The name picks both the value that is read and
  // the key that is written, so the two can't drift apart.
  const field = (name: keyof ConsultantApplication) => ({
    required: true,
    value: form[name],
    // Passes just the one field. Typing an email calls change with an object that has only the
    // email key.
    onChange: (typed: string) => change({ [name]: typed }),
  });

  if (shown === 'sent')
    return (
      <p className="consultant-program__sent" role="status">
        Candidatura ricevuta — ti contatteremo a breve.
      </p>
    );
  // The button only changes the view, so a draft from an earlier visit appears again as soon as
  // the form opens.
  if (shown === 'call')
    return (
      <div className="seo-pub-hero__actions consultant-program__call">
        <button type="button" className="button button--main seo-pub-btn" onClick={() => setShown('form')}>
          Diventa consulente partner →
        </button>
        <p className="seo-pub-trust">Valutazione gratuita · Nessun impegno · Risposta entro 48 ore</p>
      </div>
    );
  // The button below is disabled while sending, and so is the one that closes the form, so a
  // second request can't be started with them and the view stays until the answer arrives.
  return (
    <Form className="consultant-program__form" onSubmit={sending.run}>
      <h2>Invia la candidatura</h2>
      <p>Compila il form — ti contatteremo entro 48 ore per configurare il tuo account consulente.</p>
      <div className="consultant-program__fields">
        <TextField label="Nome *" autoComplete="given-name" placeholder="Mario" {...field('firstName')} />
        <TextField label="Cognome *" autoComplete="family-name" placeholder="Rossi" {...field('lastName')} />
        <TextField
          label="Email *"
          type="email"
          autoComplete="email"
          placeholder="mario@consulenza.example"
          {...field('email')}
        />
        <TextField
          label="Telefono *"
          type="tel"
          autoComplete="tel"
          placeholder="+39 02 1234567"
          {...field('phone')}
        />
        <TextField label="P.IVA *" placeholder="IT12345678901" {...field('vatNumber')} />
        <TextField
          label="Ragione Sociale *"
          autoComplete="organization"
          placeholder="Rossi Consulting S.r.l."
          {...field('companyName')}
        />
      </div>
      <FailureLine>{sending.error}</FailureLine>
      <p className="consultant-program__legal">
        Usiamo questi dati per valutare la candidatura e ricontattarti. Chi li tratta, perché e per quanto
        tempo lo spiega l'
        <ExternalLink href={platformUrl('/privacy#candidature-consulenti')}>informativa privacy</ExternalLink>
        .
      </p>
      <p className="consultant-program__legal">
        Se la candidatura non viene accolta, la cancelliamo insieme a tutti i dati di questo modulo{' '}
        {APPLICATION_RETENTION_MONTHS} mesi dopo il rifiuto.
      </p>
      <div className="consultant-program__buttons">
        <button type="submit" className="button button--main seo-pub-btn" disabled={sending.busy}>
          {sending.busy ? 'Invio in corso...' : 'Invia candidatura'}
        </button>
        <button
          type="button"
          className="button button--plain"
          disabled={sending.busy}
          onClick={() => {
            // Removes the last failure, which would otherwise still be there when the form is
            // opened again. The draft is left alone.
            sending.clearError();
            setShown('call');
          }}
        >
          Annulla
        </button>
      </div>
    </Form>
  );
}
