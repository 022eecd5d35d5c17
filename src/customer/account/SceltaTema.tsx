/*
 * Lets the customer choose the theme, which is held in a store outside React.
 */
import { useSyncExternalStore } from 'react';
import {
  CUSTOMER_THEME_LABELS,
  CUSTOMER_THEMES,
  getCustomerTheme,
  setCustomerTheme,
  subscribeCustomerTheme,
} from '../../core/theme/customerTheme';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';

const THEMES = CUSTOMER_THEMES.map((value) => ({ value, label: CUSTOMER_THEME_LABELS[value] }));

/**
 * Returns a pair like useState, but the value is shared: a change made through one component
 * re-renders the others that use this hook.
 */
export const useTemaCliente = () =>
  [useSyncExternalStore(subscribeCustomerTheme, getCustomerTheme), setCustomerTheme] as const;

export function SceltaTema() {
  const [theme, setTheme] = useTemaCliente();
  return (
    <>
      <ChoiceGroup label="Tema" name="Tema dell'app" options={THEMES} value={theme} onChange={setTheme} />
      <p className="xs soft">Con «Automatico» l’app segue il tema del telefono.</p>
    </>
  );
}
