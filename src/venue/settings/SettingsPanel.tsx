import type { ComponentProps } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';

type PanelProps = Omit<ComponentProps<typeof AdminCollapsiblePanel>, 'count' | 'countAriaLabel' | 'subtitle'>;

interface SettingsPanelProps extends PanelProps {
  /** What is set, or what the panel is for. */
  about?: string;
  /** How it stands, in the panel's own word. Left out where there is nothing to switch. */
  state?: string;
  isOn?: boolean;
}

/** A part of the settings. Folded, it still says whether it is on. */
export const SettingsPanel = ({ about = '', state, isOn = false, ...panel }: SettingsPanelProps) => (
  <AdminCollapsiblePanel
    {...panel}
    subtitle={about}
    count={state && <span className={isOn ? 'state state--success' : 'state'}>{state}</span>}
  />
);
