import type { Plugin } from 'vite';

/**
 * What axios brings for other surroundings: a second way to send (in a browser it always takes XMLHttpRequest),
 * the older way to cancel, forms turned into JSON, the names of all status codes and checks of its own options. Every page would carry them.
 */
const UNUSED: Record<string, string> = {
  'adapters/fetch': 'export const getFetch = () => false, isFetchAdapter = () => false;',
  'cancel/CancelToken': 'export default undefined;',
  'helpers/formDataToJSON': 'export default undefined;',
  'helpers/HttpStatusCode': 'export default {};',
  'helpers/validator':
    'const any = () => any; export default { assertOptions: any, validators: new Proxy({}, { get: () => any }) };',
};

export const leanAxios: Plugin = {
  name: 'lean-axios',
  apply: 'build',
  load: {
    filter: { id: new RegExp(`/axios/lib/(${Object.keys(UNUSED).join('|')})\\.js$`) },
    handler: (id) => UNUSED[id.replace(/^.*\/axios\/lib\/|\.js$/g, '')],
  },
};
