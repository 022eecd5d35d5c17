/*
 * Lays out the registration form, while `useRegistration` holds the values, the checks and the
 * sending. The page hands the whole registration object to its three sections, so they all read
 * and change the same form. Edits flow back through `change`, or through `changeName` and
 * `changeSlug` for the two fields with handlers of their own, and `submit` sends the result. The
 * texts in `copy` supply the heading, the name field's label and the slug example.
 */
import { platformUrl } from '../../core/page/platformAddresses';
import { recaptchaPreloadHandlers } from '../../core/page/recaptcha';
import { ExternalLink } from '../../ui/ExternalLink';
import { Link } from '../../ui/Link';
import { CheckField, TextField } from '../../ui/fields/Field';
import { InformativaPrivacyLink } from '../../venue/privacy/InformativaPrivacyLink';
import { VatNumberField } from '../../venue/VatNumberField';
import { ConsultantCodeField } from './ConsultantCodeField';
import { EntryCard } from './EntryCard';
import { EntryForm, NewPasswordField } from './EntryForm';
import { MIN_PASSWORD_LENGTH } from './registerModel';
import { RewrittenField } from './RewrittenField';
import { useRegistration, type RegistrationState } from './useRegistration';

export default function RegisterPage() {
  const registration = useRegistration();
  const { copy, form, change, busy } = registration;
  // The preload handlers for reCAPTCHA go onto the form element itself through the spare props of
  // `EntryForm`. Most fields pass `change` an object with just their own property, such as `{
  // vatNumber }`. The code of the consultant is the one text field here that isn't required.
  return (
    <EntryCard subtitle={copy.heading}>
      {copy.note && <p className="small soft">{copy.note}</p>}
      <EntryForm
        {...recaptchaPreloadHandlers}
        onSend={registration.submit}
        button={busy ? 'Registrazione...' : 'Registrati'}
        disabled={busy}
        error={registration.error}
      >
        <Credentials {...registration} />
        <TextField
          label={copy.nameLabel}
          placeholder={copy.placeholder}
          required
          value={form.restaurantName}
          onChange={registration.changeName}
        />
        <SlugField {...registration} />
        <VatNumberField
          required
          minLength={11}
          maxLength={20}
          value={form.vatNumber}
          onChange={(vatNumber) => change({ vatNumber })}
        />
        <ConsultantCodeField
          value={form.consultantName}
          onChange={(consultantName) => change({ consultantName })}
        />
        <Consents {...registration} />
      </EntryForm>
      <p className="entry__links">
        <span>
          Hai già un account? <Link to="/admin/login">Accedi</Link>
        </span>
      </p>
    </EntryCard>
  );
}

/**
 * Shows the email and both password fields. A mismatch appears in two ways: as a hint worked out
 * here while typing, and as `errors.confirmPassword` from the registration.
 */
function Credentials({ form, errors, change }: RegistrationState) {
  // An empty confirmation doesn't count as a mismatch, so the hint stays away until typing starts
  // there. With the password "abcdefgh", it shows from the first "a" and goes once all eight
  // letters match.
  const differs = form.confirmPassword !== '' && form.confirmPassword !== form.password;
  return (
    <>
      <TextField
        label="Email"
        type="email"
        autoComplete="username"
        required
        value={form.email}
        onChange={(email) => change({ email })}
      />
      <NewPasswordField
        label="Password (min 8 caratteri)"
        required
        minLength={MIN_PASSWORD_LENGTH}
        value={form.password}
        onChange={(password) => change({ password })}
      />
      <NewPasswordField
        label="Conferma password"
        required
        minLength={MIN_PASSWORD_LENGTH}
        hint={differs && 'Le password non coincidono'}
        error={errors.confirmPassword}
        value={form.confirmPassword}
        onChange={(confirmPassword) => change({ confirmPassword })}
      />
    </>
  );
}

/**
 * Edits the slug and shows whether it is free. Typing and choosing a suggestion both go through
 * `changeSlug`, so a suggestion is treated like typed text, and `tidySlug` runs when the field
 * loses focus.
 */
function SlugField({ copy, form, errors, slugCheck, isSlugSent, changeSlug, tidySlug }: RegistrationState) {
  const { status, suggestions } = slugCheck;
  // The status line stays in the page even when it is empty, because screen readers announce
  // changes in a live region more reliably if it was there before. `isSlugSent` extends the
  // "taken" text, to tell members that their own earlier request holds the slug. The suggestions
  // need `type="button"`, or a click would submit the form, and they must be unique, because each
  // slug is also its React key.
  return (
    <div>
      <RewrittenField
        label={`Slug (es. ${copy.slugExample})`}
        hint="Solo lettere minuscole, numeri e trattini. Si compila in automatico dal nome inserito sopra; puoi modificarlo qui, dopo la registrazione non si cambia."
        error={errors.slug}
        required
        autoComplete="off"
        autoCapitalize="none"
        spellCheck={false}
        value={form.slug}
        onChange={changeSlug}
        onBlur={tidySlug}
      />
      <p className="entry__check" role="status">
        {status === 'checking' && 'Verifica...'}
        {status === 'available' && <span className="entry__yes">✓ Disponibile</span>}
        {status === 'taken' && (
          <span className="entry__no">
            ✗ Non disponibile{isSlugSent && ': è quello della richiesta che hai già inviato'}
          </span>
        )}
      </p>
      {status === 'taken' && suggestions.length > 0 && (
        <div className="entry__suggestions">
          <p className="small">Slug già in uso. Prova uno di questi (clic per applicarlo):</p>
          {suggestions.map((slug) => (
            <button key={slug} type="button" className="chip" onClick={() => changeSlug(slug)}>
              {slug}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}

/**
 * Keeps the three consents apart, each with its own property in the form. The terms and the
 * privacy policy are required and can show an error, but the marketing consent is optional and
 * must not hold up the registration.
 */
function Consents({ form, errors, change }: RegistrationState) {
  return (
    <div>
      <CheckField
        label={
          <>
            Accetto i <ExternalLink href={platformUrl('/terms')}>termini e condizioni</ExternalLink>
          </>
        }
        required
        error={errors.termsAccepted}
        checked={form.termsAccepted}
        onChange={(termsAccepted) => change({ termsAccepted })}
      />
      <CheckField
        label={
          <>
            Accetto la <InformativaPrivacyLink>privacy policy</InformativaPrivacyLink>
          </>
        }
        required
        error={errors.privacyAccepted}
        checked={form.privacyAccepted}
        onChange={(privacyAccepted) => change({ privacyAccepted })}
      />
      <CheckField
        label="Acconsento a ricevere comunicazioni commerciali e promozionali via email"
        hint="Facoltativo — puoi modificare questa preferenza in qualsiasi momento dalle impostazioni."
        checked={form.marketingConsent}
        onChange={(marketingConsent) => change({ marketingConsent })}
      />
    </div>
  );
}
