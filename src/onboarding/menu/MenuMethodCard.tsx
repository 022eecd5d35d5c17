import '../../styles/onboarding/method-cards.css';

interface MenuMethodCardProps {
  icon: string;
  label: string;
  subtitle: string;
  /** The word at its end that says what a press does. */
  pill: string;
  disabled: boolean;
  onClick: () => void;
}

/** A way to go on, as one large button. They stand in a "method-cards". */
export const MenuMethodCard = ({ icon, label, subtitle, pill, ...button }: MenuMethodCardProps) => (
  <button type="button" className="method-card" {...button}>
    <span className="method-card__icon" aria-hidden="true">
      {icon}
    </span>
    <span className="method-card__label">{label}</span>
    <span className="method-card__subtitle">{subtitle}</span>
    <span className="method-card__pill">{pill}</span>
  </button>
);
