import { useEffect } from 'react';
import { getApiBaseUrl } from '../../core/http/apiClient';

const ID = 'brisko-site-fonts';

/** Makes the site's typefaces known to the page, once. Each is fetched only when something is drawn in it. */
export function useSiteFonts(): void {
  useEffect(() => {
    if (document.getElementById(ID)) return;
    const href = `${getApiBaseUrl()}/site-fonts.css`;
    document.head.append(Object.assign(document.createElement('link'), { id: ID, rel: 'stylesheet', href }));
  }, []);
}
