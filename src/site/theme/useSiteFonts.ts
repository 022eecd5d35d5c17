import { useEffect } from 'react';
import { getApiBaseUrl } from '../../core/http/apiClient';

const ID = 'brisko-site-fonts';

/** Adds the site's fonts to the page, once. The browser only loads a font when it is used. */
export function useSiteFonts(): void {
  useEffect(() => {
    if (document.getElementById(ID)) return;
    const href = `${getApiBaseUrl()}/site-fonts.css`;
    document.head.append(Object.assign(document.createElement('link'), { id: ID, rel: 'stylesheet', href }));
  }, []);
}
