/*
 * Edits the site's contacts page on the phone. The editor hook supplies the content and a `change`
 * function, from which a table of form rows is built for each section. The section list then sets
 * the order of the sheets and picks the rows, title and summary of each. The venue's profile is a
 * second source and is only read here: it tells whether there is a pin, and it feeds the line that
 * goes with a row depending on a profile value.
 */
import type { DatumProps } from '../../site/contacts/contactNotices';
import {
  CONTACT_FORM_ROWS,
  ContactRows,
  detailsRows,
  HOURS_ROWS,
  QUICK_ACTION_ROWS,
  SOCIAL_ROWS,
  type Row,
} from '../../site/contacts/contactRows';
import {
  CONTACTS_PAGE_SECTION_META,
  CONTACTS_PAGE_SECTIONS,
  MAP_EMBED_OPTIONAL_HINT,
  MAP_PIN_SOURCE_HINT,
  summarizeContactsSection,
  type ContactsPageContent,
  type ContactsSection,
} from '../../site/contacts/contactsContent';
import { hasPinIn, PROFILE_DATUM_SOURCES, useSiteContactsProfileData } from '../../site/contacts/profileData';
import { useContactsEditor } from '../../site/contacts/useContactsEditor';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, ON_THE_PHONE } from './MobileContentEditor';
import { MobileHeroFields } from './MobileHeroFields';
import { MobileMapEmbedField } from './MobileMapEmbedField';

/**
 * Returns the form rows of each section, and the Record type makes the compiler reject the table
 * if a section has no entry. A row is a switch (`toggle`), a text field (`text`), a plain `note`
 * or a finished element (`own`). `whileOn` nests rows under a switch, and `datum` names the
 * profile value that the row relies on. It is a function and not a constant because the `own`
 * elements carry the current `content` and `change`.
 */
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
  details: [{ toggle: 'detailsEnabled', label: 'Mostra i recapiti', whileOn: detailsRows('phone') }],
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

/**
 * Tells whether the profile value behind a row is filled in. There are three outcomes: undefined
 * draws nothing, a filled value is shown with the place where it is changed, and an empty one
 * gives the warning that the entry stays off the site. So a `profile.hours` of '' warns, while an
 * undefined one stays silent.
 */
function MobileProfileDatumHint({ datum, profile }: DatumProps) {
  const value = profile[datum];
  // The place comes from the same table that the hints for hours and email use, so a row's hint
  // and this line name it alike.
  const { missingLabel, where } = PROFILE_DATUM_SOURCES[datum];
  // Undefined has to leave before the truthiness test below, which would otherwise send it to the
  // warning together with the empty values.
  if (value === undefined) return null;
  return value ? (
    <p className="help">{`Dal profilo: ${value} — si modifica in «${where}».`}</p>
  ) : (
    <p className="notice notice--warning">{`⚠️ ${missingLabel}: finché manca, questa voce non compare sul sito. Si compila da computer, in «${where}».`}</p>
  );
}

export default function MobileSiteContactsScreen() {
  const editor = useContactsEditor(ON_THE_PHONE);
  const profile = useSiteContactsProfileData();
  const { content, change } = editor;
  // Built again on each render. A table kept from an earlier one would hold `own` elements with
  // old content, and their fields would show outdated values.
  const rows = phoneRows(content, change);
  // Rows are looked up by section name, so the order on screen follows CONTACTS_PAGE_SECTIONS and
  // not the order of the table. The summary needs to know about the pin separately, because the
  // pin belongs to the profile and not to the page content. The note about colours appears only
  // while `editor.canSave` is truthy.
  return (
    <div className="stack">
      <MobileContentEditor
        title="Contatti"
        saveLabel="Salva contatti"
        editor={editor}
        sections={CONTACTS_PAGE_SECTIONS.map((section) => ({
          title: CONTACTS_PAGE_SECTION_META[section].title,
          owns: [section],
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
