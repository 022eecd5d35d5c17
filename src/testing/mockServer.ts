import axios, { AxiosError, type AxiosAdapter, type AxiosResponse } from 'axios';
import { apiClient } from '../core/http/apiClient';

/** What reached the server of a unit test. */
export interface Asked {
  method: string;
  path: string;
  headers: Record<string, unknown>;
  body: unknown;
}

interface Answer {
  /** 200 when it isn't told. */
  status?: number;
  data?: unknown;
  /** JSON when it isn't told. */
  type?: string;
}

export const NO_NETWORK = 'no network';

/**
 * Plays the server for unit tests. `answer` decides; the list that comes back grows with every request.
 * The token that writes need is given out by itself and not listed.
 */
export function mockServer(
  answer: (asked: Asked) => Answer | typeof NO_NETWORK | Promise<Answer | typeof NO_NETWORK>,
): Asked[] {
  const log: Asked[] = [];

  const adapter: AxiosAdapter = async (config) => {
    const asked: Asked = {
      method: (config.method ?? 'get').toUpperCase(),
      path: config.url ?? '',
      headers: { ...config.headers },
      body: typeof config.data === 'string' ? JSON.parse(config.data) : config.data,
    };
    if (asked.path === '/api/auth/csrf') document.cookie = 'XSRF-TOKEN=csrf';
    else log.push(asked);

    const told = asked.path === '/api/auth/csrf' ? { data: { token: 'csrf' } } : await answer(asked);
    if (told === NO_NETWORK) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const { status = 200, data = '', type = 'application/json' } = told;
    const response: AxiosResponse = {
      status,
      data,
      config,
      statusText: '',
      headers: { 'content-type': type },
    };
    if (status < 300) return response;
    throw new AxiosError(`status ${status}`, undefined, config, undefined, response);
  };

  // The shared client, and every one that is made after this.
  axios.defaults.adapter = adapter;
  apiClient.defaults.adapter = adapter;
  return log;
}
