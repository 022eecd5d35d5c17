/*
 * Lays out the loyalty card that a guest sees: balance, next reward, rewards to redeem, QR code,
 * consents and point history. The card and the rewards belong to the parent; changes go up through
 * the callbacks and come back as new props. Only the name of the reward just redeemed and the open
 * state of the history are kept here. When the programme is off, the parts for earning and
 * redeeming disappear, while the balance, consents and history remain.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatPaddedShortDateIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { InvitoAppCliente } from '../../customer/invitation/InvitoAppCliente';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CardSection, ConsensoMarketingFedelta, RegolamentoFedelta } from './consentSections';
import { GuestRewards } from './GuestRewards';
import {
  isOff,
  nextReward,
  relativeActivityText,
  type LoyaltyCard,
  type LoyaltyProgram,
  type LoyaltyReward,
} from './loyaltyModel';
import { LoyaltyQr } from './LoyaltyQr';
import { PROGRAM_IS_OFF, TRANSACTION_TYPES } from './loyaltyWording';
import { cardMovementsQuery } from './publicLoyaltyApi';

interface GuestCardProps {
  venue: string;
  title: string;
  program: LoyaltyProgram | undefined;
  card: LoyaltyCard;
  /**
   * The caller passes these already filtered to the active ones. An empty list hides the whole
   * redeeming section.
   */
  rewards: LoyaltyReward[];
  /**
   * Set when the guest has joined during this visit; it brings up the invitation to the customer
   * app.
   */
  joinedNow?: boolean;
  /** Called with the changed card that the server has returned. */
  onCard: (card: LoyaltyCard) => void;
  /** Refreshes the card. */
  onChanged: () => Promise<unknown>;
  /** Refreshes the rewards, whose cost may have changed. */
  onAsking: () => unknown;
}

export function GuestCard({
  venue,
  title,
  program,
  card,
  rewards,
  joinedNow,
  onCard,
  onChanged,
  onAsking,
}: GuestCardProps) {
  // Holds the name for the success notice, which GuestRewards sets after redeeming and clears when
  // another reward is chosen. It lives here because the notice stands above the card, and so that
  // it stays if GuestRewards disappears, for example when a refresh leaves no active rewards.
  const [redeemed, setRedeemed] = useState<string>();
  // Decides several parts at once: the earning rate, the next reward, the redeeming section and
  // the QR code are hidden, and a notice takes the place of the next reward.
  const paused = isOff(program);
  return (
    <>
      {redeemed && (
        <p className="notice notice--success" role="status">
          ✅ Premio "{redeemed}" riscattato! Mostra questa schermata al personale.
        </p>
      )}
      <LoyaltyCardVisual title={title} program={paused ? undefined : program} card={card} />
      {paused ? (
        <p className="notice">{PROGRAM_IS_OFF}</p>
      ) : (
        <NextReward rewards={rewards} points={card.currentPoints} />
      )}
      {joinedNow && <InvitoAppCliente contesto="FEDELTA" />}
      {rewards.length > 0 && !paused && (
        <GuestRewards
          venue={venue}
          card={card}
          rewards={rewards}
          onCard={onCard}
          onChanged={onChanged}
          onAsking={onAsking}
          onRedeemed={setRedeemed}
        />
      )}
      {!paused && <LoyaltyQr cardId={card.id} />}
      <RegolamentoFedelta program={program} card={{ ...card, onChanged }} />
      <ConsensoMarketingFedelta
        cardId={card.id}
        attivo={card.marketingConsent === true}
        onChanged={onChanged}
      />
      <CardSection title="Aggiungi al Wallet">
        <p className="small">Porta la tua carta fedeltà sempre con te</p>
        <div className="loyalty-actions">
          <button type="button" className="button" disabled>
            🍎 Apple Wallet
          </button>
          <button type="button" className="button" disabled>
            🤖 Google Wallet
          </button>
        </div>
        <p className="xs soft">Prossimamente</p>
      </CardSection>
      <History venue={venue} cardId={card.id} />
    </>
  );
}

/**
 * The programme is left undefined while it is off or not yet loaded, which hides the line about
 * earning. A programme without a rate is shown as 1 point per euro, and an expiry of 0 or none
 * leaves out the part about expiring. The email stands in for an empty customer name.
 */
const LoyaltyCardVisual = ({ title, program, card }: Pick<GuestCardProps, 'title' | 'program' | 'card'>) => (
  <section className="light loyalty-card">
    <p className="small">{title}</p>
    <h2>{card.customerName || card.customerEmail}</h2>
    <p className="loyalty-card__points">
      <strong>{card.currentPoints}</strong> punti
    </p>
    <p className="xs">
      Totale guadagnati: {card.totalPointsEarned} &nbsp;·&nbsp; Riscattati: {card.totalPointsRedeemed}
    </p>
    {program && (
      <p className="xs">
        {pluralize(program.pointsPerEuro ?? 1, 'punto', 'punti')} per ogni €1 speso
        {program.expiryDays ? ` · Scadono dopo ${program.expiryDays} giorni` : ''}
      </p>
    )}
    <p className="xs">Ultima attività: {relativeActivityText(card.lastActivityAt)}</p>
  </section>
);

/**
 * Shows the progress towards one reward. It works from the balance in the card, so it moves on as
 * soon as the parent passes a changed card.
 */
function NextReward({ rewards, points }: { rewards: LoyaltyReward[]; points: number }) {
  const next = nextReward(rewards, points);
  // There may be no next reward, for instance with an empty list; the section is then left out
  // instead of showing an empty bar.
  if (!next) return null;
  return (
    <CardSection title={`Prossimo premio: ${next.reward.name}`}>
      <div className="loyalty-progress">
        <span className="loyalty-card__foot">
          <span>
            {points} / {next.reward.pointsRequired} punti
          </span>
          <span>{next.percent}%</span>
        </span>
        <progress aria-label={next.reward.name} max={100} value={next.percent} />
      </div>
      <p className="small">Ti mancano ancora {pluralize(next.gap, 'punto', 'punti')}</p>
    </CardSection>
  );
}

/**
 * Lists the card's movements. The description of a movement goes first, then the customer wording
 * for its type, then the raw type, so a type missing from TRANSACTION_TYPES still gets a line.
 * Gains get a plus sign; losses already carry their minus, and 0 has no sign.
 */
function History({ venue, cardId }: { venue: string; cardId: number }) {
  const [open, setOpen] = useState(false);
  // Nothing is requested until the guest opens the section. GuestRewards names this same query key
  // in its refresh list, so the history and a redemption stay in step.
  const movements = useQuery({ ...cardMovementsQuery(venue, cardId), enabled: open });
  return (
    <section className="card">
      <button type="button" className="loyalty-row" aria-expanded={open} onClick={() => setOpen(!open)}>
        <strong>Storico punti</strong>
        <span aria-hidden="true">{open ? '▴' : '▾'}</span>
      </button>
      {open && (
        <AsyncView query={movements} what="i movimenti" empty="Nessuna transazione ancora">
          {(rows) => (
            <ul className="loyalty-rows">
              {rows.map(({ id, type, description, createdAt, points }) => (
                <li key={id} className="loyalty-row">
                  <span>
                    {description || (TRANSACTION_TYPES[type]?.customer ?? type)}
                    <span className="xs soft">{formatPaddedShortDateIt(createdAt)}</span>
                  </span>
                  <span className={TRANSACTION_TYPES[type]?.tone ?? 'state'}>
                    {points > 0 && '+'}
                    {points}
                  </span>
                </li>
              ))}
            </ul>
          )}
        </AsyncView>
      )}
    </section>
  );
}
