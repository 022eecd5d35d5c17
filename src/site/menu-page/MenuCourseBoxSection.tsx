import type { MenuPageContent, OptionalTextKey } from './menuPageContent';
import { StyleFields, type MenuSectionProps, type StyleField } from './StyleFields';

const TITLE = 'Stato delle portate';
const FINISH = 'Ho finito di mangiare';

const STATES = [
  { key: 'courseStatusPendingColor', name: 'In attesa', standBy: '#f59e0b' },
  { key: 'courseStatusConfirmedColor', name: 'Confermato', standBy: '#3b82f6' },
  { key: 'courseStatusReadyColor', name: 'Pronto', standBy: '#10b981' },
  { key: 'courseStatusDeliveredColor', name: 'Consegnato', standBy: '#8b5cf6' },
] as const;

const FIELDS: StyleField[] = [
  { key: 'courseBoxTitle', label: 'Titolo del box', placeholder: TITLE },
  { key: 'courseBoxFinishLabel', label: 'Etichetta pulsante «Ho finito» (solo AYCE)', placeholder: FINISH },
  { key: 'courseBoxHeaderBgColor', label: 'Sfondo intestazione box', standBy: '#faf5ff' },
  { key: 'courseBoxHeaderColor', label: 'Colore testo intestazione', standBy: '#5b21b6' },
  { key: 'courseBoxFinishBtnColor', label: 'Colore pulsante «Ho finito»', standBy: '#15803d' },
  ...STATES.map(({ key, name, standBy }) => ({ key, label: `Stato «${name}»`, standBy })),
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

function CourseBoxPreview({ content }: { content: MenuPageContent }) {
  const typed = (key: OptionalTextKey) => String(content[key]).trim();
  const color = (key: OptionalTextKey) =>
    /^#[\da-f]{6}$/i.test(typed(key)) ? typed(key) : FIELDS.find((field) => field.key === key)?.standBy;
  return (
    <div className="light menu-page__preview menu-page__courses" role="img" aria-label="Anteprima del box">
      <b style={{ backgroundColor: color('courseBoxHeaderBgColor'), color: color('courseBoxHeaderColor') }}>
        {typed('courseBoxTitle') || TITLE} <small>(1 in corso)</small>
      </b>
      <div className="menu-page__course-states">
        <b style={{ backgroundColor: color('courseBoxFinishBtnColor') }}>
          {typed('courseBoxFinishLabel') || FINISH}
        </b>
        {STATES.map(({ key, name }) => (
          <span key={key} style={{ backgroundColor: color(key) }}>
            {name}
          </span>
        ))}
      </div>
    </div>
  );
}
