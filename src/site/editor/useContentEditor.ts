import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { withoutUnchanged } from '../../ui/useRecordForm';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { sitePagesQuery, type SitePage } from '../../venue/sitePagesApi';
import { parseSiteTheme, type SiteTheme } from '../theme/siteTheme';
import { useSiteRecord } from '../useSiteRecord';
import { readStoredContent, writeContent, type ContentFormat, type PageKind } from './contentModel';
import { saveSitePage } from './siteEditorApi';

/** Reading, editing and saving a page's content, under the desk's editors and the phone's. */

export interface ContentEditor<Content> {
  format: ContentFormat<Content>;
  /** For `AsyncView`: it holds data once the content was read. */
  view: { data: Content | undefined; error: Error | null; refetch: () => unknown };
  content: Content;
  /** Takes some fields or a whole record: what differs counts as typed. */
  change: (fields: Partial<Content>) => void;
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

type ContentRecord<Content> = Pick<
  ContentEditor<Content>,
  'view' | 'change' | 'save' | 'busy' | 'isSaved' | 'error'
>;

export function useEditor<Content extends object>(
  format: ContentFormat<Content>,
  { view, change, save, busy, isSaved, error }: ContentRecord<Content>,
  venue: Restaurant | undefined,
) {
  const content = view.data ?? format.defaults;
  const themeColors = venue?.themeColors;
  const theme = useMemo(() => (themeColors ? parseSiteTheme(themeColors) : undefined), [themeColors]);
  return {
    format,
    view,
    content,
    change: (fields: Partial<Content>) => change(withoutUnchanged(fields, content)),
    venue,
    theme,
    save,
    busy,
    isSaved: isSaved && !busy && !error,
    error,
  };
}

export interface PageEditor<Content> extends ContentEditor<Content> {
  /** The picture of the page's link when it is shared. */
  ogImage: { value: string; onChange: (url: string) => void };
}

export function usePageEditor<Content extends object>(
  kind: PageKind<Content>,
  { textsOnly = false, ...options }: EditorOptions & { textsOnly?: boolean } = {},
): PageEditor<Content> {
  const venue = useQuery(freshRestaurantQuery).data;
  const [chosenOgImage, setOgImage] = useState<string>();
  const pageOf = (pages: SitePage[] | undefined) => pages?.find(({ pageType }) => pageType === kind.pageType);

  const record = useSiteRecord({
    ...SAVING,
    ...options,
    failed: 'Non è stato possibile salvare la pagina.',
    query: sitePagesQuery,
    toForm: (pages) => readStoredContent(kind, pageOf(pages)?.content),
    async save(content, pages): Promise<SitePage[]> {
      const stored = pageOf(pages);
      if (!stored) throw new Error('the page is gone');
      const fields = {
        content: writeContent(kind, content),
        title: stored.title ?? '',
        ...(!textsOnly && { ogImageUrl: chosenOgImage ?? stored.ogImageUrl ?? '' }),
      };
      await saveSitePage(stored.id, fields);
      return pages.map((other) => (other === stored ? { ...stored, ...fields } : other));
    },
  });

  const page = pageOf(record.read.data);
  const storedOgImage = page?.ogImageUrl ?? '';
  const ogImage = chosenOgImage ?? storedOgImage;
  return {
    ...useEditor(kind, { ...record, isSaved: record.isSaved && ogImage === storedOgImage }, venue),
    previewUrl: venue?.slug && page?.slug ? platformUrl(`/${venue.slug}/${page.slug}`) : undefined,
    canSave: record.form !== undefined && page?.id !== undefined,
    ogImage: { value: ogImage, onChange: setOgImage },
  };
}
