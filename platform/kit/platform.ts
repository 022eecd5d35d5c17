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
  /** The folder for records and pictures. Without it, they are only kept in memory. */
  dataDir?: string;
  /** The public address of the platform, for links in emails and QR codes. */
  origin: string;
  /** The origin of the installed app's files, which may call the API from there. */
  appOrigin?: string;
  demoPassword: string;
  onMail?: (mail: Mail) => void;
}

/** Gives all modules access to the records, the clock, the emails and the events. */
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

  /** Returns the full address of a path, for emails, QR codes and notifications. */
  link(path: string): string {
    return this.options.origin + path;
  }
}
