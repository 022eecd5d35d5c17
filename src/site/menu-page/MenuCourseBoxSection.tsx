/*
 * Edits the texts and colours of the box that shows the state of the courses, next to a sample of
 * it. Both halves work from the same content: StyleFields changes it through onChange, and the
 * preview reads it back through courseBoxColor and courseBoxText.
 */
import { COURSE_BOX_DEFAULT_COLORS, COURSE_STATES, courseBoxColor, courseBoxText } from './courseBox';
import type { MenuPageContent } from './menuPageContent';
import { StyleFields, type MenuSectionProps, type StyleField } from './StyleFields';

const TEXT_FIELDS: StyleField[] = [
  { key: 'courseBoxTitle', label: 'Titolo del box', placeholder: 'Stato delle portate' },
  {
    key: 'courseBoxFinishLabel',
    label: 'Etichetta pulsante «Ho finito» (solo AYCE)',
    placeholder: 'Ho finito di mangiare',
  },
];

/**
 * The order of the keys is the order of the colour fields on screen.
 */
const COLOR_LABELS = {
  courseBoxHeaderBgColor: 'Sfondo intestazione box',
  courseBoxHeaderColor: 'Colore testo intestazione',
  courseBoxFinishBtnColor: 'Colore pulsante «Ho finito»',
  courseStatusPendingColor: 'Stato «In attesa»',
  courseStatusConfirmedColor: 'Stato «Confermato»',
  courseStatusReadyColor: 'Stato «Pronto»',
  courseStatusDeliveredColor: 'Stato «Consegnato»',
};

/**
 * Object.keys returns plain strings, so the cast is needed to look up the label and the default by
 * key. A colour added to COLOR_LABELS gets its field here, and its key must also exist in
 * COURSE_BOX_DEFAULT_COLORS.
 */
const FIELDS = [
  ...TEXT_FIELDS,
  ...(Object.keys(COLOR_LABELS) as (keyof typeof COLOR_LABELS)[]).map((key) => ({
    key,
    label: COLOR_LABELS[key],
    standBy: COURSE_BOX_DEFAULT_COLORS[key],
  })),
];

export const MenuCourseBoxSection = (form: MenuSectionProps) => (
  <>
    <p className="help">
      Il riquadro <strong>«Stato delle portate»</strong> che il cliente vede sul menu quando ordina da un
      tavolo (QR). Qui personalizzi i testi e i colori. Il pulsante <strong>«Ho finito di mangiare»</strong>{' '}
      compare in questo box solo in modalità All You Can Eat. Campi vuoti = colori predefiniti.
    </p>
    <div className="menu-page__workbench">
      <CourseBoxPreview content={form.value} />
      <StyleFields fields={FIELDS} placeholder="vuoto = default" {...form} />
    </div>
  </>
);

/**
 * The count "(1 in corso)" is fixed sample text. Each entry of COURSE_STATES carries the content
 * key of its own colour, so the states need no separate mapping here.
 */
const CourseBoxPreview = ({ content }: { content: MenuPageContent }) => (
  <div className="light menu-page__preview menu-page__courses" role="img" aria-label="Anteprima del box">
    <b
      style={{
        backgroundColor: courseBoxColor(content, 'courseBoxHeaderBgColor'),
        color: courseBoxColor(content, 'courseBoxHeaderColor'),
      }}
    >
      {courseBoxText(content, 'courseBoxTitle')} <small>(1 in corso)</small>
    </b>
    <div className="menu-page__course-states">
      <b style={{ backgroundColor: courseBoxColor(content, 'courseBoxFinishBtnColor') }}>
        {courseBoxText(content, 'courseBoxFinishLabel')}
      </b>
      {COURSE_STATES.map(({ key, name }) => (
        <span key={key} style={{ backgroundColor: courseBoxColor(content, key) }}>
          {name}
        </span>
      ))}
    </div>
  </div>
);
