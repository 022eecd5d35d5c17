/*
 * Keeps the id of the one open panel of the theme editor and hands out the props for a panel: its
 * fixed texts, its open state and its callbacks. Because the state is a single id, opening one
 * panel closes the other in the same update.
 */
import { useState } from 'react';

// oxfmt-ignore
const PANELS = {
  navbar: { title: 'Navbar', subtitle: 'Barra superiore e nome accanto al logo (link menu esterni al logo)', count: 16, countAriaLabel: '16 opzioni in Navbar', variant: 'categories' },
  welcome: { title: 'Sezione Benvenuti', subtitle: 'Sfondo home, testi di benvenuto e pulsanti Prenota / Menu', count: 11, countAriaLabel: '11 opzioni in Sezione Benvenuti', variant: 'categories' },
  navlinks: { title: 'Barra di navigazione — voci e ordine', subtitle: 'Ordine dei pulsanti, lato rispetto al logo, voci nascoste, spaziatura e pulsante in evidenza', count: 5, countAriaLabel: '5 opzioni della barra di navigazione', variant: 'categories' },
  bookingcta: { title: 'Pulsante Prenota — testo e destinazione', subtitle: "Cosa c'è scritto sul pulsante e dove porta: la tua pagina, un'altra pagina del sito o un indirizzo esterno", count: 2, countAriaLabel: '2 opzioni del pulsante Prenota', variant: 'categories' },
  ai: { title: 'AI — proposta tema', subtitle: 'Palette generata automaticamente (opzionale)', count: 1, countAriaLabel: 'Generazione AI tema', variant: 'created' },
} as const;

type ThemePanelId = keyof typeof PANELS;

/** Scrolls to the opened panel, which moves when a panel above it closes. */
const keepInView = (panel: HTMLElement | null) =>
  panel?.querySelector('summary')?.scrollIntoView({ block: 'nearest' });

/** The panels of the theme editor. Only one is open at a time. */
export function useThemePanels() {
  // Undefined while all panels are closed, as at the start.
  const [openPanel, setOpenPanel] = useState<ThemePanelId>();
  return {
    openPanel,
    panel: (id: ThemePanelId) => ({
      ...PANELS[id],
      open: openPanel === id,
      panelRef: openPanel === id ? keepInView : undefined,
      // A report of closing only counts if it comes from the panel that is still open. If `ai`
      // opens while `navbar` is open, `navbar` can report its own closing afterwards, and without
      // the comparison that would close `ai` too.
      onOpenChange: (open: boolean) =>
        setOpenPanel((before) => (open ? id : before === id ? undefined : before)),
    }),
  };
}
