/*
 * Puts the tax sections of a hotel on one page: tourist tax settings, monthly CSV export, CIN and
 * DAC7 data. The page keeps no state and passes no data between the sections. Only the export
 * section is given something, its failure text and the description of the CSV.
 */
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { HotelCinSection } from '../settings/HotelCinSection';
import { Dac7Section } from './Dac7Section';
import { TaxExportSection } from './TaxExportSection';
import { TouristTaxSection } from './TouristTaxSection';

export default function HotelFiscalPage() {
  // The text about the "Esenti" column mirrors tassaSoggiornoEsenti of a stay, where null means
  // not declared and an empty list means nobody is exempt.
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Tassa di soggiorno"
        subtitle="Configura la tassa di soggiorno comunale (D.Lgs 23/2011), scarica il report mensile CSV da consegnare al comune e inserisci il codice identificativo (CIN) della struttura."
      />
      <div className="stack">
        <TouristTaxSection />
        <TaxExportSection failed="Errore generazione CSV">
          Scarica il report dei soggiorni con tassa applicata per il periodo selezionato. Il CSV include: date
          soggiorno, ospite, camera, adulti, notti, <strong>notti tassabili, ospiti paganti, esenti</strong> e
          importo. Da consegnare al comune come rendiconto mensile. La colonna «Esenti» resta{' '}
          <strong>vuota</strong> — e non a zero — sui soggiorni per cui nessuno ha dichiarato nulla: «nessun
          esente» e «non rilevato» sono due cose diverse.
        </TaxExportSection>
        <HotelCinSection />
        <Dac7Section />
      </div>
    </AdminPageShell>
  );
}
