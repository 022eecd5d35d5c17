import { useQuery } from '@tanstack/react-query';
import { socialStatusQuery } from './socialApi';
import { missingAccounts, PROVIDER_NAMES, type SocialPost } from './socialModel';

/** A planned post tells in time that it won't appear: whoever disconnected the account may not have thought of it. */
export function HeldBackNote({ post }: { post: SocialPost }) {
  const { data: status } = useQuery(socialStatusQuery);
  const names = missingAccounts(post, status).map((provider) => PROVIDER_NAMES[provider]);
  return names.length > 0 ? (
    <p className="notice notice--warning">
      {names.join(' e ')} {names.length > 1 ? 'non sono collegati' : 'non è collegato'}: così questo post lì
      non uscirà.
    </p>
  ) : null;
}
