import {
  normalizeDesignOptions,
  type PrintChatMessage,
  type PrintDesignOptions,
} from '../../src/print/printDesign';
import type { PrintProject } from '../../src/print/printApi';
import { platformTable, venueTable, type Stored } from '../kit/store';
import type { Look } from './look';

/** The venue's print projects, and their drawings. */

export interface Sheet {
  messages: PrintChatMessage[];
  imageUrl: string | null;
  look?: Look;
  /** The message that is printed on it. */
  words?: string;
  /** The categories that are printed on it. */
  categoryIds: number[];
}

export interface StoredProject extends PrintProject {
  formatId: string;
  design: PrintDesignOptions;
  sheets: Sheet[];
}

export const projects = venueTable<StoredProject>('printProjects');
export const papers = platformTable<{ id: number; filename: string }>('printPapers');

export const NO_DESIGN = normalizeDesignOptions({ effects: ['gradients'] });

export const describeProject = ({
  formatId: _format,
  design: _design,
  sheets: _sheets,
  ...project
}: Stored<StoredProject>): PrintProject => project;
