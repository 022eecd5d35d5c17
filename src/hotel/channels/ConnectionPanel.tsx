/*
 * Lets staff enter the hotel's code and key for the channel manager, save them, and then verify
 * the connection. The typed values live in `useChannel`, so this panel only shows them and passes
 * changes back. Submitting checks the code first and then runs `connect`. Verifying is a separate
 * step that needs a stored connection.
 */
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { Channel } from './useChannel';

/**
 * `onVerify` comes from the page because a successful verification also opens the mappings panel.
 * `verify` itself is read here only for the button's label. The request carries no code or key, so
 * what is typed but not yet saved isn't tested.
 */
export function ConnectionPanel({ channel, onVerify }: { channel: Channel; onVerify: () => void }) {
  const { state, code, connect, verify, busy } = channel;
  // Without a status this is false, which keeps the verify button disabled.
  const connected = state?.connected === true;
  const mask = state?.providerKeyMasked;
  // Only the code is required. A code of spaces counts as missing, and " 12 " passes and is sent
  // as "12". A blank key is allowed, because `connect` then sends null and the stored key stays.
  const { errors, check } = useFieldErrors({ code: !code.trim() && 'Scrivi il codice della struttura.' });

  // Starts open if there is unsaved input or if the status says that nothing is connected. If the
  // status couldn't be read, that alone doesn't open it.
  return (
    <AdminCollapsiblePanel
      title="Collegamento alla struttura"
      subtitle="Il codice struttura e la chiave che trovi nel tuo pannello WuBook. Salvarli non accende niente: serve poi una verifica riuscita."
      count={Number(connected)}
      countAriaLabel={connected ? 'Struttura collegata' : 'Struttura non collegata'}
      defaultOpen={channel.isUnsaved || (state !== undefined && !connected)}
    >
      <Form className="stack" onSubmit={() => check() && connect.run()}>
        <div className="form-grid">
          <TextField
            label="Codice struttura"
            hint="Lo trovi nel pannello del channel manager, accanto al nome della struttura."
            autoComplete="off"
            error={errors.code}
            value={code}
            onChange={channel.setCode}
          />
          <TextField
            label="Chiave del canale"
            hint={
              mask
                ? `Ne è già salvata una (${mask}). Lascia il campo in bianco per conservarla, oppure incollane una nuova.`
                : 'Viene salvata cifrata e non è più rileggibile: se la perdi, si reincolla.'
            }
            type="password"
            // Browsers ignore "off" for passwords, and would fill in the user's own.
            autoComplete="new-password"
            placeholder={mask || 'Incollala dal tuo pannello'}
            value={channel.providerKey}
            onChange={channel.setProviderKey}
          />
        </div>
        <div className="cluster">
          <button type="submit" className="button button--main" disabled={busy}>
            {connect.busy ? 'Salvataggio…' : 'Salva collegamento'}
          </button>
          <button
            type="button"
            className="button button--line"
            disabled={busy || !connected}
            onClick={onVerify}
          >
            {verify.busy ? 'Verifica in corso…' : 'Verifica collegamento'}
          </button>
        </div>
      </Form>
    </AdminCollapsiblePanel>
  );
}
