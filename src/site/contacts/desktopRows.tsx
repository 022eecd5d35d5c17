/*
 * Lays out the desktop editor of the contacts page as data: one list of rows per section, which
 * ContactRows can draw. The small helpers at the top wrap controls that a plain row can't
 * describe, such as images, colours and buttons, into rows with an own function. That function
 * receives the form at render time, so the lists themselves are built once, when the module loads,
 * and hold no content. Most sections put their fields in the whileOn list of a switch, which hides
 * them while the section is off.
 */
import type { ComponentProps } from 'react';
import { bindFields } from '../editor/bindFields';
import { SectionColorField, SectionImageField } from '../editor/contentFields';
import { ButtonFields, ReworkedText } from '../editor/sectionFields';
import { MapEmbedField } from '../maps/MapEmbedField';
import { DatumLink, MapLinkNotEmbedNotice } from './contactNotices';
import {
  CONTACT_FORM_ROWS,
  detailsRows,
  HOURS_ROWS,
  QUICK_ACTION_ROWS,
  SOCIAL_ROWS,
  type ContactsForm,
  type Row,
  type TextKey,
} from './contactRows';
import { MAP_EMBED_OPTIONAL_HINT, MAP_PIN_SOURCE_HINT, type ContactsSection } from './contactsContent';
import { SectionBandColors } from './SectionBandColors';

/**
 * Gives a custom control the value and onChange of one text field, bound the same way as the text
 * rows of ContactRows. It needs the form of the current render, so the helpers below call it
 * inside own and not while the lists are being built.
 */
const boundText = ({ value, onChange }: ContactsForm, field: TextKey) =>
  bindFields(value, onChange).text(field);

/**
 * The field holds the image's address as text, which is why the text binding serves here too.
 */
const image = (field: TextKey): Row => ({
  own: (form) => <SectionImageField label="Immagine di sfondo" {...boundText(form, field)} />,
});

const color = (
  field: TextKey,
  props: Omit<ComponentProps<typeof SectionColorField>, 'value' | 'onChange'>,
): Row => ({
  // The order of the spreads matters. A theme given in props would replace the one from the form,
  // while value and onChange come last and stay tied to the field.
  own: (form) => <SectionColorField theme={form.theme} {...props} {...boundText(form, field)} />,
});

/**
 * The fields go by position: background, text, accent. The accent may be left out, as in the legal
 * section. The names don't have to match the section: details passes addressTextColor in the
 * second place. The whole value and onChange are handed over, since one control edits several
 * fields.
 */
const bands = (fields: [TextKey, TextKey, TextKey?], note?: string): Row => ({
  own: ({ value, onChange, theme }) => (
    <SectionBandColors value={value} onChange={onChange} theme={theme} fields={fields} note={note} />
  ),
});

/**
 * A button is two separate text fields, its label and its link target, so each gets a binding of
 * its own. The title only heads the pair in the editor.
 */
const button = (title: string, text: TextKey, link: TextKey): Row => ({
  own: (form) => <ButtonFields title={title} text={boundText(form, text)} link={boundText(form, link)} />,
});

/** The fields of each section in the desktop editor, in display order. */
export const DESKTOP_ROWS: Record<ContactsSection, Row[]> = {
  hero: [
    { text: 'heroTitle', label: 'Titolo' },
    { text: 'heroSubtitle', label: 'Sottotitolo' },
    image('heroImageUrl'),
    color('heroBgColor', { label: 'Colore sfondo (senza immagine)', variant: 'hero' }),
    color('heroTextColor', {
      label: 'Colore del titolo e del sottotitolo',
      fallback: '#ffffff',
      hint: "Vuoto: bianco, com'è sempre stato. Da cambiare se hai scelto uno sfondo chiaro.",
    }),
  ],
  intro: [
    {
      toggle: 'introEnabled',
      label: 'Mostra',
      whileOn: [
        {
          // This is a custom row because a plain text row has no place for the AI rework. The
          // reworks are optional in the form, so without them the rework prop is undefined and the
          // text field keeps its binding.
          own: (form) => (
            <ReworkedText
              label="Testo (es. una presentazione, una nota di benvenuto)"
              rows={5}
              placeholder="Siamo aperti tutto l'anno. Per una richiesta veloce scriveteci su WhatsApp…"
              rework={form.reworks?.intro}
              {...boundText(form, 'introText')}
            />
          ),
        },
        { note: 'Non serve riscriverci gli orari: hanno una sezione loro, che li prende dal profilo.' },
        color('introTextColor', {
          label: 'Colore del testo',
          hint: 'Vuoto: il colore viene calcolato sul fondo del sito, come oggi.',
        }),
      ],
    },
  ],
  quickActions: [
    {
      toggle: 'quickActionsEnabled',
      label: 'Mostra',
      hint: "La fascia di pulsanti in cima alla pagina. Non c'è niente da scrivere: ogni pulsante usa un dato che hai già. Se il dato manca, il pulsante non compare.",
      whileOn: [
        ...QUICK_ACTION_ROWS,
        bands(['quickActionsBgColor', 'quickActionsTextColor', 'quickActionsAccentColor']),
      ],
    },
  ],
  details: [
    { toggle: 'detailsEnabled', label: 'Mostra', whileOn: detailsRows('desktop') },
    bands(
      ['detailsBgColor', 'addressTextColor', 'detailsAccentColor'],
      'Recapiti e Orari stanno nella stessa fascia del sito: questi colori valgono per tutti e due.',
    ),
  ],
  hours: [
    {
      note: (
        <>
          Gli orari sono quelli che hai già dichiarato: giorni, turni e giorni di chiusura. Qui si decide solo
          se mostrarli sulla pagina — si modificano in <DatumLink datum="hours" />.
        </>
      ),
    },
    {
      toggle: 'hoursEnabled',
      label: 'Mostra',
      datum: 'hours',
      whileOn: [
        ...HOURS_ROWS,
        {
          text: 'hoursNote',
          label: 'Nota sotto la tabella',
          lines: 2,
          placeholder: "es. Chiusi il 25 dicembre. La cucina chiude mezz'ora prima.",
          hint: 'Per i casi che una tabella non regge: chiusure stagionali, festività, orari diversi per un servizio.',
        },
      ],
    },
  ],
  map: [
    { toggle: 'mapPinEnabled', label: 'Mostra la mappa del pin', hint: MAP_PIN_SOURCE_HINT, datum: 'pin' },
    {
      toggle: 'mapDirectionsLinkEnabled',
      label: 'Mostra il collegamento «Indicazioni stradali»',
      hint: "Sta sotto la mappa; senza una mappa ne prende il posto, così la sezione non resta vuota. Usa l'indirizzo del profilo.",
      datum: 'address',
    },
    {
      toggle: 'mapEnabled',
      label: 'Usa la mappa di Google al posto di quella del pin',
      hint: MAP_EMBED_OPTIONAL_HINT,
      whileOn: [
        {
          // The control reports only the map's fields, so they are spread over the full content;
          // passing them on alone would drop the rest of the page. The notice gets the full
          // content because it also reads mapDirectionsLinkEnabled. As this row sits in whileOn,
          // neither the field nor the notice is shown while the Google map is switched off, and
          // the pasted code has to be reached by turning the switch on first.
          own: ({ value, onChange }) => (
            <MapEmbedField
              value={value}
              onChange={(map) => onChange({ ...value, ...map })}
              notice={<MapLinkNotEmbedNotice content={value} />}
            />
          ),
        },
      ],
    },
    bands(['mapBgColor', 'mapTextColor', 'mapAccentColor']),
  ],
  social: [
    {
      toggle: 'socialEnabled',
      label: 'Mostra',
      datum: 'social',
      whileOn: [...SOCIAL_ROWS, bands(['socialBgColor', 'socialTextColor', 'socialAccentColor'])],
    },
  ],
  contactForm: [
    {
      note: (
        <>
          I messaggi arrivano all'<strong>email attività</strong> del locale — non a quella con cui accedi. Si
          imposta in <DatumLink datum="email" />.
        </>
      ),
    },
    {
      toggle: 'contactFormEnabled',
      label: 'Mostra',
      datum: 'email',
      whileOn: [
        ...CONTACT_FORM_ROWS,
        bands(['contactFormBgColor', 'contactFormTextColor', 'contactFormAccentColor']),
      ],
    },
  ],
  closing: [
    {
      toggle: 'closingEnabled',
      label: 'Mostra',
      whileOn: [
        image('closingImageUrl'),
        color('closingOverlay', {
          label: "Velo scuro sull'immagine",
          variant: 'overlay',
          fallback: '#000000',
          overlayAlpha: 0.55,
          hint: 'Strato semitrasparente sopra la foto di sfondo, così titolo e testo bianchi restano leggibili. Il valore predefinito rgba(0,0,0,0.55) è nero al 55%: più alto il numero finale (es. 0.7), più scuro il velo.',
        }),
        { text: 'closingTitle', label: 'Titolo' },
        {
          // The rework is attached to the paragraph, but its instructions cover the closing title
          // as well, so using it here can also concern the title field above. The overlay and the
          // buttons are left out of those instructions.
          own: (form) => (
            <ReworkedText rows={3} rework={form.reworks?.closing} {...boundText(form, 'closingText')} />
          ),
        },
        button('Pulsante 1', 'closingCta1Text', 'closingCta1Link'),
        button('Pulsante 2 (opzionale)', 'closingCta2Text', 'closingCta2Link'),
        color('closingTextColor', {
          label: 'Colore del titolo e del testo',
          fallback: '#ffffff',
          hint: "Vuoto: bianco, com'è sempre stato — è il colore che regge sopra una foto.",
        }),
      ],
    },
  ],
  legal: [
    {
      note: (
        <>
          Ragione sociale e partita IVA compaiono in fondo a <strong>ogni pagina</strong> del tuo sito, e non
          si possono nascondere: su un sito che vende sono dovute. Le prendiamo dal Profilo, e una voce non
          compilata viene semplicemente saltata. Qui sotto decidi cosa aggiungere nella fascia di questa
          pagina.
        </>
      ),
    },
    { toggle: 'legalShowAddress', label: 'Sede', datum: 'address' },
    {
      text: 'legalExtraText',
      label: 'Altro (facoltativo)',
      placeholder: 'es. REA AP-123456 · Capitale sociale 10.000\u00a0€ i.v.',
    },
    bands(['legalBgColor', 'legalTextColor']),
  ],
};
