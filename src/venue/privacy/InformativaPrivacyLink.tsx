import type { ReactNode } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';

/** Links to the platform's privacy notice, in a new tab so that a half-filled form isn't lost. */
export function InformativaPrivacyLink({ children = 'Informativa privacy' }: { children?: ReactNode }) {
  return <ExternalLink href={platformUrl('/privacy')}>{children}</ExternalLink>;
}
