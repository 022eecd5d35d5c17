import { useMemo } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import type { Restaurant } from '../../venue/restaurant';
import { parseSiteTheme, type SiteTheme } from '../theme/siteTheme';
import { changedFields, type ContentFormat } from './contentModel';

/** Shared by the editors on desktop and phone, regardless of the record in which the page's content is stored. */
export interface ContentEditor<Content> {
  format: ContentFormat<Content>;
  /** For `AsyncView`. It has data once the content is loaded. */
  view: { data: Content | undefined; error: Error | null; refetch: () => unknown };
  content: Content;
  /** Takes some fields or a whole record. Only values that differ count as changes. */
  change: (fields: Partial<Content>) => void;
  /** The names of the fields with unsaved changes. */
  unsaved: string[];
  venue: Restaurant | undefined;
  theme: SiteTheme | undefined;
  previewUrl: string | undefined;
  canSave: boolean;
  save: () => Promise<boolean>;
  busy: boolean;
  isSaved: boolean;
  error: string | undefined;
}

export interface EditorOptions {
  /** True if the screen shows `error` itself, instead of a notice. */
  inPlace?: boolean;
  describe?: (error: unknown, fallback: string) => string;
}

export const SAVING = { savedForMs: 2500 };

type Parts<Content> = Pick<
  ContentEditor<Content>,
  'view' | 'change' | 'venue' | 'previewUrl' | 'canSave' | 'save' | 'busy' | 'isSaved' | 'error'
> & { stored: Content };

export function useContentEditor<Content extends object>(
  format: ContentFormat<Content>,
  { stored, ...parts }: Parts<Content>,
): ContentEditor<Content> {
  const themeColors = parts.venue?.themeColors;
  const theme = useMemo(() => (themeColors ? parseSiteTheme(themeColors) : undefined), [themeColors]);
  const content = parts.view.data ?? format.defaults;
  return {
    ...parts,
    format,
    content,
    theme,
    change: (fields) => parts.change(withoutUnchanged(fields, content)),
    unsaved: changedFields(stored, content),
    isSaved: parts.isSaved && !parts.busy && !parts.error,
  };
}
