import type { ReactNode } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import '../../styles/onboarding/ai-callout.css';

interface PageAiCalloutProps {
  /** The accessible name. */
  label: string;
  title: string;
  subtitle: string;
  /** The texts to be written, for use in a sentence. */
  what: ReactNode;
  button: string;
  /** The button's label while the AI is writing. */
  loadingLabel?: string;
  busy: boolean;
  loading: boolean;
  error?: string;
  onPress: () => void;
}

/** Offers to let the AI write the texts. */
export const PageAiCallout = ({
  label,
  title,
  subtitle,
  what,
  button,
  loadingLabel = '⏳ Scrittura in corso…',
  busy,
  loading,
  error,
  onPress,
}: PageAiCalloutProps) => (
  <section className="ai-callout" aria-label={label}>
    <div>
      <h3>
        <span aria-hidden="true">✨ </span>
        {title} <span className="state state--success">AI</span>
      </h3>
      <p className="help">{subtitle}</p>
    </div>
    <p className="small">
      <strong>Non hai tempo? Io scrivo, tu carichi solo le immagini.</strong> Premi il pulsante qui sotto per
      compilare automaticamente {what}.
    </p>
    <button type="button" className="button button--line" disabled={busy} onClick={onPress}>
      {loading ? loadingLabel : button}
    </button>
    <p className="help">puoi modificare ogni testo in seguito</p>
    <FailureLine>{error}</FailureLine>
  </section>
);
