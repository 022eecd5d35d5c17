/** The place of the bill, between what was ordered and the menu. */
export function TableBill() {
  return null;
}
