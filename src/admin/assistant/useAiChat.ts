/*
 * Joins one conversation object to React: its state drives the rendering, changed messages are
 * saved for the venue, and a window event lets other pages open the panel with a question.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { clearAiChatSession } from '../../core/session/aiChatSession';
import { loadAiChatSession, saveAiChatSession } from './savedConversation';
import { AiChatConversation } from './aiChatConversation';

/** The assistant's panel and its conversation, which is stored on the device for this venue. */
export function useAiChat(restaurantId: number | undefined) {
  const client = useQueryClient();
  const [open, setOpen] = useState(false);
  const [conversation] = useState(() => new AiChatConversation(() => void client.invalidateQueries()));
  const chat = useSyncExternalStore(conversation.subscribe, conversation.getState);
  const { messages } = chat;

  const loaded = useRef(false);
  useEffect(() => {
    if (restaurantId === undefined) return;
    // Only the first run with a known venue reads the storage; later runs save. Saving before that
    // read would overwrite the stored conversation with the initial empty one. Restoring changes
    // `messages`, so the effect runs again and saves them.
    const saved = loaded.current ? [] : loadAiChatSession(restaurantId);
    loaded.current = true;
    if (saved.length > 0) conversation.restart(saved);
    else saveAiChatSession(restaurantId, messages);
  }, [conversation, restaurantId, messages]);

  useEffect(() => {
    function onRequest(event: Event): void {
      const { message } = (event as CustomEvent<{ message?: string }>).detail;
      setOpen(true);
      // The empty history starts a new conversation. `send` ignores an empty text or a busy
      // conversation, so then the panel only opens.
      void conversation.send(message ?? '', []);
    }
    window.addEventListener('openAiChat', onRequest);
    return () => window.removeEventListener('openAiChat', onRequest);
  }, [conversation]);

  return {
    ...chat,
    open,
    setOpen,
    send: (text: string) => void conversation.send(text),
    startAgain: () => {
      conversation.restart();
      clearAiChatSession();
    },
  };
}
