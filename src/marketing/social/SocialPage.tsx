/*
 * Puts the social section together: connected accounts on top, and below them either the composer
 * or the list of posts. The page owns the composer's state and the account status and hands both
 * down, so the tabs work on the same data. Opening a post from the list goes through `edit`, which
 * protects unsaved text before it switches tabs. A return from connecting an account is handled
 * once and then removed from the address.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useSearchParams } from 'react-router';
import { toast } from '../../ui/notices';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { socialStatusQuery } from './socialApi';
import { SocialComposer } from './SocialComposer';
import { SocialConnections } from './SocialConnections';
import { SocialPostList } from './SocialPostList';
import type { SocialPost } from './socialModel';
import { useSocialComposer } from './useSocialComposer';
import '../../styles/marketing/social.css';

/**
 * `as const` keeps the ids as literals, from which the type of the `tab` state is derived.
 */
const TABS = [
  { id: 'composer', label: 'Componi' },
  { id: 'posts', label: 'Post' },
] as const;

const UNSAVED = {
  title: 'Lasciare il post che stai scrivendo?',
  text: "In «Componi» c'è un testo non ancora salvato: al suo posto si apre questo post.",
  confirm: 'Apri questo post',
};

const RETURN_KEY = 'social_connect';

/** Shows how connecting an account went. The networks redirect back to this page, with the result in its URL. */
function useConnectionReturn(): boolean {
  const client = useQueryClient();
  const [searchParams, setSearchParams] = useSearchParams();
  // Frozen at the first render, because the effect below removes the parameter. Read live,
  // "pending_page" would be lost as soon as the address is tidied.
  const [outcome] = useState(() => searchParams.get(RETURN_KEY));
  // Unlike `outcome`, this follows the address and turns false after the tidying.
  const isHere = searchParams.has(RETURN_KEY);
  // An absent or empty parameter shows no notice. A value other than the two known ones counts as
  // a failure.
  useRunOnce(() => {
    if (outcome === 'ok') toast.success('Account collegato.');
    else if (outcome === 'pending_page') toast.info('Quasi fatto: scegli la pagina da collegare.');
    else if (outcome) toast.error('Collegamento non riuscito. Riprova.');
  });
  useEffect(() => {
    // Removing the parameter runs this effect again, and here that second run ends.
    if (!isHere) return;
    // The accounts may have changed while the user was away, so a cached status can't be relied
    // on.
    void client.invalidateQueries({ queryKey: socialStatusQuery.queryKey });
    // `replace` keeps the address with the result out of the history, so going back doesn't
    // announce it again. The empty object drops the other parameters as well.
    setSearchParams({}, { replace: true });
  }, [isHere, client, setSearchParams]);
  return outcome === 'pending_page';
}

export default function SocialPage() {
  const mustChoosePage = useConnectionReturn();
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('composer');
  const status = useQuery(socialStatusQuery);
  // Held here and not in `SocialComposer`, which is unmounted while the posts tab is open. The
  // text being written survives a change of tab.
  const composer = useSocialComposer();
  // One connected account is enough. Expired accounts and those still waiting for a page don't
  // count, and the value is false while the status loads.
  const isConnected = status.data?.accounts.some((account) => account.status === 'CONNECTED') ?? false;
  const confirm = useConfirm();

  /** The post that has unsaved changes in the composer. */
  const changedId = composer.isUnsaved ? composer.post?.id : undefined;

  function edit(post: SocialPost): void {
    const open = () => {
      composer.edit(post);
      setTab('composer');
    };
    // The post with the unsaved changes is already in the composer, so only the tab changes;
    // loading it again would put the stored version in their place. A new post without an id has
    // no `changedId`, so its unsaved text leads to the question in the next branch.
    if (post.id === changedId) setTab('composer');
    else if (composer.isUnsaved) confirm(UNSAVED, open);
    else open();
  }

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Marketing"
        title="Social"
        subtitle="Prepara, programma e pubblica i post su Facebook e Instagram."
      />
      <div className="stack">
        <SocialConnections status={status} mustChoosePage={mustChoosePage} />
        <Tabs label="Sezione dei social" options={TABS} value={tab} onChange={setTab} />
        {tab === 'composer' ? (
          <SocialComposer
            composer={composer}
            accounts={status.data?.accounts ?? []}
            isConnected={isConnected}
          />
        ) : (
          <SocialPostList isConnected={isConnected} changedId={changedId} onEdit={edit} />
        )}
      </div>
    </AdminPageShell>
  );
}
