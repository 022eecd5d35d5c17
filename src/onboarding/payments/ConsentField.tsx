import type { ReactNode } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { CheckField } from '../../ui/fields/Field';
import type { ProviderConsents } from './providerConsents';

interface ConsentFieldProps {
  consents: ProviderConsents;
  provider: 'STRIPE' | 'ACUBE';
  error?: string;
  children: ReactNode;
}

/** Consent can't be withdrawn here. The field is only shown once it is known whether it was given before. */
export const ConsentField = ({ consents, provider, error, children }: ConsentFieldProps) => (
  <AsyncView query={consents.read} what="i consensi già dati">
    {() => {
      const isAccepted = consents.hasAccepted(provider);
      return (
        <div>
          <CheckField
            checked={isAccepted || consents.isBeingAccepted(provider)}
            disabled={isAccepted || consents.busy}
            error={error}
            onChange={() => consents.accept(provider)}
            label={
              <>
                {children}
                {isAccepted && ' ✓'}
              </>
            }
          />
        </div>
      );
    }}
  </AsyncView>
);

/** A link to a page of an external service. Without a URL in the build settings, only the text is shown. */
export const ServicePage = ({ href, children }: { href: string; children: string }) =>
  href ? <ExternalLink href={href}>{children}</ExternalLink> : children;
