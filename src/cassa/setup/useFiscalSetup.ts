/*
 * Runs the four changes to a venue's electronic receipts: activation, the switches for receipts
 * and invoices, and removal. Each sends its request first and then calls statusChanged, which
 * patches the cached fiscal status and derives the venue's fiscalEnabled flag from it. The two
 * cached records therefore stay in step without waiting for a new read. If an answer is lost, each
 * action compares the fiscal status with what was wanted to learn whether the change was made.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { errorBody, serverMessage } from '../../core/http/errors';
import { asArray } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { toast } from '../../ui/notices';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { restaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { fiscalStatusQuery } from '../cassaApi';
import type { FiscalCredentialsStatus } from '../fiscal/fiscalStatus';
import { registerForReceipts, removeReceiptRegistration, switchInvoices, switchReceipts } from './setupApi';

/** How a screen reports failures. The default is a notice. */
export type FailureTelling = Pick<ActionOptions<[], void>, 'describe' | 'inPlace'>;

/**
 * The inherited describe and inPlace apply to the switches and the removal. Activation uses only
 * describe, since its failures are always shown in place.
 */
interface FiscalSetupOptions extends FailureTelling {
  onActivated?: () => void;
  onActivationFailed?: ActionOptions<[string], void>['onFailed'];
  /** The error messages if a switch can't be saved. */
  notSwitched?: { issuing: string; invoicing: string };
}

/** Labels for the profile fields that the server reports as missing. The tax agency requires them. */
const PROFILE_FIELDS: Record<string, string | undefined> = {
  ragioneSociale: 'ragione sociale',
  address: 'indirizzo',
  postalCode: 'CAP',
  geoMunicipality: 'comune',
};

/**
 * Builds the sentence that is added to an activation failure. With missingFields of ['postalCode',
 * 'geoMunicipality'] it gives ' Manca ancora: CAP, comune.', and without a known field it gives an
 * empty string. The leading space separates it from the message before it.
 */
function missingInProfile(error: unknown): string {
  const { missingFields } = errorBody(error) as { missingFields?: unknown };
  // A name without a label becomes an empty array, which flatMap drops, so users don't see raw
  // field names.
  const names = asArray<string>(missingFields).flatMap((name) => PROFILE_FIELDS[name] ?? []);
  return names.length > 0 ? ` Manca ancora: ${names.join(', ')}.` : '';
}

const NOT_SAVED = 'Errore durante il salvataggio.';

export type FiscalSetup = ReturnType<typeof useFiscalSetup>;

/** Manages the venue's registration for electronic receipts. Saves each change at once, and shows it after that. */
export function useFiscalSetup(options: FiscalSetupOptions = {}) {
  // Takes out the options that are handled by name, so that telling holds just those that can be
  // spread into an action.
  const { onActivated, onActivationFailed, notSwitched, ...telling } = options;
  const client = useQueryClient();
  const confirm = useConfirm();
  const [isJustActivated, markActivated] = useTimedFlag(3_000);
  /** The server deletes the VAT number with the registration. Kept here, so that owners needn't type it again. */
  const [formerVatNumber, setFormerVatNumber] = useState<string>();
  // `statusChanged` doesn't run after a lost answer, although the change may have been made.
  const refresh = [fiscalStatusQuery.queryKey, restaurantQuery.queryKey];

  // Merges the changed fields into the cached status and passes the result on to the venue record.
  // Call it only after the server has accepted the change, because it writes to the cache without
  // asking.
  async function statusChanged(fields: Partial<FiscalCredentialsStatus>): Promise<void> {
    const { queryKey } = fiscalStatusQuery;
    // A read that is still under way could carry the state from before the change and overwrite
    // the fields set below.
    await client.cancelQueries({ queryKey });
    // If the status was never loaded, the updater returns undefined and nothing is written. A few
    // fields alone would otherwise pass for a complete status.
    const status = client.setQueryData(queryKey, (known) => known && { ...known, ...fields });
    // Receipts count as enabled for the venue only if it is both registered and switched on.
    // Switching off a registered venue gives true and false, hence false. The merged status is
    // used because a switch passes only its own field.
    if (status) await venueChanged({ fiscalEnabled: status.configured && status.enabled === true });
  }

  const activation = useAction(
    async (typed: string): Promise<void> => {
      // Trimmed, as a pasted number may have spaces around it. The same trimmed value stands in
      // below if the answer has no VAT number.
      const { vatNumber, pemStatus } = await registerForReceipts(typed.trim());
      await statusChanged({
        configured: true,
        enabled: true,
        vatNumber: vatNumber || typed.trim(),
        pemStatus,
      });
    },
    {
      // Adds the missing profile fields to the usual message, whichever function words it, so that
      // owners learn what to fill in before they try again.
      describe: (error, failed) =>
        (telling.describe ?? serverMessage)(error, failed) + missingInProfile(error),
      refresh,
      failed: "Errore durante l'attivazione dello scontrino.",
      inPlace: true,
      isDone: confirmedBy(fiscalStatusQuery, ({ configured }) => configured === true),
      onFailed: onActivationFailed,
      // Marks the activation first, then tells the screen, which may move on in its callback.
      onDone() {
        markActivated();
        onActivated?.();
      },
    },
  );
  // Turns the issuing of receipts on or off and leaves the registration in place, unlike the
  // removal below.
  const issuing = useAction(
    async (enabled: boolean) => {
      await switchReceipts(enabled);
      await statusChanged({ enabled });
    },
    {
      ...telling,
      refresh,
      failed: notSwitched?.issuing ?? NOT_SAVED,
      // The wanted position is the argument of the run, so the check is built for each call. A
      // status without the field counts as off, which confirms a switch to false.
      isDone: (from, wanted) =>
        confirmedBy(fiscalStatusQuery, ({ enabled = false }) => enabled === wanted)(from),
    },
  );
  const invoicing = useAction(
    async (invoiceEnabled: boolean) => {
      await switchInvoices(invoiceEnabled);
      await statusChanged({ invoiceEnabled });
      // The notice comes last, so a failed request never announces success.
      toast.success(invoiceEnabled ? 'Fattura elettronica abilitata.' : 'Fattura elettronica disabilitata.');
    },
    {
      ...telling,
      refresh,
      failed: notSwitched?.invoicing ?? NOT_SAVED,
      isDone: (from, wanted) =>
        confirmedBy(fiscalStatusQuery, ({ invoiceEnabled = false }) => invoiceEnabled === wanted)(from),
    },
  );
  const removal = useAction(
    async () => {
      // Read before the request, since the status may no longer have the number once the
      // registration is deleted. It stays undefined if the status wasn't loaded.
      setFormerVatNumber(client.getQueryData(fiscalStatusQuery.queryKey)?.vatNumber);
      await removeReceiptRegistration();
      // Clears enabled along with configured, so that the cached status doesn't describe a venue
      // that issues receipts without a registration.
      await statusChanged({ configured: false, enabled: false, pemStatus: '' });
    },
    {
      ...telling,
      refresh,
      failed: 'Errore durante la rimozione.',
      isDone: confirmedBy(fiscalStatusQuery, ({ configured }) => configured !== true),
    },
  );

  // Puts a confirmation before the removal. Calling removal.run directly skips it.
  const askToRemove = () =>
    confirm(
      {
        title: 'Disattivare lo scontrino elettronico A-Cube?',
        text: "L'emissione verrà disabilitata.",
        confirm: 'Disattiva scontrino',
      },
      removal.run,
    );

  return { activation, isJustActivated, issuing, invoicing, removal, askToRemove, formerVatNumber };
}
