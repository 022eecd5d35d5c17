/*
 * Lists the rewards and redeems one after the guest has confirmed it. Choosing a reward opens the
 * dialog and asks the parent for fresh costs, and confirming sends the request. A success hands
 * the changed card and the reward's name to the parent, which shows them. The chosen reward is the
 * only state of its own, and it also decides whether an error appears in the dialog or above the
 * list.
 */
import { useState } from 'react';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { CardSection } from './consentSections';
import type { LoyaltyCard, LoyaltyReward } from './loyaltyModel';
import { POINTS_OUTCOME_UNKNOWN } from './loyaltyWording';
import { cardMovementsQuery, riscattaPremio } from './publicLoyaltyApi';

interface GuestRewardsProps {
  venue: string;
  card: LoyaltyCard;
  rewards: LoyaltyReward[];
  onCard: (card: LoyaltyCard) => void;
  /** Refreshes the card. */
  onChanged: () => Promise<unknown>;
  /** Called before a reward is redeemed, to refresh what the rewards cost. */
  onAsking: () => unknown;
  /** Called with the name of the redeemed reward, and with undefined when the guest chooses another one. */
  onRedeemed: (name: string | undefined) => void;
}

export function GuestRewards(props: GuestRewardsProps) {
  const { venue, card, rewards, onCard, onChanged, onAsking, onRedeemed } = props;
  // Undefined means that the dialog is closed. It keeps the whole reward and not just its id, so
  // that the open dialog still has something to show if a refresh removes that reward from the
  // list.
  const [chosen, setChosen] = useState<LoyaltyReward>();
  // The chosen reward, with its current cost.
  const asked = chosen && (rewards.find(({ id }) => id === chosen.id) ?? chosen);
  // Takes the reward as an argument, so that onDone gets the same one back and can name it,
  // whatever is chosen by then.
  const redeeming = useAction((reward: LoyaltyReward) => riscattaPremio(venue, card.id, reward.id), {
    failed: 'Errore nel riscatto. Riprova.',
    inPlace: true,
    ifUnconfirmed: POINTS_OUTCOME_UNKNOWN,
    // The points may or may not have been taken, so the dialog closes, which keeps the guest from
    // simply confirming again, and the card is read again to show the real balance. With the
    // dialog closed, the error moves to the line above the list. A failed refresh is ignored,
    // because it would add nothing to that message.
    onUnconfirmed() {
      setChosen(undefined);
      onChanged().catch(() => undefined);
    },
    refresh: [cardMovementsQuery(venue, card.id).queryKey],
    // The card in the answer already has the new balance, so no further read is needed.
    onDone(changed, { name }) {
      onCard(changed);
      onRedeemed(name);
      setChosen(undefined);
      // Scroll to the top, where the confirmation is that the guest has to show to staff.
      window.scrollTo(0, 0);
    },
  });

  // Removes the previous success notice and error first, so that neither appears to belong to the
  // new choice. The refresh isn't awaited: the dialog opens at once with the known cost and
  // changes if a new one arrives.
  function ask(reward: LoyaltyReward): void {
    onRedeemed(undefined);
    redeeming.clearError();
    setChosen(reward);
    onAsking();
  }

  // Clears the error as well, since it would otherwise move to the line above the list once the
  // dialog is gone.
  function dismiss(): void {
    redeeming.clearError();
    setChosen(undefined);
  }

  return (
    <CardSection title="Premi disponibili">
      <FailureLine>{asked ? undefined : redeeming.error}</FailureLine>
      <ul className="loyalty-rows">
        {rewards.map((reward) => {
          // A balance equal to the cost is enough: 100 points reach a reward of 100, and 99 leave
          // the button disabled.
          const isReached = card.currentPoints >= reward.pointsRequired;
          return (
            <li key={reward.id} className="loyalty-row">
              <div>
                <strong className={isReached ? 'loyalty-gain' : undefined}>
                  {isReached ? '✓' : '○'} {reward.name}
                </strong>
                {reward.description && <p className="xs soft">{reward.description}</p>}
                <p className="xs">{reward.pointsRequired} punti</p>
              </div>
              <button
                type="button"
                className="button button--line"
                disabled={!isReached}
                onClick={() => ask(reward)}
              >
                Riscatta
              </button>
            </li>
          );
        })}
      </ul>
      {asked && (
        <ConfirmDialog
          harmless
          title="🎁 Riscatta premio"
          confirm={redeeming.busy ? 'Attendere…' : 'Conferma'}
          busy={redeeming.busy}
          error={redeeming.error}
          onConfirm={() => void redeeming.run(asked)}
          onClose={dismiss}
        >
          <strong>{asked.name}</strong>
          <br />
          {asked.pointsRequired} punti verranno scalati dalla tua carta
          <br />
          {asked.description}
        </ConfirmDialog>
      )}
    </CardSection>
  );
}
