/*
 * Lets staff look at a customer's loyalty card, correct its points or redeem a reward, in one
 * dialog with three views. What is typed lives in the dialog and not in the views, so it outlasts
 * a change of view. The current view selects the action, the check and the button label from one
 * table, and submitting runs the check before the action. After a success, or when the outcome is
 * unknown, the dialog empties the fields and returns to the history, where the result can be seen.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
import { formatThousands } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { combineActions, useAction } from '../../ui/writing/useAction';
import {
  adjustLoyaltyPoints,
  loyaltyRewardsQuery,
  loyaltyTransactionsQuery,
  pointsReads,
  redeemLoyaltyReward,
} from './loyaltyApi';
import { activeRewards, type LoyaltyCard, type LoyaltyReward } from './loyaltyModel';
import {
  adjustmentProblems,
  cardTitle,
  CHOOSE_REWARD,
  missingPointsText,
  POINTS_OUTCOME_UNKNOWN,
  TRANSACTION_TYPES,
} from './loyaltyWording';

/**
 * The keys are the names of the views and the order is that of the buttons. A new view also needs
 * an entry in the form table below, because that is looked up by the same key.
 */
const VIEWS = { history: 'Storico', adjust: 'Rettifica punti', redeem: 'Riscatta premio' };
type View = keyof typeof VIEWS;

/**
 * Undefined points mean that nothing has been entered, which is different from 0. The reward is
 * held as text because a dropdown's value is text, and the empty string is the "choose" option.
 */
interface Typed {
  points?: number;
  reason: string;
  rewardId: string;
}
const NOTHING_TYPED: Typed = { reason: '', rewardId: '' };

export function LoyaltyCardDialog({ card, onClose }: { card: LoyaltyCard; onClose: () => void }) {
  const [view, setView] = useState<View>('history');
  const [typed, setTyped] = useState(NOTHING_TYPED);
  // The filter works on what this component receives and leaves the cached list complete for other
  // users of the same query.
  const rewards = useQuery({ ...loyaltyRewardsQuery, select: activeRewards });
  // Looked up anew on each render, so the reward follows a refreshed list. It becomes undefined if
  // the chosen one is no longer active, and the check then asks for a choice.
  const reward = rewards.data?.find(({ id }) => String(id) === typed.rewardId);
  // The 0 only satisfies the request's type. The check below gets the original value, so that it
  // can tell an empty field from a typed 0.
  const { points = 0 } = typed;
  // Merges into the values of the current render, so fields that change together belong in a
  // single call; a second call in the same event would replace the first.
  const fields = { typed, onType: (typing: Partial<Typed>) => setTyped({ ...typed, ...typing }) };

  // Doesn't clear errors, unlike show, so that a message about an unknown outcome isn't wiped on
  // the way back to the history.
  function finish(): void {
    setTyped(NOTHING_TYPED);
    setView('history');
  }
  // An unknown outcome ends like a success: the filled form goes away, so that the same points
  // aren't easily sent twice, and the history shows what happened.
  const options = {
    refresh: pointsReads(card.id),
    inPlace: true,
    ifUnconfirmed: POINTS_OUTCOME_UNKNOWN,
    onUnconfirmed: finish,
    onDone: finish,
  };
  const adjusting = useAction(() => adjustLoyaltyPoints(card.id, { points, description: typed.reason }), {
    ...options,
    done: 'Punti aggiornati.',
    failed: 'Errore durante la rettifica.',
  });
  // The check refuses to submit without a reward, so the guard mainly satisfies the type; without
  // a reward, no request is made.
  const redeeming = useAction(async () => reward && redeemLoyaltyReward(card.id, reward), {
    ...options,
    done: 'Premio riscattato.',
    failed: 'Errore durante il riscatto.',
  });
  // The dialog has one place for errors, so those of both actions are joined, and clearing covers
  // both.
  const { error, clearError } = combineActions(adjusting, redeeming);
  // An error belongs to the view where it arose, so it goes when the view changes. The typed
  // values stay, and are still there if staff return.
  function show(next: View): void {
    clearError();
    setView(next);
  }
  const adjustment = useFieldErrors(adjustmentProblems(typed.points, typed.reason));
  // A reward that is found makes this false, which stands for no problem.
  const redemption = useFieldErrors({ reward: !reward && CHOOSE_REWARD });
  // The history has no entry to submit, so its form is undefined, and the dialog then has no
  // action buttons and does nothing on submit.
  const form = {
    history: undefined,
    adjust: {
      ...adjusting,
      check: adjustment.check,
      label: adjusting.busy ? 'Salvataggio...' : 'Applica rettifica',
    },
    redeem: {
      ...redeeming,
      check: redemption.check,
      label: redeeming.busy ? 'Riscatto...' : 'Riscatta',
    },
  }[view];

  return (
    <Dialog
      title={cardTitle(card)}
      busy={form?.busy}
      error={error}
      onClose={onClose}
      onSubmit={() => form?.check() && void form.run()}
      actions={
        form && (
          <>
            <button type="button" className="button" onClick={() => show('history')}>
              Annulla
            </button>
            <button type="submit" className="button button--main">
              {form.label}
            </button>
          </>
        )
      }
    >
      <p className="small">
        {card.customerEmail && `${card.customerEmail} — `}Punti correnti:{' '}
        <strong>{formatThousands(card.currentPoints)}</strong>
      </p>
      <div className="cluster">
        {Object.entries(VIEWS).map(([id, label]) => (
          <button
            key={id}
            type="button"
            className="chip"
            aria-pressed={id === view}
            disabled={id === 'redeem' && rewards.data?.length === 0}
            onClick={() => show(id as View)}
          >
            {label}
          </button>
        ))}
      </div>
      {view === 'history' && <History cardId={card.id} />}
      {view === 'adjust' && (
        <Adjustment {...fields} errors={adjustment.errors} currentPoints={card.currentPoints} />
      )}
      {view === 'redeem' && (
        <Redemption
          {...fields}
          rewards={rewards}
          problem={redemption.errors.reward ?? (!redeeming.busy && missingPointsText(card, reward))}
        />
      )}
    </Dialog>
  );
}

interface TypedProps {
  typed: Typed;
  onType: (fields: Partial<Typed>) => void;
}

interface AdjustmentProps extends TypedProps {
  errors: { points?: string; reason?: string };
  currentPoints: number;
}

/**
 * The preview appears once a number is typed, also for 0, by adding it to the current balance: 120
 * with -50 gives 70.
 */
const Adjustment = ({ typed, onType, errors, currentPoints }: AdjustmentProps) => (
  <>
    <NumberField
      label="Punti da aggiungere/rimuovere (es. -50 per rimuovere)"
      placeholder="es. 100 o -50"
      // Allow negative numbers: an iPhone's number pad has no minus.
      inputMode="text"
      error={errors.points}
      value={typed.points}
      onChange={(points) => onType({ points })}
    />
    {typed.points !== undefined && (
      <BalanceAfter points={typed.points} result={currentPoints + typed.points} />
    )}
    <TextField
      label="Motivo (visibile allo storico)"
      maxLength={200}
      placeholder="es. Bonus benvenuto"
      error={errors.reason}
      value={typed.reason}
      onChange={(reason) => onType({ reason })}
    />
  </>
);

interface RedemptionProps extends TypedProps {
  rewards: UseQueryResult<LoyaltyReward[]>;
  /**
   * The request to choose a reward goes before the text about missing points. The latter is
   * withheld while redeeming, when the balance may already be changing. False and undefined both
   * mean that there is nothing to show.
   */
  problem: string | false | undefined;
}

/**
 * The options appear only once the rewards are loaded; until then AsyncView stands in for the
 * field.
 */
const Redemption = ({ typed, onType, rewards, problem }: RedemptionProps) => (
  <AsyncView query={rewards} what="i premi">
    {(offered) => (
      <DropdownField
        label="Seleziona premio"
        error={problem}
        value={typed.rewardId}
        onChange={(rewardId) => onType({ rewardId })}
      >
        <option value="">— Scegli un premio —</option>
        {offered.map(({ id, name, pointsRequired }) => (
          <option key={id} value={id}>
            {name} — {formatThousands(pointsRequired)} pt
          </option>
        ))}
      </DropdownField>
    )}
  </AsyncView>
);

/**
 * Warns only if the correction itself takes points away. With 30 points, -50 gives -20 and the
 * warning; with -20 points, +10 gives -10, which is still negative but an improvement, so the
 * plain line is shown. The warning doesn't prevent submitting.
 */
const BalanceAfter = ({ points, result }: { points: number; result: number }) =>
  points < 0 && result < 0 ? (
    <>
      <p className="field__error">Attenzione: i punti diventerebbero negativi ({result})</p>
      <p className="notice notice--warning">
        Stai per portare i punti del cliente sotto zero. Assicurati che sia intenzionale.
      </p>
    </>
  ) : (
    <p className="small soft">Punti dopo la rettifica: {formatThousands(result)}</p>
  );

/**
 * Rendered only in the history view, so the movements are requested when that view is shown. Here
 * 0 gets a plus sign and the colour of a gain, and a type without a known wording appears as its
 * raw name.
 */
const History = ({ cardId }: { cardId: number }) => (
  <AsyncView
    query={useQuery(loyaltyTransactionsQuery(cardId))}
    what="i movimenti"
    loading="Caricamento..."
    empty="Nessuna transazione registrata."
  >
    {(rows) => (
      <ul className="records">
        {rows.map(({ id, type, description, createdAt, points }) => (
          <li key={id} className="record">
            <span className={TRANSACTION_TYPES[type]?.tone ?? 'state'}>
              {TRANSACTION_TYPES[type]?.staff ?? type}
            </span>
            <p className="record__main">
              {description}
              <span className="record__detail">{formatNumericDateIt(createdAt)}</span>
            </p>
            <strong className={points < 0 ? 'amount loyalty-loss' : 'amount loyalty-gain'}>
              {points >= 0 && '+'}
              {formatThousands(points)}
            </strong>
          </li>
        ))}
      </ul>
    )}
  </AsyncView>
);
