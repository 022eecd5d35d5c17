/** The short sounds that announce an order. */

interface OrderChimeNote {
  /** Hertz. */
  freq: number;
  /** Seconds after the chime begins. */
  start: number;
  dur: number;
}

export interface OrderChime {
  notes: OrderChimeNote[];
  /** A note reaches 0.35 of the device's loudest at 1. More is louder, and clean up to about 2.8. */
  volume: number;
}

export const ORDER_CHIMES = {
  default: {
    notes: [
      { freq: 880, start: 0, dur: 0.16 },
      { freq: 1320, start: 0.14, dur: 0.22 },
    ],
    volume: 0.6,
  },
  /** For the phone app's kitchen screen. A cook with a tablet has the web page, and hears `default`, a third quieter. */
  kitchen: {
    notes: [
      { freq: 523, start: 0, dur: 0.22 },
      { freq: 784, start: 0.2, dur: 0.3 },
      { freq: 1046, start: 0.46, dur: 0.34 },
    ],
    volume: 0.9,
  },
  /** For a pocket in the dining room. */
  discreet: { notes: [{ freq: 988, start: 0, dur: 0.12 }], volume: 0.3 },
} satisfies Record<string, OrderChime>;

let context: AudioContext | undefined;

/** The page's one audio context; none where the device has no sound. */
function orderAudioContext(): AudioContext | undefined {
  try {
    return (context ??= new AudioContext());
  } catch {
    return undefined;
  }
}

interface WaitingChime {
  chime: OrderChime;
  since: number;
  wasUnlocked: boolean;
}

/** The chimes that found the audio asleep. A sleeping context never lets go of its nodes, so none are built. */
let waiting: WaitingChime[] = [];

/** A chime that comes later than this announces nothing any more. */
const LATEST_MS = 2_000;
const isDue = ({ since }: WaitingChime) => Date.now() - since < LATEST_MS;
/** The longest chime, with time to spare for a slow device. */
const LONGEST_MS = 3_000;

/** The device has let this page sound, so a chime may wake the audio without a touch. */
let isUnlocked = false;
/** A device on which a chime waited in vain for the audio, although it was unlocked, keeps it awake from then on. */
let wakesByItself = true;

function wakeAudio(): void {
  const audio = orderAudioContext();
  if (!audio) return;
  // One that is made while a finger presses is awake from the start, and has to be put to rest as well.
  if (audio.state === 'running') return playWaiting();
  isUnlocked = false;
  audio.resume().then(playWaiting, () => undefined);
}

function playWaiting(): void {
  isUnlocked = true;
  const due = waiting.filter(isDue);
  if (due.length === 0 && waiting.some(({ wasUnlocked }) => wasUnlocked)) wakesByItself = false;
  waiting = [];
  for (const { chime } of due) if (context) sound(context, chime);
  rest();
}

let soundsUntil = 0;
let resting: ReturnType<typeof setTimeout> | undefined;

/** While it runs, silent or not, the audio costs a phone as much as all else on the page: it sleeps between chimes. */
function rest(): void {
  clearTimeout(resting);
  if (!wakesByItself) return;
  // Far below zero a delay comes out as weeks: browsers keep its last 32 bits.
  const left = Math.max(0, soundsUntil - Date.now());
  resting = setTimeout(() => void context?.suspend().catch(() => undefined), left);
}

/**
 * Devices stay silent until the page has been touched, and again after a phone call. Whoever listens for
 * touches from the start hears already the first order. Returns what ends the listening.
 */
export function unlockOrderAudio(): () => void {
  const listening = new AbortController();
  // A finger counts from its click on, a mouse from its press.
  const unlock = () => isUnlocked || wakeAudio();
  for (const gesture of ['pointerdown', 'click', 'keydown']) {
    window.addEventListener(gesture, unlock, { capture: true, signal: listening.signal });
  }
  document.addEventListener('visibilitychange', () => (isUnlocked = false), { signal: listening.signal });
  return () => listening.abort();
}

/** Plays a chime; what it lacks is the default's. Without sound nothing happens. */
export function playOrderChime(chime: Partial<OrderChime> = {}): void {
  const whole = { ...ORDER_CHIMES.default, ...chime };
  const audio = orderAudioContext();
  if (audio?.state === 'running') return sound(audio, whole);
  waiting = [...waiting.filter(isDue), { chime: whole, since: Date.now(), wasUnlocked: isUnlocked }];
  wakeAudio();
}

function sound(audio: AudioContext, { notes, volume }: OrderChime): void {
  soundsUntil = Date.now() + LONGEST_MS;
  rest();
  try {
    const master = audio.createGain();
    master.gain.value = volume;
    master.connect(audio.destination);
    for (const note of notes) playNote(audio, master, note);
  } catch {
    // An order that doesn't ring is still on the screen.
  }
}

function playNote(audio: AudioContext, master: GainNode, { freq, start, dur }: OrderChimeNote): void {
  const from = audio.currentTime + start;
  const tone = audio.createOscillator();
  const envelope = audio.createGain();
  tone.type = 'sine';
  tone.frequency.value = freq;
  envelope.gain.setValueAtTime(0.0001, from);
  envelope.gain.exponentialRampToValueAtTime(0.35, from + 0.02);
  envelope.gain.exponentialRampToValueAtTime(0.0001, from + dur);
  tone.connect(envelope).connect(master);
  tone.start(from);
  tone.stop(from + dur + 0.02);
}
