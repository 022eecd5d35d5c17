/*
 * Lets a venue set its own web domain and hide the platform's footer, with one save for both. The
 * heading and the initial open state come from the saved venue, the fields from the form. Above
 * the form, the owner also sees messages from the guided set-up, which come from a separate query
 * and don't affect what is saved.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';
import { useAuth } from '../../core/session/staffSession';
import { readDomain } from '../../core/text/webAddress';
import { CheckField, TextField } from '../../ui/fields/Field';
import type { Restaurant } from '../restaurant';
import { useVenueForm } from '../useVenueForm';
import { SaveRow, VenueForm } from '../VenueForm';
import { saveCustomDomain } from './settingsApi';
import { DomainInstructions } from './DomainInstructions';
import { SettingsPanel } from './SettingsPanel';
import { progressQuery, readMessages } from './setupConversation';

export function CustomDomainPanel({ venue }: { venue: Restaurant }) {
  // Undefined until the user opens or closes the panel or types a domain. Until then, the panel is
  // open exactly when a domain is saved; afterwards, the value set here wins, even if the saved
  // domain changes.
  const [open, setOpen] = useState<boolean>();
  const { form, change, save, busy, error, isSaved } = useVenueForm(venue, {
    // A missing domain becomes an empty string, as the text field needs one, and the box is ticked
    // only for an explicit true.
    toForm: ({ customDomain, hidePoweredByBranding }) => ({
      domain: customDomain ?? '',
      hideBranding: hidePoweredByBranding === true,
    }),
    // A domain that `readDomain` can read is sent in the form it returns. Otherwise the trimmed
    // text is sent, and if nothing is left, null. The last operator has to be `||`: a field with
    // only spaces trims to an empty string, which `??` would let through instead of turning it
    // into null.
    save: ({ domain, hideBranding }) =>
      saveCustomDomain({
        // Send an invalid domain as it was typed: the server explains what is wrong.
        customDomain: readDomain(domain) ?? (domain.trim() || null),
        hidePoweredByBranding: hideBranding,
      }),
    failed: 'Errore nel salvataggio del dominio',
    inPlace: true,
    savedForMs: 3_000,
  });

  function typeDomain(domain: string): void {
    // Otherwise, the panel would close when a save removes the domain.
    setOpen(true);
    change({ domain });
  }

  // The panel doesn't decide by itself whether it is open: `onOpenChange` has to store the user's
  // choice, or `open` would keep its old value.
  return (
    <SettingsPanel
      title="Dominio personalizzato"
      about={venue.customDomain || 'Collega un tuo dominio con HTTPS automatico'}
      state={venue.customDomain ? 'Impostato' : 'Non impostato'}
      isOn={Boolean(venue.customDomain)}
      open={open ?? Boolean(venue.customDomain)}
      onOpenChange={setOpen}
    >
      <p className="help">
        Vuoi che il tuo sito sia raggiungibile su un dominio personalizzato (es.{' '}
        <code>www.tuolocale.example</code>)? Imposta il dominio qui sotto e punta il DNS A record all'IP del
        server. Il nostro sistema emetterà automaticamente un certificato HTTPS.
      </p>
      <SetupAnswer />
      <p className="help">
        Se lo registriamo noi per te, il dominio è <strong>intestato a te</strong>: registrazione e rinnovo si
        pagano a parte, e resta tuo anche se un giorno lasci Orvetta.
      </p>
      <VenueForm onSave={save}>
        <TextField
          label="Dominio personalizzato"
          placeholder="www.tuolocale.example"
          inputMode="url"
          autoCapitalize="none"
          hint={
            <>
              Inserisci solo il dominio, senza https:// né slash finali. Lascia vuoto per usare l'indirizzo
              standard <code>{`${new URL(PLATFORM_BASE_URL).host}/${venue.slug}`}</code>.
            </>
          }
          value={form.domain}
          onChange={typeDomain}
        />
        <CheckField
          label='Nascondi il footer "Sito creato con Orvetta"'
          checked={form.hideBranding}
          onChange={(hideBranding) => change({ hideBranding })}
        />
        <SaveRow
          label={busy ? 'Salvataggio…' : 'Salva dominio'}
          disabled={busy}
          saved={isSaved && 'Salvato ✓'}
          error={error}
        />
      </VenueForm>
    </SettingsPanel>
  );
}

/** Repeats the server's answer to the domain that was entered in the guided set-up. Only the owner can read it. */
function SetupAnswer() {
  const { isOwner } = useAuth();
  // With `enabled` false, the query doesn't fetch on its own, so opening this panel sends no
  // request for staff who aren't the owner.
  const { data: progress } = useQuery({ ...progressQuery, enabled: isOwner });
  // While there is no progress to read, the instructions get an empty list rather than a missing
  // one.
  return (
    <DomainInstructions
      title="Dalla configurazione guidata"
      messages={readMessages(progress?.messages) ?? []}
    />
  );
}
