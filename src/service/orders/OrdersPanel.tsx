import { useState, type ComponentProps } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';

/** A collapsible panel that renders its content only once it is opened, because that may be hundreds of orders. */
export function OrdersPanel({ children, ...panel }: ComponentProps<typeof AdminCollapsiblePanel>) {
  const [wasOpened, setWasOpened] = useState(panel.defaultOpen ?? false);
  return (
    <AdminCollapsiblePanel {...panel} onOpenChange={(open) => open && setWasOpened(true)}>
      {wasOpened && children}
    </AdminCollapsiblePanel>
  );
}
