/*
 * Runs the registration form: it keeps the fields, follows the slug check, sends the request and
 * moves on to the success page. The address supplies the business type and a first name. Errors
 * take two paths, either to a field through useFieldErrors or to the whole form through useAction.
 * The slug check feeds the first path, both before sending and after a refusal.
 */
import { useState } from 'react';
import { useLocation, useNavigate, useSearchParams } from 'react-router';
import { funnelTracker } from '../../core/page/funnelTracker';
import { getRecaptchaToken } from '../../core/page/recaptcha';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { findBusinessType } from '../../venue/businessTypes';
import { submitRegistration } from './entryApi';
import {
  emptyRegisterForm,
  registerCopy,
  registerProblems,
  SLUG_TAKEN,
  sanitizeSlugInput,
  slugFromName,
  slugWhileTyping,
  toRegistration,
  type RegisterForm,
  type RegistrationSent,
} from './registerModel';
import { useSlugCheck } from './useSlugCheck';

/** The first attempt may have taken the slug, so that a second one would fail. */
const OUTCOME_UNKNOWN =
  'Non sappiamo se la registrazione è arrivata. Guarda la tua email: se trovi il link di conferma è fatta, altrimenti riprova.';

export function useRegistration() {
  const navigate = useNavigate();
  const [searchParams] = useSearchParams();
  const type = findBusinessType(searchParams.get('tipo'));
  // The initializer runs only on the first render, so a later change of the address doesn't
  // overwrite what was typed.
  const [form, setForm] = useState(() => emptyRegisterForm(searchParams.get('nome')?.trim() ?? ''));
  const { sentSlug } = (useLocation().state ?? {}) as RegistrationSent;
  // False while the slug follows the name. After a first edit by hand, changing the name leaves
  // the slug alone.
  const [slugIsOwn, setSlugIsOwn] = useState(false);
  const slug = sanitizeSlugInput(form.slug);
  const found = useSlugCheck(slug, form.restaurantName);
  /** The slug of an unanswered attempt. If it is taken, then perhaps by that attempt, so no other one is suggested. */
  const [unansweredSlug, setUnansweredSlug] = useState<string>();
  // Idle keeps registerProblems from blocking a second attempt with the same slug.
  const slugCheck = slug === unansweredSlug ? { ...found, status: 'idle' as const } : found;
  const { errors, check, refuse } = useFieldErrors(registerProblems(form, slugCheck.status));
  const change = (fields: Partial<RegisterForm>) => setForm((now) => ({ ...now, ...fields }));

  const sending = useAction(
    async () => {
      // If reCAPTCHA fails, the registration is still sent, just without a token.
      const recaptchaToken = await getRecaptchaToken('register').catch(() => undefined);
      await submitRegistration(toRegistration(form, type, recaptchaToken));
    },
    {
      failed: 'Registrazione fallita',
      ifUnconfirmed: OUTCOME_UNKNOWN,
      onUnconfirmed: () => setUnansweredSlug(slug),
      inPlace: true,
      // The slug may have been taken since the last check, so it is asked about once more. If it
      // is taken, the general error gives way to one at the slug field.
      async onFailed(message) {
        // If an earlier attempt got no answer, it may have taken the slug itself.
        if (message.endsWith(OUTCOME_UNKNOWN) || !(await slugCheck.isTakenNow())) return;
        sending.clearError();
        refuse({ slug: SLUG_TAKEN });
      },
      onDone() {
        funnelTracker('REGISTER_SUCCESS');
        // These are the parameters read at the top of this hook. 'Bar Roma' with the type 'bar'
        // gives '?nome=Bar+Roma&tipo=bar', which fills in the form again.
        const filledIn = new URLSearchParams({ nome: form.restaurantName });
        if (type) filledIn.set('tipo', type.key);
        const state: RegistrationSent = {
          email: form.email,
          sentSlug: slug,
          again: `/admin/register?${filledIn}`,
        };
        void navigate('/admin/register/success', { state });
      },
    },
  );

  return {
    copy: registerCopy(type),
    form,
    errors,
    slugCheck,
    isSlugSent: slug === sentSlug,
    change,
    changeName: (restaurantName: string) =>
      change({ restaurantName, slug: slugIsOwn ? form.slug : slugFromName(restaurantName) }),
    changeSlug(typed: string) {
      setSlugIsOwn(true);
      change({ slug: slugWhileTyping(typed) });
    },
    // Not done while typing, since removing the hyphen from 'bar-' at once would make 'bar-roma'
    // impossible to type.
    tidySlug: () => change({ slug: sanitizeSlugInput(form.slug) }),
    submit() {
      // When a field is refused, the error of an earlier attempt is cleared, so it doesn't stand
      // beside the new messages.
      if (check()) void sending.run();
      else sending.clearError();
    },
    busy: sending.busy,
    error: sending.error,
  };
}

export type RegistrationState = ReturnType<typeof useRegistration>;
