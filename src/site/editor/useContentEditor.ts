import { useMemo } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import type { Restaurant } from '../../venue/restaurant';
import { parseSiteTheme, type SiteTheme } from '../theme/siteTheme';
import { changedFields, type ContentFormat } from './contentModel';

/** What the desk's editors and the phone's share, whichever record the page's content is kept on. */
export interface ContentEditor<Content> {
  format: ContentFormat<Content>;
  /** For `AsyncView`: it holds data once the content was read. */
  view: { data: Content | undefined; error: Error | null; refetch: () => unknown };
  content: Content;
  /** Takes some fields or a whole record: what differs counts as typed. */
  change: (fields: Partial<Content>) => void;
  /** The fields that the server doesn't have yet. */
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
  /** The screen shows `error` itself, in place of a notice. */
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
