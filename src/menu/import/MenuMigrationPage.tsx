/*
 * Leads through a menu import by showing one of three steps: upload, preview or result. No step is
 * stored as such; which one appears follows from whether the flow holds an analysis and a result.
 * The flow is created once here and handed down, so queued files, edited rows and choices don't
 * depend on a step staying mounted.
 */
import { FailureLine } from '../../ui/reading/FailureLine';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { MenuImportDoneStep } from './MenuImportDoneStep';
import { MenuMigrationPreviewStep } from './MenuMigrationPreviewStep';
import { MenuMigrationUploadStep } from './MenuMigrationUploadStep';
import { PAGES_AND_PDFS } from './menuPages';
import { useMenuImport } from './useMenuImport';

/** Imports a menu that the venue already has. */
export default function MenuMigrationPage() {
  const flow = useMenuImport(PAGES_AND_PDFS);
  const { result } = flow;
  // A result takes precedence: the preview disappears once there is one, even if the draft still
  // holds its analysis.
  const { analysis } = flow.draft;
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Importazione AI"
        title="Migrazione menu"
        subtitle="Carica le foto del menu (anche pagine separate) o direttamente il suo PDF, di cui vengono lette tutte le pagine: puoi aggiungere i file tutti insieme o uno alla volta. L'ordine nell'elenco è l'ordine delle pagine nel CSV unico. L'AI produce un documento CSV con categorie, sottocategorie e piatti; poi scegli cosa importare."
      />
      <div className="stack menu-import">
        <FailureLine>{flow.error}</FailureLine>
        {!analysis && !result && <MenuMigrationUploadStep flow={flow} />}
        {analysis && !result && <MenuMigrationPreviewStep flow={flow} analysis={analysis} />}
        {result && <MenuImportDoneStep result={result} onReset={flow.reset} />}
      </div>
    </AdminPageShell>
  );
}
