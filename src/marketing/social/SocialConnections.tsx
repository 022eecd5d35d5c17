/*
 * Shows the state of the Facebook and Instagram accounts and lets the user connect, reconnect or
 * disconnect them. The status query feeds everything: one function turns it into the look of each
 * card, and the cards and the page picker refresh it after their writes. Connecting fetches an
 * address and leaves the page for it. If a page still has to be chosen, the picker below the cards
 * completes the connection. While `metaConfigured` is false, the cards stay visible but their
 * buttons are disabled.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { leaveFor } from '../../core/page/leaving';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import {
  disconnectSocialAccount,
  getMetaConnectUrl,
  pendingPagesQuery,
  selectMetaPage,
  socialStatusQuery,
} from './socialApi';
import { nameInitials, PROVIDER_NAMES, type SocialProvider, type SocialStatus } from './socialModel';
import { ProviderLogo } from './ProviderLogo';

interface SocialConnectionsProps {
  status: UseQueryResult<SocialStatus>;
  /**
   * Opens the picker even if no account in the status is waiting for a page.
   */
  mustChoosePage: boolean;
}

/**
 * The cards are rendered only with a known status, so the code below needs no check for missing
 * data.
 */
export const SocialConnections = ({ status, mustChoosePage }: SocialConnectionsProps) => (
  <AsyncView query={status} what="gli account collegati">
    {(known) => <Connections status={known} mustChoosePage={mustChoosePage} />}
  </AsyncView>
);

function Connections({ status, mustChoosePage }: { status: SocialStatus; mustChoosePage: boolean }) {
  const { accounts, metaConfigured, mock } = status;
  const facebook = accounts.find(({ provider }) => provider === 'FACEBOOK');
  // Either this or `mustChoosePage` is enough to show the picker, but only if `metaConfigured` is
  // true as well.
  const isPagePending = accounts.some((account) => account.status === 'PENDING_PAGE');
  // Both cards share this one action, so while it runs the buttons of both are disabled. Its
  // result is passed straight to `leaveFor`.
  const connecting = useAction(getMetaConnectUrl, {
    failed: 'Collegamento non disponibile al momento.',
    ifUnconfirmed: false,
    onDone: leaveFor,
  });

  return (
    <section className="card form-section" aria-labelledby="social-accounts">
      <div className="cluster">
        <h2 id="social-accounts">Account collegati</h2>
        {mock && (
          <span className="state state--violet" title="social.meta.mock=true — ambiente di prova">
            ambiente di prova
          </span>
        )}
      </div>
      {!metaConfigured && (
        <div className="notice" role="status">
          <p>
            <b>Il collegamento a Facebook e Instagram sarà disponibile a breve.</b>
          </p>
          <p>
            Nel frattempo puoi già scrivere e salvare i post come bozze: saranno pronti da pubblicare al
            momento dell’attivazione.
          </p>
        </div>
      )}
      <div className="social-accounts">
        {(['FACEBOOK', 'INSTAGRAM'] as const).map((provider) => (
          <SocialProviderCard
            key={provider}
            provider={provider}
            status={status}
            isConnecting={connecting.busy}
            onConnect={() => void connecting.run()}
          />
        ))}
      </div>
      {facebook?.status === 'CONNECTED' && (
        <p className="help">
          Instagram pubblica tramite la pagina Facebook: scollegando Facebook si scollega anche Instagram.
        </p>
      )}
      {metaConfigured && (mustChoosePage || isPagePending) && <MetaPagePicker />}
    </section>
  );
}

interface CardProps {
  provider: SocialProvider;
  status: SocialStatus;
  isConnecting: boolean;
  onConnect: () => void;
}

/**
 * What a card shows, separate from how it is drawn. Each optional part that is missing is left
 * out: no text, no button, or a badge without a tone class.
 */
interface CardLook {
  badge: string;
  tone?: string;
  text?: ReactNode;
  /**
   * The label also decides what the button does: 'Scollega' asks to disconnect, the other two
   * connect. Changing that word here means changing the comparison in the card.
   */
  action?: 'Collega' | 'Ricollega' | 'Scollega';
  isDimmed?: boolean;
}

/**
 * Shared by three results of the function below, so that their badge stays the same.
 */
const TO_CONNECT = { badge: 'Da collegare' };

/**
 * Works from the most general case to the most specific, and the order matters: the later branches
 * rely on what the earlier ones ruled out. With Facebook in 'PENDING_PAGE' and no Instagram
 * account, Facebook shows 'Scegli la pagina' and Instagram shows 'In attesa'.
 */
function lookOf(provider: SocialProvider, { accounts, metaConfigured }: SocialStatus): CardLook {
  const account = accounts.find((candidate) => candidate.provider === provider);
  // Comes before the account's own status, so even a connected account shows 'In arrivo' here. The
  // button gets a label, but the card keeps it disabled.
  if (!metaConfigured) return { badge: 'In arrivo', action: 'Collega', isDimmed: true };
  // Each case returns. A missing account, or a status not listed, goes on to the lines below.
  switch (account?.status) {
    case 'CONNECTED':
      return { badge: 'Collegato', tone: 'success', action: 'Scollega' };
    case 'EXPIRED':
      return {
        badge: 'Scaduto',
        tone: 'warning',
        text: 'Il collegamento è scaduto: ricollega l’account per riprendere a pubblicare.',
        action: 'Ricollega',
      };
    case 'ERROR':
      return {
        badge: 'Errore',
        tone: 'danger',
        text: 'Il collegamento ha un problema: ricollega l’account.',
        action: 'Ricollega',
      };
    // Has no action, because the next step is the picker and not a button on the card.
    case 'PENDING_PAGE':
      return { badge: 'Scegli la pagina', tone: 'info', text: 'Scegli qui sotto la pagina da usare.' };
  }
  // The account exists but has a status not handled above, so only the badge is shown.
  if (account) return TO_CONNECT;
  // From here on the provider has no account. Only Facebook offers to connect, since Instagram
  // comes along with it.
  if (provider === 'FACEBOOK')
    return { ...TO_CONNECT, text: 'Collega la pagina del locale per pubblicare da qui.', action: 'Collega' };
  // Only Instagram gets this far. A page choice still open on another account decides whether it
  // will be linked, so the card is dimmed and waits.
  if (accounts.some((candidate) => candidate.status === 'PENDING_PAGE'))
    return {
      badge: 'In attesa',
      text: 'Si attiva con la pagina scelta, se ha un account Instagram business collegato.',
      isDimmed: true,
    };
  return {
    ...TO_CONNECT,
    text: 'Si collega insieme a Facebook: serve un account Instagram business legato alla pagina.',
  };
}

/**
 * Draws one card and owns its disconnection. Connecting is passed in from the parent, because it
 * is shared by both cards.
 */
function SocialProviderCard({ provider, status, isConnecting, onConnect }: CardProps) {
  const name = PROVIDER_NAMES[provider];
  const { badge, tone, text, action, isDimmed } = lookOf(provider, status);
  // Looked up again because `lookOf` returns only the look, while the card also needs the
  // account's picture and name.
  const account = status.accounts.find((candidate) => candidate.provider === provider);
  const confirm = useConfirm();
  // Disconnecting counts as done when the provider is gone from the accounts, not when its status
  // merely changes. Only the provider of this card is checked, even though disconnecting Facebook
  // affects Instagram too.
  const disconnecting = useAction(disconnectSocialAccount, {
    failed: 'Non è stato possibile scollegare l’account.',
    done: `${name} scollegato.`,
    refresh: [socialStatusQuery.queryKey],
    isDone: confirmedBy(socialStatusQuery, ({ accounts }) =>
      accounts.every((other) => other.provider !== provider),
    ),
  });
  // The first sentence is false for Instagram, and the filter removes it before joining. The
  // action runs only from the callback given to `confirm`.
  const askToDisconnect = () =>
    confirm(
      {
        title: `Scollegare ${name}?`,
        text: [
          provider === 'FACEBOOK' && 'Verrà scollegato anche Instagram, che pubblica tramite la pagina.',
          'I post programmati non usciranno finché non lo ricolleghi.',
        ]
          .filter(Boolean)
          .join(' '),
        confirm: 'Scollega',
      },
      () => disconnecting.run(provider),
    );

  // The name and picture need both a connected account and `metaConfigured`; otherwise the text of
  // the look is shown. The initials ignore a leading @, and a name that is empty without it falls
  // back to the provider's.
  return (
    <div className={isDimmed ? 'social-account social-account--dimmed' : 'social-account'}>
      <ProviderLogo provider={provider} />
      <div className="record__main">
        <h3 className="record__title">{name}</h3>
        <span className={tone ? `state state--${tone}` : 'state'}>{badge}</span>
        {account?.status === 'CONNECTED' && status.metaConfigured ? (
          <p className="cluster">
            {account.avatarUrl ? (
              <img className="social-avatar" src={account.avatarUrl} alt="" />
            ) : (
              <span className="social-avatar" aria-hidden="true">
                {nameInitials((account.displayName ?? '').replace(/^@/, '') || name)}
              </span>
            )}
            {account.displayName || name}
          </p>
        ) : (
          text && <p className="record__detail">{text}</p>
        )}
      </div>
      {action && (
        <button
          type="button"
          className="button button--line"
          disabled={!status.metaConfigured || isConnecting || disconnecting.busy}
          onClick={action === 'Scollega' ? askToDisconnect : onConnect}
        >
          {action}
        </button>
      )}
    </div>
  );
}

/** Lets the user choose one of the pages that the Facebook account manages. Posts are published there. */
function MetaPagePicker() {
  // Remembers which page was clicked, so that only its button shows the progress text while all of
  // them are disabled.
  const [chosen, setChosen] = useState<string>();
  // Refreshes two queries, since choosing a page affects both the accounts and the pages still
  // waiting. The confirmation is satisfied by any connected account and doesn't compare the page.
  const linking = useAction(selectMetaPage, {
    failed: 'Non è stato possibile collegare la pagina.',
    done: 'Pagina collegata.',
    refresh: [socialStatusQuery.queryKey, pendingPagesQuery.queryKey],
    isDone: confirmedBy(socialStatusQuery, ({ accounts }) =>
      accounts.some(({ status }) => status === 'CONNECTED'),
    ),
  });
  return (
    <div className="stack">
      <h3>Scegli la pagina da collegare</h3>
      <p className="help">Il tuo account gestisce più pagine: i post usciranno su quella che scegli qui.</p>
      <AsyncView
        query={useQuery(pendingPagesQuery)}
        what="le pagine"
        empty="Nessuna pagina in attesa di scelta."
      >
        {(pages) => (
          <ul className="records">
            {pages.map(({ id, name, pictureUrl, hasInstagram }) => (
              <li key={id} className="record">
                {pictureUrl ? (
                  <img className="social-avatar" src={pictureUrl} alt="" />
                ) : (
                  <span className="social-avatar" aria-hidden="true">
                    📄
                  </span>
                )}
                <span className="record__main">
                  {name} {hasInstagram && <span className="soft">+ Instagram</span>}
                </span>
                <button
                  type="button"
                  className="button button--line"
                  disabled={linking.busy}
                  onClick={() => {
                    // The value isn't cleared when the action ends, so the button's label has to
                    // check `busy` as well as the id.
                    setChosen(id);
                    void linking.run(id);
                  }}
                >
                  {linking.busy && id === chosen ? 'Collegamento…' : 'Usa questa'}
                </button>
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
    </div>
  );
}
