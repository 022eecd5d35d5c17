/*
 * Presents the consultant programme in the public site's marketing shell, with fixed texts
 * followed by the application form. This component reads no data and holds no state: the benefit
 * cards come from a constant, and the form is drawn without props.
 */
import { usePageMeta } from '../../core/page/pageMeta';
import { SectionEyebrow } from '../../public-site/blocks/seoBlocks';
import { OvtMarketingShell } from '../../public-site/frame/OvtMarketingShell';
import { getPageMeta } from '../../public-site/seo/routeMeta';
import { Link } from '../../ui/Link';
import { OvtIcon, type OvtIconName } from '../../ui/OvtIcon';
import { ConsultantApplicationForm } from './ConsultantApplicationForm';
import '../../styles/community/consultant-program.css';

/**
 * Looked up once when the module loads, so usePageMeta gets the same object on each render. The
 * address is written out and not taken from the current location, so it has to change together
 * with the page's route.
 */
const META = getPageMeta('/programma-consulenti');

/**
 * The cards appear in this order, and the title doubles as the React key, so no two entries may
 * share one. The percentages are plain text and aren't derived from an account's commission rate;
 * new terms have to be entered here by hand. At the 30% named first, a venue that pays 50 euros a
 * month brings 15. The second entry calls its share still to come in both title and text, so both
 * need new wording once it is active.
 */
const BENEFITS: { icon: OvtIconName; title: string; text: string }[] = [
  {
    icon: 'stats',
    title: 'Il 30%, finché il locale resta',
    text: "Di quello che ogni locale portato da te paga, al mese o all'anno, il 30% è tuo. Non una volta sola: per tutto il tempo in cui resta su Orvetta.",
  },
  {
    icon: 'pos',
    title: 'In arrivo: il 20% sui pagamenti al tavolo',
    text: 'Quando il pagamento online al tavolo sarà attivo, avrai anche il 20% della nostra quota. Oggi non lo è ancora: il guadagno è la commissione ricorrente.',
  },
  {
    icon: 'speed',
    title: 'Sai sempre a che punto sei',
    text: 'La tua area mostra in tempo reale i locali che segui e le commissioni, maturate e pagate.',
  },
  {
    icon: 'camera',
    title: 'Online in una sola visita',
    text: 'Con il tuo codice personale e la configurazione guidata importi il menu, prepari i QR code con il logo del locale e lo lasci già pronto a lavorare.',
  },
];

/** Presents the consultant programme to the public, and takes applications. */
export default function ConsultantProgramPage() {
  usePageMeta(META);
  // The line at the top leads venue owners who hold a consultant's code to their own registration.
  // The form at the end is for people who want to become consultants.
  return (
    <OvtMarketingShell pageClassName="seo-public-page consultant-program-page">
      <p className="consultant-program__owners">
        Hai un locale e il codice di un consulente? <Link to="/admin/register">Registrati qui</Link>
      </p>
      <header className="seo-pub-hero">
        <SectionEyebrow>Programma Consulenti</SectionEyebrow>
        <h1>
          Porta un locale online.
          <span className="consultant-program__accent">Guadagni ogni mese.</span>
        </h1>
        <p className="seo-pub-hero__lead">
          Commissioni ricorrenti, non una tantum: crescono con ogni locale che attivi e continuano finché
          lavora con Orvetta.
        </p>
      </header>
      <div className="consultant-program__benefits">
        {BENEFITS.map(({ icon, title, text }) => (
          <article key={title} className="seo-pub-card">
            <span className="consultant-program__icon">
              <OvtIcon name={icon} size={20} />
            </span>
            <h2>{title}</h2>
            <p>{text}</p>
          </article>
        ))}
      </div>
      <ConsultantApplicationForm />
    </OvtMarketingShell>
  );
}
