import type { ReactNode } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';

interface InformativaPrivacyLinkProps {
  className?: string;
  children?: ReactNode;
}

/** The platform's own privacy notice, opened beside the page so that a half-filled form stays. */
export function InformativaPrivacyLink({
  className,
  children = 'Informativa privacy',
}: InformativaPrivacyLinkProps) {
  return (
    <ExternalLink className={className} href={platformUrl('/privacy')}>
      {children}
    </ExternalLink>
  );
}
