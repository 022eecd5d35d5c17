/*
 * Shows the form with which a customer joins a venue's loyalty programme, with a required box for
 * joining and an optional one for marketing. Submitting runs the field check first, and the
 * request is sent only if it passes. The created card then goes to `onJoined`, while an unknown
 * outcome goes to `onUnsure`.
 */
import { useState } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { RegolamentoFedelta, TESTO_CONSENSO_MARKETING } from './consentSections';
import { publishedRulesVersion, type LoyaltyCard, type LoyaltyProgram } from './loyaltyModel';
import { aderisciCarta } from './publicLoyaltyApi';

interface EnrolGateProps {
  venue: string;
  name: string;
  program: LoyaltyProgram | undefined;
  onJoined: (card: LoyaltyCard) => void;
  /** Called if it is unknown whether the card was created, to look it up again. */
  onUnsure: () => void;
}

/** Joining means accepting the current rules. The venue's offers need a separate consent. */
export function LoyaltyEnrolGate({ venue, name, program, onJoined, onUnsure }: EnrolGateProps) {
  // Both ticks share one state, because they change together: a change of the first box clears the
  // second, which is disabled until the first is ticked. So `marketingConsent` can't be true while
  // `joins` is false.
  const [{ joins, marketingConsent }, setTicks] = useState({ joins: false, marketingConsent: false });
  // Once the box is ticked this is false, which stands for no error.
  const { errors, check } = useFieldErrors({ joins: !joins && 'Per avere la carta serve questa spunta.' });
  // Null if no rules are published: the label then mentions just the data processing, and the same
  // null is sent when joining. It comes from the program shown in the form, so the version sent
  // belongs to the text the customer could read.
  const rulesVersion = publishedRulesVersion(program);
  const joining = useAction(() => aderisciCarta(venue, { name, rulesVersion, marketingConsent }), {
    failed: 'Non siamo riusciti a iscriverti. Riprova fra poco.',
    inPlace: true,
    ifUnconfirmed: "Non sappiamo se l'iscrizione è arrivata. Riprova: la carta resta una sola.",
    onUnconfirmed: onUnsure,
    onDone: onJoined,
  });

  return (
    <Form className="bk-stack" onSubmit={() => check() && joining.run()}>
      <RegolamentoFedelta program={program} />
      <CheckField
        label={
          <>
            Voglio accumulare punti con questo locale. Accetto{' '}
            {rulesVersion !== null && 'il regolamento del programma e '}il{' '}
            <ExternalLink href={platformUrl(`/${encodeURIComponent(venue)}/privacy`)}>
              trattamento dei dati
            </ExternalLink>
            .
          </>
        }
        error={errors.joins}
        checked={joins}
        onChange={(ticked) => setTicks({ joins: ticked, marketingConsent: false })}
      />
      <CheckField
        label={TESTO_CONSENSO_MARKETING}
        disabled={!joins}
        checked={marketingConsent}
        onChange={(ticked) => setTicks({ joins, marketingConsent: ticked })}
      />
      <FailureLine>{joining.error}</FailureLine>
      <button type="submit" className="button button--main" disabled={joining.busy}>
        {joining.busy ? 'Attendere…' : 'Iscriviti alla carta fedeltà'}
      </button>
    </Form>
  );
}
