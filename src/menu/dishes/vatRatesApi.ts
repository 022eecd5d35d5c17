/*
 * Fetches the VAT rates and shares them between components through two module variables. `loading`
 * keeps the promise, so calls made during or after the request reuse it, and `known` gives
 * components that mount later the loaded rates on their first render.
 */
import { useEffect, useState } from 'react';
import { readAnswer } from '../../core/http/apiClient';
import { parseVatRates, STATIC_VAT_RATES, type VatRateOption } from './vatRates';

let known = STATIC_VAT_RATES;
let loading: Promise<VatRateOption[]> | undefined;

/** Loads the rates once while the app runs. Without a usable answer, returns the static ones. */
export function loadVatRates(): Promise<VatRateOption[]> {
  loading ??= readAnswer('/api/restaurant/fiscal/vat-rates')
    .then((answer) => {
      const rates = parseVatRates(answer);
      return (known = rates.length > 0 ? rates : STATIC_VAT_RATES);
    })
    .catch((error) => {
      // The failure is turned into a normal result, so callers need no error handling.
      console.error('[useVatRates] vat-rates fetch failed, using static fallback:', error);
      return STATIC_VAT_RATES;
    });
  return loading;
}

export function useVatRates(): VatRateOption[] {
  const [rates, setRates] = useState(known);
  useEffect(() => {
    // Keeps an answer that arrives after unmounting from setting state.
    let shown = true;
    void loadVatRates().then((loaded) => shown && setRates(loaded));
    return () => {
      shown = false;
    };
  }, []);
  return rates;
}
