import { localStore } from '../../core/browserStorage';
import { isText } from '../../core/text/json';

/** One thing that the venue could do better. */
export interface AdvisorRecommendation {
  /** Also what a dismissal is remembered by. */
  title: string;
  body: string;
  /** A button to the page where it is done. */
  action?: string;
  actionPath?: string;
}

/** The writing of new recommendations, which takes the server a while. */
export interface AdvisorJob {
  jobId: string;
  status: 'RUNNING' | 'DONE' | 'FAILED';
  recommendations?: AdvisorRecommendation[];
}

export const questionAbout = ({ title, body }: AdvisorRecommendation) =>
  `Ho ricevuto questo consiglio: "${title}". ${body} Puoi aiutarmi a capire come metterlo in pratica nel mio locale?`;

const DISMISSED_KEY = 'ai-advisor-dismissed';

/** The titles that were dismissed on this device. */
export const loadDismissed = () => localStore.readList(DISMISSED_KEY, isText);

export const saveDismissed = (titles: string[]) => localStore.writeJson(DISMISSED_KEY, titles);
