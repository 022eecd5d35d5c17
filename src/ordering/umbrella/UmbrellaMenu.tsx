/*
 * Lets a guest fill a cart from the beach menu, add a note and send both as one order. The menu
 * query feeds the cart and the dish cards, and the cart's lines feed the bar, the total and the
 * request. Submitting first passes the repeat question, which steps in if an earlier order got no
 * answer, and then the action. Success empties the cart, drops the note and hands the receipt to
 * the page, which takes the menu away.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { draftsInMemory } from '../../core/session/drafts';
import { eurosToCents } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextAreaField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { CartDishCard } from '../cart/CartDishCard';
import { cartOrderLines, cartTotal } from '../cart/publicCart';
import { PublicCartBar } from '../cart/PublicCartBar';
import { CartPicker } from '../cart/CartPicker';
import { DishMenu, MENU_OUT_OF_DATE } from '../dishes/DishMenu';
import { useAllergenFilter } from '../dishes/useAllergenFilter';
import { publicVenueKey } from '../publicVenueApi';
import { useGuestCart } from '../cart/useGuestCart';
import { useTextLanguage } from '../dishes/useTextLanguage';
import { useDishOptions } from '../dishes/useDishOptions';
import { useRepeatedOrder } from '../useRepeatQuestion';
import {
  beachMenuQuery,
  sendBeachOrder,
  type BeachOrderReceipt,
  type UmbrellaLink,
} from './umbrellaOrderApi';

interface UmbrellaMenuProps {
  link: UmbrellaLink;
  lang: string;
  /** The venue's own language. */
  ownLang: string;
  onSent: (order: BeachOrderReceipt) => void;
}

/**
 * For a request whose fate is unknown. Unlike the text for a plain failure, it must not invite the
 * guest to try again, since the order may already exist.
 */
const NO_ANSWER =
  "Nessuna risposta: non sappiamo se l'ordine è arrivato. Chiedi allo staff prima di inviarlo di nuovo.";

/** The menu for one order, from the first dish until it is sent. */
export function UmbrellaMenu({ link, lang, ownLang, onSent }: UmbrellaMenuProps) {
  const client = useQueryClient();
  const menu = useQuery(beachMenuQuery(link.slug, lang));
  // Waits until the menu in the guest's language is there, so that it doesn't compete with the
  // request that the guest is waiting for. If both languages are the same, the query keys are
  // equal too and share one cache entry.
  const own = useQuery({ ...beachMenuQuery(link.slug, ownLang), enabled: menu.isSuccess });
  const languageOf = useTextLanguage(own.data, lang, ownLang);
  const options = useDishOptions(link.slug);
  const filter = useAllergenFilter();
  const cart = useGuestCart(menu.data ?? [], options, link.qrToken);
  const { lines } = cart;
  // The note may name an allergy, so it survives a visit to another page, as the cart does.
  const noteKey = `umbrella-note:${link.qrToken}`;
  const [note, setNote] = useState(() => String(draftsInMemory.get(noteKey) ?? ''));
  // The doubt is kept per venue, not per umbrella: guests who move to another umbrella within 30
  // minutes are still asked.
  const repeat = useRepeatedOrder(`umbrella:${link.slug}`, 'allo staff');

  // noting stores the doubt before the request leaves, so a reload in between still leads to the
  // question. A note of only spaces is trimmed to nothing and sent as null.
  const sending = useAction(
    () =>
      repeat.noting(() =>
        sendBeachOrder(link, { guestNote: note.trim() || null, items: cartOrderLines(lines) }),
      ),
    {
      failed: 'Errore durante l’invio dell’ordine. Riprova.',
      ifUnconfirmed: NO_ANSWER,
      done: 'Ordine inviato!',
      refresh: [publicVenueKey(link.slug)],
      // The total comes from the lines that this closure captured, so it belongs to the order just
      // sent and not to the emptied cart. It travels beside the server's own totalCents: 2000 here
      // against 1800 there means a discount of 200 cents.
      onDone: (order) => {
        cart.empty();
        draftsInMemory.delete(noteKey);
        onSent({ ...order, cartCents: eurosToCents(cartTotal(lines)) });
      },
    },
  );

  return (
    <>
      <div inert={sending.busy}>
        <AsyncView
          query={menu}
          loading="Caricamento menu…"
          failed="Impossibile caricare il menu ombrellone."
          stale={MENU_OUT_OF_DATE}
          empty="Il menu ombrellone non è ancora disponibile."
        >
          {(categories) => (
            <DishMenu categories={categories} languageOf={languageOf} options={options} filter={filter}>
              {(dish, undeclared) => (
                <CartDishCard
                  key={dish.id}
                  dish={dish}
                  languageOf={languageOf}
                  undeclared={undeclared}
                  cart={cart}
                />
              )}
            </DishMenu>
          )}
        </AsyncView>
      </div>
      <PublicCartBar
        languageOf={languageOf}
        cart={lines}
        avoided={filter.selected}
        soldOut={cart.soldOut.map(({ key }) => key)}
        orderMode="normal"
        total={cartTotal(lines)}
        sending={sending.busy}
        onRemove={(_dish, key) => cart.removeLine(key)}
        onOpen={() => {
          // The menu's query key begins with the venue's key, so this also marks the menu as stale
          // and fetches it again while the guest looks through the cart.
          cart.markSoldOut(lines);
          void client.invalidateQueries({ queryKey: publicVenueKey(link.slug) });
        }}
        onSubmit={() => repeat.sendOrAsk(sending.run)}
      >
        <TextAreaField
          label="Note (allergie, preferenze…)"
          rows={2}
          disabled={sending.busy}
          value={note}
          onChange={(text) => {
            // The draft keeps the text exactly as typed; it is trimmed only when the order is
            // sent.
            draftsInMemory.set(noteKey, text);
            setNote(text);
          }}
        />
      </PublicCartBar>
      <CartPicker cart={cart} filter={filter} />
      {repeat.question}
    </>
  );
}
