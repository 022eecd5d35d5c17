import { useQuery } from '@tanstack/react-query';
import { platformUrl } from '../../core/page/platformAddresses';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { sitePagesQuery, type SitePage } from '../../venue/sitePagesApi';
import { fitSampleTexts } from '../pages/bookingTexts';
import { useSiteRecord } from '../useSiteRecord';
import { readStoredContent, writeContent, type PageKind } from './contentModel';
import { saveSitePage } from './siteEditorApi';
import { SAVING, useContentEditor, type ContentEditor, type EditorOptions } from './useContentEditor';

interface PageEditor<Content> extends ContentEditor<Content> {
  /** The preview image for shared links to the page. */
  ogImage: { value: string; onChange: (url: string) => void };
}

interface PageEditorOptions<Content> extends EditorOptions {
  /** For the phone, which doesn't edit the preview image for shared links. */
  textsOnly?: boolean;
  /** Called before a save, to add what only the server can find out. */
  complete?: (content: Content) => Promise<Content>;
}

/** The preview image is edited and saved together with the content, but stored in a field of its own. */
type PageForm<Content> = Content & { ogImageUrl: string };

const contentOf = <Content>({ ogImageUrl: _kept, ...content }: PageForm<Content>) => content as Content;

/** Loads, edits and saves a page of the site. The home page has an editor of its own. */
export function usePageEditor<Content extends object>(
  kind: PageKind<Content>,
  { textsOnly, complete, ...options }: PageEditorOptions<Content> = {},
): PageEditor<Content> {
  const venueRead = useQuery(freshRestaurantQuery);
  const venue = venueRead.data;
  const storedContent = (page: SitePage | undefined) =>
    readStoredContent(fitSampleTexts(kind, venue?.businessCategories), page?.content);
  const pageOf = (pages: SitePage[] | undefined) => pages?.find(({ pageType }) => pageType === kind.pageType);

  const record = useSiteRecord({
    ...SAVING,
    ...options,
    failed: 'Non è stato possibile salvare la pagina.',
    query: sitePagesQuery,
    recordName: kind.pageType,
    toForm(pages): PageForm<Content> {
      const page = pageOf(pages);
      return { ...storedContent(page), ogImageUrl: page?.ogImageUrl ?? '' };
    },
    async save(form, pages): Promise<SitePage[]> {
      const page = pageOf(pages);
      if (!page) throw new Error('the page is gone');
      const content = contentOf<Content>(form);
      const fields = {
        content: writeContent(kind, complete ? await complete(content) : content),
        title: page.title ?? '',
        ...(!textsOnly && { ogImageUrl: form.ogImageUrl }),
      };
      await saveSitePage(page.id, fields);
      return pages.map((other) => (other === page ? { ...page, ...fields } : other));
    },
  });

  const { read, view } = record;
  // Wait for the venue: the sample texts depend on its type of business, and are saved with the page.
  const form = venue && record.form;
  const page = pageOf(read.data);
  return {
    ...useContentEditor<Content>(kind, {
      ...record,
      view: {
        ...view,
        data: form && contentOf<Content>(form),
        error: view.error ?? (venue ? null : venueRead.error),
        refetch: () => Promise.all([view.refetch(), venueRead.refetch()]),
      },
      change: (fields) => record.change(fields as Partial<PageForm<Content>>),
      stored: storedContent(page),
      venue,
      previewUrl: venue?.slug && page?.slug ? platformUrl(`/${venue.slug}/${page.slug}`) : undefined,
      canSave: form !== undefined && page?.id !== undefined,
    }),
    ogImage: {
      value: form?.ogImageUrl ?? '',
      onChange: (ogImageUrl) => record.change({ ogImageUrl } as Partial<PageForm<Content>>),
    },
  };
}
