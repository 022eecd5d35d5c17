/*
 * Shows the pickup form and leads the guest to a field on request. It keeps no values of its own:
 * they come from `order.form`, and each edit goes back through `order.change` as a partial update.
 * Other parts of the page, such as the cart bar, ask for a field by setting `order.recall`, which
 * an effect here answers by scrolling and moving the focus.
 */
import { useEffect, useRef } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { InformativaLocaleNota } from '../../venue/InformativaLocaleNota';
import { EmailPrivacyNotice } from '../EmailPrivacyNotice';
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
 * Selectors within the fieldset, one for each `recall.to`. They rely on the inputs' names and on
 * the class names and `aria-pressed` of the two pickers, so a change there must be repeated here.
 * With an empty time, the match is the "Subito" button, because its value is empty too.
 */
const PLACES = {
  name: '[name="name"]',
  email: '[name="email"]',
  time: '.slots [aria-pressed="true"]',
  allergies: '.allergies [aria-pressed="true"]',
};

/** Asks for the pickup time, the guest's name and contacts, and what the kitchen must know. */
export function TakeawayCheckout({ slug, takeaway, order }: TakeawayCheckoutProps) {
  const { info, slots, slotsLoading } = takeaway;
  const { form, change, recall, busy } = order;
  const fields = useRef<HTMLFieldSetElement>(null);
  // A `recall` that exists on mount belongs to an earlier order, and must not move the focus.
  const answered = useRef(recall);
  // Compares objects, not fields: each recall is a new object, so a second request for "name"
  // moves the focus again. As an effect, it runs after the render, when `aria-pressed` already
  // reflects a time that was reset along with the recall. If no element matches, the focus stays
  // where it is.
  useEffect(() => {
    if (!recall || recall === answered.current) return;
    answered.current = recall;
    const place = fields.current?.querySelector<HTMLElement>(PLACES[recall.to]);
    if (place) scrollAndFocus(place, 'center');
  }, [recall]);
  // Returns the props that bind a text field to the form entry of the same name. The computed key
  // makes each update touch that entry alone.
  const text = (name: 'name' | 'phone' | 'email' | 'notes') => ({
    name,
    value: form[name],
    onChange: (value: string) => change({ [name]: value }),
  });

  return (
    <fieldset ref={fields} className="takeaway-checkout" disabled={busy}>
      <legend>
        <h2>Il tuo ritiro</h2>
      </legend>
      <div className="takeaway-checkout__part">
        <TakeawaySlotGrid
          slots={slots}
          value={form.requestedTime}
          onChange={(requestedTime) => change({ requestedTime })}
          loading={slotsLoading}
        />
        <TextField
          label="Nome per il ritiro *"
          autoComplete="name"
          error={order.errors.name}
          {...text('name')}
        />
        <TextField
          label="Telefono (se ti dobbiamo avvisare)"
          type="tel"
          autoComplete="tel"
          {...text('phone')}
        />
        {info?.fiscalEnabled === true && (
          <div className="takeaway-checkout__email">
            <TextField
              label="Email per lo scontrino digitale"
              type="email"
              autoComplete="email"
              error={order.errors.email}
              {...text('email')}
            />
            <EmailPrivacyNotice restaurantName={info.restaurantName} restaurantSlug={slug} />
          </div>
        )}
      </div>
      <div className="takeaway-checkout__part">
        <TakeawayAllergyPicker
          value={form.allergens}
          hasPhone={form.phone.trim() !== ''}
          onChange={(allergens) => change({ allergens })}
        />
        <TextAreaField label="Note per la cucina (preferenze, richieste)" rows={2} {...text('notes')} />
        <button type="button" className="button button--main button--large" onClick={order.submit}>
          {busy ? 'Invio…' : 'Invia Ordine'}
        </button>
        <InformativaLocaleNota restaurantSlug={slug} finalita="l’ordine" />
      </div>
    </fieldset>
  );
}
