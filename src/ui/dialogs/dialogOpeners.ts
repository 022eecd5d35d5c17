/** For each open dialog the control that had the focus before. What the dialog does may take that away with its row. */
export const dialogOpeners = new WeakMap<Element, Element | null>();
