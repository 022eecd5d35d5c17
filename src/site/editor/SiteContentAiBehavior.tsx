/*
 * Offers the AI's two working styles as a choice, with labels and explanations for the owner.
 */
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import type { SiteAiMode } from './siteAiModel';

const STYLES = [
  {
    value: 'auto',
    label: 'Automatico',
    detail:
      'Compila i campi in modo coerente con il tipo di locale e quanto hai già descritto (senza lunghe liste di alternative nel messaggio).',
  },
  {
    value: 'guided',
    label: 'Guidato',
    detail:
      'Nel messaggio propone anche 2-3 direzioni (A, B, C); nel modulo applica comunque una bozza pronta (variante A) da rifinire in chat.',
  },
] as const;

/**
 * Keeps no state: `value` and `onChange` are spread into the group, so the caller owns the mode.
 */
export const SiteContentAiBehavior = (choice: {
  value: SiteAiMode;
  onChange: (mode: SiteAiMode) => void;
}) => <ChoiceGroup label="Stile dell'AI" options={STYLES} {...choice} />;
