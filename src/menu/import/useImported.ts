import { useSessionState } from '../../ui/forms/useSessionState';
import type { EnrichedField, EnrichmentProposal, MenuImportResult } from './menuImportApi';

/** The progress of one field of the imported dishes. */
export interface EnrichmentStep {
  proposals: EnrichmentProposal[];
  savedDishIds: number[];
  hasNoIdea: boolean;
}

interface Imported {
  result?: MenuImportResult;
  steps: Partial<Record<EnrichedField, EnrichmentStep>>;
}

export const NOTHING_IMPORTED: Imported = { steps: {} };

export const isReviewing = ({ steps }: Imported) =>
  Object.values(steps).some(({ proposals }) => proposals.length > 0);

/** The last import. The AI's proposals and their corrections survive a visit to another page. */
export const useImported = () => useSessionState('menu-imported', NOTHING_IMPORTED, isReviewing);
