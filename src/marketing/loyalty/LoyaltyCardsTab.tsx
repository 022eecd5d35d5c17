/*
 * Lists the customers' loyalty cards, those with the most points first, and opens one of them in a
 * dialog. The query result feeds both the table and the dialog: the state holds just the id of the
 * open card, and the card is looked up in the current list on each render. A click on a row passes
 * its id up through `onOpen`, and closing the dialog clears it.
 */
import { useQuery } from '@tanstack/react-query';
import { memo, useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
import { formatThousands } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { loyaltyCardsQuery } from './loyaltyApi';
import { LoyaltyCardDialog } from './LoyaltyCardDialog';
import type { LoyaltyCard } from './loyaltyModel';

const COLUMNS = [
  'Cliente',
  'Email',
  { amount: 'Punti correnti' },
  { amount: 'Totale guadagnati' },
  { amount: 'Totale riscattati' },
  'Ultima attività',
];

export function LoyaltyCardsTab() {
  const cards = useQuery(loyaltyCardsQuery);
  const [openId, setOpenId] = useState<number>();
  // Looked up by id instead of stored, so that the dialog follows the list when its points change.
  // With no id set, or if the card has gone from a refreshed list, this is undefined and no dialog
  // is rendered.
  const open = cards.data?.find(({ id }) => id === openId);
  return (
    <section className="form-section">
      <div className="cluster">
        <h2>Carte fedeltà clienti</h2>
        {cards.data && <span className="state">{pluralize(cards.data.length, 'cliente', 'clienti')}</span>}
      </div>
      <AsyncView
        query={cards}
        what="le carte"
        loading="Caricamento..."
        empty="Nessun cliente iscritto al programma fedeltà."
      >
        {(rows) => <CardTable cards={rows} onOpen={setOpenId} />}
      </AsyncView>
      {open && <LoyaltyCardDialog card={open} onClose={() => setOpenId(undefined)} />}
    </section>
  );
}

interface CardTableProps {
  cards: readonly LoyaltyCard[];
  /**
   * Has to stay the same function between renders, or the memoised table renders again. A state
   * setter does; an inline arrow function would not.
   */
  onOpen: (id: number) => void;
}

/**
 * Memoised, so that opening a card doesn't render thousands of rows again. The click is handled by the row: in Safari,
 * a button stretched over the row would cover the whole table, because rows can't be positioned there.
 */
const CardTable = memo(function CardTable({ cards, onOpen }: CardTableProps) {
  // `toSorted` makes a new array, so the cached query data keeps its own order. Balances of 30,
  // 120 and 75 are shown as 120, 75, 30.
  return (
    <DataTable label="Carte fedeltà clienti" className="loyalty-table" columns={COLUMNS}>
      {cards
        .toSorted((one, other) => other.currentPoints - one.currentPoints)
        .map((card) => (
          <tr
            key={card.id}
            onClick={({ currentTarget }) => {
              // Focus the button, so that it gets the focus back when the card is closed.
              currentTarget.querySelector('button')?.focus({ preventScroll: true });
              onOpen(card.id);
            }}
          >
            <td>
              <button type="button">{card.customerName || `Carta #${card.id}`}</button>
            </td>
            <td>{card.customerEmail}</td>
            <td className="amount">⭐ {formatThousands(card.currentPoints)}</td>
            <td className="amount">{formatThousands(card.totalPointsEarned)}</td>
            <td className="amount">{formatThousands(card.totalPointsRedeemed)}</td>
            <td>{card.lastActivityAt ? formatNumericDateIt(card.lastActivityAt) : '—'}</td>
          </tr>
        ))}
    </DataTable>
  );
});
