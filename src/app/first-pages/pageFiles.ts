/** The files of the pages that visitors open first. The host page loads them. */

export interface PageFiles {
  sheets: string[];
  scripts: string[];
}

export interface HostPage {
  platformOrigin: string;
  /** The script and the style sheet that the host page itself loads. */
  start: string[];
  /** The app and its routes. These are the largest files. */
  app: PageFiles;
  table: PageFiles & { firstDishes: string };
  /** The other pages that visitors open first, by a pattern for their URL. */
  pages: (PageFiles & { address: string; firstSearch?: string })[];
}

/** Resolves with true once the file has loaded, and with false if it fails. */
export const addLink = (rel: 'stylesheet' | 'preload' | 'modulepreload', file: string, as = '') =>
  new Promise<boolean>((settle) => {
    const link = Object.assign(document.createElement('link'), {
      rel,
      as,
      href: `/${file}`,
      crossOrigin: '',
      onload: () => settle(true),
      onerror: () => {
        // The app only requests a style sheet again if it has no link.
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
