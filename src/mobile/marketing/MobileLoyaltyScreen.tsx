/*
 * Lists the enrolled loyalty customers on the phone and opens a sheet of actions for the one
 * tapped. One query fills the rows, while a second one gives the counts in the header. The typed
 * text filters the loaded rows in memory, without a new request. The sheet keeps just a card id in
 * state, and the card itself is looked up again in the loaded list on every render.
 */
import { matchesSearch } from '../../core/text/searchText';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { loyaltyCardsQuery, loyaltyDashboardQuery } from '../../marketing/loyalty/loyaltyApi';
import type { LoyaltyCard } from '../../marketing/loyalty/loyaltyModel';
import { cardTitle } from '../../marketing/loyalty/loyaltyWording';
import { SearchInput } from '../../ui/fields/SearchInput';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileLoyaltyCardActions } from './MobileLoyaltyCardActions';
import '../../styles/mobile/mobile-rows.css';

/**
 * An empty name counts as missing. A card with an email but no name is titled "Cliente", since its
 * row shows the address just below; with neither, cardTitle supplies the words.
 */
const titleOf = (card: LoyaltyCard) =>
  card.customerName || (card.customerEmail ? 'Cliente' : cardTitle(card));

export default function MobileLoyaltyScreen() {
  const [text, setText] = useState('');
  const [openId, setOpenId] = useState<number>();
  // Just the subtitle depends on this query, so the list does not wait for it.
  const { data: summary } = useQuery(loyaltyDashboardQuery);
  const cards = useQuery(loyaltyCardsQuery);
  useMobileHeader({
    title: 'Fedeltà',
    subtitle: summary && `${summary.activeCards} carte attive di ${summary.totalCards}`,
  });

  // Name and email are tested one at a time, so the text must match within one of them. A missing
  // value is searched as an empty string, and the result is an empty list until the cards arrive.
  const found =
    cards.data?.filter(({ customerName, customerEmail }) =>
      [customerName, customerEmail].some((words) => matchesSearch(words ?? '', text)),
    ) ?? [];
  // Looking the card up by id lets the open sheet show fresh points after a refetch. If the card
  // leaves the list, this is undefined and the sheet goes away.
  const open = cards.data?.find(({ id }) => id === openId);
  // A slow write may end when the next sheet is already open, and must not close that one.
  const close = () => setOpenId((now) => (now === openId ? undefined : now));

  return (
    <>
      <SearchInput
        aria-label="Cerca cliente"
        placeholder="Cerca cliente per nome o email…"
        onSearch={setText}
      />
      <AsyncView query={cards} what="le carte" empty="Nessun cliente iscritto ancora.">
        {() => (
          <PagedList key={text} items={found} empty="Nessun cliente corrisponde alla ricerca.">
            {(rows) => (
              <ul className="records m-rows">
                {rows.map((card) => (
                  <li key={card.id}>
                    <button type="button" className="record" onClick={() => setOpenId(card.id)}>
                      <span className="record__main">
                        <span className="record__title">{titleOf(card)}</span>
                        <span className="record__detail">{card.customerEmail}</span>
                      </span>
                      <span className="record__figure">{card.currentPoints} pt</span>
                    </button>
                  </li>
                ))}
              </ul>
            )}
          </PagedList>
        )}
      </AsyncView>
      {open && (
        <MobileSheet open title={titleOf(open)} onClose={close}>
          <MobileLoyaltyCardActions card={open} onDone={close} />
        </MobileSheet>
      )}
    </>
  );
}
