/*
 * Draws the box that shows guests at a table how far their courses are. The table number and code
 * in the address lead to the table's open orders, and each order becomes one numbered line with
 * its state in colour. Without a matching table, a matching code or an open order, the result is
 * an empty string and the page has no box.
 */
import { html } from 'hono/html';
import { COURSE_STATES, courseBoxColor, courseBoxText } from '../../src/site/menu-page/courseBox';
import type { MenuPageContent } from '../../src/site/menu-page/menuPageContent';
import { sameText } from '../kit/secrets';
import { openOrdersAt } from '../service/orders';
import { diningTables } from '../service/tables';
import type { SiteVisit } from './pageParts';

/** The progress of the courses, for guests who scanned the QR code on their table: `t` is its number, `qr` its code. */
export function courseBox({ venue, restaurant, query: { t, qr = '' } }: SiteVisit, menu: MenuPageContent) {
  // A missing `t` becomes NaN, which equals no number, so no table is found.
  const table = diningTables(venue).find(({ tableNumber }) => tableNumber === Number(t));
  // A wrong code gives the same empty list as a table without orders, so the page looks the same
  // in both cases.
  const orders = table && sameText(table.qrToken, qr) ? openOrdersAt(venue, table.tableNumber) : [];
  if (orders.length === 0) return '';
  const header = `background:${courseBoxColor(menu, 'courseBoxHeaderBgColor')};color:${courseBoxColor(menu, 'courseBoxHeaderColor')}`;
  // One order in this mode is enough to show the button, whose link passes `t` and `qr` on to the
  // order page.
  const isAyce = orders.some(({ ayceMode }) => ayceMode);
  return html`<section class="strip" style="background:#fff;color:#1a1a1a">
    <h3 style="padding:.75rem;${header}">
      ${courseBoxText(menu, 'courseBoxTitle')} (${orders.length} in corso)
    </h3>
    ${orders.map(({ status }, place) => {
      const state = COURSE_STATES.find((known) => known.status === status) ?? COURSE_STATES[0];
      return html`<p>
        Portata ${place + 1}
        <b
          style="padding:.25rem .75rem;border-radius:1rem;color:#fff;background:${courseBoxColor(menu, state.key)}"
          >${state.name}</b
        >
      </p>`;
    })}
    ${
      isAyce
        ? html`<a
            class="button"
            style="color:#fff;background:${courseBoxColor(menu, 'courseBoxFinishBtnColor')}"
            href="/r/${restaurant.slug}/order?t=${t}&qr=${qr}"
            >${courseBoxText(menu, 'courseBoxFinishLabel')}</a
          >`
        : ''
    }
  </section>`;
}
