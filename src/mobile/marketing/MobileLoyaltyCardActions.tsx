/*
 * Changes the points of a loyalty card, either by a manual adjustment or by redeeming a reward.
 * The parent component holds the mode and shows one form at a time; each form checks its input,
 * runs its write and refreshes the reads of that card's points. A success is reported through
 * onDone. If the outcome of a write is unknown, the form is replaced by a warning above the two
 * starting buttons, next to the current balance.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import {
  adjustLoyaltyPoints,
  loyaltyRewardsQuery,
  pointsReads,
  redeemLoyaltyReward,
} from '../../marketing/loyalty/loyaltyApi';
import { activeRewards, type LoyaltyCard, type LoyaltyReward } from '../../marketing/loyalty/loyaltyModel';
import {
  adjustmentProblems,
  CHOOSE_REWARD,
  missingPointsText,
  POINTS_OUTCOME_UNKNOWN,
} from '../../marketing/loyalty/loyaltyWording';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { MobileStepper } from '../MobileStepper';
import { hapticOutcome } from '../outcomes';

interface CardProps {
  card: LoyaltyCard;
  onDone: () => void;
}

/**
 * What a form needs, besides the card, for a write whose answer never came: the text to show and
 * the step to take.
 */
interface FormProps extends CardProps {
  ifUnconfirmed: string;
  onUnconfirmed: () => void;
}

/**
 * Upper limit of the stepper for one adjustment, not for the card's balance.
 */
const MOST_POINTS = 100_000;

export function MobileLoyaltyCardActions(props: CardProps) {
  // Both 'quick' and 'unsure' show the starting buttons; 'unsure' adds the warning that the last
  // write may have gone through.
  const [mode, setMode] = useState<'quick' | 'unsure' | 'adjust' | 'redeem'>('quick');
  // Loaded at once, not when redeeming starts, so the button can be disabled if there are no
  // active rewards. While loading, the length is undefined and the button stays usable.
  const rewards = useQuery({ ...loyaltyRewardsQuery, select: activeRewards });
  const form = {
    ...props,
    ifUnconfirmed: POINTS_OUTCOME_UNKNOWN,
    // Leaving the form unmounts it, so its input is gone and a repeat has to be entered anew.
    onUnconfirmed: () => setMode('unsure'),
  };
  return (
    <>
      <p>
        <strong>{props.card.currentPoints}</strong> punti correnti
      </p>
      {mode === 'unsure' && <FailureLine>{POINTS_OUTCOME_UNKNOWN}</FailureLine>}
      {(mode === 'quick' || mode === 'unsure') && (
        <>
          <MobileButton variant="secondary" block onClick={() => setMode('adjust')}>
            + / − Punti
          </MobileButton>
          <MobileButton
            variant="secondary"
            block
            disabled={rewards.data?.length === 0}
            onClick={() => setMode('redeem')}
          >
            Riscatta premio
          </MobileButton>
        </>
      )}
      {mode === 'adjust' && <Adjust {...form} />}
      {mode === 'redeem' && (
        <AsyncView query={rewards} what="i premi">
          {(offered) => <Redeem {...form} rewards={offered} />}
        </AsyncView>
      )}
    </>
  );
}

/**
 * The stepper's minimum keeps an adjustment from taking more than the card has: with 120 points it
 * is -120, with 0 it is 0, and with a balance of -30 it is also 0, so only adding is possible.
 */
function Adjust({ card, onDone, ...doubt }: FormProps) {
  const [points, setPoints] = useState(0);
  const [reason, setReason] = useState('');
  const { errors, check } = useFieldErrors(adjustmentProblems(points, reason));
  // The doubt props are spread after the haptic outcome, so they win if both set the same option.
  const { run, busy, error } = useAction(
    () => adjustLoyaltyPoints(card.id, { points, description: reason.trim() }),
    {
      ...hapticOutcome('Non è stato possibile applicare la rettifica.', onDone),
      ...doubt,
      refresh: pointsReads(card.id),
    },
  );
  return (
    <>
      <MobileStepper
        typed
        label="Punti da aggiungere o togliere"
        min={Math.min(0, -card.currentPoints)}
        max={MOST_POINTS}
        error={errors.points}
        value={points}
        onChange={setPoints}
      />
      <TextField
        label="Motivo (visibile nello storico)"
        maxLength={200}
        placeholder="es. Bonus benvenuto"
        error={errors.reason}
        value={reason}
        onChange={setReason}
      />
      <FailureLine>{error}</FailureLine>
      <MobileButton block disabled={busy} onClick={() => check() && void run()}>
        {busy ? 'Salvataggio…' : 'Applica'}
      </MobileButton>
    </>
  );
}

function Redeem({ card, rewards, onDone, ...doubt }: FormProps & { rewards: LoyaltyReward[] }) {
  const [rewardId, setRewardId] = useState<string | null>(null);
  // The choice is text and the ids are converted to match. It is undefined if nothing is chosen or
  // the reward has left the list.
  const reward = rewards.find(({ id }) => String(id) === rewardId);
  const { errors, check } = useFieldErrors({ reward: !reward && CHOOSE_REWARD });
  // Without a reward this sends nothing, but it would still end as a success, so check has to come
  // first, as it does in the button.
  const { run, busy, error } = useAction(async () => reward && redeemLoyaltyReward(card.id, reward), {
    ...hapticOutcome('Non è stato possibile riscattare il premio.', onDone),
    ...doubt,
    refresh: pointsReads(card.id),
  });
  // Under the choices, a missing selection is reported before missing points. The points text is
  // held back while busy, when a refreshed balance could already be lower by the reward's price.
  return (
    <>
      <ChoiceGroup
        label="Riscatta premio"
        options={rewards.map(({ id, name, pointsRequired }) => ({
          value: String(id),
          label: name,
          detail: `${pointsRequired} pt`,
        }))}
        error={errors.reward ?? (busy ? undefined : missingPointsText(card, reward))}
        value={rewardId}
        onChange={setRewardId}
      />
      <FailureLine>{error}</FailureLine>
      <MobileButton block disabled={busy} onClick={() => check() && void run()}>
        {busy ? 'Riscatto…' : 'Riscatta'}
      </MobileButton>
    </>
  );
}
