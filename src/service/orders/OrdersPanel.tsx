import { useState, type ComponentProps } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';

/** A folded panel that may hold hundreds of orders: they are drawn when it is first opened. */
export function OrdersPanel({ children, ...panel }: ComponentProps<typeof AdminCollapsiblePanel>) {
  const [wasOpened, setWasOpened] = useState(panel.defaultOpen ?? false);
  return (
    <AdminCollapsiblePanel {...panel} onOpenChange={(open) => open && setWasOpened(true)}>
      {wasOpened && children}
    </AdminCollapsiblePanel>
  );
}
