/*
 * Renders the settings for the site's booking page and booking button as controlled fields. The
 * component keeps no state: each edit builds a complete new config and passes it up, and the
 * fields change once the parent passes that config back. The chosen mode decides whether a link
 * field, a number field or neither follows.
 */
import type { ReactNode } from 'react';
import { EXAMPLE_SITE_HREF, SITE_CTA_HREF_MAX_LENGTH, validateSiteCtaHref } from '../../site/siteLinks';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { CheckField, TextField } from '../../ui/fields/Field';
import {
  RESERVATION_MODES,
  RESERVATION_MODE_LABELS,
  applyReservationMode,
  bookingCtaHrefValue,
  resolveReservationMode,
  type ReservationConfig,
} from './reservationConfig';

export interface ConfigProps {
  config: ReservationConfig;
  /**
   * Receives the whole config, not just the changed field, so the parent can replace its copy
   * without merging.
   */
  onConfigChange: (config: ReservationConfig) => void;
  /** The error for the WhatsApp number after a failed save. A custom link is already checked while it is typed. */
  numberError?: string;
}

/** Sets whether the site shows its booking page, and what the booking button does. */
export function BookingModeFields(props: ConfigProps & { hiddenNote?: ReactNode; linkExample?: ReactNode }) {
  const { config, onConfigChange, numberError, hiddenNote, linkExample } = props;
  // Derived from the config on each render instead of being stored, so the selected option and the
  // field below it can't drift apart.
  const mode = resolveReservationMode(config);
  // Choosing a mode goes through applyReservationMode, because the mode is worked out from the
  // config and isn't set as a plain field here. The link is validated on each render, while the
  // number's error comes from the parent and changes only when the parent changes it.
  return (
    <>
      <div>
        <CheckField
          label="Mostra pagina prenotazioni sul sito"
          hint={hiddenNote}
          checked={config.pageEnabled}
          onChange={(pageEnabled) => onConfigChange({ ...config, pageEnabled })}
        />
      </div>
      <ChoiceGroup
        label="Come si prenota"
        options={RESERVATION_MODES.map((value) => ({ value, label: RESERVATION_MODE_LABELS[value] }))}
        value={mode}
        onChange={(chosen) => onConfigChange(applyReservationMode(config, chosen))}
      />
      {mode === 'CUSTOM_LINK' && (
        <>
          <TextField
            label="Indirizzo del link personalizzato"
            inputMode="url"
            autoCapitalize="off"
            placeholder={EXAMPLE_SITE_HREF}
            maxLength={SITE_CTA_HREF_MAX_LENGTH}
            error={validateSiteCtaHref(config.bookingCtaHref)}
            value={bookingCtaHrefValue(config)}
            onChange={(bookingCtaHref) => onConfigChange({ ...config, bookingCtaHref })}
          />
          <p className="help">
            Il pulsante «Prenota» del sito porta qui. Vale «https://», «tel:», «mailto:» oppure «/» per una
            pagina di questo sito{linkExample}.
          </p>
        </>
      )}
      {mode === 'WHATSAPP' && (
        <TextField
          label="Numero WhatsApp"
          type="tel"
          placeholder="+39XXXXXXXXXX"
          hint="Formato internazionale, es. +39XXXXXXXXXX"
          error={numberError}
          value={config.whatsappNumber}
          onChange={(whatsappNumber) => onConfigChange({ ...config, whatsappNumber })}
        />
      )}
    </>
  );
}
