/*
 * Lets the owner store the personal number from which the venue is controlled by WhatsApp. The
 * typed number lives in the form of useVenueForm, while the badge reads the stored number from the
 * venue, so typing alone doesn't change the status. Without the channel, the field and the save
 * button are disabled and a notice says why.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import type { Restaurant } from '../restaurant';
import { useVenueForm } from '../useVenueForm';
import { SaveRow, VenueForm } from '../VenueForm';
import { saveOwnerWhatsappPhone } from './settingsApi';
import { SettingsPanel } from './SettingsPanel';

export function OwnerWhatsAppPanel({ venue }: { venue: Restaurant }) {
  // Undefined until the owner opens or closes the panel or edits the number. Until then, the panel
  // is open if the venue has both the channel and a stored number; afterwards, the value set here
  // wins.
  const [open, setOpen] = useState<boolean>();
  const { form, change, save, busy, isSaved } = useVenueForm(venue, {
    // A missing number becomes an empty text, which keeps the input controlled.
    toForm: ({ ownerWhatsappPhone }) => ({ phone: ownerWhatsappPhone ?? '' }),
    // An empty text is passed on as it is; that is how the owner turns the function off.
    save: ({ phone }) => saveOwnerWhatsappPhone(phone),
    failed: 'Errore nel salvataggio del numero WhatsApp',
    done: 'Numero WhatsApp salvato',
  });
  const hasChannel = venue.whatsappFeatureEnabled === true;
  // Looks at the typed text, not at the stored number, so the "Cancella" button appears with the
  // first character and goes away once the field is empty.
  const hasNumber = hasChannel && form.phone !== '';

  // Serves both the field and the "Cancella" button, which passes an empty text. Clearing changes
  // only the form: the stored number stays until the owner saves.
  function typePhone(phone: string): void {
    // Otherwise, the panel would close when a save removes the number.
    setOpen(true);
    change({ phone });
  }

  return (
    <SettingsPanel
      title="Controllo del locale con WhatsApp"
      about={
        hasChannel ? 'Gestisci il locale inviando messaggi WhatsApp · in sviluppo' : 'Funzione in sviluppo'
      }
      state={hasChannel ? (venue.ownerWhatsappPhone ? 'Attivo' : 'Spento') : undefined}
      isOn={Boolean(venue.ownerWhatsappPhone)}
      open={open ?? (hasChannel && Boolean(venue.ownerWhatsappPhone))}
      onOpenChange={setOpen}
    >
      <p className="help">
        Controlla il tuo locale direttamente da WhatsApp: inserisci il tuo numero personale e potrai inviare
        comandi come <em>“disabilita lasagne”</em> o <em>“mostra piatti”</em>. Scrivi <em>“aiuto”</em> per
        vedere tutti i comandi disponibili.
      </p>
      {!hasChannel && (
        <div className="notice notice--warning">
          <p>
            ⚠️ Questa funzione è <strong>in sviluppo</strong> e non è ancora disponibile per il tuo locale. La
            attiveremo noi quando il canale WhatsApp sarà pronto.
          </p>
        </div>
      )}
      <VenueForm onSave={save}>
        <TextField
          label="Tuo numero WhatsApp personale"
          hint="Diverso dal numero pubblico del ristorante. Lascia vuoto per disattivare la funzione."
          type="tel"
          placeholder="+39 333 1234567"
          disabled={!hasChannel}
          value={form.phone}
          onChange={typePhone}
        />
        <SaveRow
          label={(busy && 'Salvataggio…') || (isSaved ? 'Salvato ✓' : 'Salva numero')}
          disabled={busy || !hasChannel}
        >
          {hasNumber && (
            <button
              type="button"
              className="button button--line"
              disabled={busy}
              onClick={() => typePhone('')}
            >
              Cancella
            </button>
          )}
        </SaveRow>
      </VenueForm>
    </SettingsPanel>
  );
}
