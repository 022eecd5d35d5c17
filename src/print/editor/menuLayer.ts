/*
 * Draws a price list in a hidden frame and puts the result on the sheet as one PNG picture. The
 * order matters: the page is written, its fonts load, its height is measured, and only then is it
 * drawn. The frame is removed whether or not this succeeds.
 */
import { getApiBaseUrl } from '../../core/http/apiClient';
import { LARGEST_CANVAS_PX } from '../../ui/images/exportCroppedImage';
import type { PrintedMenuSnapshot } from '../printApi';
import { buildMenuImportHtml, MENU_ROOT_ID, menuFontFamilies, menuImportLayout } from './menuDocument';
import type { PrintSheet } from './PrintSheet';
import { EXPORT_MULTIPLIER } from './sheetSizes';

/** Adds a price list to the sheet as a single picture, rendered in print quality. */

const FONTS_SETTLE_MS = 120;

/**
 * The frame is moved off the screen and made invisible, but not taken out of the layout, since its
 * content has to be measured. Closing the document ends the parsing before the root is looked up.
 */
function mountMenuImportFrame(width: number, page: string) {
  const frame = document.createElement('iframe');
  frame.title = 'print-menu-import';
  frame.setAttribute('data-print-menu-import-frame', '1');
  frame.style.cssText = `position:fixed;top:0;left:-20000px;width:${width}px;height:1px;margin:0;border:0;padding:0;overflow:hidden;visibility:hidden;pointer-events:none`;
  document.body.append(frame);
  const content = frame.contentDocument;
  content?.open();
  content?.write(page);
  content?.close();
  const root = content?.getElementById(MENU_ROOT_ID);
  return { frame, content, root };
}

async function waitForMenuFonts(content: Document, fonts: string | null | undefined): Promise<void> {
  const sheet = content.querySelector('link');
  // A style sheet that has already loaded sends no further event, so waiting for one would never
  // end. An error also continues, with whatever fonts are available.
  if (sheet && !sheet.sheet)
    await new Promise((resolve) => {
      sheet.addEventListener('load', resolve);
      sheet.addEventListener('error', resolve);
    });
  // The list is measured in its own document, but rendered with the fonts of this one.
  const documents = [content, document];
  // One family means six loads: three weights in two documents. A font that fails doesn't stop the
  // others.
  await Promise.allSettled(
    menuFontFamilies(fonts).flatMap((family) =>
      [400, 600, 700].flatMap((weight) =>
        documents.map((each) => each.fonts.load(`${weight} 16px "${family}"`)),
      ),
    ),
  );
  await Promise.all(documents.map((each) => each.fonts.ready));
  await new Promise((resolve) => setTimeout(resolve, FONTS_SETTLE_MS));
}

/** Returns null for a transparent price list. */
function backgroundOf(color: string | null | undefined): string | null {
  // A missing or blank colour becomes white.
  const written = color?.trim().toLowerCase();
  return written === 'transparent' || written === 'none' ? null : written || '#ffffff';
}

export async function renderMenuImportLayer(sheet: PrintSheet, snapshot: PrintedMenuSnapshot): Promise<void> {
  const { selectedMenu: menu, style, copertoCents } = snapshot;
  if (!menu || !style) throw new Error('The answer holds no price list');
  const { default: html2canvas } = await import('html2canvas-pro');
  const { scale, margin, width } = menuImportLayout(sheet.size.width);
  const fontsAddress = `${getApiBaseUrl() || location.origin}/site-fonts.css`;
  const page = buildMenuImportHtml({
    menu,
    style,
    copertoCents: copertoCents ?? 0,
    scale,
    width,
    fontsAddress,
  });
  const { frame, content, root } = mountMenuImportFrame(width, page);
  try {
    if (!content || !root) throw new Error('The price list could not be laid out');
    await waitForMenuFonts(content, style.fontFamily);
    // Fonts change where lines break, so the height is read only after they have loaded.
    const height = Math.max(root.scrollHeight, root.offsetHeight);
    frame.style.height = `${height}px`;
    // The pixel count grows with the square of the scale. Once the limit applies, a list with four
    // times the area gets half the scale.
    const drawn = await html2canvas(root, {
      // A list that would need more pixels must be shrunk anyway to fit on the sheet.
      scale: Math.min(EXPORT_MULTIPLIER, Math.sqrt(LARGEST_CANVAS_PX / (width * height))),
      width,
      height,
      windowWidth: width,
      windowHeight: height,
      backgroundColor: backgroundOf(style.listBackgroundColor),
      useCORS: true,
      allowTaint: false,
      logging: false,
      onclone: (_document, copy) => Object.assign(copy.style, { height: 'auto', overflow: 'visible' }),
    });
    // The width is in sheet pixels, not in those of the picture, which has more when the scale is
    // above 1.
    await sheet.replaceMenu(drawn.toDataURL('image/png'), { left: margin, top: margin, width });
  } finally {
    frame.remove();
  }
}
