import { queryOptions } from '@tanstack/react-query';
import { postRecord, readList } from '../../core/http/apiClient';
import { serverMessage } from '../../core/http/errors';
import type { MenuLocale } from './menuLanguages';

/** All languages that the server supports, in its order. */
export const menuLocalesQuery = queryOptions({
  queryKey: ['menu-locales'],
  queryFn: () => readList<MenuLocale>('/api/public/menu-locales'),
  staleTime: Infinity,
});

/** The kind of text, which affects how the server translates it. */
export type TranslatedFieldKind = 'NAME' | 'DESCRIPTION' | 'INGREDIENTS' | 'ALLERGENS' | 'RAW_MATERIALS';

interface TranslationRequest {
  text: string;
  targetLocale: string;
  sourceLocale: string | undefined;
  fieldKind: TranslatedFieldKind;
}

export async function translateText(request: TranslationRequest): Promise<string> {
  const { translatedText } = await postRecord<{ translatedText?: string }>(
    '/api/menu/name-translate',
    request,
  );
  // An empty answer must not replace an existing translation.
  if (!translatedText?.trim()) throw new Error('the answer holds no translation');
  return translatedText;
}

export const translationErrorText = (error: unknown) =>
  serverMessage(error, 'Errore durante la traduzione AI');

/** Translates the missing texts of the catalogue. Returns how many records have changed. */
export async function translateMenuCatalog(targetLocale: string): Promise<number> {
  const written = await postRecord<Partial<Record<'categories' | 'subcategories' | 'dishes', number>>>(
    '/api/menu/translate-catalog',
    { targetLocale },
  );
  return (written.categories ?? 0) + (written.subcategories ?? 0) + (written.dishes ?? 0);
}
