/*
 * Opens a loyalty card by email address, and offers to create one if there is none. The page moves
 * between three states held in one value: the email form, the invitation to join, and the card. A
 * look-up reads the card and the rewards together; later refreshes replace one of them and keep
 * the rest. The email stays in state while the card is shown, because each refresh of the card
 * looks it up by that address.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useParams } from 'react-router';
import { useForegroundRefresh } from '../../core/session/useForegroundRefresh';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { RegolamentoFedelta } from './consentSections';
import { GuestCard } from './GuestCard';
import { LoyaltyEnrolGate } from './LoyaltyEnrolGate';
import { activeRewards, isOff, type LoyaltyCard, type LoyaltyReward } from './loyaltyModel';
import { caricaPremi, cercaCartaPerEmail, publicProgramQuery } from './publicLoyaltyApi';

/** The result for an email address. Without a card, the guest is invited to join. */
interface Found {
  /**
   * Undefined here means that the look-up found no card. Before any look-up, the whole Found value
   * is missing.
   */
  card: LoyaltyCard | undefined;
  rewards: LoyaltyReward[];
  joinedNow?: boolean;
}

/** While the programme is off, nobody can join, but guests can still look at their cards. */
const TEXTS = {
  open: {
    welcome: 'Inserisci la tua email per accedere alla tua carta',
    noCard: 'Non hai ancora la carta fedeltà di questo locale. Se vuoi accumulare punti, iscriviti.',
  },
  off: {
    welcome:
      'Per ora questo locale non raccoglie punti. Se hai già una carta, la tua email ti mostra il saldo.',
    noCard: "Con questa email non c'è una carta, e per ora non se ne aprono di nuove.",
  },
};

/** Shows a venue's loyalty card to guests without an account. They open it with their email address. */
export default function LoyaltyCardPage() {
  const { restaurantId = '' } = useParams();
  // The key makes React start afresh for another venue, so an email, card or error from the
  // previous one can't remain on the screen.
  return <CardOfVenue key={restaurantId} venue={restaurantId} />;
}

function CardOfVenue({ venue }: { venue: string }) {
  const { data: program } = useQuery(publicProgramQuery(venue));
  const [email, setEmail] = useState('');
  const [name, setName] = useState('');
  // Undefined shows the form, a value without a card shows the invitation, and a value with a card
  // shows the card.
  const [found, setFound] = useState<Found>();
  const title = program?.programName || 'Carta Fedeltà';
  // Chooses the texts, and when off also hides the name field, the rules in the form and the offer
  // to join. Looking up a card stays possible.
  const state = isOff(program) ? 'off' : 'open';
  // Only an empty or blank address is refused here; the same trimming is applied before each
  // request.
  const { errors, check } = useFieldErrors({ email: !email.trim() && 'Inserisci la tua email' });

  const lookUp = useAction(
    async () => {
      // Both must succeed: if the rewards fail, the whole look-up fails with one error, and a card
      // is never shown with a list that looks empty by mistake.
      const [card, rewards] = await Promise.all([
        cercaCartaPerEmail(venue, email.trim()),
        caricaPremi(venue),
      ]);
      // Replaces the whole value, so joinedNow is gone after a new look-up, even if a card was
      // just created.
      setFound({ card, rewards: activeRewards(rewards) });
    },
    { failed: 'Errore nel recupero della carta. Riprova.', inPlace: true },
  );
  // Ignores an answer about a card that is no longer shown.
  const showCard = (card: LoyaltyCard | undefined) =>
    setFound((now) => (card && now?.card?.id === card.id ? { ...now, card } : now));
  // The email can't have changed since the look-up: its field is disabled during the request and
  // absent while a card is shown. A failure is passed on to the caller, unlike in readRewards, so
  // a caller that doesn't care about it has to catch it.
  const readCard = () => cercaCartaPerEmail(venue, email.trim()).then(showCard);
  /** Refreshes the rewards, whose cost may have changed. If that fails, the previous ones stay. */
  const readRewards = () =>
    caricaPremi(venue).then(
      (rewards) => setFound((now) => now && { ...now, rewards: activeRewards(rewards) }),
      () => undefined,
    );
  // Refresh when the guest comes back to the page, because staff add points while the guest shows them the card.
  useForegroundRefresh({ active: found?.card !== undefined, refresh: readCard, getLastSuccessAt: () => 0 });
  // Going back keeps the typed email and name for correction. A refresh that is still under way
  // can't bring the old card back, because showCard and readRewards leave an undefined value
  // alone.
  const changeAccount = (
    <button type="button" className="button button--quiet" onClick={() => setFound(undefined)}>
      Cambia account
    </button>
  );

  // The card is passed again after the spread because TypeScript knows only from this check that
  // it exists; the spread alone would still allow undefined.
  if (found?.card)
    return (
      <main className="bk-stack loyalty-public">
        <header className="loyalty-head">
          <div>
            <h1>{title}</h1>
          </div>
          {changeAccount}
        </header>
        <GuestCard
          {...found}
          card={found.card}
          venue={venue}
          title={title}
          program={program}
          onCard={showCard}
          onChanged={readCard}
          onAsking={readRewards}
        />
      </main>
    );

  // Covers both states without a card. Joining adds the new card to the rewards already read, so
  // the card page opens without another request. If the outcome of joining is unclear, the look-up
  // runs again and shows the card if it was created after all.
  return (
    <main className="bk-stack loyalty-public">
      <header className="loyalty-public__welcome">
        <span className="loyalty-head__mark" aria-hidden="true">
          ⭐
        </span>
        <h1>{title}</h1>
        <p className="soft">{found ? TEXTS[state].noCard : TEXTS[state].welcome}</p>
      </header>
      {found ? (
        <>
          {state === 'open' && (
            <LoyaltyEnrolGate
              venue={venue}
              name={name}
              program={program}
              onJoined={(card) => setFound((now) => now && { ...now, card, joinedNow: true })}
              onUnsure={() => void lookUp.run()}
            />
          )}
          {changeAccount}
        </>
      ) : (
        <Form className="bk-stack" onSubmit={() => check() && lookUp.run()}>
          <TextField
            type="email"
            label="Email *"
            aria-required
            autoComplete="email"
            placeholder="nome@esempio.it"
            disabled={lookUp.busy}
            error={errors.email}
            value={email}
            onChange={setEmail}
          />
          {state === 'open' && (
            <>
              <TextField
                label="Nome (opzionale)"
                autoComplete="given-name"
                placeholder="Il tuo nome"
                value={name}
                onChange={setName}
              />
              <RegolamentoFedelta program={program} />
            </>
          )}
          <FailureLine>{lookUp.error}</FailureLine>
          <button type="submit" className="button button--main" disabled={lookUp.busy}>
            {lookUp.busy ? 'Attendere…' : 'Accedi alla mia carta'}
          </button>
          <p className="xs soft loyalty-public__centre">
            La tua email viene usata solo per il programma fedeltà
          </p>
        </Form>
      )}
    </main>
  );
}
