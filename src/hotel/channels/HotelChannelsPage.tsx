/*
 * Puts the channel's status, connection and mappings on one page, all fed by a single `useChannel`
 * call, so they share the same typed input, busy flag and outcome. The two panels appear once the
 * first read has ended, even if it failed. The page itself holds only what links the panels: after
 * a successful verification it opens the mappings and moves there.
 */
import { useRef, useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { PageBanner } from '../PageBanner';
import { ChannelStatus } from './ChannelStatus';
import { ConnectionPanel } from './ConnectionPanel';
import { MappingsPanel } from './MappingsPanel';
import { useChannel } from './useChannel';

export default function HotelChannelsPage() {
  const channel = useChannel();
  // Starts open if unsaved input was kept from an earlier look at the page, so staff find their
  // choices again. Later changes to `isUnsaved` don't move it.
  const [mappingsOpen, setMappingsOpen] = useState(channel.isUnsaved);
  const mappings = useRef<HTMLDetailsElement>(null);

  async function verify(): Promise<void> {
    // After a failure the page stays where it is, and the banner shows the error.
    if (!(await channel.verify.run())) return;
    setMappingsOpen(true);
    // Wait until the panel is open: before that, the page is too short to scroll it to the top.
    requestAnimationFrame(() => {
      // The ref is read inside the frame callback, and may be empty by then if the user has left
      // the page.
      const summary = mappings.current?.querySelector('summary');
      if (summary) scrollAndFocus(summary);
    });
  }

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Canali OTA"
        subtitle="Collega la struttura al channel manager, dì quale camera del canale corrisponde a ciascuna tua tipologia, e guarda cosa sta uscendo davvero."
      />
      <PageBanner {...channel.outcome} />
      <AsyncView
        query={channel.read}
        what="lo stato del canale"
        failed="Non è stato possibile leggere lo stato del canale."
      >
        {(state) => <ChannelStatus state={state} channel={channel} />}
      </AsyncView>
      {channel.read.isFetched && (
        <>
          <ConnectionPanel channel={channel} onVerify={() => void verify()} />
          <MappingsPanel
            channel={channel}
            open={mappingsOpen}
            onOpenChange={setMappingsOpen}
            panelRef={mappings}
          />
        </>
      )}
    </AdminPageShell>
  );
}
