/*
 * Turns lists of row descriptions into form fields that read and write one ContactsPageContent
 * object. ContactRows picks the control for a row by the key that the row contains, and renders
 * itself again for rows nested under a switch or side by side, handing the same form down. The
 * content stays with the caller: edits leave through onChange, and values from the profile are
 * drawn by the caller's datumLine. The row lists further down are plain data, except that
 * detailsRows builds its list to suit the device.
 */
import { Fragment, type ReactNode } from 'react';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { bindFields, type FieldOf } from '../editor/bindFields';
import type { ContentFormProps } from '../editor/sectionFields';
import type { ContactsPageContent, ContactsSection } from './contactsContent';
import type { ProfileDatumKey } from './profileData';

/** The contacts page has seventy fields. Desktop and phone each define theirs as rows, which are rendered here. */

export type TextKey = FieldOf<ContactsPageContent, string>;

export type ContactsForm = Pick<
  ContentFormProps<ContactsPageContent, ContactsSection>,
  'value' | 'onChange' | 'theme' | 'reworks'
>;

export type Row =
  | { text: TextKey; label: string; placeholder?: string; lines?: number; hint?: string }
  | {
      /**
       * The switch controls only the rows in whileOn. The datum line is drawn in both states, so
       * the owner can see whether the value exists before turning the switch on.
       */
      toggle: FieldOf<ContactsPageContent, boolean>;
      label: string;
      hint?: string;
      datum?: ProfileDatumKey;
      whileOn?: Row[];
    }
  | { datum: ProfileDatumKey }
  | { sideBySide: Row[] }
  | { heading: string }
  | { note: ReactNode }
  /** A custom control. */
  | { own: ReactNode | ((form: ContactsForm) => ReactNode) };

interface RowsProps extends ContactsForm {
  /** Shows the value in the profile, or says that it is missing. */
  datumLine: (datum: ProfileDatumKey) => ReactNode;
}

export function ContactRows({ rows, ...form }: RowsProps & { rows: Row[] }) {
  const bind = bindFields(form.value, form.onChange);

  function draw(row: Row): ReactNode {
    if ('text' in row) {
      // The line count is taken out because it also picks the control: 3 gives a text area of
      // three rows, while no count gives a single-line field. What remains in field goes to the
      // control as it is.
      const { text, lines, ...field } = row;
      return lines ? (
        <TextAreaField {...field} rows={lines} {...bind.text(text)} />
      ) : (
        <TextField {...field} {...bind.text(text)} />
      );
    }
    // This must be tested before datum. A toggle row may carry a datum too, and would otherwise be
    // reduced to its profile line, without the checkbox.
    if ('toggle' in row) {
      const { toggle, datum, whileOn, ...field } = row;
      return (
        <>
          <div>
            <CheckField {...field} {...bind.toggle(toggle)} />
            {datum && form.datumLine(datum)}
          </div>
          {whileOn && form.value[toggle] && <ContactRows {...form} rows={whileOn} />}
        </>
      );
    }
    if ('sideBySide' in row)
      return (
        <div className="form-grid">
          <ContactRows {...form} rows={row.sideBySide} />
        </div>
      );
    if ('datum' in row) return form.datumLine(row.datum);
    if ('heading' in row) return <h3>{row.heading}</h3>;
    if ('note' in row) return <p className="help">{row.note}</p>;
    // The function is called directly, not mounted as a component, so it must not use hooks: they
    // would run as part of ContactRows. A control that needs state belongs in a component that the
    // function returns.
    return typeof row.own === 'function' ? row.own(form) : row.own;
  }

  // The index is enough as a key while a list keeps its order. Rows in whileOn sit in a
  // ContactRows of their own, so flipping a switch doesn't shift the keys of the rows after it.
  return rows.map((row, index) => <Fragment key={index}>{draw(row)}</Fragment>);
}

export const QUICK_ACTION_ROWS: Row[] = [
  { toggle: 'quickActionsCallEnabled', label: 'Chiama', datum: 'phone' },
  { toggle: 'quickActionsWhatsappEnabled', label: 'WhatsApp', datum: 'whatsapp' },
  { toggle: 'quickActionsDirectionsEnabled', label: 'Indicazioni stradali', datum: 'address' },
  { toggle: 'quickActionsEmailEnabled', label: 'Scrivi (email)', datum: 'email' },
];

/** Desktop has headings for the two cards. The phone has none, so some labels are longer there. */
export function detailsRows(device: 'desktop' | 'phone'): Row[] {
  const isPhone = device === 'phone';
  // Builds the placeholder of an override. For the phone number it reads "Vuoto: vale il telefono
  // del profilo" on the phone and "Lascia vuoto: vale il telefono del profilo" on desktop.
  const otherwise = (source: string) => `${isPhone ? 'Vuoto' : 'Lascia vuoto'}: vale ${source}`;
  // The leading space belongs to the value, so that "Numero diverso" on desktop becomes "Numero
  // WhatsApp diverso" on the phone without a double space in either.
  const chat = isPhone ? ' WhatsApp' : '';
  // Returns one row on the phone and two on desktop, which is why the calls below spread the
  // result into the list.
  const titleOf = (card: string, text: TextKey): Row[] =>
    isPhone
      ? [{ text, label: `Titolo della scheda ${card}` }]
      : [{ heading: `Scheda ${card}` }, { text, label: 'Titolo della scheda' }];
  return [
    ...titleOf('«dove siamo»', 'detailsAddressTitle'),
    {
      toggle: 'detailsShowAddress',
      label: "Mostra l'indirizzo",
      datum: 'address',
      whileOn: [
        {
          text: 'detailsAddressOverride',
          label: 'Indirizzo diverso solo su questa pagina (facoltativo)',
          placeholder: otherwise("l'indirizzo del profilo"),
        },
      ],
    },
    {
      toggle: 'detailsDirectionsEnabled',
      label: 'Mostra «Come arrivare»',
      whileOn: [
        {
          text: 'detailsDirectionsText',
          label: 'Come arrivare',
          lines: 3,
          placeholder: isPhone
            ? 'Uscita A14, 2,5 km. Parcheggio interno gratuito.'
            : 'Uscita A14, 2,5 km. Stazione a 600 m, parcheggio interno gratuito.',
        },
      ],
    },
    ...titleOf('«parlaci»', 'detailsContactTitle'),
    {
      toggle: 'detailsShowPhone',
      label: 'Mostra il telefono',
      datum: 'phone',
      whileOn: withNote(
        {
          text: 'detailsPhoneOverride',
          label: 'Numero diverso solo qui (facoltativo)',
          placeholder: otherwise('il telefono del profilo'),
        },
        {
          text: 'detailsPhoneNote',
          label: 'Nota sotto il numero',
          placeholder: 'es. Tutti i giorni 9:00–23:00',
        },
      ),
    },
    {
      toggle: 'detailsShowWhatsapp',
      label: 'Mostra il WhatsApp',
      datum: 'whatsapp',
      whileOn: withNote(
        {
          text: 'detailsWhatsappOverride',
          label: `Numero${chat} diverso solo qui (facoltativo)`,
          placeholder: otherwise('il numero delle prenotazioni'),
        },
        {
          text: 'detailsWhatsappNote',
          label: `Nota sotto il numero${chat}`,
          placeholder: 'es. Rispondiamo entro poche ore',
        },
      ),
    },
    {
      toggle: 'detailsShowEmail',
      label: "Mostra l'email",
      datum: 'email',
      whileOn: withNote(
        {
          text: 'detailsEmailOverride',
          label: 'Email diversa solo qui (facoltativa)',
          placeholder: otherwise("l'email attività"),
        },
        { text: 'detailsEmailNote', label: "Nota sotto l'email", placeholder: 'es. Preventivi e gruppi' },
      ),
    },
  ];
}

/**
 * As a const, this is set only once the module has run past this line. Calling detailsRows for a
 * list above it would throw, while calls from importing modules are fine.
 */
const withNote = (...sideBySide: Row[]): Row[] => [{ sideBySide }];

export const HOURS_ROWS: Row[] = [
  { text: 'hoursTitle', label: 'Titolo della sezione' },
  { toggle: 'hoursShowStatus', label: 'Mostra «aperto adesso / chiuso»' },
];

export const SOCIAL_ROWS: Row[] = [
  { text: 'socialEyebrow', label: 'Sopratitolo' },
  { text: 'socialTitle', label: 'Titolo' },
];

export const CONTACT_FORM_ROWS: Row[] = [
  { text: 'contactFormTitle', label: 'Titolo' },
  { text: 'contactFormText', label: 'Testo sopra il modulo', lines: 3 },
  { text: 'contactFormButtonText', label: 'Testo del pulsante' },
];
