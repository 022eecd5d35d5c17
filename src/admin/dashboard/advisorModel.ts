import { localStore } from '../../core/browserStorage';
import { isText } from '../../core/text/json';

export interface AdvisorRecommendation {
  /** Also identifies recommendations that were dismissed. */
  title: string;
  body: string;
  /** The label of the button that leads to the right page. */
  action?: string;
  actionPath?: string;
}

/** A job that writes new recommendations, which takes the server a while. */
export interface AdvisorJob {
  jobId: string;
  status: 'RUNNING' | 'DONE' | 'FAILED';
  recommendations?: AdvisorRecommendation[];
}

export const questionAbout = ({ title, body }: AdvisorRecommendation) =>
  `Ho ricevuto questo consiglio: "${title}". ${body} Puoi aiutarmi a capire come metterlo in pratica nel mio locale?`;

const DISMISSED_KEY = 'ai-advisor-dismissed';

/** The titles of the recommendations that were dismissed on this device. */
export const loadDismissed = () => localStore.readList(DISMISSED_KEY, isText);

export const saveDismissed = (titles: string[]) => localStore.writeJson(DISMISSED_KEY, titles);
