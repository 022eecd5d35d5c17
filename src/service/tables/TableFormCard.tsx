import type { PropsWithChildren } from 'react';
import { Form } from '../../ui/fields/Form';
import { FoldingCard } from '../../ui/page/FoldingCard';
import '../../styles/service/tables.css';

interface TableFormCardProps {
  title: string;
  onSubmit: () => void;
}

/** A way to add tables. They are added once and looked at daily, so on a phone the form begins folded. */
export function TableFormCard({ title, onSubmit, children }: PropsWithChildren<TableFormCardProps>) {
  const isPhone = window.matchMedia('(max-width: 767.98px)').matches;
  return (
    <FoldingCard title={title} needed={!isPhone} className="table-adder">
      <Form className="table-form" aria-label={title} onSubmit={onSubmit}>
        {children}
      </Form>
    </FoldingCard>
  );
}
