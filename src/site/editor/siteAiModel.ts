import type { AiChatTurn } from '../../core/text/aiMessage';

/** The dialogue with the AI that drafts a page's texts. */

export type SiteAiMode = 'auto' | 'guided';

/** The sections that the AI can rewrite in addition to the hero, with none selected. */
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
  /** The messages so far, oldest first. */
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

/** The fields that show or hide a section on the site. The AI can write hidden sections, too. */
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

/** The sections that an AI request may change. The hero is included unless `includeHero` is false. */
export interface AiScope extends Partial<Record<AiSectionFlag, boolean>> {
  includeHero?: boolean;
  /** Both limit the closing section to title and text. The home page uses the first one, other pages the second. */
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
  /** The drafted content, whole or in part. The field has this name for all pages. */
  homeContentJson: string;
  assistantMessage: string;
}
