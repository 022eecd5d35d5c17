/** The dialogue in which the AI drafts a page's texts. */

export type SiteAiMode = 'auto' | 'guided';

export interface AiChatTurn {
  role: 'user' | 'assistant';
  content: string;
}

/** Which sections the AI may rewrite beside the hero. */
export const NO_SECTIONS = {
  sectionA: false,
  sectionB: false,
  sectionC: false,
  sectionIntro: false,
  sectionClosing: false,
  sectionMenuAppearance: false,
  sectionSlideshow: false,
};

export interface AiDialogueRequest {
  instructions: string;
  /** The turns so far, oldest first. */
  conversation: AiChatTurn[];
  aiMode: SiteAiMode;
}

export type SitePageContentAiRequest = AiDialogueRequest &
  typeof NO_SECTIONS & { pageType: string; currentContentJson: string };

export interface SiteContentAiAnswer {
  /** The drafted content, whole or in part. It has this name for every page. */
  homeContentJson: string;
  assistantMessage: string;
}
