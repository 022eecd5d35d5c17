/*
 * Draws the options for the next image from the object that the chat hook returns, and keeps no
 * state of its own. A control shows a value from that object and reports a change through
 * `changeDesign` or one of the object's setters, which leads to a new render with the new value.
 * The menu, logo and table code sections also look at what the venue has, and show their detailed
 * controls only when the matching checkbox is set. While a request runs, the controls are
 * disabled.
 */
import type { ReactNode } from 'react';
import { toggled } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { CheckField, DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { FormatPicker } from '../FormatPicker';
import { MenuSourcePicker } from '../MenuSourcePicker';
import { PRINT_DESIGN_EFFECTS, PRINT_PATTERN_SHAPES, QR_POSITIONS } from '../printDesign';
import { QrTableSelect } from '../QrTableSelect';
import type { PrintChat } from './usePrintChat';

/**
 * The caller creates `chat` and passes the same object to the conversation and the composer, so a
 * change here is what the next request sends.
 */
interface PrintDesignFieldsProps {
  chat: PrintChat;
  /** Shorter labels, for phones. */
  isShort?: boolean;
}

/** All options for the next image. */
export function PrintDesignFields(props: PrintDesignFieldsProps) {
  // The props are kept whole as well, because the three sections further down take the same ones,
  // including `isShort`.
  const { chat } = props;
  // `changeDesign` merges the given fields into the current design, so a handler passes just its
  // own field. A list is replaced as a whole, which is why the effects handler builds the complete
  // new list from `design.effects`.
  const { design, changeDesign, busy } = chat;
  return (
    <>
      <Section title="Formato stampa">
        <FormatPicker
          config={chat.config}
          value={chat.formatId}
          onChange={chat.setFormatId}
          disabled={busy}
        />
      </Section>
      <TextAreaField
        label="Colori"
        rows={2}
        placeholder="Es. verde salvia, oro e crema, toni pastello…"
        disabled={busy}
        value={design.colorDescription}
        onChange={(colorDescription) => changeDesign({ colorDescription })}
      />
      <Section title="Effetti">
        <div className="print-effects">
          {PRINT_DESIGN_EFFECTS.map(({ id, label }) => (
            <CheckField
              key={id}
              label={label}
              disabled={busy}
              checked={design.effects.includes(id)}
              onChange={() => changeDesign({ effects: toggled(design.effects, id) })}
            />
          ))}
        </div>
      </Section>
      <ChoiceGroup
        label="Trama geometrica"
        options={PRINT_PATTERN_SHAPES}
        value={design.patternShape}
        disabled={busy}
        onChange={(patternShape) => changeDesign({ patternShape })}
      />
      <PrintedMenu {...props} />
      <PrintedLogo {...props} />
      <PrintedTableCode {...props} />
      <DropdownField label="Qualità immagine" disabled={busy} value={chat.quality} onChange={chat.setQuality}>
        <option value="low">Bassa (più veloce)</option>
        <option value="medium">Media</option>
        <option value="high">Alta (più dettaglio)</option>
      </DropdownField>
    </>
  );
}

/**
 * The picker needs both the checkbox and something to pick from. If the option is still on after
 * the last menu and category have gone, the checkbox stays usable, the picker disappears and the
 * help text explains why. The source has its own handler because changing it must also clear the
 * selection of the other kind.
 */
function PrintedMenu({ chat, isShort }: PrintDesignFieldsProps) {
  const { design, changeDesign, busy, snapshot } = chat;
  // Categories are enough on their own: 0 menus and 3 categories give 3, so the option is
  // available.
  const hasMenus = snapshot.menus.length + snapshot.categoryOptions.length > 0;
  return (
    <Section title="Menù">
      <CheckField
        label={
          isShort
            ? "Includi menù (testi disegnati dall'AI)"
            : "Includi menù (testi disegnati dall'AI nel design)"
        }
        // A selected option can be cleared even if there are no menus any more.
        disabled={busy || (!hasMenus && !design.includeMenu)}
        checked={design.includeMenu}
        onChange={(includeMenu) => changeDesign({ includeMenu })}
      />
      {design.includeMenu && hasMenus && (
        <MenuSourcePicker
          snapshot={snapshot}
          source={chat.menuSource}
          onSource={chat.chooseMenuSource}
          menuId={design.menuId}
          menuCategoryIds={design.menuCategoryIds}
          menuSubCategoryIds={design.menuSubCategoryIds}
          onChange={changeDesign}
          disabled={busy}
        />
      )}
      {!hasMenus && (
        <p className="help">
          Nessun menù o categoria disponibile. Crea categorie e piatti, o un menù, dalla sezione Menù.
        </p>
      )}
    </Section>
  );
}

/**
 * The two logos are independent, and both can be selected. The image logo depends on a file that
 * the server reports as available, while the text logo can be switched on without one. Its text
 * may stay empty if the venue has a name, which the placeholder then shows.
 */
function PrintedLogo({ chat, isShort }: PrintDesignFieldsProps) {
  // The outer `chat` is the hook's result, and `chat.chat` is the conversation as the server
  // stores it, which knows whether the logo file is available.
  const { design, changeDesign, busy, venue } = chat;
  return (
    <Section title="Logo">
      <CheckField
        label={
          isShort ? 'Logo immagine (dal profilo)' : 'Logo immagine (profilo ristorante, in alto a destra)'
        }
        disabled={busy || !chat.chat.imageLogoAvailable}
        checked={design.includeImageLogo}
        onChange={(includeImageLogo) => changeDesign({ includeImageLogo })}
      />
      {!chat.chat.imageLogoAvailable && <MissingLogo hasAddress={Boolean(venue.logoUrl?.trim())} />}
      <CheckField
        label={isShort ? "Logo testo (generato dall'AI)" : "Logo testo (generato dall'AI nello sfondo)"}
        disabled={busy}
        checked={design.includeTextLogo}
        onChange={(includeTextLogo) => changeDesign({ includeTextLogo })}
      />
      {design.includeTextLogo && (
        <>
          <TextField
            label="Testo del logo"
            placeholder={venue.name ? `Testo (vuoto = ${venue.name})` : 'Testo del logo'}
            disabled={busy}
            value={design.textLogoText}
            onChange={(textLogoText) => changeDesign({ textLogoText })}
          />
          <TextAreaField
            label="Stile del logo"
            rows={isShort ? 2 : 3}
            placeholder={
              isShort
                ? "Stile per l'AI: es. lettere dorate, effetto metallico…"
                : "Stile per l'AI: es. lettere dorate con sfumatura verde salvia, effetto metallico, font serif elegante…"
            }
            disabled={busy}
            value={design.textLogoDescription}
            onChange={(textLogoDescription) => changeDesign({ textLogoDescription })}
          />
        </>
      )}
    </Section>
  );
}

/**
 * With no tables, the checkbox can still be cleared but not set. The table and position controls
 * need both the checkbox and at least one table. With tables present, the hint expression is
 * false, so no hint text is passed.
 */
function PrintedTableCode({ chat }: PrintDesignFieldsProps) {
  // `qrOptions.tables` decides whether there is a choice at all, and `design.tableId` holds the
  // chosen table or null.
  const { design, changeDesign, busy, qrOptions } = chat;
  return (
    <Section title="QR code tavolo">
      <CheckField
        label="Aggiungi QR tavolo sul PNG finale"
        disabled={busy || (qrOptions.tables.length === 0 && !design.includeTableQr)}
        checked={design.includeTableQr}
        onChange={(includeTableQr) => changeDesign({ includeTableQr })}
        hint={qrOptions.tables.length === 0 && 'Il locale non ha ancora tavoli.'}
      />
      {design.includeTableQr && qrOptions.tables.length > 0 && (
        <>
          <QrTableSelect
            tables={qrOptions.tables}
            value={design.tableId}
            disabled={busy}
            onChange={(tableId) => changeDesign({ tableId })}
          />
          <QrPlacementPicker
            value={design.qrPosition}
            onChange={(qrPosition) => changeDesign({ qrPosition })}
            disabled={busy}
          />
        </>
      )}
    </Section>
  );
}

/**
 * A fieldset with a legend, so that screen readers announce the title together with the controls
 * inside. As a constant it is not hoisted, but the components above can use it because they only
 * render after the module has loaded.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <fieldset className="choices">
    <legend className="choices__question">{title}</legend>
    {children}
  </fieldset>
);

/**
 * Distinguishes an address whose file is unavailable from no address at all. The caller trims the
 * address first, so one that consists of spaces counts as none.
 */
const MissingLogo = ({ hasAddress }: { hasAddress: boolean }) => (
  <p className="help">
    {hasAddress ? 'Il logo nel profilo punta a un file mancante sul server. ' : 'Nessun logo nel profilo. '}
    <Link to="/admin/profile">{hasAddress ? 'Ricarica il logo' : 'Caricalo qui'}</Link>
  </p>
);

/**
 * The picker is controlled: it shows `value` as the pressed button and changes only when the
 * parent passes a new one.
 */
interface QrPlacementPickerProps {
  /**
   * A plain string that is compared with the ids of the positions. If it matches none of them, no
   * button appears pressed.
   */
  value: string;
  onChange: (position: string) => void;
  disabled?: boolean;
}

/** The position of the QR code on the paper. */
export const QrPlacementPicker = ({ value, onChange, disabled }: QrPlacementPickerProps) => (
  <div role="group" aria-label="Posizione QR sul foglio">
    <p className="help">Posizione sul PNG finale</p>
    <div className="print-places">
      {QR_POSITIONS.map(({ id, label }) => (
        <button
          key={id}
          type="button"
          title={label}
          aria-pressed={id === value}
          disabled={disabled}
          onClick={() => onChange(id)}
        >
          {label}
        </button>
      ))}
    </div>
  </div>
);
