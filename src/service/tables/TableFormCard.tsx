import { useId, useState, type PropsWithChildren } from 'react';
import '../../styles/service/tables.css';

interface TableFormCardProps {
  title: string;
  onSubmit: () => void;
}

/** A way to add tables. They are added once and looked at daily, so on a phone the form begins folded. */
export function TableFormCard({ title, onSubmit, children }: PropsWithChildren<TableFormCardProps>) {
  const titleId = useId();
  const [beginsOpen] = useState(() => !window.matchMedia('(max-width: 767.98px)').matches);
  return (
    <details className="table-adder" open={beginsOpen}>
      <summary>
        <h2 id={titleId}>{title}</h2>
      </summary>
      <form
        className="table-form"
        aria-labelledby={titleId}
        onSubmit={(event) => {
          event.preventDefault();
          onSubmit();
        }}
      >
        {children}
      </form>
    </details>
  );
}
