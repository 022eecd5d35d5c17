/*
 * Lists the rewards of the loyalty programme, and lets the venue add, edit and delete them. Adding
 * and editing share one dialog, which is open while `editing` is set. Deleting asks for
 * confirmation and then runs an action that names the list's query for refreshing. The rows come
 * straight from that query, so no copy of them has to be kept in step here.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { displayEuroCents, formatThousands } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { deleteLoyaltyReward, loyaltyRewardsQuery } from './loyaltyApi';
import type { LoyaltyReward } from './loyaltyModel';
import { LoyaltyRewardDialog } from './LoyaltyRewardDialog';

export function LoyaltyRewardsTab() {
  const rewards = useQuery(loyaltyRewardsQuery);
  // Undefined means that the dialog is closed, `{}` that it is open for a new reward, and `{
  // reward }` that it edits this one. The wrapping object is needed because a bare `LoyaltyReward
  // | undefined` couldn't tell the first two apart.
  const [editing, setEditing] = useState<{ reward?: LoyaltyReward }>();
  const confirm = useConfirm();
  // One action serves the whole list, so a running deletion disables the delete button of each
  // row, not just its own.
  const deleting = useAction(deleteLoyaltyReward, {
    failed: "Errore durante l'eliminazione.",
    done: 'Premio eliminato.',
    refresh: [loyaltyRewardsQuery.queryKey],
    // The deletion counts as done if no reward in the list has the id any more. With 4 and 7 left,
    // deleting 5 is confirmed and deleting 7 isn't. An empty list confirms it too, because `every`
    // is true for an empty array.
    isDone: (client, id) =>
      confirmedBy(loyaltyRewardsQuery, (left) => left.every((reward) => reward.id !== id))(client),
  });

  return (
    <section className="form-section">
      <div className="tools">
        <h2>Premi disponibili</h2>
        <button type="button" className="button button--main tools__end" onClick={() => setEditing({})}>
          + Nuovo premio
        </button>
      </div>
      <AsyncView
        query={rewards}
        what="i premi"
        loading="Caricamento..."
        empty="Nessun premio configurato. Crea il primo premio per i tuoi clienti!"
      >
        {(rows) => (
          <ul className="records">
            {rows.map((reward) => (
              <li key={reward.id} className="record">
                <RewardFacts {...reward} />
                <div className="record__actions">
                  <button
                    type="button"
                    className="button button--line button--small"
                    onClick={() => setEditing({ reward })}
                  >
                    Modifica
                  </button>
                  <button
                    type="button"
                    className="button button--danger button--plain button--small"
                    disabled={deleting.busy}
                    onClick={() =>
                      confirm({ title: `Eliminare il premio "${reward.name}"?`, confirm: 'Elimina' }, () =>
                        deleting.run(reward.id),
                      )
                    }
                  >
                    Elimina
                  </button>
                </div>
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
      {editing && <LoyaltyRewardDialog reward={editing.reward} onClose={() => setEditing(undefined)} />}
    </section>
  );
}

/**
 * The badge shows the value in euros if there is one, and otherwise the percentage: 10 gives
 * "−10%". A reward with neither, which is collected at the venue, gets no badge. The amounts are
 * compared with null and not tested for truth, so that 0 would still count as an amount.
 */
const RewardFacts = ({
  name,
  description,
  pointsRequired,
  valueCents,
  discountPercent,
  active,
}: LoyaltyReward) => (
  <>
    <div className="record__main">
      <h3 className="record__title">{name}</h3>
      {description && <p className="record__detail">{description}</p>}
    </div>
    <span className="record__figure">⭐ {formatThousands(pointsRequired)} pt</span>
    {(valueCents ?? discountPercent) != null && (
      <span className="state state--success">
        {valueCents == null ? `−${discountPercent}%` : displayEuroCents(valueCents)}
      </span>
    )}
    <span className={active ? 'state state--success' : 'state'}>{active ? 'Attivo' : 'Inattivo'}</span>
  </>
);
