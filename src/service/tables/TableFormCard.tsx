import type { PropsWithChildren } from 'react';
import { Form } from '../../ui/fields/Form';
import { FoldingCard } from '../../ui/page/FoldingCard';
import '../../styles/service/tables.css';

interface TableFormCardProps {
  title: string;
  /** It holds something that isn't sent. */
  isTyped: boolean;
  onSubmit: () => void;
}

/** A way to add tables. They are added once and looked at daily, so it begins folded unless it fits on a line. */
export function TableFormCard({ title, isTyped, onSubmit, children }: PropsWithChildren<TableFormCardProps>) {
  const fitsOnALine = window.matchMedia('(min-width: 1200px)').matches;
  return (
    <FoldingCard title={title} needed={fitsOnALine || isTyped} className="table-adder">
      <Form className="table-form" aria-label={title} onSubmit={onSubmit}>
        {children}
      </Form>
    </FoldingCard>
  );
}
