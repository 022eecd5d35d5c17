import type { AiChatTurn } from '../../core/text/aiMessage';

/** The dialogue in which the AI drafts a page's texts. */

export type SiteAiMode = 'auto' | 'guided';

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

export type AiSectionFlag =
  | keyof typeof NO_SECTIONS
  | 'sectionInfo'
  | 'sectionWelcome'
  | 'sectionCards'
  | 'sectionQuality'
  | 'sectionElegance';

/** The switches that keep sections from the site. A draft leaves them as they are. */
export const SECTION_SWITCHES: Partial<Record<AiSectionFlag, string>> = {
  sectionWelcome: 'welcomeEnabled',
  sectionIntro: 'introEnabled',
  sectionCards: 'cardsEnabled',
  sectionQuality: 'qualityEnabled',
  sectionElegance: 'eleganceEnabled',
  sectionA: 'sectionAEnabled',
  sectionB: 'sectionBEnabled',
  sectionC: 'sectionCEnabled',
  sectionInfo: 'infoEnabled',
  sectionSlideshow: 'slideshowEnabled',
  sectionClosing: 'closingEnabled',
};

/** What a request may change. The hero is rewritten unless `includeHero` is false. */
export interface AiScope extends Partial<Record<AiSectionFlag, boolean>> {
  includeHero?: boolean;
  /** Of the closing section only title and text: the first is the home's word for it, the second the other pages'. */
  closingCopyOnly?: boolean;
  closingTextOnly?: boolean;
}

export type ContentDrafter = (
  request: AiDialogueRequest & AiScope,
  contentJson: string,
) => Promise<SiteContentAiAnswer>;

export type HomeContentAiRequest = AiDialogueRequest & AiScope & { currentHomeContentJson: string };

export type SitePageContentAiRequest = AiDialogueRequest &
  AiScope &
  typeof NO_SECTIONS & { pageType: string; currentContentJson: string };

export interface SiteContentAiAnswer {
  /** The drafted content, whole or in part. It has this name for every page. */
  homeContentJson: string;
  assistantMessage: string;
}
