import type { PropsWithChildren } from 'react';
import { Form } from '../../ui/fields/Form';
import { FoldingCard } from '../../ui/page/FoldingCard';
import '../../styles/service/tables.css';

interface TableFormCardProps {
  title: string;
  /** True if the form has unsaved input. */
  isTyped: boolean;
  onSubmit: () => void;
}

/** A form for new tables. Tables are rarely added, so it starts collapsed unless it fits on one line. */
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
