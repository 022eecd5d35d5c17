import type { AiScope, AiSectionFlag } from './siteAiModel';

/** The fields of each section, by the prefix of their names. */
const SECTION_FIELDS: Record<AiSectionFlag, RegExp> = {
  sectionWelcome: /^welcome/,
  sectionIntro: /^intro/,
  sectionCards: /^cards/,
  sectionQuality: /^quality/,
  sectionElegance: /^elegance/,
  sectionA: /^sectionA/,
  sectionB: /^sectionB/,
  sectionC: /^sectionC/,
  sectionInfo: /^info/,
  sectionSlideshow: /^(effect|duration)$/,
  sectionMenuAppearance: /^menu/,
  sectionClosing: /^closing/,
};
const HERO_FIELDS = /^(hero|cta)/;
const CLOSING_COPY = /^closing(Title|Text)$/;

/** The AI is only asked for texts and colours, so its answer never removes a photo, not even from a list's rows. */
const PICTURE = /ImageUrl$/;

interface Pictured {
  imageUrl?: string;
}

const keepPictures = (sent: unknown, drafted: unknown): unknown =>
  Array.isArray(sent) && Array.isArray(drafted)
    ? drafted.map((row: Pictured, at) => {
        const before = sent[at] as Pictured | undefined;
        return before?.imageUrl === undefined ? row : { ...row, imageUrl: before.imageUrl };
      })
    : drafted;

/** Keeps the texts that the AI has left blank, because it was asked to write all of them, not to remove any. */
export const keepBlankedTexts = <Content extends object>(sent: Content, drafted: Content): Content => ({
  ...drafted,
  ...Object.fromEntries(Object.entries(sent).filter(([name]) => drafted[name as keyof Content] === '')),
});

/** Takes only the requested fields from the AI's answer. All others stay as they were sent. */
export function keepAskedFields<Content extends object>(
  sent: Content,
  drafted: Content,
  { includeHero = true, closingCopyOnly, closingTextOnly, ...sections }: AiScope,
): Content {
  const asked = Object.entries(SECTION_FIELDS)
    .filter(([flag]) => sections[flag as AiSectionFlag])
    .map(([flag, fields]) =>
      flag === 'sectionClosing' && (closingCopyOnly || closingTextOnly) ? CLOSING_COPY : fields,
    );
  if (includeHero) asked.push(HERO_FIELDS);
  const isAsked = (name: string) => !PICTURE.test(name) && asked.some((fields) => fields.test(name));
  const answered = Object.entries(drafted)
    .filter(([name]) => isAsked(name))
    .map(([name, value]) => [name, keepPictures(sent[name as keyof Content], value)]);
  return { ...sent, ...Object.fromEntries(answered) };
}
