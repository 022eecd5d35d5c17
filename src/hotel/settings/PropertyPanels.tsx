/*
 * Renders two collapsible panels for the hotel settings, each of which edits one list of the
 * venue's record. A panel gives `usePropertyList` a way to take its list out of the venue and a
 * way to turn it back into changes, then hands the hook's result to the shared `PropertyPanel`.
 * That one draws the badge, the form and the save row, and passes the loaded items to a render
 * function, whose control reports edits through the same hook's `change`.
 */
import type { ReactNode } from 'react';
import { asArray } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Form } from '../../ui/fields/Form';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { Landmark } from '../../venue/restaurant';
import { SaveRow } from '../../venue/VenueForm';
import { HotelAmenitiesPicker } from '../AmenitiesPicker';
import { LandmarksField } from './LandmarksField';
import { usePropertyList } from './usePropertyList';

export function HotelAmenitiesPanel() {
  const amenities = usePropertyList({
    listOf: (venue) => asArray<string>(venue.hotelAmenities),
    // Only this property goes into the changes, so a save here carries no landmarks, and the
    // landmarks panel sends no amenities.
    toChanges: (hotelAmenities) => ({ hotelAmenities }),
    failed: 'Errore nel salvataggio delle dotazioni',
  });
  return (
    <PropertyPanel
      list={amenities}
      title="Dotazioni della struttura"
      subtitle="Servizi dell'hotel nel suo insieme: parcheggio, piscina, colazione, WiFi… Sono il filtro «Dotazioni della struttura» di /cerca-hotel, distinto da quelle della singola camera."
      counts="dotazioni della struttura"
      saveLabel="Salva dotazioni struttura"
      savedText="Dotazioni della struttura aggiornate."
    >
      {(codes) => (
        <>
          <p className="help">
            Compaiono nella scheda della struttura su <em>/cerca-hotel</em>, nel mini-sito e nei dati
            strutturati per i motori di ricerca. Le dotazioni della <strong>camera</strong> si impostano
            invece su ogni tipologia, qui sotto.
          </p>
          <HotelAmenitiesPicker value={codes} onChange={amenities.change} />
        </>
      )}
    </PropertyPanel>
  );
}

/**
 * Fills the gaps of a stored landmark, so that the field gets two texts and a number. `{ label:
 * 'Stazione' }` becomes `{ kind: '', label: 'Stazione', meters: 0 }`. Any other property is
 * dropped here, and therefore isn't in the list that is saved.
 */
const tidyLandmark = ({ kind, label, meters }: Partial<Landmark>) => ({
  kind: kind ?? '',
  label: label ?? '',
  meters: meters ?? 0,
});

export function LandmarksPanel() {
  const places = usePropertyList({
    listOf: (venue) => asArray<Landmark>(venue.landmarks).map(tidyLandmark),
    toChanges: (landmarks) => ({ landmarks }),
    failed: 'Errore nel salvataggio delle distanze',
  });
  return (
    <PropertyPanel
      list={places}
      title="Posizione e dintorni"
      subtitle="Quanto dista la struttura da mare, stazione, centro… Compaiono nella scheda della struttura e nel mini-sito."
      counts="punti di riferimento"
      saveLabel="Salva distanze"
      savedText="Distanze aggiornate."
    >
      {(rows) => <LandmarksField value={rows} disabled={places.busy} onChange={places.change} />}
    </PropertyPanel>
  );
}

interface PropertyPanelProps<Item> {
  /**
   * `Item` ties the hook's list to the argument of `children`, so a control for another kind of
   * item doesn't compile.
   */
  list: ReturnType<typeof usePropertyList<Item>>;
  title: string;
  subtitle: string;
  /** The noun for the badge's number, for screen readers. */
  counts: string;
  saveLabel: string;
  savedText: string;
  children: (items: Item[]) => ReactNode;
}

function PropertyPanel<Item>({
  list,
  counts,
  saveLabel,
  savedText,
  children,
  ...heading
}: PropertyPanelProps<Item>) {
  // Counts the list being edited, so the badge changes before a save. The dash shows while there
  // is no list, whereas an empty list gives 0, because `??` only replaces null and undefined.
  const count = list.read.data?.length ?? '—';
  return (
    <AdminCollapsiblePanel {...heading} count={count} countAriaLabel={`${count} ${counts}`}>
      <AsyncView query={list.read} what="i dati della struttura">
        {(items) => (
          <Form className="stack" noValidate onSubmit={list.save}>
            {children(items)}
            <SaveRow
              label={list.busy ? 'Salvataggio…' : saveLabel}
              disabled={list.busy}
              error={list.error}
              saved={list.isSaved && savedText}
            />
          </Form>
        )}
      </AsyncView>
    </AdminCollapsiblePanel>
  );
}
