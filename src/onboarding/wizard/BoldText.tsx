import { Fragment } from 'react';

/** A text in which words between double asterisks are bold. */
export const BoldText = ({ children }: { children: string }) =>
  children
    .split('**')
    .map((part, index) =>
      index % 2 === 1 ? (
        <strong key={`${index} ${part}`}>{part}</strong>
      ) : (
        <Fragment key={`${index} ${part}`}>{part}</Fragment>
      ),
    );
