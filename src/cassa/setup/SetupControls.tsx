/*
 * Draws the inputs for bill requests, receipt activation and the card account, and leaves the
 * saving to its callers. BillRequestChoice reports a new mode through onChange, while the other
 * controls run an Action and use its busy flag to block or mark a repeat. The one local state is
 * in ReceiptActivationForm, which holds the typed number and the confirmation until they are
 * submitted.
 */
import { useState, type ReactNode } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { SwitchField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { VatNumberField } from '../../venue/VatNumberField';
import type { TablePaymentMode } from '../../venue/restaurant';
import type { Action } from '../../ui/writing/useAction';
import { BILL_REQUEST_MODE_OPTIONS } from './setupModel';
import type { CardAccount } from './useCardAccount';

/** Controls shared by the wizard and the phone's sheets. */

interface BillRequestChoiceProps {
  mode: TablePaymentMode;
  onChange: (mode: TablePaymentMode) => void;
  /** Adds what each option means for guests and staff. */
  explained?: boolean;
}

/**
 * Turning the switch on picks CUSTOMER_CHOICE, so a venue that had TABLE_ONLY doesn't get it back
 * by switching off and on again. The non-breaking space keeps each icon on the same line as the
 * start of its text.
 */
export function BillRequestChoice({ mode, onChange, explained }: BillRequestChoiceProps) {
  return (
    <>
      <SwitchField
        label="Abilita il pulsante «Chiedi il conto» nel menu digitale"
        checked={mode !== 'DISABLED'}
        onChange={(isOn) => onChange(isOn ? 'CUSTOMER_CHOICE' : 'DISABLED')}
      />
      {mode !== 'DISABLED' && (
        <ChoiceGroup
          label="Come il cliente chiede il conto"
          options={BILL_REQUEST_MODE_OPTIONS.map(({ mode: value, icon, text, detail }) => ({
            value,
            label: `${icon}\u00a0${text}`,
            detail: explained && detail,
          }))}
          value={mode === 'TABLE_ONLY' || mode === 'CASHIER_ONLY' ? mode : 'CUSTOMER_CHOICE'}
          onChange={onChange}
        />
      )}
    </>
  );
}

/** A switch that saves at once. */
export const SavedSwitch = ({
  label,
  isOn,
  action,
}: {
  label: ReactNode;
  /**
   * Undefined is shown as off. The switch follows this value and not the click, so it moves when
   * the caller passes the new state.
   */
  isOn?: boolean;
  action: Action<[boolean]>;
}) => (
  <SwitchField
    label={label}
    checked={isOn === true}
    aria-disabled={action.busy}
    onChange={(wanted) => void action.run(wanted)}
  />
);

interface ReceiptActivationFormProps {
  vatNumber?: string;
  vatHint?: string;
  /** The label of a switch with which the owner confirms the mandate. It isn't sent to the server. */
  declaration: string;
  activation: Action<[string]>;
}

export function ReceiptActivationForm({
  vatNumber,
  vatHint,
  declaration,
  activation,
}: ReceiptActivationFormProps) {
  // Undefined means that the owner hasn't typed yet, so the field shows vatNumber. An emptied
  // field is '', which "??" keeps; with "||", the old number would jump back as soon as the field
  // is cleared.
  const [typed, setTyped] = useState<string>();
  const [isDeclared, setDeclared] = useState(false);
  const number = typed ?? vatNumber ?? '';
  // Each entry is false when its field is fine, or else the message to show. A number made of
  // spaces counts as empty.
  const { errors, check } = useFieldErrors({
    number: !number.trim() && 'Scrivi la partita IVA del locale.',
    declaration: !isDeclared && "Conferma prima di aver conferito l'incarico ad A-Cube.",
  });
  // The activation runs if check finds no errors. It gets the number alone, so the confirmation
  // can stop the request but isn't part of it.
  return (
    <Form className="stack" onSubmit={() => check() && activation.run(number)}>
      <VatNumberField
        hint={vatHint}
        placeholder="Es. 12345678901"
        inputMode="numeric"
        autoComplete="off"
        error={errors.number}
        value={number}
        onChange={setTyped}
      />
      <SwitchField
        label={declaration}
        error={errors.declaration}
        checked={isDeclared}
        onChange={setDeclared}
      />
      <FailureLine>{activation.error}</FailureLine>
      <button type="submit" className="button button--main" disabled={activation.busy}>
        {activation.busy ? 'Attivazione…' : 'Attiva scontrino elettronico'}
      </button>
    </Form>
  );
}

/**
 * Disabled while the connection is being prepared, so a second click can't ask for another
 * redirect.
 */
export const ConnectAccountButton = ({ account: { connection } }: { account: CardAccount }) => (
  <button
    type="button"
    className="button button--main"
    disabled={connection.busy}
    onClick={() => void connection.run()}
  >
    🔗 {connection.busy ? 'Reindirizzamento…' : 'Connetti il tuo account Stripe'}
  </button>
);

/**
 * The switch saves at once, but disconnecting goes through askToDisconnect, and its button is
 * locked while a disconnection runs.
 */
export function ConnectedAccount({ account }: { account: CardAccount }) {
  return (
    <>
      <p className="cluster small">
        <span className="state state--success">Connesso</span> Account Stripe connesso
      </p>
      <SavedSwitch label="Abilita pagamenti con carta" isOn={account.isOn} action={account.switching} />
      <button
        type="button"
        className="button button--danger"
        disabled={account.disconnection.busy}
        onClick={account.askToDisconnect}
      >
        Scollega account Stripe
      </button>
    </>
  );
}
