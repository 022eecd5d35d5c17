/*
 * Shows the pickup slot, the guest's contact details, allergies and kitchen notes as one section
 * of the takeaway order. The values live in `order`, and every input hands its change back there,
 * while `takeaway` supplies the slots and the venue's settings. When the order sets `recall`, the
 * section moves the focus to the field that it names.
 */
import { useEffect, useRef } from 'react';
import { TextAreaField, TextField } from '../ui/Field';
import { InformativaLocaleNota } from '../venue/InformativaLocaleNota';
import { EmailPrivacyNotice } from './EmailPrivacyNotice';
import { TakeawayAllergyPicker } from './TakeawayAllergyPicker';
import { TakeawaySlotGrid } from './TakeawaySlotGrid';
import type { Takeaway } from './useTakeaway';
import type { TakeawayOrder } from './useTakeawayOrder';

interface TakeawayCheckoutProps {
  slug: string;
  takeaway: Takeaway;
  order: TakeawayOrder;
}

/**
 * Selectors for the places `recall.to` can name, looked up inside this section only. They depend
 * on the markup: the first needs the `name` attribute of the name field below, the second finds
 * the first button within `.slots`. Renaming either would silently stop the focus from moving.
 */
const PLACES = { name: '[name="name"]', time: '.slots button' };

/** When the food is fetched, by whom, and what the kitchen must know. */
export function TakeawayCheckout({ slug, takeaway, order }: TakeawayCheckoutProps) {
  // `info` may be absent, so the email field below appears only once `fiscalEnabled` is known to
  // be true.
  const { info, slots, slotsLoading } = takeaway;
  // Each input passes `change` just its own key, such as { name }, so `change` has to keep the
  // other values. `busy` disables all inputs of the section together.
  const { form, change, recall, busy } = order;
  const section = useRef<HTMLElement>(null);
  // Depends on the `recall` value itself, not on its `to`: a new object naming the same field
  // moves the focus again, while rendering with the same object leaves it where the guest has put
  // it.
  useEffect(() => {
    if (recall) section.current?.querySelector<HTMLElement>(PLACES[recall.to])?.focus();
  }, [recall]);

  return (
    <section ref={section} className="takeaway-checkout" aria-labelledby="il-tuo-ritiro">
      <h2 id="il-tuo-ritiro">Il tuo ritiro</h2>
      <div className="takeaway-checkout__part">
        <TakeawaySlotGrid
          slots={slots}
          value={form.requestedTime}
          onChange={(requestedTime) => change({ requestedTime })}
          loading={slotsLoading}
          disabled={busy}
        />
        <TextField
          label="Nome per il ritiro *"
          name="name"
          autoComplete="name"
          value={form.name}
          disabled={busy}
          onChange={(name) => change({ name })}
        />
        <TextField
          label="Telefono (se ti dobbiamo avvisare)"
          type="tel"
          autoComplete="tel"
          value={form.phone}
          disabled={busy}
          onChange={(phone) => change({ phone })}
        />
        {info?.fiscalEnabled === true && (
          <div className="takeaway-checkout__email">
            <TextField
              label="Email per lo scontrino digitale"
              type="email"
              autoComplete="email"
              value={form.email}
              disabled={busy}
              onChange={(email) => change({ email })}
            />
            <EmailPrivacyNotice restaurantName={info.restaurantName} restaurantSlug={slug} />
          </div>
        )}
      </div>
      <div className="takeaway-checkout__part">
        <TakeawayAllergyPicker
          value={form.allergens}
          onChange={(allergens) => change({ allergens })}
          disabled={busy}
        />
        <TextAreaField
          label="Note per la cucina (preferenze, richieste)"
          rows={2}
          value={form.notes}
          disabled={busy}
          onChange={(notes) => change({ notes })}
        />
        <InformativaLocaleNota restaurantSlug={slug} finalita="l’ordine" />
      </div>
    </section>
  );
}
