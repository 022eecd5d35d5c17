import type { ReactNode } from 'react';
import { departedStaysQuery } from '../stays/staysApi';
import type { HotelStay } from '../stays/staysModel';
import { StaysPanel } from '../stays/StaysPanel';

/** Lists the guests who have checked out, on desktop and phone. */
export const DepartedStays = ({ children }: { children: (stays: readonly HotelStay[]) => ReactNode }) => (
  <StaysPanel
    title="Ospiti partiti"
    subtitle="Il conto e la ricevuta di chi ha fatto il check-out"
    query={departedStaysQuery}
    empty="Nessun ospite partito da mostrare."
  >
    {children}
  </StaysPanel>
);
