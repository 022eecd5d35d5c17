import type { DatumProps } from '../../site/contacts/contactNotices';
import {
  CONTACT_FORM_ROWS,
  ContactRows,
  HOURS_ROWS,
  QUICK_ACTION_ROWS,
  SOCIAL_ROWS,
  type Row,
} from '../../site/contacts/contactRows';
import {
  CONTACTS_PAGE,
  CONTACTS_PAGE_SECTION_META,
  CONTACTS_PAGE_SECTIONS,
  MAP_EMBED_OPTIONAL_HINT,
  MAP_PIN_SOURCE_HINT,
  summarizeContactsSection,
  type ContactsPageContent,
  type ContactsSection,
} from '../../site/contacts/contactsContent';
import { hasPinIn, PROFILE_DATUM_SOURCES, useSiteContactsProfileData } from '../../site/contacts/profileData';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, useMobilePageEditor } from './MobileContentEditor';
import { MobileHeroFields } from './MobileHeroFields';
import { MobileMapEmbedField } from './MobileMapEmbedField';

const DETAILS_ROWS: Row[] = [
  { text: 'detailsAddressTitle', label: 'Titolo della scheda «dove siamo»' },
  {
    toggle: 'detailsShowAddress',
    label: "Mostra l'indirizzo",
    datum: 'address',
    whileOn: [
      {
        text: 'detailsAddressOverride',
        label: 'Indirizzo diverso solo su questa pagina (facoltativo)',
        placeholder: "Vuoto: vale l'indirizzo del profilo",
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
        placeholder: 'Uscita A14, 2,5 km. Parcheggio interno gratuito.',
      },
    ],
  },
  { text: 'detailsContactTitle', label: 'Titolo della scheda «parlaci»' },
  {
    toggle: 'detailsShowPhone',
    label: 'Mostra il telefono',
    datum: 'phone',
    whileOn: [
      {
        text: 'detailsPhoneOverride',
        label: 'Numero diverso solo qui (facoltativo)',
        placeholder: 'Vuoto: vale il telefono del profilo',
      },
      {
        text: 'detailsPhoneNote',
        label: 'Nota sotto il numero',
        placeholder: 'es. Tutti i giorni 9:00–23:00',
      },
    ],
  },
  {
    toggle: 'detailsShowWhatsapp',
    label: 'Mostra il WhatsApp',
    datum: 'whatsapp',
    whileOn: [
      {
        text: 'detailsWhatsappOverride',
        label: 'Numero WhatsApp diverso solo qui (facoltativo)',
        placeholder: 'Vuoto: vale il numero delle prenotazioni',
      },
      {
        text: 'detailsWhatsappNote',
        label: 'Nota sotto il numero WhatsApp',
        placeholder: 'es. Rispondiamo entro poche ore',
      },
    ],
  },
  {
    toggle: 'detailsShowEmail',
    label: "Mostra l'email",
    datum: 'email',
    whileOn: [
      {
        text: 'detailsEmailOverride',
        label: 'Email diversa solo qui (facoltativa)',
        placeholder: "Vuoto: vale l'email attività",
      },
      { text: 'detailsEmailNote', label: "Nota sotto l'email", placeholder: 'es. Preventivi e gruppi' },
    ],
  },
];

const phoneRows = (
  content: ContactsPageContent,
  change: (fields: Partial<ContactsPageContent>) => void,
): Record<ContactsSection, Row[]> => ({
  hero: [{ own: <MobileHeroFields content={content} onChange={change} /> }],
  intro: [
    {
      toggle: 'introEnabled',
      label: 'Mostra sezione',
      whileOn: [
        {
          text: 'introText',
          label: 'Testo (una presentazione, una nota di benvenuto)',
          lines: 5,
          placeholder: "Siamo aperti tutto l'anno…",
          hint: 'Non serve riscriverci gli orari: hanno una sezione loro.',
        },
      ],
    },
  ],
  quickActions: [
    {
      toggle: 'quickActionsEnabled',
      label: 'Mostra le azioni rapide',
      hint: "I pulsanti in cima alla pagina. Non c'è niente da scrivere: ognuno usa un dato che hai già, e se il dato manca il pulsante non compare.",
      whileOn: QUICK_ACTION_ROWS,
    },
  ],
  details: [{ toggle: 'detailsEnabled', label: 'Mostra i recapiti', whileOn: DETAILS_ROWS }],
  hours: [
    {
      toggle: 'hoursEnabled',
      label: 'Mostra gli orari',
      datum: 'hours',
      hint: `Gli orari sono quelli che hai già dichiarato — giorni, turni e chiusure. Qui si decide solo se mostrarli; si modificano in «${PROFILE_DATUM_SOURCES.hours.where}».`,
      whileOn: [
        ...HOURS_ROWS,
        {
          text: 'hoursNote',
          label: 'Nota sotto la tabella',
          lines: 2,
          placeholder: 'es. Chiusi il 25 dicembre.',
          hint: 'Per i casi che una tabella non regge: chiusure stagionali, festività.',
        },
      ],
    },
  ],
  map: [
    { toggle: 'mapPinEnabled', label: 'Mostra la mappa del pin', hint: MAP_PIN_SOURCE_HINT, datum: 'pin' },
    {
      toggle: 'mapDirectionsLinkEnabled',
      label: 'Mostra il collegamento «Indicazioni stradali»',
      hint: 'Sta sotto la mappa; senza una mappa ne prende il posto, così la sezione non resta vuota.',
      datum: 'address',
    },
    {
      toggle: 'mapEnabled',
      label: 'Usa la mappa di Google al posto di quella del pin',
      hint: MAP_EMBED_OPTIONAL_HINT,
      whileOn: [{ own: <MobileMapEmbedField content={content} onChange={change} /> }],
    },
  ],
  social: [{ toggle: 'socialEnabled', label: 'Mostra i social', datum: 'social', whileOn: SOCIAL_ROWS }],
  contactForm: [
    {
      toggle: 'contactFormEnabled',
      label: 'Mostra il modulo di contatto',
      datum: 'email',
      hint: `I messaggi arrivano all'email attività del locale — non a quella con cui accedi. Si imposta in «${PROFILE_DATUM_SOURCES.email.where}».`,
      whileOn: CONTACT_FORM_ROWS,
    },
  ],
  closing: [{ own: <MobileClosingSectionFields content={content} onChange={change} /> }],
  legal: [
    {
      note: 'Ragione sociale e partita IVA compaiono in fondo a ogni pagina del tuo sito e non si possono nascondere. Le prendiamo dal Profilo; le voci non compilate vengono saltate.',
    },
    { toggle: 'legalShowAddress', label: 'Sede', datum: 'address' },
    { text: 'legalExtraText', label: 'Altro (facoltativo)', placeholder: 'es. REA AP-123456' },
  ],
});

function MobileProfileDatumHint({ datum, profile }: DatumProps) {
  const value = profile[datum];
  const { missingLabel, where } = PROFILE_DATUM_SOURCES[datum];
  if (value === undefined) return null;
  return value ? (
    <p className="help">{`Dal profilo: ${value} — si modifica in «${where}».`}</p>
  ) : (
    <p className="notice notice--warning">{`⚠️ ${missingLabel}: finché manca, questa voce non compare sul sito. Si compila da computer, in «${where}».`}</p>
  );
}

export default function MobileSiteContactsScreen() {
  const editor = useMobilePageEditor(CONTACTS_PAGE);
  const profile = useSiteContactsProfileData();
  const { content, change } = editor;
  const rows = phoneRows(content, change);
  return (
    <div className="stack">
      <MobileContentEditor
        title="Contatti"
        saveLabel="Salva contatti"
        editor={editor}
        sections={CONTACTS_PAGE_SECTIONS.map((section) => ({
          title: CONTACTS_PAGE_SECTION_META[section].title,
          summary: summarizeContactsSection(section, content, hasPinIn(profile)),
          fields: (
            <ContactRows
              rows={rows[section]}
              value={content}
              onChange={change}
              datumLine={(datum) => <MobileProfileDatumHint datum={datum} profile={profile} />}
            />
          ),
        }))}
      />
      {editor.canSave && (
        <p className="help">
          I colori di ogni fascia — sfondo, testo, link e icone — si scelgono dal pannello da computer: su uno
          schermo piccolo si sceglierebbero male, per una pagina che si guarderà su schermi diversi.
        </p>
      )}
    </div>
  );
}
