import type { ComponentType } from 'react';
import { lazyOr, MissingCode, type Retrying } from '../lazyScreen';
import { DialogBoundary, FailureDialog, type Closable, type Replacing } from './DialogBoundary';

/** A dialog whose code is loaded when it is first opened. If it fails to load or render, the page stays. */
export function lazyDialog<Props extends Closable>(load: () => Promise<{ default: ComponentType<Props> }>) {
  const Loaded = lazyOr(load, MissingDialog);
  return (props: Props & Replacing) => (
    <DialogBoundary onClose={props.onClose} former={props.former}>
      <Loaded {...props} />
    </DialogBoundary>
  );
}

const MissingDialog = ({ onClose, loadAgain }: Closable & Retrying) => (
  <FailureDialog onClose={onClose}>
    <MissingCode loadAgain={loadAgain} />
  </FailureDialog>
);
