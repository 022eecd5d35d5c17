/** The files of the pages on which people arrive, as the host page knows and fetches them. */

export interface PageFiles {
  sheets: string[];
  scripts: string[];
}

export interface HostPage {
  platformOrigin: string;
  /** The script and the sheet that the host page itself names. */
  start: string[];
  /** The largest files of all. */
  app: PageFiles;
  table: PageFiles & { firstDishes: string };
  /** The other pages on which people arrive, by a pattern for their address. */
  pages: (PageFiles & { address: string; firstSearch?: string })[];
}

/** Settles when the file has come or has failed to, and tells which. */
export const addLink = (rel: 'stylesheet' | 'preload' | 'modulepreload', file: string, as = '') =>
  new Promise<boolean>((settle) => {
    const link = Object.assign(document.createElement('link'), {
      rel,
      as,
      href: `/${file}`,
      crossOrigin: '',
      onload: () => settle(true),
      onerror: () => {
        // The app asks again for a sheet that has no link.
        link.remove();
        settle(false);
      },
    });
    document.head.append(link);
  });

export function preload({ sheets, scripts }: PageFiles): void {
  for (const sheet of sheets) void addLink('preload', sheet, 'style');
  for (const script of scripts) void addLink('modulepreload', script);
}
