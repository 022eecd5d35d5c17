import type { ReactNode } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';

/** The platform's own privacy notice, opened beside the page so that a half-filled form stays. */
export function InformativaPrivacyLink({ children = 'Informativa privacy' }: { children?: ReactNode }) {
  return <ExternalLink href={platformUrl('/privacy')}>{children}</ExternalLink>;
}
