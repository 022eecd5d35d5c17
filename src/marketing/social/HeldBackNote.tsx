import { useQuery } from '@tanstack/react-query';
import { socialStatusQuery } from './socialApi';
import { missingAccounts, PROVIDER_NAMES, type SocialPost } from './socialModel';

/** Warns in time that a scheduled post won't appear, because its account isn't connected any more. */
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
