import type { ComponentProps } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';

type PanelProps = Omit<ComponentProps<typeof AdminCollapsiblePanel>, 'count' | 'countAriaLabel' | 'subtitle'>;

interface SettingsPanelProps extends PanelProps {
  /** The current setting, or the purpose of the panel. */
  about?: string;
  /** The status in the panel's own words. Undefined if there is nothing to switch on. */
  state?: string;
  isOn?: boolean;
}

/** A section of the settings page. It shows its status even while it is collapsed. */
export const SettingsPanel = ({ about = '', state, isOn = false, ...panel }: SettingsPanelProps) => (
  <AdminCollapsiblePanel
    {...panel}
    subtitle={about}
    count={state && <span className={isOn ? 'state state--success' : 'state'}>{state}</span>}
  />
);
