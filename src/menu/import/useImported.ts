import { useSessionState } from '../../ui/forms/useSessionState';
import type { EnrichedField, EnrichmentProposal, MenuImportResult } from './menuImportApi';

/** How far one field of the imported dishes is. */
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

/** The last import. What the AI proposed for its dishes, and somebody corrected, outlives a look at another page. */
export const useImported = () => useSessionState('menu-imported', NOTHING_IMPORTED, isReviewing);
