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
  /** Reads the card again. */
  onChanged: () => Promise<unknown>;
  /** The name of the reward that was just redeemed; none once another is being asked for. */
  onRedeemed: (name: string | undefined) => void;
}

export function GuestRewards({ venue, card, rewards, onCard, onChanged, onRedeemed }: GuestRewardsProps) {
  const [asked, setAsked] = useState<LoyaltyReward>();
  const redeeming = useAction((reward: LoyaltyReward) => riscattaPremio(venue, card.id, reward.id), {
    failed: 'Errore nel riscatto. Riprova.',
    inPlace: true,
    ifLost: {
      say: POINTS_OUTCOME_UNKNOWN,
      onLost() {
        setAsked(undefined);
        onChanged().catch(() => undefined);
      },
    },
    refresh: [cardMovementsQuery(venue, card.id).queryKey],
    onDone(changed, { name }) {
      onCard(changed);
      onRedeemed(name);
      setAsked(undefined);
      // What the staff must be shown stands at the top.
      window.scrollTo(0, 0);
    },
  });

  function ask(reward: LoyaltyReward): void {
    onRedeemed(undefined);
    redeeming.clearError();
    setAsked(reward);
  }

  function dismiss(): void {
    redeeming.clearError();
    setAsked(undefined);
  }

  return (
    <CardSection title="Premi disponibili">
      <FailureLine>{asked ? undefined : redeeming.error}</FailureLine>
      <ul className="loyalty-rows">
        {rewards.map((reward) => {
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
