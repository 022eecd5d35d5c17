import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { Clock } from './clock';
import { Disturbances } from './disturbances';
import { EventHub } from './events';
import { FileStore } from './files';
import { Mailbox, type Mail } from './mailbox';
import { Store } from './store';
import type { VenueFields } from './venueFields';

export interface PlatformOptions {
  /** Where records and pictures are kept. Without it they last as long as the process. */
  dataDir?: string;
  /** The address under which people reach the platform, for the links in mails and codes. */
  origin: string;
  /** Where the files of an installed app come from, which asks from there. */
  appOrigin?: string;
  demoPassword: string;
  onMail?: (mail: Mail) => void;
}

/** What every module finds: the records, the time, the mails, and the events. */
export class Platform {
  readonly options: PlatformOptions;
  readonly store: Store;
  readonly files: FileStore;
  readonly clock = new Clock();
  readonly events = new EventHub();
  readonly disturbances = new Disturbances();
  readonly mail: Mailbox;
  readonly venueFields: readonly VenueFields[];

  constructor(options: PlatformOptions, venueFields: readonly VenueFields[] = []) {
    this.venueFields = venueFields;
    this.options = options;
    if (options.dataDir) mkdirSync(options.dataDir, { recursive: true });
    this.store = new Store(options.dataDir && join(options.dataDir, 'records.json'));
    this.files = new FileStore(options.dataDir && join(options.dataDir, 'files'));
    this.mail = new Mailbox(options.onMail);
  }

  /** An address for mails, codes and notifications. */
  link(path: string): string {
    return this.options.origin + path;
  }
}
