import '../../styles/onboarding/method-cards.css';

interface MenuMethodCardProps {
  icon: string;
  label: string;
  subtitle: string;
  /** The label at the end of the card, which says what a click does. */
  pill: string;
  disabled: boolean;
  onClick: () => void;
}

/** A large button for one way to continue. Its container needs the class `method-cards`. */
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
