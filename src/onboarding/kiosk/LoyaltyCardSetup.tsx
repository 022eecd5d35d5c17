/*
 * Lets the owner switch on the loyalty programme and create the first rewards without leaving the
 * page. `LoyaltyCardSetup` reads the programme and shows terms and rewards only while it is
 * enabled. `ProgramSwitch` stores the server's answer under the same query key, so a successful
 * change also opens or closes that part. Rewards have their own query, which is refreshed after a
 * deletion.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { displayEuroCents } from '../../core/text/money';
import {
  deleteLoyaltyReward,
  loyaltyProgramQuery,
  loyaltyRewardsQuery,
  updateLoyaltyProgram,
} from '../../marketing/loyalty/loyaltyApi';
import type { LoyaltyProgram, LoyaltyReward } from '../../marketing/loyalty/loyaltyModel';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CheckField } from '../../ui/fields/Field';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { useSavedSwitch } from '../../ui/forms/useSavedSwitch';
import { LoyaltyTerms } from './LoyaltyTerms';
import { NewReward } from './NewReward';

/** A short set-up of the loyalty programme: on or off, its terms, and the first rewards. */
export function LoyaltyCardSetup() {
  // With `staleTime: 0` a cached programme counts as outdated at once, so opening the page asks
  // the server again.
  const program = useQuery({ ...loyaltyProgramQuery, staleTime: 0 });
  return (
    <section className="form-section">
      <h3>🎁 Fidelity card</h3>
      <p className="small">
        Premia chi torna: i clienti accumulano <strong>punti a ogni ordine</strong> e li scambiano con i premi
        che decidi tu. Attivala ora e crea i primi premi — potrai rifinire tutto dalla sezione{' '}
        <strong>Fidelity card</strong> del pannello.
      </p>
      <AsyncView query={program} what="la fidelity card">
        {(stored) => (
          <>
            <ProgramSwitch program={stored} />
            {stored.enabled && (
              <>
                <LoyaltyTerms />
                <Rewards />
                <p className="help">
                  Nome del programma, punti per euro e scadenze si regolano da{' '}
                  <Link to="/admin/loyalty">🎁 Fidelity card</Link> nel pannello.
                </p>
              </>
            )}
          </>
        )}
      </AsyncView>
    </section>
  );
}

/**
 * Turns the whole programme on or off, leaving its other settings as they are stored.
 */
function ProgramSwitch({ program }: { program: LoyaltyProgram }) {
  const client = useQueryClient();
  const { busy, ...control } = useSavedSwitch(
    program.enabled === true,
    async (enabled) => {
      // The call replaces the whole programme.
      const stored = await fetchNow(client, loyaltyProgramQuery);
      // `enabled` comes after the spread so that it replaces the stored value, while the name,
      // points and other fields go back unchanged. Sending the `program` prop instead could undo
      // an edit made since it was read.
      const answer = await updateLoyaltyProgram({ ...stored, enabled });
      await storeAnswer(client, loyaltyProgramQuery.queryKey, answer);
    },
    {
      failed: 'Non è stato possibile aggiornare la fidelity card.',
      done: program.enabled ? 'Fidelity card disattivata.' : 'Fidelity card attivata!',
      // Only the flag is compared, so a different change to the programme in the meantime doesn't
      // make this one look failed.
      isDone: (_client, on) => confirmedBy(loyaltyProgramQuery, ({ enabled }) => enabled === on)(client),
    },
  );
  return (
    <div>
      <CheckField
        {...control}
        disabled={busy}
        label={
          <>
            <strong>Attiva la fidelity card</strong> — punti e premi per i tuoi clienti
          </>
        }
      />
    </div>
  );
}

/**
 * Lists the rewards with a delete button each, and the form for a new one. It is mounted only
 * while the programme is on, so the rewards aren't requested before that.
 */
function Rewards() {
  const read = useQuery({ ...loyaltyRewardsQuery, staleTime: 0 });
  const removal = useAction(
    async (id: number): Promise<void> => {
      await deleteLoyaltyReward(id);
    },
    {
      failed: 'Non è stato possibile eliminare il premio.',
      refresh: [loyaltyRewardsQuery.queryKey],
      // The deletion is confirmed when no stored reward has this id. `every` is true for an empty
      // list, so removing the last reward is confirmed as well.
      isDone: (client, id) =>
        confirmedBy(loyaltyRewardsQuery, (rewards) => rewards.every((reward) => reward.id !== id))(client),
    },
  );
  // One `removal` serves all rows, so every delete button is disabled while one deletion runs.
  // `NewReward` gets the current count as its position: 0 for an empty list, 3 after three
  // rewards.
  return (
    <AsyncView query={read} what="i premi">
      {(rewards) => (
        <>
          {rewards.length > 0 && (
            <ul className="records">
              {rewards.map((reward) => (
                <li key={reward.id} className="record">
                  <span className="record__main">
                    🎁 {reward.name} — {reward.pointsRequired} punti · {worthOf(reward)}
                  </span>
                  <button
                    type="button"
                    className="button button--danger button--plain button--small"
                    aria-label={`elimina ${reward.name}`}
                    disabled={removal.busy}
                    onClick={() => void removal.run(reward.id)}
                  >
                    elimina
                  </button>
                </li>
              ))}
            </ul>
          )}
          <NewReward displayOrder={rewards.length} />
          <p className="help">
            I premi «buono €» e «sconto %» il cliente potrà usarli da solo pagando con carta il suo conto al
            tavolo, una funzione in arrivo; quelli «da ritirare» li consegni tu. All You Can Eat e conto alla
            romana non ammettono premi.
          </p>
        </>
      )}
    </AsyncView>
  );
}

/**
 * Says in words what a reward is worth; an amount takes precedence over a percentage.
 */
function worthOf({ valueCents, discountPercent }: LoyaltyReward): string {
  // `!= null` covers undefined too but lets 0 through, so a value of 0 still reads as a voucher.
  // 500 cents gives a voucher of five euros; no amount and 10 percent gives «sconto 10%»; with
  // neither, the reward is one to collect at the venue.
  if (valueCents != null) return `buono ${displayEuroCents(valueCents)}`;
  return discountPercent == null ? 'da ritirare al locale' : `sconto ${discountPercent}%`;
}
