/*
 * Shows one loyalty card of the signed-in customer, chosen by the `restaurantId` in the route. The
 * whole card list is read and the matching card is picked from it. Points, dates and consents come
 * from that card, while the programme and the rewards are read separately by the restaurant's
 * slug. The consent parts receive `onChanged`, which reads the list again, so a changed card comes
 * back down through the props.
 */
import { useQuery } from '@tanstack/react-query';
import { useParams } from 'react-router';
import { grantCardConsent } from '../../core/session/customerAccountApi';
import { formatPaddedLongDateIt } from '../../core/text/dates';
import { formatEuroPoint } from '../../core/text/money';
import {
  CardSection,
  ConsensoMarketingFedelta,
  ConsentBox,
  RegolamentoFedelta,
} from '../../marketing/loyalty/consentSections';
import {
  byPointsRequired,
  isOff,
  type CustomerCard,
  type LoyaltyReward,
} from '../../marketing/loyalty/loyaltyModel';
import { PROGRAM_IS_OFF } from '../../marketing/loyalty/loyaltyWording';
import { publicProgramQuery, publicRewardsQuery } from '../../marketing/loyalty/publicLoyaltyApi';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { SignedInOnly } from '../SignedInOnly';
import { CardRevokeSection } from './CardRevokeSection';
import { customerCardsQuery } from './cardsApi';

/**
 * The child is a function, so `CardOfVenue` is created, and its query started, only if
 * `SignedInOnly` calls it. The header stands outside, which keeps the way back visible in either
 * case.
 */
export default function CustomerCardDetailPage() {
  return (
    <div className="bk-stack">
      <header className="loyalty-head">
        <Link className="button button--quiet button--icon" to="/cliente" aria-label="Torna alle carte">
          ←
        </Link>
        <h1>Carta fedeltà</h1>
      </header>
      <SignedInOnly>{() => <CardOfVenue />}</SignedInOnly>
    </div>
  );
}

function CardOfVenue() {
  const { restaurantId } = useParams();
  const cards = useQuery(customerCardsQuery);
  return (
    <AsyncView query={cards} failed="Impossibile caricare i dettagli della carta.">
      {(all) => {
        // A route parameter is a string, so the id is turned into text first: the number 12 is
        // never `===` to "12". An id that matches no card gives `undefined`, and with it the text
        // "Carta non trovata".
        const card = all.find((one) => String(one.restaurantId) === restaurantId);
        // By default `refetch` resolves even if the request fails. With `throwOnError` the promise
        // rejects, so whoever calls `onChanged` can tell a failed refresh from a good one.
        return card ? (
          <Card card={card} onChanged={() => cards.refetch({ throwOnError: true })} />
        ) : (
          <p className="blank">
            Carta non trovata. <Link to="/cliente">Torna alle carte</Link>
          </p>
        );
      }}
    </AsyncView>
  );
}

/**
 * The points and dates come from the card itself, so they show without waiting for the programme
 * or the rewards. When `isOff` holds, the rewards give way to a notice and the offer of mails
 * about points is left out; the marketing consent and the closing of the card stay. That offer
 * appears for any `consensoDato` other than `true`, so a missing value counts as not given.
 */
function Card({ card, onChanged }: { card: CustomerCard; onChanged: () => Promise<unknown> }) {
  const { cardId, restaurantName, restaurantSlug, currentPoints } = card;
  const program = useQuery(publicProgramQuery(restaurantSlug));
  // This runs even if the programme is off, because a hook can't be called conditionally; `isOff`
  // only decides whether the result is shown. The rewards are ordered with `toSorted`, which
  // returns a copy: sorting in place would reorder the array held in the query cache.
  const rewards = useQuery(publicRewardsQuery(restaurantSlug));
  return (
    <>
      <section className="light loyalty-card">
        <p className="small">Carta fedeltà</p>
        <h2>{restaurantName}</h2>
        <p className="loyalty-card__points">
          <span>Punti disponibili</span> <strong>{currentPoints}</strong>
        </p>
      </section>
      <dl className="loyalty-facts">
        <div>
          <dt>Punti totali guadagnati</dt>
          <dd>{card.totalPointsEarned}</dd>
        </div>
        <div>
          <dt>Membro dal</dt>
          <dd>{formatPaddedLongDateIt(card.createdAt)}</dd>
        </div>
        <div>
          <dt>Ultima attività</dt>
          <dd>{card.lastActivityAt ? formatPaddedLongDateIt(card.lastActivityAt) : 'Nessuna ancora'}</dd>
        </div>
      </dl>
      {isOff(program.data) ? (
        <p className="notice">{PROGRAM_IS_OFF}</p>
      ) : (
        <CardSection title="🎁 Premi del locale">
          <AsyncView
            query={rewards}
            what="i premi"
            empty="Questo locale non ha ancora premi attivi — continua ad accumulare punti, arriveranno!"
          >
            {(all) => (
              <ul className="loyalty-rows">
                {all.toSorted(byPointsRequired).map((reward) => (
                  <Reward key={reward.id} reward={reward} points={currentPoints} />
                ))}
              </ul>
            )}
          </AsyncView>
        </CardSection>
      )}
      {program.isPending && <AwaitedNotice />}
      <RegolamentoFedelta program={program.data} card={{ ...card, id: cardId, onChanged }} />
      <ConsensoMarketingFedelta
        cardId={cardId}
        attivo={card.consensoMarketing === true}
        datoIl={card.consensoMarketingIl}
        onChanged={onChanged}
      />
      {card.consensoDato !== true && !isOff(program.data) && (
        <CardSection title="Avvisi sui tuoi punti">
          <p className="small">
            Vuoi che {restaurantName} ti scriva quando sblocchi un premio o i tuoi punti stanno per scadere?
            La raccolta punti funziona lo stesso: questa è solo la posta sui tuoi punti. Puoi cambiare idea
            quando vuoi.
          </p>
          <ConsentBox
            label="Sì, scrivetemi"
            send={() => grantCardConsent(cardId)}
            onChanged={onChanged}
            failed="Non siamo riusciti a registrare il tuo consenso. Riprova fra poco."
          />
        </CardSection>
      )}
      <CardRevokeSection card={card} />
    </>
  );
}

function Reward({
  reward: { name, description, pointsRequired, valueCents, discountPercent },
  points,
}: {
  reward: LoyaltyReward;
  points: number;
}) {
  // The test is `!= null` and not plain truth, so a value of 0 is still shown while both null and
  // undefined are dropped. A dropped part is `false`, which React doesn't render. If a reward has
  // both values, the two parts follow each other.
  const worth = [
    valueCents != null && ` · buono ${formatEuroPoint(valueCents)}`,
    discountPercent != null && ` · sconto ${discountPercent}%`,
  ];
  // Having exactly the required points is enough. With 80 points, a reward at 100 says that 20 are
  // missing; with 100 points the same reward is reached. The subtraction is only shown when the
  // reward isn't reached, so it never gives zero or less.
  const isReached = points >= pointsRequired;
  return (
    <li className="loyalty-row">
      <div>
        <strong>
          {name}
          {worth}
        </strong>
        {description && <p className="xs soft">{description}</p>}
        <p className={isReached ? 'xs loyalty-gain' : 'xs soft'}>
          {/* This includes vouchers and discounts, because no payment page accepts them yet. */}
          {isReached
            ? '🎉 Riscattabile ora — chiedilo al locale al prossimo ordine!'
            : `Ti mancano ${pointsRequired - points} punti`}
        </p>
      </div>
      <p className="loyalty-row__points">
        <strong>{pointsRequired}</strong> punti
      </p>
    </li>
  );
}
