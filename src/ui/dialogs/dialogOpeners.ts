/** The control that had the focus before a dialog opened. The dialog's action may remove it together with its row. */
export const dialogOpeners = new WeakMap<Element, Element | null>();
